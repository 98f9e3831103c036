import { CFG } from "../../../base";
import { Events, UiComponent, UiLoader, UiText } from "../../../engine";
import { IconName } from "../../../shared/icons";
import { format } from "../../../shared/text";
import { LoopItemBase } from "../../../ui";
import { GameCtrl } from "../../GameCtrl";
import { ActionHeroUpgrade } from "../../rules/skills/ActionHeroUpgrade";

const starMax = 5;
/** Between neighbouring stars; they form a shallow arch. */
const starGapX = 35;
const starGapY = 3;
const starSize = 34;
const middle = { x: 114, y: 422 };

const circle = "atlas/hero_circle/{0}.png";

/** A skill that the player may pick. */
export class SkillOptionItem extends LoopItemBase<number> {
  override Init(card: UiComponent): void {
    super.Init(card);
    card.clickSize = 1;
    // Two fingers must not pick two cards.
    card.on(Events.Down, this, this.keepOthers, [false]);
    for (const event of [Events.Up, Events.RollOut]) card.on(event, this, this.keepOthers, [true]);
  }

  private keepOthers(touchable: boolean): void {
    for (const card of this.List.list.children) if (card !== this.com) card.touchable = touchable;
  }

  private loader(name: string): UiLoader {
    return this.com.child(name, UiLoader);
  }

  private text(name: string, text: string): void {
    this.com.child(name, UiText).text = text;
  }

  override RefreshDataInfo(index: number, id: number): void {
    super.RefreshDataInfo(index, id);
    const { com: card } = this;
    const { display, actions } = GameCtrl.battle;
    const row = CFG.skillCnf[id];
    const used = actions.Using[id] ?? 0;
    const isUsedUp = !!row && row.max > 0 && used >= row.max;
    card.visible = !!row && !isUsedUp;
    card.touchable = true;
    if (!row || isUsedUp) {
      if (id) console.error(row ? "已达到使用上限" : "找不到技能配置", id);
      return;
    }
    const { HeroID, ColorID, Icon, Desc } = display.Get(id)!;
    this.loader("background").url = `ui://Battle/offer_card_${ColorID}`;
    this.loader("ownerIcon").url = HeroID ? format(circle, HeroID) : "ui://Battle/offer_all";
    this.loader("icon").url = Icon;
    this.text("ownerName", CFG.heroConfig[HeroID]?.name ?? "全局技能");
    this.text("title", row.name ?? "");
    this.text("desc", Desc);
    this.showRaised(id, HeroID);
    this.showStars(row.max, used);
  }

  /** How many on the board the skill would raise. */
  private showRaised(id: number, hero: number): void {
    const action = GameCtrl.battle.actions.Read(id);
    const data = action instanceof ActionHeroUpgrade ? action.countData() : 0;
    const area = this.com.child("tipsArea", UiComponent);
    area.visible = data !== 0;
    if (!data) return;
    area.child("tipsMsg", UiText).text = `×${data & 255}`;
    area.child("tipsIcon", UiLoader).url = format(IconName.HeroHead, hero, data >> 8);
  }

  /** A star for each use that the skill allows; after a full row the next colour begins. */
  private showStars(max: number, used: number): void {
    const stars = this.com.child("stars", UiComponent);
    const count = Math.min(max, starMax);
    const tier = Math.trunc(used / starMax) + 1;
    const filled = used % starMax;
    stars.removeChildren(0, stars.numChildren - 1, true);
    this.com.child("unlimited", UiText).visible = count <= 0;
    const place = (star: UiLoader, index: number, picture: number) => {
      const off = index - (count - 1) / 2;
      star.url = `ui://Battle/offer_star_${picture}`;
      star.setXY(
        middle.x + starGapX * off - star.width / 2,
        middle.y + starGapY * Math.abs(off) - star.height / 2,
      );
    };
    for (let index = 0; index < count; index++) {
      const star = stars.addChild(new UiLoader());
      star.setSize(starSize, starSize);
      place(star, index, index < filled ? tier : 0);
    }
    // Over the one that this pick would fill.
    const flash = this.loader("flash");
    flash.visible = count > 0;
    place(flash, filled, tier);
  }
}
