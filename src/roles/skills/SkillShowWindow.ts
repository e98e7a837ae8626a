import { DefConst } from '@/core/const/DefConst';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows';
import { GeneralSkillsTab } from './adventure/GeneralSkillsTab';
import { PassiveSkillsTab } from './passive/PassiveSkillsTab';
import { SkillWindowBase } from './SkillWindowBase';

const VIEW = view('bdjn', 'bdjn_ui');

/** The older form of the skill window, whose adventure skills can only be looked at. */
export class SkillShowWindow extends SkillWindowBase<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW, {
      icon: 'bt_2',
      pages: [PassiveSkillsTab, GeneralSkillsTab],
      redPoints: [DefConst.RP_YJ_JNUP],
    });
  }
}
