/*
 * Offers the pushed gift packs one by one. `initModule` takes the list, and `_tccs` is the
 * position in it that showing, buying and passing all share. Buying starts the payment and then
 * moves on just as passing does, and moving past the last gift hides the window. Each gift fills
 * the same panel anew, so its countdown and portrait replace those of the gift before.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { moduleLoader } from '@/core/openModule';
import { Payment } from '@/core/pay/Payment';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BoundList, fillCell, LihuiItem } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HeldPictures } from '@/ui/windows/HeldPictures';

const VIEW = view('a_zhucheng', 'hdlb');
const CELL = view('common', 'itemNew');
const Picture = { FILE: '1', PORTRAIT: '2' } as const;
const PORTRAIT_AT = [160, 330] as const;

type GiftId = number | string;

/** The gift packs that the server pushed, one after the other: the player buys or passes each. */
export class LiBaoTuiSongWin extends GameWindowE<ShownBy<typeof VIEW>, readonly GiftId[]> {
  private tuisongLibao: readonly GiftId[] = [];
  private _tccs = 0;
  private lihui: LihuiItem | null = null;
  private readonly goods = new BoundList<string[], ShownBy<typeof CELL>>(this._viewComp.m_n9, CELL, this, {
    draw: ([entry, count], cell) => fillCell(cell, entry, { text: count ?? '' }),
    tap: ([entry = '', num]) => {
      // Equipment gets its explanation with page -2, everything else with -1.
      const isEquipment = BasicRule.isType_Equip(Number(LocalConfig.getItemLInfo(entry)?.type));
      explain({ entry, num }, { page: isEquipment ? -2 : -1 });
    },
  });

  constructor() {
    super(VIEW);
    this.viewComp();
    this.packageName = 'a_zhucheng';
  }

  override initModule(gifts: readonly GiftId[] | null, reset = false): void {
    this.tuisongLibao = gifts ?? [];
    // Without `reset` the position is kept and applies to the new list.
    if (reset) this._tccs = 0;
    this.showGift();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_n11, this.buy);
    this.eL.addClick(this._viewComp.m_n0, this.next);
  }

  /** The window is kept for the run, its pictures are not. */
  override stopEvent(): void {
    super.stopEvent();
    if (this.disposed) return;
    this._viewComp.m_t0.stop(true);
    this.goods.show([]);
    this.lihui?.recly();
    this.letGoOfPictures();
    // The window opens again later and needs a fresh holder for the pictures it loads then.
    this.delObj = new HeldPictures();
  }

  private buy(): void {
    // A payment that is under way lets no other begin: the offer stays for it.
    if (Payment.isUnderWay) {
      projUtils.showTip(gettext('请稍候……'));
      return;
    }
    PayUtil.callPay(this.tuisongLibao[this._tccs]!);
    // Moves on at once, without waiting for the outcome of the payment.
    this.next();
  }

  private next(): void {
    if (++this._tccs < this.tuisongLibao.length) this.showGift();
    else moduleLoader().hideLibaoTuisongWin();
  }

  private showGift(): void {
    const { mPay, mGift } = LocalConfig;
    const id = this.tuisongLibao[this._tccs];
    const pack = id === undefined ? null : mPay.getGiftBagLaunch(id);
    // A gift without a launch row is skipped by way of `next`, which calls this method again until
    // a row is found or the list ends. An empty list takes the same path: index 0 has no id, 1 is
    // past the end, and the window hides.
    if (id === undefined || !pack) {
      console.log(`= > [LiBaoTuiSongWin] no launch row at index ${this._tccs} for gift ${id}`);
      this.next();
      return;
    }
    const panel = this._viewComp;
    panel.noteChange();
    const { m_n3: banner, m_n4: titlePicture, m_n5: labelPicture, m_n11: buyButton } = panel;
    // An empty name clears the picture instead of asking for a file without a name.
    const skin = (name: string) => (name ? this.getUIPng(name) : '');
    banner.url = skin('nl_1');
    titlePicture.url = skin(pack.title);
    labelPicture.url = skin(pack.label_ts);
    panel.m_caption.text = pack.name;
    panel.m_n8.text = pack.explain1;
    panel.m_n15.text = pack.explain2;
    const gift = mPay.getPayid(id)?.gift;
    this.goods.show((gift ? (mGift.getGift(gift)?.items ?? []) : []).map((item) => toParts(item)));
    buyButton.title = PayUtil.getGoodsMoney(id);
    this.startCountdown(pack.show_xs);
    this.showPicture(pack.picture);
    // The row goes back to the table here, so everything that reads `pack` has to come before this
    // line.
    mPay.recycle_S_GiftBagLaunch(pack);
    panel.m_t0.play();
  }

  /**
   * Kind '1' limits the offer to a number of minutes after a start time in seconds: 30 minutes end
   * 1800 seconds after it, and 600 seconds in, 1200 are left. The server's time is in milliseconds
   * and is divided first. The old countdown is cancelled before the kind is checked, or it would
   * go on writing the time of the gift before.
   */
  private startCountdown(limit: string): void {
    const [kind, minutes] = toParts(limit);
    this.eL.cancel(this.showTime);
    this._viewComp.m_n10.visible = kind === '1';
    if (kind !== '1') return;
    const end = GameService.gongFang.getAmgfInitTime() + 60 * Number(minutes);
    this.eL.countDown(end - Math.floor(GameService.getServerTime() / 1000), this.showTime);
  }

  private showTime(left: number): void {
    const time = `[color=#3fa021]${StringUtil.SecondToTime(left)}[/color]`;
    this._viewComp.m_n10.text = gettext('{0}后礼包消失', [time]);
  }

  private showPicture(picture: string): void {
    const { m_n7: image, m_role2: stand } = this._viewComp;
    const [kind, value = ''] = toParts(picture);
    image.url = kind === Picture.FILE ? this.getUIPng(value) : '';
    stand.visible = kind === Picture.PORTRAIT;
    // A portrait that is already loaded stays as it is, so two gifts with the same one do not load
    // it twice. For a different one the old portrait is released first, and the one `LihuiItem` is
    // used again.
    if (!stand.visible || this.lihui?.getLgid_load() === value) return;
    this.lihui?.recly();
    this.lihui ??= new LihuiItem(stand.m_n0);
    this.lihui.preload(value, LocalConfig.mSkin.getSkinByLihui(value)?.lgnum ?? 0, ...PORTRAIT_AT);
  }
}
