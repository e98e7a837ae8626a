/** Activities and gacha pools. */
export class HuodongConfig {}
