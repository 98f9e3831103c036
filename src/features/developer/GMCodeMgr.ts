import { Singleton } from "../../base";

/** A ready command of the developer panel. */
export class GmCodeItem {
  constructor(
    readonly code: string,
    readonly name: string,
  ) {}
}

/** The ready commands, for the whole run. */
export class GMCodeMgr {
  private readonly gmCodeItemList: GmCodeItem[] = [];

  static get Ins(): GMCodeMgr {
    return Singleton(GMCodeMgr);
  }

  AddCode(code: string, name: string): void {
    this.gmCodeItemList.push(new GmCodeItem(code, name));
  }

  GetCodes(): readonly GmCodeItem[] {
    return this.gmCodeItemList;
  }

  Clear(): void {
    this.gmCodeItemList.length = 0;
  }
}
