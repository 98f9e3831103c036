/** What a skill leaves on a hero or a bug for a while. */
export class BuffBase {
  id = 0;
  type = 0;
  owner = 0;
  attr = 0;
  rate = 0;
  count = 0;

  recycle(): void {}
}
