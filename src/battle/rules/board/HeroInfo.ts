/** What stands in a cell: a hero's type and stage, or the coin. */
export class HeroInfo {
  type = 0;
  stage = 0;
  removed = false;
  key = 0;
  isMax = false;
}
