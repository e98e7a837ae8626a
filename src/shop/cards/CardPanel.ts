/*
 * Draws one month card and wires its buttons, for whichever `Card` it is given. The constructor
 * fills in what the table fixes and leaves both the buy and the claim button hidden; each later
 * `show` redraws the changeable part from a `CardState` and sets the glows anew. Buying goes to
 * `PayUtil` and claiming to the player service; neither click redraws the panel, which waits for
 * the next `show`.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { moduleLoader } from '@/core/openModule';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { type UIComponent, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { showGift } from '../giftCells';
import { type CardState, NOT_HELD } from './cardRules';

const PANEL = view('yueka', 'nyk');
const PRIVILEGE = view('yueka', 'privilege');
const GLOW_CYCLE = 1500;

type Glow = readonly [key: string, effect: number, x: number, y: number, scale: number];

export interface Card {
  /** Its row in the table, and the argument of its claim. */
  id: number;
  payId: number;
  guide: number;
  background: string;
  buyPicture: string;
  glows: Record<'background' | 'claim' | 'buy', Glow>;
}

/** One month card: on sale, or held with its daily reward. */
export class CardPanel extends ScreenPart {
  constructor(
    private readonly panel: ShownBy<typeof PANEL>,
    private readonly card: Card,
    private readonly skin: (file: string) => string,
  ) {
    super();
    const row = LocalConfig.mGift.getYuekayid(card.id);
    panel.m_bg.m_art.url = skin(card.background);
    showGift(panel.m_atOnce, row?.gift1);
    showGift(panel.m_daily, row?.gift2);
    const privileges = new BoundList<string, ShownBy<typeof PRIVILEGE>>(panel.m_privileges, PRIVILEGE, this, {
      draw: (line, item) => (item.m_txt.text = line),
    });
    // Without a table row the list is shown empty.
    privileges.show(row?.tequan.split('\n') ?? []);
    // Drawing the card as not held also hides the claim button, since `draw` shows that one only
    // when the buy button is hidden.
    this.draw(NOT_HELD);
    // Who has the card already must not pay for it again before the record tells.
    panel.m_btn_buy.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, card, panel } = this;
    eL.addClick(panel.m_btn_buy, () => PayUtil.callPay(card.payId));
    const { myDetail } = GameService;
    eL.addClick(panel.m_btn_get, () => myDetail.reqYueka(card.id));
    for (const button of [panel.m_btn_guide, panel.m_btn_more])
      eL.addClick(button, () => moduleLoader().setGuide(card.guide));
  }

  show(state: CardState): void {
    const { panel } = this;
    const { glows } = this.card;
    this.draw(state);
    // `show` can run many times, so the old glows go first, whichever state they belonged to.
    for (const [key] of Object.values(glows)) this.eL.removeEffect(key);
    if (!state.isHeld) this.glow(panel.m_btn_buy, glows.buy);
    // What follows is for a held card whose reward is still open; a card up for renewal shows the
    // buy button without a glow.
    if (!state.isHeld || state.isTaken) return;
    this.glow(panel.m_bg, glows.background);
    this.glow(panel.m_btn_get, glows.claim);
  }

  private draw({ isHeld, isTaken, left, isEnding }: CardState): void {
    const { m_onSale, m_held, m_left, m_ending, m_btn_buy: buy, m_btn_get: claim } = this.panel;
    // Only one of the two buttons shows, and the day's claim comes first. With two days left
    // (172800 seconds) an ending card shows the claim button until the reward is taken, then the
    // buy button with the renewal text.
    const isRenewable = isEnding && isTaken;
    const price = PayUtil.getGoodsMoney(this.card.payId);
    m_onSale.visible = !isHeld;
    m_held.visible = isHeld;
    m_left.text = left === undefined ? gettext('永久') : StringUtil.secondToDay(left);
    m_ending.visible = isEnding;
    buy.visible = !isHeld || isRenewable;
    buy.m_face.url = this.buttonPicture(isRenewable ? 'nbtn_3' : this.card.buyPicture);
    buy.text = isRenewable ? gettext('续费 {0}', price) : price;
    claim.visible = !buy.visible;
    claim.m_face.url = this.buttonPicture(isTaken ? 'nbtn_5' : 'nbtn_4');
    ItemCells.addredPoint(claim, !isTaken);
    claim.text = isTaken ? gettext('今日已领取') : gettext('领取');
  }

  private buttonPicture(name: string): string {
    // With `VER_HaiWai` set, `nbtn_3` becomes `nbtn_3_cht.png`, otherwise `nbtn_3.png`.
    return this.skin(`${name}${WebParamInfo.VER_HaiWai ? '_cht' : ''}.png`);
  }

  private glow(target: UIComponent, [key, effect, x, y, scale]: Glow): void {
    this.eL.loopEffect(target, effect, x, y, key, GLOW_CYCLE, scale);
  }
}
