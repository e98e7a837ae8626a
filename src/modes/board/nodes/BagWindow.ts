/*
 * Shows the items and the blessings of a run on two pages, one visible at a time. Opening it sets
 * the listeners first and sends the requests last, so no answer is missed. The item page is
 * redrawn from the board's state and not from the answer itself, and both pages are filled
 * whichever is in front.
 */
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardProfile } from '../profiles';
import { BoardPopUp } from './BoardPopUp';
import { CarriedBlessings } from './CarriedBlessings';

const VIEW = view('dafuweng', 'dafuweng_bag_ty');
const TAB = view('dafuweng', 'bagTab');
/**
 * The list that a 12905 request asks for: 0 is what the run carries, 1 what a node offers.
 */
const CARRIED = 0;

/** The bag of a run: its items, and the blessings that it carries. */
export class BagWindow extends BoardPopUp<ShownBy<typeof VIEW>> {
  private readonly items = new CommonNewItemList(this._viewComp.m_items.m_list);
  private readonly blessings = new CarriedBlessings(this._viewComp.m_blessings, this);
  private readonly tabs = new BoundList<string, ShownBy<typeof TAB>>(this._viewComp.m_tabs, TAB, this, {
    draw: (title, tab) => (tab.title = title),
    tap: (_title, _tab, index) => this.showPage(index),
  });

  constructor(board: BoardProfile) {
    super(VIEW, board);
    this.closeBy(this._viewComp.m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, blessings } = this;
    eL.addServicCommand(Cmd.req12909, this.showItems, GameService.party);
    eL.addServicCommand(Cmd.req12905, () => blessings.show(), GameService.party);
    eL.addServicCommand(Cmd.req12906, this.get12906, GameService.party);
    this.tabs.show([gettext('背包'), gettext('黄昏赐福')]);
    this.tabs.list.selectedIndex = 0;
    this.showPage(0);
    this.ask();
  }

  override destroy(): void {
    if (!this.disposed) this.items.destroy();
    super.destroy();
  }

  private ask(): void {
    GameService.party.req12905(CARRIED);
    GameService.party.req12909();
  }

  private showPage(page: number): void {
    this._viewComp.m_items.visible = page === 0;
    this._viewComp.m_blessings.visible = page === 1;
  }

  private showItems(): void {
    // Until the first answer is there this is empty, and the note for an empty bag shows.
    const items = Object.values(this.state.get12909()?.list ?? {});
    this._viewComp.m_items.m_empty.visible = items.length === 0;
    // Item 210030 with a num of 4 becomes `210030;4`.
    this.items.setArray(items.map(({ id, num }) => `${id};${num}`));
  }

  /**
   * A choice that went through may change what is carried, so the list is asked for again, and its
   * answer redraws the page. Any other result leaves the page as it is.
   */
  private get12906({ msg }: AnswerOf<12906>): void {
    if (Number(msg) === 1) GameService.party.req12905(CARRIED);
  }
}
