/*
 * Shows a skill with the attributes it gives and the combat power computed from them. setData
 * takes the values in one fixed order, which its text lines share and in which they go to
 * allZhanli. Closing the tip also destroys it.
 */
import { OtherUtil } from '@/core/OtherUtil';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ShownBy } from '@/ui/windows/createView';
import { linesOf, writeLines } from '../family/lines';
import { ViewTip } from '../ViewTip';

const VIEW = view('Tips', 'tips_shuxing');

/**
 * The order is binding: setData pairs each value with the line at the same index, so a new
 * attribute needs the same place in both.
 */
type Values = [
  attack: number,
  defence: number,
  life: number,
  critDamage: number,
  lifeSteal: number,
  pure: number,
  regeneration: number,
];

/** A skill that gives attributes, with their combat power. */
export class ShuxingTip extends ViewTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    this.closeOnAnyTap();
  }

  setData(row: { icon: number | string; name: string; present1: string }, ...values: Values): void {
    const { view } = this;
    const [attack, defence, life, critDamage, lifeSteal, pure, regeneration] = values;
    const lines = [
      gettext('攻击：{0}', attack),
      gettext('防御：{0}', defence),
      gettext('生命：{0}', life),
      gettext('爆伤：{0}', critDamage),
      gettext('吸生：{0}', lifeSteal),
      gettext('纯粹：{0}', pure),
      gettext('生命恢复：{0}', regeneration),
    ];
    view.m_img_skill.url = UrlManager.getSkillIcon(`k${row.icon}`);
    view.m_txt_name.text = row.name;
    view.m_fight_txt.text = String(OtherUtil.allZhanli(...values));
    // Only attributes above zero are written, and the rest close up: an attack of 12 and a life of
    // 300 with zeros elsewhere give two lines.
    writeLines(
      linesOf(view, 'txt_sx'),
      lines.filter((_, i) => values[i]! > 0),
    );
    view.m_txt_desc.text = row.present1;
  }

  override clickCloseHandler(): void {
    super.clickCloseHandler();
    this.destroy();
  }
}
