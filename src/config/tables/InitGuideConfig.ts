/** Feature unlocks and their guides. */
export class InitGuideConfig {}
