/** The state of recycling for premium currency; every message 1734 is merged into it. */
export class S_YBRecovery {
  code = 0;
  [member: string]: unknown;
}
