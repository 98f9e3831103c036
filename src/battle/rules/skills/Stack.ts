/** [chain number, depth, source skills ...] of what runs now. */
export class Stack extends Array<number> {
  uid = 0;

  reset(): void {}

  save(): void {}

  restore(): void {}
}
