import { type Cell, toNumber } from '../archive/cells';
import type { StoryTaskRow } from './taskRows';

/** A story task. */
export class L_Task {
  readonly id: number;
  /** The task before it. */
  readonly preid: number;
  /** 50: talk to somebody. */
  readonly type: number;
  /** The goal, whole and in parts. */
  readonly condition: Cell;
  readonly args: readonly string[];
  readonly title: string;
  readonly action: string;
  readonly gift: number;
  /** Progress that completes it. */
  readonly count: number;
  /** x;script that the world button sends */
  readonly go_fun: string;
  readonly npc: number;
  readonly npc1: number;
  readonly desc: string;
  /** 1: the tracker never runs it by itself. */
  readonly zidong: number;
  /** Window that it opens. */
  readonly window: string;
  readonly txt: string;
  readonly xszy: number;
  readonly need: number;
  readonly open: number;

  constructor(row: StoryTaskRow) {
    this.id = toNumber(row.id);
    this.preid = toNumber(row.preid);
    this.type = toNumber(row.type);
    this.condition = row.value;
    this.args = String(row.value).split(';');
    this.title = row.title;
    this.action = row.action;
    this.gift = toNumber(row.gift);
    this.count = toNumber(row.count);
    this.go_fun = row.go_fun;
    this.npc = toNumber(row.npc);
    this.npc1 = toNumber(row.npc1);
    this.desc = row.txt;
    this.zidong = toNumber(row.zidong);
    this.window = row.window;
    this.txt = row.txt;
    this.xszy = toNumber(row.xszy);
    this.need = toNumber(row.need);
    this.open = toNumber(row.open);
  }
}
