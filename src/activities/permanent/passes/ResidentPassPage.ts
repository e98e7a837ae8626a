import { type PassLooks, TrackPassPage } from '@/activities/shared/trackPass/TrackPassPage';
import { type Provided, provide } from '@/core/registry';
import { view } from '@/engine/ui/view';
import { residentPass } from './residentPass';

const PACKAGE = 'changzhuhuodong';

/** A generic pass as a tab of the permanent window, which gives it the pass's number. */
class ResidentPassPage extends TrackPassPage<number | string> {
  override setData(pass: number | string): void {
    const profile = residentPass(Number(pass), (file) => this.skin(PACKAGE, file));
    if (profile) this.showPass(profile);
  }
}

const LOOKS: PassLooks = {
  page: view(PACKAGE, 'UI_huodong8'),
  track: view(PACKAGE, 'trackHead3'),
  tasks: view(PACKAGE, 'UI_huodong8_ty_1'),
  task: view(PACKAGE, 'task'),
  offer: view(PACKAGE, 'UI_huodong8_ty_2'),
};

/** The page of a pass with three tracks. */
export class ResidentWin_8 extends ResidentPassPage {
  constructor() {
    super(LOOKS);
  }
}

/** The page of a pass with two tracks. */
export class ResidentWin_9 extends ResidentPassPage {
  constructor() {
    super({
      ...LOOKS,
      page: view(PACKAGE, 'UI_huodong9'),
      track: view(PACKAGE, 'trackHead2'),
      tasks: view(PACKAGE, 'UI_huodong8_ty_1_1'),
      offer: view(PACKAGE, 'UI_huodong8_ty_2_1'),
    });
  }
}

const classes = provide({ ResidentWin_8, ResidentWin_9 });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
