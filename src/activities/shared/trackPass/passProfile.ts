import { type Cell, toInt } from '@/config/archive/cells';
import type { Command } from '@/core/net/messages';
import type { BaseService } from '@/core/services/BaseService';
import { gettext } from '@/core/text/GetTextUtil';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import type { UIObject, UIProgress, UIText } from '@/engine/ui';
import type { Rung } from '@/ui/pass/Ladder';
import { giftItems } from '@/ui/pass/passRewards';
import type { TrackPass } from '../backendMessages';

/** A level: the gift of each track, and the light on it (0 for none). */
export interface PassLevelRow {
  id: number;
  level: Cell;
  gift1: number;
  gift2: number;
  gift3?: number;
  tx1?: Cell;
  tx2?: Cell;
  tx3?: Cell;
  /** 1: a big prize. */
  dengjidajiang: Cell;
}

export interface PassTaskRow {
  type: Cell;
  rwid: Cell;
  text: string;
  need: Cell;
  /** How much of the pass's token it brings. */
  reward: Cell;
  /** The module where it is done, and its parameter. */
  clickTarget: string;
  clickParam: Cell;
}

/** The free track has no pay id. */
export interface PassTrack {
  name: string;
  icon: string;
  payId: number;
}

/** Addresses. */
export interface PassPictures {
  ground: string;
  heads: string;
  rung: string;
  preview: string;
  lock: string;
  tasks: string;
  task: string;
  offer: string;
}

/** All that differs between the passes whose tracks are sold one by one. */
export interface PassProfile {
  command: Command;
  service(): BaseService;
  /** Asks for the state; it comes under `command`. */
  ask(): void;
  /** Claims whatever can be claimed. */
  claim(): void;
  record(): TrackPass | undefined;
  /** Milliseconds of the server clock. */
  end(): number;
  /** Before the time left. This text and the next ones are in the player's language. */
  countdown: string;
  levels: readonly PassLevelRow[];
  tasks: readonly PassTaskRow[];
  tracks: readonly PassTrack[];
  /** The number of the explanation. */
  rules: number;
  /** The item that tasks bring. */
  token: number;
  /** Titles of the windows with the tasks and of the offer. */
  tasksTitle: string;
  offerTitle: string;
  /** Over the next big prize. */
  previewText: string;
  /** Loops on the page; 0 for none. */
  light: number;
  pictures: PassPictures;
}

const MOST_TRACKS = 3;

export const isOwned = (record: TrackPass, track: number): boolean => toInt(record.payid?.[track + 1]) === 1;

/** With three tracks a level has one reward on each; else it shows all that its gifts hold. */
export function rungsOf({ levels, tracks }: PassProfile, record: TrackPass): Rung[] {
  const shown = tracks.length === MOST_TRACKS ? 1 : undefined;
  return levels.map((row) => {
    const level = toInt(row.level);
    return {
      id: row.id,
      level,
      reached: toInt(record.level) >= level,
      isGrand: toInt(row.dengjidajiang) === 1,
      prizes: tracks.map((_, track) => ({
        items: giftItems(giftOf(row, track)).slice(0, shown),
        owned: isOwned(record, track),
        claimed: toInt(record.reward?.[level]?.[track + 1]) === 1,
        effect: toInt(row[`tx${(track + 1) as 1 | 2 | 3}`]),
      })),
    };
  });
}

export const giftOf = (row: PassLevelRow, track: number): number => toInt(row[`gift${(track + 1) as 1 | 2 | 3}`]);

export interface ProgressView {
  m_level: UIText;
  m_exp: UIProgress & { m_title: UIObject };
}

export function showProgress(view: ProgressView, { levels }: PassProfile, { level, exp, needexp }: TrackPass): void {
  const isTop = toInt(level) >= toInt(levels.at(-1)?.level);
  view.m_level.text = gettext('{0}级', toInt(level));
  view.m_exp.max = toInt(needexp);
  view.m_exp.value = toInt(exp);
  view.m_exp.m_title.text = isTop ? 'max/max' : `${exp}/${needexp}`;
}

export const timeLeft = (pass: PassProfile): string => pass.countdown + ActivityTimes.timeLeaveStr(pass.end());
