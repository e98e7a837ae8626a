import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { ModePanel } from './ModePanel';

const doubleArr = [1, 2, 3, 5];

/** The multiplier of a step, 1 to 4. */
export const multiplierOf = (step = 1): number => doubleArr[step - 1] ?? 1;

/** A dungeon stage: its chapter's name, description and landscape. */
export class DungeonPanel extends ModePanel {
  setUp(): string | undefined {
    const { id = 0, tiao } = this.host.args;
    this.panel.m_n3.text = gettext('进入地下城');
    this.showBeiShu(multiplierOf(tiao));
    const chapter = LocalConfig.mCopy.getDxcgqData(id);
    this.describe(chapter?.explain2);
    this.panel.m_n63.text = chapter?.name ?? '';
    return chapter && this.host.pictures.getUI(`bg${chapter.png}.jpg`);
  }
}
