import { prefab } from "#layout";
import { CommanderBanner } from "../../screens/bars/Banner";
import { Hud } from "../../screens/hud/Hud";
import { Board } from "../board/Board";
import { HudLayer } from "../monsters/HudLayer";

/** Depths under the scene's root; a fight's bugs and shots stand before the board. */
const depth = { map: -100, wall: 10, mask: -21, grid: -20, commander: 20, fight: 30, darkness: 5 };

const root = (name: string) => ({ node: `World.Root.${name}` });

/** The battle's scene. Each part of the battle brings its own piece. */
export default prefab(
  "resources/Scenes/Game.ls",
  <node name="Game" left={0} right={0} top={0} bottom={0}>
    <scene3d name="World">
      <node3d name="Map" y={150} z={depth.map}>
        <node3d name="Wall" z={depth.wall}>
          <script id="QuadMeshRenderer" />
        </node3d>
        <script id="QuadMeshRenderer" />
        <script id="MapLayer" fields={{ wall: { node: "World.Map.Wall" } }} />
      </node3d>
      <node3d name="Root">
        <node3d name="Mask" z={depth.mask} />
        <node3d name="Grid" z={depth.grid}>
          <script
            id="GridLayer"
            fields={{ mask: root("Mask"), maskFightingZ: depth.darkness, maskPadding: 14 }}
          />
        </node3d>
        <Board />
        <node3d name="Commander" x={-280} y={-480} z={depth.commander}>
          <script id="SpineMeshRenderer" />
          <script id="Commander" fields={{ effectZ: depth.fight + 2 }} />
        </node3d>
        <node3d name="Monsters" z={depth.fight}>
          <script id="MonsterLayer" />
        </node3d>
        <script
          id="NodeCtrl"
          fields={{
            scene: { node: "World" },
            mapNode: { node: "World.Map" },
            gridNode: root("Grid"),
            commanderNode: root("Commander"),
            needs: [{ asset: "resources/UI/fui/Garden.fui" }],
            fightingMapEffect: "resources/prefab/effect/fight_air.lh",
            wallFallEffect: "resources/prefab/effect/wall_fall.lh",
            fightEndDelay: 1200,
            skillEffectMax: 60,
            monsterFixEffectMax: 60,
            monsterUnfixEffectMax: 60,
          }}
        />
      </node3d>
    </scene3d>
    <HudLayer />
    <Hud />
    <CommanderBanner />
  </node>,
);
