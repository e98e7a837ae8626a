/*
 * Fills the idle chest's pop-up from one record and sends the claim. `setData` has to succeed
 * before `open`: it looks up the gift row for the record's level and fills in the time, the coin
 * rate and the reward list. Claiming sends the command and closes at once without waiting for the
 * answer.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { playPopup } from '@/ui/loader/HeldWindows';
import { CommonNewItemList } from '@/ui/widgets';
import { PopUpWin, type ShownBy } from '@/ui/windows';
import { idleRate } from './idleRate';
import { formatDuring, Idle, type IdleRecord, idleSeconds } from './idleRules';

const VIEW = view('a_zhucheng', 'Cguajijiangli');

/** Shows what has piled up in the idle chest, and claims it. */
export class OnHookGiftTc extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly rewards = new CommonNewItemList(this._viewComp.m_n10);

  constructor() {
    super(VIEW);
    this._viewComp.m_sl_di1.url = this.loadUI('a_zhucheng', 'sl_di1.png');
    this.closeBy(this._viewComp.m_n11);
  }

  /** False, after a toast, when the gift table has no row for the record. */
  setData(record: IdleRecord): boolean {
    const { m_n5: title, m_n6: time, m_n8: rate } = this._viewComp;
    const gift = LocalConfig.huodongInfo.getDataByCengshu(record.level);
    if (!gift) {
      console.log('= > [OnHookGiftTc] setData 超越极限');
      SystemAlert.showTipByEmpty(gettext('超越挂机资料极限,页面崩了'));
      return false;
    }
    playPopup();
    const rule = LocalConfig.huodongInfo.getOnHookRuleData()[1];
    if (!rule) console.error('= > [OnHookGiftTc] the idle rule table has no row 1');
    const now = GameService.getServerTime();
    const card = GameService.myDetail.yueKaInfo;
    // Server time is in milliseconds and the card's end in seconds, hence the division. Both
    // conditions must hold, and a missing card record counts as no cards.
    const holdsBothCards = !!card && Number(card.chaoji) === 1 && now / 1000 < card.putong;
    title.text = gettext('挂机奖励');
    time.text = rule ? formatDuring(idleSeconds(record, now), rule) : '';
    rate.text = gettext('+{0}/分', [idleRate(gift.jinbi, rule?.sxtime ?? 0, holdsBothCards)]);
    // Coins lead the list in the same `id;count` form as the items.
    this.rewards.setArray([`${GConst.ITEM_COIN_FN};${record.rewards_fnb}`, ...itemRewards(record)]);
    return true;
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n14: backdrop, m_n9: claimButton } = this._viewComp;
    // A tap on the backdrop claims as well, just like the button.
    for (const target of [backdrop, claimButton]) this.eL.addClick(target, this.claim);
    this.showBlur(true);
  }

  private claim(): void {
    GameService.xshd.req12414(Idle.CLAIM);
    this.close();
  }
}

/**
 * Turns the map into `id;count` strings, and logs and drops bad entries: 101 with count 5 and 102
 * with count 0 give 101;5 and one log line.
 */
function itemRewards({ rewards }: IdleRecord): string[] {
  return Object.entries(rewards ?? {}).flatMap(([id, count]) => {
    if (Number.parseInt(id, 10) && Number(count)) return [`${id};${count}`];
    console.log('挂机宝箱rewards列表中有非法数据，请检查！');
    return [];
  });
}
