import { type Cell, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { BoardData } from '../data/BoardData';

/** A curse as the windows show it: an affix of elite monsters, with its buff. */
export interface Affix {
  name: string;
  explain: string;
  icon: Cell;
}

/** Null when one of the two rows is missing. */
export function affixOf(id: Cell): Affix | null {
  const elite = LocalConfig.jingying[id];
  const buff = elite && LocalConfig.buff[elite.buff];
  return buff ? { name: elite.name, explain: buff.explain, icon: buff.icon } : null;
}

/** The curses of the final boss: its own, then those of the rotation. */
export function bossAffixes(data: BoardData): Affix[] {
  const run = data.get12902();
  if (!run) return [];
  const rotation = data.lunhuan[run.zuzhou];
  return [...Object.values(run.boss_citiao), ...toParts(rotation?.citiao)].flatMap((id) => affixOf(id) ?? []);
}
