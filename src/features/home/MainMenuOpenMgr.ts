import { glog } from "../../base";

/** Answers of feature models by key. A function gets the further arguments as one list. */
class MainMenuOpenBase<Answer> {
  private readonly functions = new Map<string, (args: readonly unknown[]) => Answer>();

  constructor(private readonly neutral: Answer) {}

  /** Takes the place of an earlier answer for the key. */
  Register(key: string, answer: (args: readonly unknown[]) => Answer): void {
    if (key && answer) this.functions.set(key, answer);
  }

  UnRegister(key: string): void {
    this.functions.delete(key);
  }

  ClealAll(): void {
    this.functions.clear();
  }

  protected ask(key: string | undefined, args: readonly unknown[]): Answer {
    try {
      return this.functions.get(key ?? "")?.(args) ?? this.neutral;
    } catch (error) {
      glog.Error(error);
      return this.neutral;
    }
  }
}

class MainMenuOpen extends MainMenuOpenBase<boolean> {
  CheckCanOpen(key: string | undefined, ...args: readonly unknown[]): boolean {
    return this.ask(key, args);
  }
}

class MainMenuCountDown extends MainMenuOpenBase<number> {
  GetDownTime(key: string | undefined, ...args: readonly unknown[]): number {
    return this.ask(key, args);
  }
}

/** Whether menus of the home screen may open, as the models behind them say. */
export const MainMenuOpenMgr = new MainMenuOpen(false);
/** The seconds that are left to them. */
export const MainMenuCountDownMgr = new MainMenuCountDown(0);
