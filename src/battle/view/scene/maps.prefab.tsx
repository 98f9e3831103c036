import { prefab } from "#layout";
import { landOf, mapOf } from "../../../../content/tables/battle/lands";

/** Colours of the two kinds of cells, and of the ground behind them. */
const maps = [
  "#fff3d9#f7e0b4#b98552",
  "#f6f0cf#e6dcae#8c6f48",
  "#e6f2e2#cfe2d2#4f7d78",
  "#fff0d0#f8dca6#b9733c",
  "#f4efe4#e2d9cb#857a72",
  "#e9f1fb#d0deef#7f98bb",
];

/** Seen from above: ground and wall. `#Collider` is what the monsters run against. A landmark stands beside the road. */
const map = (number: number, land: number, landmark?: string) => {
  const name = `map${land}`;
  return prefab(
    `resources/prefab/map/map_${number}.lh`,
    <node name={maps[land - 1]} width={1200} height={2400}>
      <node name="#Base" width={1200} height={2400}>
        <sprite src={`${name}_far`} width={1200} height={1200} />
        <sprite src={`${name}_near`} y={1200} width={1200} height={1200} />
        {landmark ? <sprite src={landmark} x={236} y={828} width={192} height={170} /> : null}
      </node>
      <node name="#Wall" y={1716} width={1200} height={190}>
        <node name="#Stand" width={1200} height={190}>
          <sprite src={`${name}_wall`} width={1200} height={190} />
          <sprite name="#Crack1" src="wall_crack1" width={1200} height={190} visible={false} />
          <sprite name="#Crack2" src="wall_crack2" width={1200} height={190} visible={false} />
        </node>
        <node name="#Fall" width={1200} height={190} visible={false}>
          <sprite src={`${name}_fallen`} width={1200} height={190} />
        </node>
        <node name="#Collider" y={34} width={1200} height={120} />
      </node>
    </node>,
  );
};

const chapters = Array.from({ length: 30 }, (_, index) => index + 1);

export default [
  ...maps.map((_, index) => map(index + 1, index + 1)),
  ...chapters.map((chapter) => map(mapOf(chapter), landOf(chapter), `landmark_${chapter}`)),
];
