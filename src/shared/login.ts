/** The server's words for a sign-in with another password, and for an account that has no actor yet. */
export const WrongPassword = 1;
export const NoActor = -7;
