/*
 * Sells products on a list of cards beside a speaking host. `initComp` builds the host and the
 * list, and `initEvent` needs both. Each start asks for the first-purchase flags, and the cards
 * are filled only when the answer arrives, since each card's bonus depends on its flag. A tap on a
 * card starts the payment. When the events stop, the host is released and the held pictures are
 * let go together.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PayRow } from '@/config/tables/payRows';
import { Cmd } from '@/core/net/messages';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { LazyPage } from '@/ui/windows/LazyPage';
import { VoicedHost } from '../VoicedHost';
import { moveToSide } from '../wideScreen';

const PAGE = view('libaotoufang', 'chonzhiui');
const CARD = view('libaotoufang', 'rechargeCard');
const PRODUCTS = [201, 207] as const;
const HOST_X = 420;

/** The recharge tab: ingots for money, with a bonus that doubles the first purchase of each product. */
export class Pay_Sub extends LazyPage<ShownBy<typeof PAGE>, null> {
  private readonly shownPictures = new HeldPictures();
  /**
   * Assigned in `initComp`, once there is a view to build on; the `!` means the compiler does not
   * check that this happens before use.
   */
  private cards!: BoundList<PayRow, ShownBy<typeof CARD>>;
  private host!: VoicedHost;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { treasure } = GameService;
    this.eL.include(this.host);
    this.eL.atStop(() => this.host.release());
    this.eL.atStop(() => this.shownPictures.letGo());
    // The handler is added before the request goes out, so no answer can arrive unheard.
    this.eL.addServicCommand(Cmd.requestSecondFlag, this.get2711, treasure);
    treasure.requestSecondFlag();
    this.host.greet();
    this.view.m_host.m_bubble.m_bg.url = this.picture('duihua.png');
  }

  override destroy(): void {
    console.log('destroy ----> ');
    super.destroy();
  }

  protected initComp({ m_list, m_host }: ShownBy<typeof PAGE>): void {
    // The touch zones and the bubble move with the portrait.
    moveToSide(m_host);
    this.host = new VoicedHost(m_host, { lines: 'pay', x: HOST_X, mirrored: true });
    this.cards = new BoundList(m_list, CARD, this, { draw: this.drawCard, tap: ({ id }) => PayUtil.callPay(id) });
  }

  /**
   * Runs on every answer, so a later one redraws the cards with the new flags.
   */
  private get2711(): void {
    this.cards.show(LocalConfig.mPay.getProdsByIds(...PRODUCTS));
  }

  private picture(file: string): string {
    return this.shownPictures.hold(UrlManager.getMView_Skin('chonzhiUI', file));
  }

  private drawCard({ id, beizhu, gift, ext }: PayRow, card: ShownBy<typeof CARD>, index: number): void {
    const amount = `x${StringUtil.getWanFont_Fixed(gift)}`;
    // Flags are matched by the card's position and not by product id, so the rows must keep the
    // order of the flags. A missing flag becomes NaN and counts as already purchased.
    const isFirst = Number(GameService.treasure.secondFlagInfo[index]) === 0;
    card.m_name.text = beizhu;
    card.m_frame.url = this.picture('kaung.png');
    card.m_picture.url = this.picture(`qianbi${index + 1}.png`);
    card.m_price.text = PayUtil.getGoodsMoney(id);
    card.m_amount.text = amount;
    // With `gift` 60 and `ext` 0, the first purchase shows a bonus equal to the 60, and later ones
    // hide the bonus. With `ext` above 0 the bonus stays visible and shows that value instead.
    card.m_bonus.visible = isFirst || Number(ext) > 0;
    card.m_first.visible = isFirst;
    card.m_bonusLabel.text = isFirst ? gettext('首充额外送') : gettext('额外赠送');
    card.m_bonusAmount.text = isFirst ? amount : StringUtil.getWanFont_Fixed(ext);
  }
}
