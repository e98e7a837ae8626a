/*
 * Shows a character's skills as icons and opens the detail dialog at the strip's edge on a tap.
 * Without a record the strip is empty.
 */
import { type UIList, view } from '@/engine/ui';
import { UIRoot } from '@/engine/ui/UIRoot';
import { BoundList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows';
import type { RoleRecord } from '../roleMessages';
import { Dialog_SkillDetail } from './Dialog_SkillDetail';
import { type ListedSkill, listedSkills } from './exchangeRules';

const CELL = view('zhuangbeichuandai', 'skillCell');

/** The icons of a character's skills; a tap opens the skill's detail beside them. */
export class SkillStrip {
  private readonly skills: BoundList<ListedSkill, ShownBy<typeof CELL>>;

  constructor(list: UIList, skin: (folder: string, file: string) => string) {
    this.skills = new BoundList(list, CELL, this, {
      draw: ({ skillData }, cell) => {
        cell.m_icon_bg.url = skin('zhuangbeichuandai', 'jn.png');
        // A skill without a table row keeps its cell with no icon, and showDetail ignores taps on
        // it.
        cell.m_icon.url = skillData ? skin('zdjn', `rk${skillData.png}.png`) : '';
      },
      tap: this.showDetail,
    });
  }

  show(record: RoleRecord | null | undefined): void {
    this.skills.show(listedSkills(record));
  }

  private showDetail({ skillData, type, level }: ListedSkill): void {
    if (!skillData) return;
    const { list } = this.skills;
    // The top-right corner of the list, converted to root coordinates because the dialog is placed
    // on the screen.
    const corner = UIRoot.inst.toLocal({ x: list.width, y: 0 }, list);
    Dialog_SkillDetail.Ins.showDialog(skillData, type, level);
    // Comes after showDialog, which fills the card whose size the placement reads.
    Dialog_SkillDetail.Ins.setXYPoint(corner.x, corner.y);
  }
}
