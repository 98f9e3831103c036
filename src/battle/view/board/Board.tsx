/** The pieces of the merge board. */
export const Board = () => (
  <node3d name="Board">
    <script id="HeroCtrl" fields={{ elevateEffectInterval: 320 }} />
    <script id="DragHero" />
  </node3d>
);
