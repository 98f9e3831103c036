import { CFG, GameModelBase, Singleton } from "../../base";
import type { Brought } from "../../shared/brought";
import { privilegeSkills } from "../../shared/privileges";
import type { PrivilegeType } from "../../shared/tables/privileges";
import { PlayerModel } from "../player/PlayerModel";
import { HeroUpCardModel } from "./HeroUpCardModel";

/** `paramsType` of values in ten-thousandths. */
const Rate = 1;

/** Privileges of the VIP level and of the bought cards. Worked out anew each time: cards run out by themselves. */
export class PrivilegeModel extends GameModelBase {
  private readonly sums = new Map<PrivilegeType, number>();

  static get Ins(): PrivilegeModel {
    return Singleton(PrivilegeModel);
  }

  override Clear(): void {
    super.Clear();
    this.sums.clear();
  }

  /** Sum of the active privileges of a type; rates as fractions. */
  GetActivatedPgWithType(type: PrivilegeType): number {
    return this.GetAllActivatedPg().get(type) ?? 0;
  }

  /** What privileges bring into a battle. */
  GetActivatedSkill(): Brought {
    return privilegeSkills(CFG, this.active);
  }

  GetAllActivatedPg(): ReadonlyMap<PrivilegeType, number> {
    this.sums.clear();
    for (const id of this.active) {
      const { priType, priParams, paramsType } = CFG.privilegeConfig[id] ?? {};
      if (priType === undefined || priParams === undefined) continue;
      const value = paramsType === Rate ? priParams / 10000 : priParams;
      this.sums.set(priType, (this.sums.get(priType) ?? 0) + value);
    }
    return this.sums;
  }

  /** Cards first. One privilege may come from several sources. */
  private get active(): number[] {
    const cards = HeroUpCardModel.Ins;
    const valid = cards.cardInfos.filter(({ id }) => cards.CheckValidityPeriod(id) > 0);
    return [
      ...valid.flatMap(({ id }) => cards.GetConfig(id)?.privilege ?? []),
      ...(CFG.vipConfig?.[PlayerModel.Ins.GetPlayerVipLevel()]?.privilege ?? []),
    ];
  }
}
