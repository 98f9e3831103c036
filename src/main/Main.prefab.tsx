import { prefab } from "#layout";

/** The start scene. Its picture is that of the page's own splash, which it follows without a seam. */
export default prefab(
  "resources/Scenes/Main.ls",
  <node name="Main" left={0} right={0} top={0} bottom={0}>
    <script id="e60XQm7tTY2BwFAdxb8D1g" />
  </node>,
);
