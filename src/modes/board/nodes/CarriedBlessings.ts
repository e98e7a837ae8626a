/*
 * Binds the buffs of the current run, read from the 12905 data of the window's state, to a list of
 * cards. The drop button of a card leads to a question, and agreeing sends 12906 with the
 * blessing's id. Nothing is removed locally, so the list changes only when show runs again.
 */
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { type Blessing, type BoardSkins, CARRIED, drawBlessing } from './blessingCard';

const PAGE = view('dafuweng', 'dafuweng_bag2');
const IN_RUN = 0;
const DROP = 3;

/** The blessings that the run carries. One may be thrown away. */
export class CarriedBlessings {
  private readonly cards: BoundList<Blessing, ShownBy<typeof CARRIED>>;

  constructor(
    private readonly page: ShownBy<typeof PAGE>,
    private readonly window: BoardSkins,
    private readonly isAlone = false,
  ) {
    this.cards = new BoundList<Blessing, ShownBy<typeof CARRIED>>(page.m_list, CARRIED, this, {
      draw: (blessing, card) => drawBlessing(card, blessing, window, isAlone),
      taps: { m_btn_drop: this.askDrop },
    });
  }

  show(): void {
    // Without 12905 data the list counts as empty, and the empty notice shows.
    const blessings = this.window.state.get12905()?.getBuffList(IN_RUN) ?? [];
    this.page.m_empty.visible = blessings.length === 0;
    this.cards.show(blessings);
  }

  private askDrop({ id }: Blessing): void {
    const name = this.window.state.blessing(id)?.name ?? '';
    const question = gettext('是否删除黄昏赐福 [color=#FF5b5b][{0}][/color]', name);
    const drop = () => GameService.party.req12906(DROP, id);
    const [yes, no] = [gettext('确定'), gettext('取消')];
    // The stand-alone page swaps the two buttons, captions and handler together, so the one
    // reading 确定 still drops the blessing.
    if (this.isAlone) ask({ dialog: 'AlertTip', text: question, yes: no, no: yes, onNo: drop });
    else ask({ dialog: 'AlertTip', text: question, yes, no, onYes: drop });
  }
}
