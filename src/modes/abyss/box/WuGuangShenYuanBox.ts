/*
 * Shows the weekly chest, its content and the list of tiers, all drawn by initPanel from an abyss
 * record. A claim does not change the window at once: take sends the request, and get12382 marks
 * the box as taken when the answer comes, plays the opening and asks for a fresh record. update
 * passes over a record that merely confirms the claim, so the opening is not cut short. The fields
 * highest and isGet carry the state between these steps, so initPanel has to run before a click is
 * handled.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AbyssGiftRow } from '@/config/tables/WuGuangConfig';
import { App } from '@/core/App';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import type { AbgrundInfo } from '../../copyRecords';
import { type Figure, loopAction, playOnce, releaseFigure, takeFigure } from '../../shared/figures';
import { askAbyss, type GiftItem, itemsOf, PACKAGE, showItem } from '../abyssData';
import { isBoxDue, tierState, tiersListed } from '../abyssRules';
import { WEEKLY_BOX } from '../milestones';

const VIEW = view(PACKAGE, 'baoxiang');
const TIER = view(PACKAGE, 'tier');
const CHEST = { style: '81002_1', x: 200, y: 330, scale: 4, restsAfter: 100 };

/** The weekly box, whose content grows with the deepest floor, and the list of its tiers. */
export class WuGuangShenYuanBox extends PopUpWin<ShownBy<typeof VIEW>> {
  private highest = 0;
  /** This week's box is taken. */
  private isGet = false;
  private items: GiftItem[] = [];
  private chest: Figure | null = null;
  /**
   * Field initialisers run after super has returned, so the constructor of PopUpWin must already
   * have made _viewComp.
   */
  private readonly bubbles = (['m_n25', 'm_n26', 'm_n27', 'm_n28'] as const).map((name) => this._viewComp[name]);
  private readonly tiers = new BoundList(this._viewComp.m_n31.m_list, TIER, this, { draw: this.drawTier });

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this.packageName = PACKAGE;
    const { m_bg_bx1, m_bg_bx3, m_n31: tierList, m_n24: cross, m_n35: shade } = this._viewComp;
    m_bg_bx1.url = this.getUI('bg_bx1.png');
    m_bg_bx3.url = this.getUI('bg_bx3.png');
    tierList.m_img_ty.url = this.getUI('img_ty.png');
    this.closeBy(cross, shade);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_n3: takeButton, m_n6: listButton, m_n31: tierList, m_bg_bx1 } = this._viewComp;
    eL.addClick(takeButton, this.take);
    eL.addClick(listButton, () => (tierList.visible = true));
    eL.addClick(tierList.m_n2, () => (tierList.visible = false));
    for (const [i, bubble] of this.bubbles.entries()) eL.addClick(bubble, () => showItem(this.items[i]!));
    eL.addServicCommand(Cmd.req12382, this.get12382, GameService.copy);
    eL.loopEffect(m_bg_bx1, 7101, -10, 340, '7101', 1000, 2);
  }

  initPanel(record: AbgrundInfo): void {
    const { m_n9: name, m_n10: level, m_n11: hint, m_n36: noBox, m_n3: takeButton } = this._viewComp;
    const highest = (this.highest = Number(record.highest) || 0);
    const tier = LocalConfig.mWuGuang.getGiftByFloor(highest);
    // With week_highest 0 there is no box, neither due nor taken. With week_highest 12 and
    // week_gift 0 it is due, and any other week_gift makes it taken.
    this.isGet = Number(record.week_gift) !== 0 && Number(record.week_highest) > 0;
    name.text = tier?.name ?? '';
    level.text = `Lv.${record.week_highest}`;
    noBox.visible = Number(record.week_highest) === 0;
    takeButton.visible = isBoxDue(record);
    if (highest === 0) hint.text = gettext('通关深渊首层关卡后可领取');
    else hint.text = isBoxDue(record) ? gettext('可领取') : gettext('每周一零点可领取对应的层数奖励');
    this.drawBubbles(itemsOf(tier?.gift_1));
    this.drawTiers(tier);
    this.showChest();
  }

  /** A new week has begun in front of the open box, or the answer to its claim was lost. */
  update(record: AbgrundInfo): void {
    // A record that is not due while isGet is set only confirms the claim and is skipped; a redraw
    // would reset the hint set by get12382.
    if (isBoxDue(record) || !this.isGet) this.initPanel(record);
  }

  override destroy(): void {
    releaseFigure(this.chest);
    // With chest set to null, a restChest that still comes later finds nothing to move.
    this.chest = null;
    super.destroy();
  }

  private drawBubbles(items: GiftItem[]): void {
    this.items = items;
    for (const [i, bubble] of this.bubbles.entries()) {
      // Fewer than four items leave the other bubbles hidden, and so does an entry without a row.
      const row = items[i] && LocalConfig.getItemLInfo(items[i].entry);
      bubble.visible = !!row;
      if (!row) continue;
      bubble.m_btn_3.url = this.getUI('btn_3.png');
      bubble.m_item.url = this.addUrl(row.getIconUrl_110());
      bubble.m_count.text = String(items[i]!.num);
    }
  }

  private drawTiers(current: AbyssGiftRow | undefined): void {
    const { m_n31: tierList } = this._viewComp;
    const { highest } = this;
    const { mWuGuang } = LocalConfig;
    const all = mWuGuang.getGiftData();
    // current.id is used as the index of the tier after the current one, which asks for ids that
    // run one ahead of the index.
    const next = highest === 0 ? all[0] : current && mWuGuang.getGiftByIndex(current.id);
    tierList.visible = false;
    tierList.m_n6.text = gettext('当前层数：{0}层', highest);
    // With highest 9 and the next tier at 14, 5 floors are left.
    tierList.m_n10.text = next ? gettext('[离奖励提升还有剩下{0}层]', next.num - highest) : gettext('[已达到最高层]');
    this.tiers.show(all.slice(0, tiersListed(highest, all.length)));
    tierList.m_list.scrollToView(this.tiers.items.length - 1);
  }

  private drawTier({ num, gift_1 }: AbyssGiftRow, row: ShownBy<typeof TIER>): void {
    const { m_img_t, m_img_xz: currentMark, m_n7: gifts, m_n9: lockedFace, m_caption } = row;
    const { isCurrent, isKnown } = tierState(Number(num), this.highest);
    m_img_t.url = this.getUI('img_t.png');
    currentMark.url = isCurrent ? this.getUI('img_xz.png') : '';
    m_caption.text = gettext('[size=20]通[/size]关[color=#dfcd8d]{0}[/color]层', num);
    gifts.visible = isKnown;
    lockedFace.visible = !isKnown;
    // A locked tier yields false and an absent gift undefined; both end as an empty array, so
    // items from an earlier drawing go away.
    CommonNewItemList.of(gifts).setArray((isKnown && LocalConfig.mGift.getGift(gift_1)?.items) || []);
  }

  private showChest(): void {
    if (this.chest) {
      this.restChest();
      return;
    }
    this.chest = takeFigure(this._viewComp.m_bg_bx2);
    this.chest?.position.set(CHEST.x, CHEST.y);
    this.chest?.scale.set(CHEST.scale);
    this.chest?.setDStyle(CHEST.style, this.restChest, this);
  }

  private restChest(): void {
    // Before the figure is built this does nothing; setDStyle is handed this method and brings it
    // back later, when isGet is read afresh.
    if (this.chest?.isBuilt) loopAction(this.chest, this.isGet ? 'idle2' : 'idle1');
  }

  private take(): void {
    if (this.highest === 0) projUtils.showTip(gettext('需通关深渊首层关卡'));
    else if (this.isGet) projUtils.showTip(gettext('下周一零点可领取'));
    else GameService.copy.req12382(WEEKLY_BOX);
  }

  private get12382({ id }: AnswerOf<12382>): void {
    // 12382 also answers claims of floor gifts, which must not open the chest.
    if (Number(id) !== WEEKLY_BOX) return;
    const { m_n11: hint, m_n3: takeButton } = this._viewComp;
    this.isGet = true;
    hint.text = gettext('下周一可领取');
    takeButton.visible = false;
    // isGet is already true here, so the chest comes to rest in idle2 after the opening and not in
    // idle1.
    if (this.chest?.isBuilt) playOnce(this.chest, 'open', () => this.eL.after(CHEST.restsAfter, this.restChest));
    askAbyss();
  }
}
