/** Notices, and who sees them. */
export class GongGaoConfig {}
