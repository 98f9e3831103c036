import { LoadType } from "../../base";
import { UiComponent, UiList, UiText } from "../../engine";
import { BaseView, CommonBtn, CommonBtnBg } from "../../ui";

declare module "../../ui/windows" {
  interface WindowArgs {
    TermOfPlayerView: TermOfPlayer;
  }
}

/** The texts, by the titles over them. */
export enum TermOfPlayer {
  TermOfPlayer = "用户协议条款",
  PrivacyPolicy = "隐私政策",
}

const agreement = "resources/GameConfig/TermOfpLayer.txt";
const privacy = "resources/GameConfig/PrivacyPolicy.txt";
/** Cuts the texts into blocks: a phone cannot draw a long one as one picture. */
const Cut = "\\Manual\\";

/** What a player agrees to, or what the game knows of him. */
export class TermOfPlayerView extends BaseView {
  override InitCell(): void {
    const panel = this._batchingNode!;
    const kind = this.GetViewData<TermOfPlayer>() ?? TermOfPlayer.TermOfPlayer;
    panel.child("TitleTxt", UiText).text = kind;
    const confirm = panel.child("ConfirmBtn", UiComponent);
    CommonBtn.SetBtn(confirm, CommonBtnBg.miniG, "确认");
    confirm.onClick(this, this.CloseWin);
    const file = kind === TermOfPlayer.TermOfPlayer ? agreement : privacy;
    this.LoadAsset<string>(file, LoadType.EngineLoad, (text) => this.UpdateTxt(text));
  }

  private UpdateTxt(content: string): void {
    const [row] = this._batchingNode!.child("List", UiList).children as UiComponent[];
    const texts = [1, 2, 3, 4, 5].map((number) => row.child(`Txt${number}`, UiText));
    const blocks = content.split(Cut);
    // Whatever is too much for the texts follows in the last one.
    if (blocks.length > texts.length) blocks.push(blocks.splice(texts.length - 1).join(""));
    let height = 0;
    for (const [index, text] of texts.entries()) {
      if (blocks[index] === undefined) break;
      text.text = blocks[index];
      text.y = height;
      height += text.height;
    }
    row.height = height;
  }
}
