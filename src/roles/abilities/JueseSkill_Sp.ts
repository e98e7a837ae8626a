import { JueseSkill_Sub } from './JueseSkill_Sub';

/** The read-only skills tab of a gacha preview. */
export class JueseSkill_Sp extends JueseSkill_Sub {
  protected override readonly isPreview = true;
}
