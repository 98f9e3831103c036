import type { PrivilegeRow } from "../../shared/tables/privileges";
import { format } from "../../shared/text";

/** `paramsType` of values that count as they are. */
const Plain = 2;

/** What a privilege grants, in words. The value can be dressed. */
export function privilegeText(
  { priResult, priParams = 0, paramsType }: PrivilegeRow,
  dress = (value: string) => value,
): string {
  return format(priResult, dress(paramsType === Plain ? `${priParams}` : `${priParams / 100}%`));
}
