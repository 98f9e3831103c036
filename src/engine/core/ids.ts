/** The next number of the one process-wide counter: 1, 2, 3 ..., back to 1 after the largest. */
export declare function nextId(): number;
