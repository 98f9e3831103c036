import { type CheckBoxData, CLanguage, EventSystem, GameEvent, ports } from "../base";
import { showMessage, UiPackage } from "../engine";

const DialogName = "CheckBoxView";
const DialogPackages = ["CheckBox", "Comm"];

/** What the player is asked about the line, until he answers or nobody wants to know any more. */
export class LineQuestion {
  private data: CheckBoxData | null = null;
  private hideMessage = () => {};

  constructor() {
    // A change of the state closes all windows, and with them the question.
    EventSystem.AddEvent(GameEvent.Event_Game_GameStateChange, this, this.show);
  }

  /** Something else may use the dialog, too. */
  static get isDialogOpen(): boolean {
    return ports.windows.CheckViewIsOpen(DialogName);
  }

  /** The first question stays. */
  Ask(data: CheckBoxData): void {
    if (this.data) return;
    data.isAsked = () => this.data === data;
    this.data = data;
    this.show();
  }

  Withdraw(): void {
    this.data = null;
    this.hideMessage();
  }

  private show(): void {
    const { data } = this;
    if (!data) return;
    this.hideMessage();
    if (DialogPackages.every((name) => UiPackage.getByName(name))) ports.windows.OpenWin(DialogName, data);
    // Without a line the dialog's files cannot come any more: the page asks by itself.
    else this.hideMessage = showMessage(data.desc!, CLanguage.GetText("c426"), data.okFun!);
  }
}
