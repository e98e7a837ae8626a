/** A lasting skill placement, kept to be played again. */
export class Info_PlayerEff {
  readonly id: string;

  constructor(
    public targetid: number,
    public skillid: number,
    public tx: number,
    public ty: number,
    public time: number,
    public layer: number,
    public type: number,
    readonly uid: number | string,
    readonly attackerId: number,
  ) {
    this.id = `${uid}${attackerId}`;
  }
}
