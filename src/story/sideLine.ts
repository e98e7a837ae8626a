import type { SideLineRecord } from './campaignMessages';

/** The side-line task as the HUD shows it; empty when the current plot has none. */
export interface SideLineTask {
  /** The plot that the task belongs to. */
  id?: number;
  /** "1": reach a plot; "2": kill monsters. */
  type?: string;
  overNumber?: number;
  monsterNumber?: number;
  txt?: string;
  tip?: string;
}

const Kind = { reachPlot: '1', kill: '2' } as const;
const FIELD_COUNT = 4;

const isSet = (state: unknown): boolean => Number(state) === 1;

/** The latest plot that was played; 0 when there is none. */
export const currentPlot = ({ juqing }: SideLineRecord): number =>
  Object.entries(juqing ?? {}).reduce((latest, [id, state]) => (isSet(state) && +id > latest ? +id : latest), 0);

/**
 * Reads a plot's task cell, "kind;argument;text;tip". `isDue` says that the task is still open although its condition is
 * met. `progress` is the player's plot progress, undefined without a player record.
 */
export function sideLineTask(
  record: SideLineRecord,
  id: number,
  cell: unknown,
  progress: number | undefined,
): { task: SideLineTask; isDue: boolean } {
  if (!cell || cell === '0') return { task: {}, isDue: false };
  const fields = String(cell).split(';');
  const [type, argument = '', txt, tip] = fields;
  if (fields.length !== FIELD_COUNT) return { task: { id, type }, isDue: false };
  const task: SideLineTask = { id, type, txt, tip };
  let isMet = false;
  if (type === Kind.kill) {
    const monsters = argument.split('|');
    task.monsterNumber = monsters.length;
    task.overNumber = monsters.filter((monster) => isSet(record.monster?.[monster])).length;
    isMet = task.overNumber === task.monsterNumber;
  } else if (type === Kind.reachPlot && progress !== undefined) {
    isMet = isSet(record.juqing?.[id]) && progress >= Number.parseInt(argument, 10);
  }
  return { task, isDue: isMet && Number(record.zhixian?.[id]) === 0 };
}
