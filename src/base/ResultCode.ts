/** How a step of the start-up stands. */
export enum ResultCode {
  Default = 0,
  Succeed = 1,
  Fail = 3,
}
