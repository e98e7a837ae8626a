import type { Cell } from '@/config/archive/cells';

export interface GuideRow {
  id: number;
  type: Cell;
  parameter: Cell;
  txt: string;
  /** The speaker's side: 1 is left. */
  type2: Cell;
  icon: string;
  name: string;
  zidong_go: Cell;
  task: Cell;
  /** The voice of the row's captions. */
  bgm: string;
  /** Step texts joined by "|". */
  zhiyin: string;
}

/** A row of the step guide: a start condition, a line of dialogue, and steps. */
export class L_Newer {
  readonly id: number;
  readonly type: number;
  readonly parameter: number;
  readonly txt: string;
  readonly type2: string;
  readonly icon: string;
  readonly m_name: string;
  readonly zidong_go: number;
  readonly task: Cell;
  readonly bgm: string;
  readonly guildList: readonly string[] | undefined;

  constructor(row: GuideRow) {
    this.id = Number(row.id);
    this.type = Number(row.type);
    this.parameter = Number(row.parameter);
    this.txt = String(row.txt ?? '');
    this.type2 = String(row.type2 ?? '');
    this.icon = String(row.icon ?? '');
    this.m_name = String(row.name ?? '');
    this.zidong_go = Number(row.zidong_go) || 0;
    this.task = row.task;
    this.bgm = String(row.bgm ?? '');
    this.guildList = row.zhiyin ? String(row.zhiyin).split('|') : undefined;
  }
}
