import type { Cell } from '@/config/archive/cells';
import type { DungeonsInfo } from '../copyRecords';
import type { TowerReply } from './towerMessages';

/** Rules that the client and the sample server share. */

const Progress = { dungeon: 0, abyss: 1 } as const;
const CONDITION = /^1\|(\d+)_(\d+)_(\d+)$/;

/** The condition of a difficulty is "0" for none, or "1|kind_chapter_stage"; anything else never holds. */
export function meetsCondition(condition: Cell | undefined, dungeon: DungeonsInfo | null, abyssFloor: number): boolean {
  if (String(condition) === '0') return true;
  const [kind, chapter = 0, stage = 0] = CONDITION.exec(String(condition))?.slice(1).map(Number) ?? [];
  if (kind === Progress.abyss) return abyssFloor >= stage;
  if (kind !== Progress.dungeon || !dungeon) return false;
  const reached = 10 * Number(dungeon.dxc_highest_zhangjie) + Number(dungeon.dxc_highest_guanqia);
  return Number(dungeon.dxc_highest_zhoumu) > 1 || reached >= 10 * chapter + stage;
}

/** The cleared floors whose rewards wait. */
export const dueFloors = ({ level, gift_list }: Partial<TowerReply>): number[] =>
  Object.entries(gift_list ?? {}).flatMap(([floor, claim]) =>
    Number(claim) === 0 && Number(floor) <= Number(level) ? Number(floor) : [],
  );

/** The gift of a portal row at a difficulty. */
export const giftAt = (gifts: Cell | undefined, difficulty: number): string =>
  String(gifts ?? '').split('|')[Math.max(0, difficulty)] ?? '';
