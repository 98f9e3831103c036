import { CheckBoxData, CheckBoxType } from "../../base";
import { UIMgr } from "../manager/UIMgr";

/** Asks the player to agree. */
export function DualConfirmationView(
  title: string | undefined,
  content: string,
  confirmFunc?: (() => void) | null,
  showCancel = true,
): void {
  const data = new CheckBoxData({
    title,
    desc: content,
    okFun: confirmFunc ?? undefined,
    checkBoxType: showCancel ? CheckBoxType.CancelAndConfType : CheckBoxType.ConfType,
  });
  UIMgr.Instance.OpenWin("CheckBoxView", data);
}
