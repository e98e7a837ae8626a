import { LocalConfig } from '@/config/archive/LocalConfig';
import { textOf } from '../../plot/lineText';

// biome-ignore format: one list
const COLUMNS = [
  'name', 'picture', 'text', 'time', 'show', 'state', 'trigger', 'coordinates', 'coordinate', 'cameracoordinate', 'region',
  'regiontext', 'tips', 'turn', 'sound', 'rolemove', 'effect', 'generate',
] as const;
type Cells = Record<(typeof COLUMNS)[number], string>;

function cellsOf(step: number): Cells {
  const row = LocalConfig.mNewcomerGuild.getXinshouTwo(step);
  return Object.fromEntries(COLUMNS.map((column) => [column, textOf(row?.[column])])) as Cells;
}

function stepsOf(guide: number): number[] {
  return String(LocalConfig.mNewcomerGuild.getXinshouOne(guide)?.bootstep).split(';').map(Number);
}

/** A step of the older guide. Its cells are empty when the table has no such step. */
export class S_NewerGuild {
  guide = 0;
  step = 0;
  /** 1 once the server has recorded the step. */
  xinshou_yd_type = 0;
  /** 1 once the step has been played. */
  complete = 0;
  cells = cellsOf(0);

  get exists(): boolean {
    return !!LocalConfig.mNewcomerGuild.getXinshouTwo(this.step);
  }

  setBoostep(guide: number, step: number, type: number): this {
    this.guide = guide;
    this.step = step;
    this.xinshou_yd_type = type;
    this.complete = 0;
    this.cells = cellsOf(step);
    return this;
  }

  getNextBoostep({ guide, step }: S_NewerGuild): this {
    const last = stepsOf(guide).at(-1)!;
    return this.setBoostep(step + 1 <= last ? guide : guide + 1, step + 1, 0);
  }

  getLastBoostep(guide: number, step: number): this {
    const [first = 0] = stepsOf(guide);
    return this.setBoostep(step - 1 < first ? guide - 1 : guide, step - 1, 1);
  }
}
