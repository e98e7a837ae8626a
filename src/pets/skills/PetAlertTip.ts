/*
 * One popup with two faces: `ask` puts the question before a book is used, and `tell` reports the
 * server's answer. `ask` works out what the book would do to the learned skills, picks the
 * matching text and remembers the request, which `confirm` sends as `req1925`. Both go through
 * `showPage`, which shows one group and hides the other.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetPopUp } from '../window/PetPopUp';
import { bookSkillsOf, kindOf } from '../window/petRules';
import { PACKAGE } from '../window/petViews';
import { type Outlook, outlookOf } from './learning';

const VIEW = view(PACKAGE, 'ty_jn_1');

export interface Learned {
  /** 0 when no skill was replaced. */
  old_sk: number | string;
  new_sk: number | string;
}

/**
 * Outcomes that block the book. These tables are functions, so the texts are looked up at each
 * question rather than when the module loads.
 */
const refusals = (): Partial<Record<Outlook, string>> => ({
  known: gettext('已存在该技能，无法学习！'),
  lower: gettext('已存在同类型技能，无法学习！'),
});

/**
 * Outcomes that are allowed but may cost a skill. `first` is in neither table and shows no extra
 * text.
 */
const cautions = (): Partial<Record<Outlook, string>> => ({
  upgrades: gettext('[color=#f47900]注意:将会覆盖已学习的同类技能[/color]'),
  mayReplace: gettext('[color=#f47900]注意:可能会覆盖已学习的一个技能或者额外新增一个技能[/color]'),
  replaces: gettext('[color=#f47900]注意:将会覆盖已学习的一个技能[/color]'),
});

/** Asks before a pet learns from a book, and tells what came of it. */
export class PetAlertTip extends PetPopUp<ShownBy<typeof VIEW>> {
  private request: { uid: number; book: number } | null = null;

  constructor() {
    super(VIEW);
    const { m_bg, m_n8: cancel, m_n17: done } = this._viewComp;
    m_bg.url = this.picture('nty_1');
    this.closeBy(cancel, done);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n6: dontAsk, m_n9: confirm } = this._viewComp;
    this.eL.addClick(confirm, this.confirm);
    // Ticking the box takes effect at once, without waiting for the confirm button. `PetSkillTab`
    // reads this flag and then sends the request without asking.
    this.eL.addClick(dontAsk, () => dontAsk.selected && (DefConst.ALERT_LIST[DefConst.PETSKILL_ALERT] = true));
  }

  ask(pet: PetRecord, book: number): void {
    const { m_n4: question, m_n5: caution, m_n21: refusal, m_n9: confirm, m_n6: dontAsk } = this._viewComp;
    const { mPet } = LocalConfig;
    const skill = mPet.getSkillByGoodsId(book);
    // Ids without a skill row become empty arrays, which `flatMap` drops.
    const learned = bookSkillsOf(pet).flatMap((id) => mPet.getSkillById2(id) ?? []);
    const outlook = skill ? outlookOf(skill, learned) : 'first';
    this.request = { uid: pet.uid, book };
    this.showPage('question', skill?.skill_icon);
    question.text = gettext('是否确认使用[color=#f47900]{0}X1[/color]', LocalConfig.getItemLInfo(book)?.name ?? '');
    caution.text = cautions()[outlook] ?? '';
    refusal.text = refusals()[outlook] ?? '';
    // The refusal text decides the whole state. A type 1 book against a learned type 2 skill of
    // its group is `lower`, so the refusal shows, the question and caution hide, and the button is
    // grey and disabled.
    refusal.visible = confirm.grayed = refusal.text !== '';
    question.visible = caution.visible = confirm.enabled = !refusal.visible;
    dontAsk.selected = false;
  }

  tell(pet: PetRecord, { old_sk, new_sk }: Learned): void {
    // `old_sk` is 0 when nothing was replaced; no row is then found for it and the plain "learned"
    // text is used.
    const [lost, gained] = [old_sk, new_sk].map((id) => LocalConfig.mPet.getSkillById2(id));
    this.showPage('result', gained?.skill_icon);
    this._viewComp.m_n13.text = lost
      ? gettext('{0}现有技能[color=#f47900]{1}[/color]被新技能[color=#f47900]{2}[/color]取代！', [
          kindOf(pet)?.name ?? '',
          lost.name,
          gained?.name ?? '',
        ])
      : gettext('学会了新技能[color=#f47900]{0}[/color]', gained?.name ?? '');
  }

  private showPage(page: 'question' | 'result', icon = ''): void {
    const { m_n11: questionGroup, m_n20: resultGroup, m_jn } = this._viewComp;
    questionGroup.visible = page === 'question';
    resultGroup.visible = page === 'result';
    m_jn.url = this.picture(icon);
  }

  private confirm(): void {
    // Closed before sending, because the answer reopens this same popup to show the result.
    this.close();
    if (this.request) GameService.pet.req1925(this.request.uid, this.request.book);
  }
}
