import { JueseMingzhishi_Sub } from './JueseMingzhishi_Sub';

/** The read-only oath tab of a gacha preview. */
export class JueseMingzhishi_Sp extends JueseMingzhishi_Sub {
  protected override readonly isPreview = true;
}
