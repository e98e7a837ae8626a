/*
 * Sets up the shared skill window with the 'bdjn_re' view, its title picture, its two tabs and
 * their red points.
 */
import { DefConst } from '@/core/const/DefConst';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows';
import { GeneralSkillsTabRe } from './adventure/GeneralSkillsTabRe';
import { PassiveSkillsTabRe } from './passive/PassiveSkillsTabRe';
import { SkillWindowBase } from './SkillWindowBase';

const VIEW = view('bdjn_re', 'bdjn_ui');

/** The passive and the adventure skills of the account. */
export class SkillShowWindowRe extends SkillWindowBase<ShownBy<typeof VIEW>> {
  constructor() {
    // Pages and red points belong together by position: RP_YJ_JNUP marks tab 0, RP_ZJ_SKILL tab 1.
    super(VIEW, {
      icon: 'bt_5',
      pages: [PassiveSkillsTabRe, GeneralSkillsTabRe],
      redPoints: [DefConst.RP_YJ_JNUP, DefConst.RP_ZJ_SKILL],
    });
  }
}
