/** The server ends the connection for good. */
export const DISMISSAL = 1303;
