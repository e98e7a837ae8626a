/*
 * Lists the oath and awakening bonuses of one skill and marks those the character has not reached
 * yet. setData turns the ids in the two cells into bonuses with a lock text, and the bound list
 * draws them; an empty lock text means reached and decides colour, label and mark.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIList, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PACKAGE } from '../views';
import { type Bonuses, type Growth, idsOf } from './skillLines';

const ROW = view(PACKAGE, 'bonusRow');
const REACHED = 0xffffff;
const LOCKED = 0x999999;

interface Bonus {
  name: string;
  text: string;
  /** What it still needs; empty once reached. */
  lock: string;
}

/** The panel of the skill tip that lists a skill's oath and awakening bonuses. */
export class SkillShiyue_Popup {
  private readonly rows: BoundList<Bonus, ShownBy<typeof ROW>>;

  constructor({ m_n2: list }: { m_n2: UIList }) {
    this.rows = new BoundList(list, ROW, this, {
      draw: ({ name, text, lock }, row) => {
        const { m_txt_wjh: lockLabel, m_n7: lockMark } = row;
        row.m_txt_name.text = name;
        row.m_txt_name.color = lock ? LOCKED : REACHED;
        row.m_n9.m_txt_sec.text = text;
        lockLabel.text = lock;
        lockLabel.visible = lockMark.visible = lock !== '';
      },
    });
  }

  setData({ role_mingyun, role_tp }: Bonuses, role: Growth | null | undefined): void {
    // Without a role both values count as 0, so a bonus that asks for level 1 or more appears
    // locked.
    const { ming = 0, jx_num = 0 } = role ?? {};
    // Ids without a configuration row are dropped. A bonus opens at its own level: with ming 2,
    // one of level 2 is reached and one of level 3 is locked.
    const oaths = idsOf(role_mingyun)
      .flatMap((id) => LocalConfig.mRole.getRoleMingById(id) ?? [])
      .map(({ name, txt, level }) => ({ name, text: txt, lock: ming < level ? gettext('誓约{0}级解锁', level) : '' }));
    const awakenings = idsOf(role_tp)
      .flatMap((id) => LocalConfig.mRole.getRoleTpById(id) ?? [])
      .map(({ skill_name, skill_txt, num }) => ({
        name: skill_name,
        text: skill_txt,
        lock: jx_num < num ? gettext('觉醒{0}级解锁', num) : '',
      }));
    // Oaths come before awakenings, each in the order of its cell.
    this.rows.show([...oaths, ...awakenings]);
  }
}
