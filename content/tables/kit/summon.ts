import type { MonsterRow } from '@/config/tables/BossConfig';
import type { RotationRow } from '@/modes/summon/data/Rotation';
import type { ChallengeRow, ConstantsRow, DifficultyRow, RatingRow } from '@/modes/summon/data/rows';
import { datesOf } from './calendar';
import { SUMMON_TOKENS, type SummonEventName } from './summonTokens';

/** What the tables of the two boss-summon events have in common, and their bosses. */

const GIANT = '17000|28000';

const boss = (id: number, name: string, element: number): MonsterRow => ({
  ...{ id, name, element, type2: 'boss', clothtid: id, size: GIANT, hazards: 0, buhuo: 1, music: 'ditu_boss' },
});

/** Their ids are also the names of their figures. */
export const BLADE_GHOST = boss(95001, '冥滩刀魂', 8);
/** The wheel of kinds knows them by their names. */
export const GODS = [boss(95011, '战场之灵', 4), boss(95012, '九尾妲己', 8), boss(95013, '哪吒', 1)] as const;
export const SUMMONED_BOSSES: readonly MonsterRow[] = [BLADE_GHOST, ...GODS];

/** Where each of them is fought, and its own skills. */
export const LAIRS: Readonly<Record<number, { map: number; skills: readonly number[] }>> = {
  [BLADE_GHOST.id]: { map: 7001, skills: [9011, 9012, 9013] },
  [GODS[0].id]: { map: 7005, skills: [9014, 9015, 9016] },
  [GODS[1].id]: { map: 7011, skills: [9017, 9018, 9019] },
  [GODS[2].id]: { map: 7012, skills: [9020, 9021, 9022] },
};

/** The strength of a boss in levels of the dungeon's monsters, and what unlocks it. */
const DIFFICULTIES: readonly (readonly [level: number, requirement: string])[] = [
  [5, '1|1;5'],
  [10, '1|2;5'],
  [15, '1|3;5'],
  [20, '1|5;5'],
  [25, '2|10'],
  [30, '2|20'],
  [35, '2|30'],
  [40, '2|45'],
  [45, '2|60'],
  [50, '2|80'],
];

export const levelOf = (difficulty: number): number => DIFFICULTIES[difficulty - 1]![0];

/** Both events have the same ones: fights label their bosses from one table. */
export const difficulties = (): Partial<DifficultyRow>[] =>
  DIFFICULTIES.map(([level, nandu], i) => {
    const [type, place = ''] = nandu.split('|');
    const open = type === '1' ? `通关地下城${place.replace(';', '-')}` : `通关无光深渊${place}层`;
    return { id: i + 1, level: `lv.${level}`, open, nandu };
  });

const DAY = 86_400_000;
const two = (value: number): string => String(value).padStart(2, '0');

/** A boss for each day of the event, with an element of its own. */
export function rotation(event: SummonEventName, bosses: readonly MonsterRow[]): Partial<RotationRow>[] {
  const { time1, time2 } = datesOf(event);
  const first = new Date(time1);
  const days = Math.round((new Date(time2).getTime() - first.getTime()) / DAY);
  return Array.from({ length: days }, (_, i) => {
    const date = new Date(first.getFullYear(), first.getMonth(), first.getDate() + i);
    const day = `${two(date.getMonth() + 1)}-${two(date.getDate())}`;
    return {
      id: i + 1,
      timeStamp: `${date.getFullYear()}-${day} 00:00:00`,
      timeDay: day.replace('-', '/'),
      shuxing: 1 + ((5 * i + 2) % 8),
      monster: bosses[i % bosses.length]!.id,
    };
  });
}

export const constants = (event: SummonEventName, more: Partial<ConstantsRow> = {}): Partial<ConstantsRow>[] => {
  const { goldTicket, ticket, points, coin } = SUMMON_TOKENS[event];
  return [
    {
      id: 1,
      ...{ hddj_id1: goldTicket, hddj_id2: ticket, hddj_id3: points, hddj_id4: coin },
      ...{ diaoluo: 5, ewai_gj: 1, shuaxin: 3, tili: 10, chucun: 20 },
      open: '1|20',
      ...more,
    },
  ];
};

/** `title1` is a picture of the line-up window. */
export const challenge = (title1: string, title2: string, text: string): Partial<ChallengeRow>[] => [
  { id: 1, title1, title2, text },
];

/** The best rating first; a fight gets the first one whose time it keeps. */
export const RATINGS = [
  { id: 1, img: 'fw_pj1', seconds: 60 },
  { id: 2, img: 'fw_pj2', seconds: 120 },
  { id: 3, img: 'fw_pj3', seconds: 180 },
  { id: 4, img: 'fw_pj4', seconds: 9999 },
] as const;

export const ratings = (): Partial<RatingRow>[] => RATINGS.map(({ id, img }) => ({ id, img }));
