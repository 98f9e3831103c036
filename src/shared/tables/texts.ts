declare module "./index" {
  interface Tables {
    languageConfig: TextRows;
  }
}

/** Texts of the game tables. They may hold {0}, {1} ... and colour tags. */
export interface TextRows {
  [key: `l${number}`]: string;
  /** Titles of the battle's pause and result by play type: {0} chapter name, {1} chapter, {2} day. */
  pause: readonly string[];
  settle: readonly string[];
}
