/*
 * Fills the cells of a given list with fighters, taking their pictures from the window passed in.
 */
import { type UIList, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import type { SkinWindow } from '@/ui/windows/SkinWindow';
import type { Fighter } from './party';

const FIGHTER = view('common', 'boardFighter');

/** The party in the result of a fight; its first member is marked as the leader. */
export class PartyList extends BoundList<Fighter, ShownBy<typeof FIGHTER>> {
  constructor(list: UIList, window: Pick<SkinWindow, 'loadUIPng'>) {
    // Uses the `window` parameter, since `this` cannot be touched before `super` returns.
    const picture = (name: string) => window.loadUIPng('kaizhanxitong', name);
    super(list, FIGHTER, window, {
      draw(fighter, cell, index) {
        cell.m_head.url = picture(fighter.head);
        cell.m_frame.url = picture(fighter.frame);
        cell.m_element.url = picture(fighter.element);
        cell.m_level.text = `lv.${fighter.level}`;
        cell.m_caption.text = fighter.name;
        // Set for every index, so that a cell drawn again for a later member loses the mark.
        cell.m_lead.visible = index === 0;
      },
    });
  }
}
