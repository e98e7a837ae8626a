/*
 * Lets the player pick one of the unlocked difficulties and sends the choice to the server.
 * `mStart` filters the rows through `checkUnlock`, fills the card list and plays the opening
 * transition, whose end starts `reveal`. Selecting a card uncovers its confirm button, and
 * `confirm` then sends the choice, asking first unless that question has been switched off.
 * `selected` holds the current card so that the previous one can be reset.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { TowerDifficultyRow } from '@/config/tables/TrialTowerConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { TrialTowerCommon } from '../TrialTowerCommon';
import { meetsCondition } from '../towerRules';
import { TrialTowerExplainTc } from './TrialTowerExplainTc';

const VIEW = view('shilianta', 'nandu_ty');
const CARD = view('shilianta', 'nandu');
type Card = ShownBy<typeof CARD>;

/** By difficulty row. */
const EFFECTS: Readonly<Record<number, { appear: number; chosen: number }>> = {
  1: { appear: 7177, chosen: 7174 },
  2: { appear: 7176, chosen: 7173 },
  3: { appear: 7175, chosen: 7172 },
};
const APPEARING = 500;
const EFFECT_SCALE = 2;
const CHOSEN = 'TTHard';

/** The choice of the season's difficulty. It has no way out; the tower window ends it. */
export class TrialTowerHard extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly cards = new BoundList<TowerDifficultyRow, Card>(this._viewComp.m_list, CARD, this, {
    draw: this.drawCard,
    taps: { m_picture: this.select, m_btn_explain: this.explain, m_btn_sure: this.confirm },
  });
  private selected: Card | null = null;

  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
  }

  mStart(): void {
    // A repeated start leaves the cards and the current selection as they are.
    if (this.isShowing) return;
    this.open();
    const unlocked = Object.keys(EFFECTS).filter((id) => this.checkUnlock(Number(id)));
    // The `!` holds because an id without a row gives `meetsCondition` an undefined condition,
    // which never holds, so the filter has already dropped it.
    this.cards.show(unlocked.map((id) => LocalConfig.mSLD.getNanduById(id)!));
    this._viewComp.m_t0.play({ onEnd: () => this.reveal() });
  }

  checkUnlock(id: number): boolean {
    const abyssFloor = Number(GameService.myDetail.myDetail.shenyuan_highest);
    return meetsCondition(LocalConfig.mSLD.getNanduById(id)?.tiaojian, GameService.copy.dungeonsInfo, abyssFloor);
  }

  private drawCard({ icon, tips1, tips }: TowerDifficultyRow, card: Card): void {
    card.m_picture.url = this.getUIPng(String(icon));
    card.m_name.text = tips1;
    card.m_tips.text = tips;
    card.m_face.visible = card.m_btn_sure.visible = false;
  }

  private reveal(): void {
    // The transition may end after the window has been disposed, when there are no cards left to
    // touch.
    if (this.disposed) return;
    for (const [index, { id }] of this.cards.items.entries()) {
      const card = this.cards.rowAt(index)!;
      use('EffectManager').playOneEffectScale(card, EFFECTS[id]!.appear, 0, 0, APPEARING, EFFECT_SCALE, EFFECT_SCALE);
      this.eL.after(APPEARING, () => (card.m_face.visible = true));
    }
  }

  private select({ id }: TowerDifficultyRow, card: Card): void {
    // A second tap on the same card must not restart its looping effect.
    if (card === this.selected) return;
    if (this.selected) this.selected.m_btn_sure.visible = false;
    this.selected = card;
    card.m_btn_sure.visible = true;
    // The loop runs under one shared name, so the old card's effect is removed before the new card
    // gets it.
    this.eL.removeEffect(CHOSEN);
    this.eL.loopEffect(card, EFFECTS[id]!.chosen, 0, 0, CHOSEN, 1000, EFFECT_SCALE);
  }

  private explain(row: TowerDifficultyRow, card: Card): void {
    this.select(row, card);
    TrialTowerExplainTc.Ins.showDialog(row.text);
  }

  private confirm({ id }: TowerDifficultyRow): void {
    const { trialTower } = GameService;
    const common = TrialTowerCommon.I;
    // Rows count from 1 but the protocol from 0: row 3 is sent as `nandu` 2.
    const choose = (isWarningOff: boolean) => trialTower.req12439_1(id - 1, Number(isWarningOff));
    if (trialTower.getNoTips() !== 0) {
      choose(true);
      return;
    }
    common.showTrialTowerPortalTip(
      gettext('[color=#f9062e]选择难度后，本次月神梦境将无法更换难度！[/color]'),
      gettext('勾选后，将不再弹出该提示！'),
      false,
      gettext('确定'),
      gettext('取消'),
      () => choose(common.getTrialTowerSelect()),
    );
  }
}
