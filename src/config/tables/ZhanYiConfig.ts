import { type Cell, toNumber } from '../archive/cells';
import { isValid, keyBy, list, NO_ROWS, subset, type Table } from '../archive/store';

export interface CampaignRow {
  id: number;
  name: string;
  icon: Cell;
  txt: string;
  /** 0 counts as fully explored. */
  type: number;
  /** bosses;chests;events */
  tansuojindu: string;
  /** kind;description */
  win: string;
  /** Player level. */
  open: number;
  /** Seconds until it ends once won. */
  jishi: number;
  /** Revivals. */
  fuhuo: number;
  /** 1: no retreat. */
  chetui: number;
}

export interface CampaignNpcRow {
  id: number;
  /** Label that the scripts know it by. */
  bl: string;
  /** x;y */
  coordinate: string;
}

/** One step of the campaign's plot. */
export interface CampaignPlotRow {
  id: number;
  /** -1 ends the plot. */
  next: number;
  allowgo: number;
  reward: string;
  reward01: string;
  talk: string;
  yindao: Cell;
  longgu: string;
  show: string;
  /** ms|line */
  text: string;
  text01: string;
  name: string;
  picture: string;
  picture01: string;
  coordinate: string;
  state: Cell;
  turn: Cell;
  computerGraphics: string;
  computerGraphics01: string;
  npc_bangding: string;
  npc_move: string;
  npc_time: Cell;
  npc_shanchu: string;
  npc_xianshi: string;
  openui: string;
  /** kind;argument;text;tip */
  fenzhirenwu: string;
}

export interface CampaignEventRow {
  id: number;
  /** Kind, 101 to 110. */
  event: number;
  /** x;y */
  coordinate: string;
  ziyuanid: number;
  canshu: string;
  /** Picture and title of its dialog. */
  canshu1: string;
  canshu2: string;
  hazards: number;
}

/** Stages, NPCs, scripts and events of the campaign. */
export class ZhanYiConfig {
  private zhanyi: Table<CampaignRow> = NO_ROWS;
  private zhanYiNpc: Table<CampaignNpcRow> = NO_ROWS;
  private zhanYi_JuBen2: Table<CampaignPlotRow> = NO_ROWS;
  private zhanYiEvent: Table<CampaignEventRow> = NO_ROWS;

  /** An empty key ends the table. */
  parse_zhanyi(table: Table<CampaignRow>): void {
    let ended = false;
    this.zhanyi = subset(table, (id, key) => !(ended ||= key === '') && isValid(id, key));
  }

  parse_npc(table: Table<CampaignNpcRow>): void {
    this.zhanYiNpc = keyBy(
      list(table, (id) => !Number.isNaN(toNumber(id))),
      'bl',
    );
  }

  parse_juben2(table: Table<CampaignPlotRow>): void {
    this.zhanYi_JuBen2 = subset(table, isValid);
  }

  parseEvent(table: Table<CampaignEventRow>): void {
    this.zhanYiEvent = subset(table, isValid);
  }

  /** The stages by id. */
  getZhanyi(): Table<CampaignRow> {
    return this.zhanyi;
  }

  getZhanyiArr(): readonly CampaignRow[] {
    return list(this.zhanyi);
  }

  /** How often the player can revive in a stage. */
  getFuHuoLife(id: Cell): number | undefined {
    return this.zhanyi[id]?.fuhuo;
  }

  /** The NPCs by the label that the scripts know them by. */
  getZhanYiNpc(): Table<CampaignNpcRow> {
    return this.zhanYiNpc;
  }

  getZhanYiJuBen2(): Table<CampaignPlotRow> {
    return this.zhanYi_JuBen2;
  }

  getEvent(id: Cell): CampaignEventRow | undefined {
    return this.zhanYiEvent[id];
  }
}
