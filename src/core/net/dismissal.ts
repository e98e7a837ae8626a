/** The server ends the connection for good. The reason is one of `GameEvent`. */
export const DISMISSAL = 1303;

declare module './messages' {
  interface Messages {
    [DISMISSAL]: { answer: { reason: number } };
  }
}
