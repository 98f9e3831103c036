import { type PrefabLayout, prefab } from "#layout";
import type { FieldValue } from "../../src/shared/layout/format";
import type { Child } from "../../src/shared/layout/jsx-runtime";
import { type Spark, sparkColumns, sparks } from "../art/sparks";

/** Settings of a particle system; see there. */
interface Look {
  of: Spark | Spark[];
  z?: number;
  y?: number;
  burst?: number;
  rate?: number;
  duration?: number;
  loop?: boolean;
  max?: number;
  life?: [number, number];
  radius?: number;
  angle?: [number, number];
  speed?: [number, number];
  gravity?: number;
  drag?: number;
  size?: [number, number];
  grow?: [number, number, number];
  turn?: [number, number];
  spin?: [number, number];
  follows?: boolean;
  fades?: boolean;
}

const lights: Spark[] = ["flare", "cold", "green", "glitter", "ring"];

const Sparks = ({ of, z = 0, y = 0, ...look }: Look) => {
  const names = [of].flat();
  const blend = lights.includes(names[0]) ? "additive" : "default";
  const fields = {
    skin: "resources/UI/Image/Effect/sparks.png",
    blend,
    columns: sparkColumns,
    rows: sparks.length / sparkColumns,
    cells: names.map((name) => sparks.indexOf(name)),
    max: look.burst ?? 12,
    ...(look as Record<string, FieldValue>),
  };
  return (
    <node3d name={names[0]} y={y} z={z}>
      <script id="ParticleSystem" fields={fields} />
    </node3d>
  );
};

interface Shine {
  size: number;
  life?: number;
  y?: number;
  z?: number;
}

/** A light that swells and goes. */
const Flash = ({ size, life = 260, ...place }: Shine) => (
  <Sparks
    of="flare"
    burst={1}
    speed={[0, 0]}
    grow={[0.7, 1, 0]}
    size={[size, size]}
    life={[life, life]}
    {...place}
  />
);

/** Streaks of light that shoot outwards. */
const Rays = ({ size, z = 0 }: Shine) => (
  <Sparks
    of="streak"
    z={z}
    burst={9}
    radius={size / 8}
    speed={[size * 3, size * 5]}
    drag={5}
    size={[size / 5, size / 3]}
    life={[180, 300]}
    follows
  />
);

/** A ring that opens and fades. */
const Wave = ({ size, life = 300, ...place }: Shine) => (
  <Sparks
    of="ring"
    burst={1}
    speed={[0, 0]}
    grow={[0.2, 0.85, 1]}
    size={[size, size]}
    life={[life, life]}
    duration={0}
    fades
    {...place}
  />
);

const upwards: [number, number] = [35, 145];
const anyTurn: [number, number] = [-180, 180];

const effects: Record<string, Child[]> = {
  /** A bean at its highest stage glints; all of them together, since a whole board can be full of them. */
  hero_max: [
    <node3d name="glints">
      <script
        id="SharedSpineRenderer"
        fields={{ templet: { asset: "resources/animation/effect/glints.skel" }, animationName: "idle" }}
      />
    </node3d>,
  ],
  /** The commander calls a skill: light rises from his feet. */
  commander_cast: [
    <Flash size={170} y={30} life={300} />,
    <Wave size={300} life={420} />,
    <Rays size={230} z={0.05} />,
    <Sparks
      of={["star", "leaf", "star", "petal"]}
      z={0.1}
      burst={6}
      rate={36}
      duration={420}
      max={20}
      radius={70}
      angle={[70, 110]}
      speed={[220, 460]}
      gravity={-200}
      size={[28, 46]}
      spin={[-200, 200]}
      life={[520, 860]}
    />,
  ],
  /** Leaves blow across the whole field meanwhile. */
  commander_screen: [
    <Sparks
      of={["leaf", "petal", "leaf"]}
      burst={16}
      rate={46}
      duration={620}
      max={44}
      radius={700}
      angle={[10, 32]}
      speed={[460, 820]}
      gravity={-60}
      size={[44, 78]}
      grow={[0.6, 1, 0.2]}
      spin={[-260, 260]}
      turn={anyTurn}
      life={[700, 1100]}
    />,
  ],
  /** Stones and dust where the wall was. */
  wall_fall: [
    <Sparks
      of={["dust", "smoke", "dust"]}
      burst={18}
      rate={26}
      duration={900}
      max={34}
      radius={300}
      angle={upwards}
      speed={[40, 160]}
      drag={1.2}
      size={[90, 170]}
      life={[700, 1300]}
    />,
    <Sparks
      of={["stone", "earth", "stone"]}
      z={0.1}
      burst={22}
      max={22}
      radius={280}
      angle={upwards}
      speed={[260, 560]}
      gravity={-1300}
      size={[26, 56]}
      grow={[1, 1, 0.8]}
      spin={[-300, 300]}
      turn={anyTurn}
      life={[620, 980]}
    />,
  ],
  /** Something strikes the wall. */
  wall_hit: [
    <Sparks
      of={["stone", "dust", "earth"]}
      burst={7}
      radius={14}
      angle={upwards}
      speed={[120, 240]}
      gravity={-700}
      size={[14, 28]}
      spin={anyTurn}
      turn={anyTurn}
      life={[300, 500]}
    />,
  ],
  /** The wall is mended. */
  wall_heal: [
    <Sparks
      of="green"
      rate={30}
      duration={500}
      max={16}
      radius={260}
      angle={[85, 95]}
      speed={[60, 140]}
      size={[26, 50]}
      life={[500, 800]}
    />,
  ],
  /** A hero is won: light behind the card, and things that fly out of it. */
  summon: [
    <Flash size={620} life={520} />,
    <Wave size={560} life={480} z={0.05} />,
    <Rays size={480} z={0.08} />,
    <Sparks
      of={["star", "petal", "leaf", "star"]}
      z={0.1}
      burst={22}
      max={22}
      radius={70}
      speed={[380, 760]}
      gravity={-620}
      drag={2}
      size={[36, 62]}
      spin={[-360, 360]}
      turn={anyTurn}
      life={[700, 1100]}
    />,
  ],
  /** While it stands there. */
  summon_idle: [
    <Sparks
      of="glitter"
      rate={9}
      loop
      max={14}
      radius={230}
      angle={[80, 100]}
      speed={[20, 70]}
      size={[20, 46]}
      life={[700, 1300]}
    />,
  ],
  /** A hero rises a level: light runs up. */
  level_up: [
    <Flash size={460} life={420} />,
    <Sparks
      of={["star", "leaf"]}
      z={0.1}
      rate={40}
      duration={500}
      max={26}
      radius={150}
      angle={[82, 98]}
      speed={[260, 520]}
      size={[26, 44]}
      spin={[-200, 200]}
      life={[500, 900]}
    />,
  ],
  /** Over the field as long as a fight lasts: seeds drift by. */
  fight_air: [
    <Sparks
      of={["glitter"]}
      rate={4}
      loop
      max={16}
      radius={760}
      angle={[150, 200]}
      speed={[14, 40]}
      size={[10, 20]}
      life={[2200, 3600]}
    />,
  ],
};

export default Object.entries(effects).map(([name, parts]) =>
  prefab(`resources/prefab/effect/${name}.lh`, <node3d name={name}>{parts}</node3d>),
) satisfies PrefabLayout[];
