/** Has no state; it tells developers when the home is made and left. */
export class HouseSys {
  private static made: HouseSys | null = null;

  static get I(): HouseSys {
    return (HouseSys.made ??= new HouseSys());
  }

  constructor() {
    console.log('= > [HouseSys] house sys create');
  }

  destroy(): void {
    console.log('= > [HouseSys] house sys destroy');
  }
}
