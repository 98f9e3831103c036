/** Server time counts seconds from this Unix time: 2010-01-01 00:00 at UTC+8. */
export const Epoch = 1_262_275_200;

/** The seconds of a day. */
export const Day = 86_400;
