/** A gift and what it grants. */
export class L_Gift {
  constructor(
    readonly id: number,
    readonly name: string,
    /** Each item;count */
    readonly items: readonly string[],
    /** Of which the player chooses one, each item;count */
    readonly itemc: readonly string[],
  ) {}
}
