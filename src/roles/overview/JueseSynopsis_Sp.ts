import { JueseSynopsis_Sub } from './JueseSynopsis_Sub';

/** The read-only overview tab of a gacha preview. */
export class JueseSynopsis_Sp extends JueseSynopsis_Sub {
  protected override readonly isPreview = true;
}
