/*
 * Compares a character before and after a level-up or an awakening, in two columns of four values.
 * `setData` picks a source for each column, `atLevel` or `atAwakening`, and `valuesOf` turns
 * either into texts in one fixed order. The captions are paired with those texts by index, so both
 * orders have to change together. Effects are played last, on the banner and, for an awakening, on
 * the icon that the strip returns.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { TOP_LEVEL } from '@/ui/growth/feedingRules';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import type { RoleRecord } from '../roleMessages';
import { attributeSet } from '../window/characterViews';
import { AwakeningStrip } from './AwakeningStrip';
import { levelOfCap } from './growthRules';

const VIEW = view('juese', 'Component8');
const BANNER_EFFECT = 7112;
const NEW_SKILL_EFFECT = 7109;

/**
 * `setData` tests only for `awakening`; any other form is drawn as a level-up.
 */
export const ResultForm = { levelUp: 0, awakening: 1 } as const;

/** One column of the comparison: the level as it is written, and an attribute set. */
type Column = readonly [level: string, set: number | undefined];

const atLevel = ({ js_id, level }: RoleRecord): Column => [
  String(level),
  LocalConfig.mRole.getLevelByTypeLevel(js_id, level)?.attribute1,
];
/**
 * The level is the same in both columns of an awakening and only the cap moves: level 20 going
 * from 1 to 2 awakenings reads "20/20" and then "20/30", or "MAX" if 2 is the last.
 */
const atAwakening = ({ js_id, level }: RoleRecord, awakenings: number): Column => [
  levelOfCap(level, awakenings),
  LocalConfig.mRole.getTpByTypeNum(js_id, awakenings)?.attribute,
];

/**
 * The order is level, attack, defence, life, as in `lines` below. A missing attribute set gives
 * "0" for its three values.
 */
function valuesOf([level, id]: Column): string[] {
  const set = attributeSet(id);
  return [level, ...[set?.maxdc, set?.maxdef, set?.maxhp].map((value) => String(value ?? 0))];
}

/** Shows what a level-up or an awakening has brought. */
export class JueseUpgradeTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly awakenings = new AwakeningStrip(this._viewComp.m_n21, this);

  constructor() {
    super(VIEW);
    this._viewComp.m_ditu_1.url = this.loadUIPng('juese', 'ditu_1');
    this.closeBy(this._viewComp.m_ditu_1);
    this._viewComp.m_ditu_1.leadsOn = true;
  }

  /**
   * `former` matters only for a level-up; without it both columns show the same level. An
   * awakening needs just the new record, since its earlier state is worked out from `jx_num - 1`.
   */
  setData(form: number, record: RoleRecord, former: RoleRecord = record): void {
    const view = this._viewComp;
    const { m_n33: banner, m_n52: levelBar } = view;
    const { js_id, jx_num, level } = record;
    const isAwakening = form === ResultForm.awakening;
    levelBar.value = Math.min(level, TOP_LEVEL);
    this.awakenings.show(record);
    banner.url = this.loadUIPng('juese', isAwakening ? 'cg_2' : 'cg_1');
    view.m_txt_title.text = isAwakening ? gettext('觉醒成功') : gettext('等级提升');
    view.m_source.text = isAwakening ? gettext('觉醒带来的属性') : gettext('升级带来的属性');
    view.m_group_jx.visible = isAwakening;
    view.m_txt_name.text = LocalConfig.mRole.getTpByTypeNum(js_id, jx_num)?.skill_name ?? '';

    const before = valuesOf(isAwakening ? atAwakening(record, jx_num - 1) : atLevel(former));
    const after = valuesOf(isAwakening ? atAwakening(record, jx_num) : atLevel(record));
    const lines = [
      [gettext('等级：'), view.m_txt_oldlevel, view.m_txt_level],
      [gettext('攻击：'), view.m_txt_olddc, view.m_txt_dc],
      [gettext('防御：'), view.m_txt_olddef, view.m_txt_def],
      [gettext('生命：'), view.m_txt_oldhp, view.m_txt_hp],
    ] as const;
    // The caption is written into the left field together with the old value, while the right
    // field holds the new value alone.
    for (const [i, [caption, left, right]] of lines.entries()) {
      left.text = caption + before[i]!;
      right.text = after[i]!;
    }

    const effects = use('EffectManager');
    effects.playOneUIEffect(banner, BANNER_EFFECT, isAwakening ? -216 : -198, 113, 800, 10_000);
    // False for a level-up, so the second effect is skipped then, as it is when the strip has no
    // icon for this awakening.
    const gained = isAwakening && this.awakenings.iconOf(jx_num);
    if (gained) effects.playOneUIEffect(gained, NEW_SKILL_EFFECT, -57, -50, 2000);
  }

  override destroy(): void {
    this.awakenings.destroy();
    super.destroy();
  }
}
