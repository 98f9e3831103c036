import { expect, it } from "vitest";
import { AttrID, AttrIDs } from "../../src/shared/attributes";
import avatars from "./avatars";
import equipment from "./equipment";
import talents from "./talents";
import toys from "./toys";

/** Of one hero: his own rows tell them, or nobody asks for them. */
const ownOnes = [AttrID.HeroAtk, AttrID.HeroAtkSpeed, AttrID.HeroCritChance, AttrID.HeroCritRate];

it("lets players win every kind of bonus somewhere", () => {
  const won = [
    ...Object.values(equipment.equipConfig).flatMap(({ qualityUp }) => [
      [AttrID.Atk],
      ...qualityUp.flatMap(([, , attributes = []]) => attributes),
    ]),
    ...Object.values(talents.talentConfig).flatMap(({ attr = [], exAttr = [] }) => [...attr, ...exAttr]),
    ...Object.values(toys.toyUpConfig).flatMap((levels) =>
      Object.values(levels).flatMap(({ levelUpAttr }) => levelUpAttr),
    ),
    ...Object.values(avatars.avatarConfig ?? {}).flatMap(({ property = [] }) => property),
  ];
  const missing = AttrIDs.filter(
    (id) => !ownOnes.includes(id) && !won.some(([attribute]) => attribute === id),
  );
  expect(missing).toEqual([]);
});
