/** The host of a mini-game build. */
export interface MinGameHost {
  /** Exactly one of success and failure runs. */
  loadSubPackage(
    name: string,
    success: () => void,
    failure: () => void,
    progress?: (share: number) => void,
  ): void;
}

/** A page has everything at hand. */
const page: MinGameHost = {
  loadSubPackage(_name, success) {
    success();
  },
};

export const Q7MinGame: MinGameHost = page;
