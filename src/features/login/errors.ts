import { CLanguage } from "../../base";
import type { ClientText } from "../../shared/texts";

/** Client texts by the code with which the server refuses an account. */
const ErrorCodeStr: Readonly<Record<number, ClientText | undefined>> = {
  1: "c290",
  2: "c291",
  3: "c292",
  4: "c293",
  5: "c294",
  6: "c295",
  7: "c296",
  8: "c297",
  [-18]: "c298",
};

/** Codes -1 to -18, with which the server refuses an actor or its name, have the texts c400 to c417. */
const lastActorCode = -18;

export const AccountRefusal = (code: number): string => textOf(ErrorCodeStr[code], code);

export const CreatePlayerErrorStr = (code: number): string =>
  textOf(code < 0 && code >= lastActorCode ? (`c${399 - code}` as ClientText) : undefined, code);

const textOf = (key: ClientText | undefined, code: number) =>
  key ? CLanguage.GetText(key) : `未知错误${code}`;
