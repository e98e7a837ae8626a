/*
 * Lists a card for each contest day, marks it as over, running or still closed, and opens the
 * detail window for a day that has begun. showDays takes the passed days into the static PassDay
 * and then redraws the cards; it runs at construction and again with each answer of command 1466.
 * The static outlives the window, and ThreeDayDetailWindow reads it to tell whether its day is
 * today's.
 */
import { Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowC, type ShownBy } from '@/ui/windows';
import { CONTEST_DAYS } from './contestRules';
import { cardPeriod, numeral, passedDays, wholeEvent } from './threeDay';

const VIEW = view('sanrihuodong_sg', 'qiri_ui');
const CARD = view('sanrihuodong_sg', 'card');

/** The contests of the server's first week, a card for each day. */
export class ThreeDayWindow extends GameWindowC<ShownBy<typeof VIEW>> {
  /** Days since the opening; -1 before the window has been there. */
  static PassDay = -1;
  private readonly cards: BoundList<number, ShownBy<typeof CARD>>;

  constructor() {
    super(VIEW);
    this.packageName = 'sanrihuodongUI';
    this._isUseOpenEffect = false;
    const { m_bg, m_time, m_list } = this._viewComp;
    m_bg.url = this.getUIPng('ditu');
    m_time.text = wholeEvent();
    this.cards = new BoundList(m_list, CARD, this, { draw: this.drawCard, tap: this.openDay });
    // Comes after the list is made, because showDays fills it.
    this.showDays();
  }

  override initEvent(): void {
    super.initEvent();
    this.markEvent(this._viewComp.m_btn_close, this.closeWindow);
    // The server tells it anew each day.
    this.eL.addServicCommand(Cmd[1466], this.showDays, GameService.myDetail);
  }

  private showDays(): void {
    const passed = passedDays();
    // A -1 doesn't overwrite a day that is already known.
    if (passed >= 0) ThreeDayWindow.PassDay = passed;
    this.cards.show(Array.from({ length: CONTEST_DAYS }, (_, i) => i + 1));
  }

  private drawCard(day: number, card: ShownBy<typeof CARD>): void {
    // Turns the count from 0 into a day from 1. With PassDay 2, cards 1 and 2 are over, 3 is
    // running and 4 to 7 are closed.
    const today = ThreeDayWindow.PassDay + 1;
    card.m_flag_on.visible = day === today;
    // Without a known day today is 0, and the check for that keeps all three flags hidden.
    card.m_flag_noopen.visible = today > 0 && day > today;
    card.m_flag_end.visible = day < today;
    card.m_time.text = cardPeriod(day);
    card.m_picture.url = this.getUIPng(`bg${day}`);
    card.m_title.text = gettext('第{0}天', [numeral(day)]);
  }

  private openDay(day: number): void {
    // Days that are over can still be opened. With PassDay 2, day 3 opens and day 4 gives the tip;
    // with -1 even day 1 stays shut.
    if (day - 1 <= ThreeDayWindow.PassDay) openModule('threedaydetail', { type_0: 0, type_1: day });
    else use('SystemAlert').showTip(gettext('活动未开启'));
  }
}
