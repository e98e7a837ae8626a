/*
 * Draws a card for each offered skill, remembers the tapped one by its index, and on confirmation
 * sends that skill's id to the server and closes. Loading an offer drops the earlier choice, so
 * one window can serve offer after offer.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { offerOf, SKILL_ICONS, type SkillRow } from './skillTexts';

const VIEW = view('common', 'tc_zxj');
const CARD = view('common', 'zxj_card');
const OFFER_KEYS = [1, 2, 3];

type Offer = Readonly<Record<number, number | string>>;

/** Offers three campaign skills, of which the player takes one. */
export class ZTJnSelectWindow extends PopUpWin<ShownBy<typeof VIEW>, Offer> {
  private chosen: number | null = null;
  private readonly cards = new BoundList<SkillRow, ShownBy<typeof CARD>>(this._viewComp.m_list, CARD, this, {
    draw: (skill, card, index) => {
      card.m_icon.url = this.loadUIPng(SKILL_ICONS, `j_${skill.skill_icon}`);
      card.m_name.text = skill.skill_name2;
      card.m_desc.text = offerOf(skill, Number(GameService.myDetail.myDetail.beilv_per));
      card.m_mark.visible = index === this.chosen;
    },
    tap: (_skill, _card, index) => {
      this.chosen = index;
      // Redraws the same cards, since draw sets each mark from chosen: the mark leaves the old
      // card and appears on the tapped one.
      this.cards.show();
    },
  });

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
  }

  override initModule(rand: Offer): void {
    this.chosen = null;
    // A key without a skill row yields no card: if only keys 1 and 3 have one, their cards get the
    // indexes 0 and 1. So chosen is a place in cards.items, not an offer key.
    this.cards.show(OFFER_KEYS.flatMap((key) => LocalConfig.zhengzhan_jn[rand?.[key] ?? 0] ?? []));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_ok, this.confirm);
  }

  private confirm(): void {
    if (this.chosen === null) {
      SystemAlert.showTip(gettext('请先选择一个技能!'));
      return;
    }
    GameService.copy.reqZTJN(this.cards.items[this.chosen]!.id);
    this.close();
  }
}
