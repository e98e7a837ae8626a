import { TOP_GRADE } from '#content/tables/kit/drops';
import { NEW_YEAR_COINS, SPRING_COINS } from '#content/tables/kit/festivalBoxes';
import { SUMMON_TOKENS } from '#content/tables/kit/summonTokens';
import { clock } from '@/engine/clock';
import { belongings, currencies, wornEquipment } from './bag/belongings';
import { WORN } from './bag/goods';
import { slotsAfter } from './bag/slots';
import { expOfLevel, staminaOf } from './levels';
import type { RoleStart } from './Player';

const DAY = 86_400_000;
/** The chapter of the dungeon in which a player in mid-game stands. */
const MID_GAME = 7;
/** Few enough to be counted. */
const TICKETS = Object.fromEntries(
  Object.values(SUMMON_TOKENS).flatMap(({ goldTicket, ticket }) => [
    [goldTicket, 4],
    [ticket, 12],
  ]),
);
/** Less than the player has ever had of them. */
const FESTIVAL_COINS = Object.fromEntries(
  [...SPRING_COINS, ...NEW_YEAR_COINS].map((coin, place) => [coin, 186 - 14 * place]),
);

/** Fields that every role starts with; those that depend on the server follow (`membership`). */
function detail(): RoleStart['detail'] {
  const now = clock.wall();
  return {
    name: '',
    level: 1,
    sex: 0,
    job: 1,
    exp: 0,
    needexp: 100,
    gold: 0,
    ingot: 0,
    diamond: 0,
    fight: 320,
    hp: 500,
    maxhp: 500,
    mp: 100,
    maxmp: 100,
    attack_speed: 800,
    dxc_tili: 60,
    max_dxc_tili: 60,
    dxc_relife: 0,
    max_pet_num: 0,
    time_reg: now,
    chapter: 1,
    first_die: 0,
    new_xinshou: 1,
    zhanyi_juben2_id: 0,
    zhanyi_win_1: 0,
    shuzi_huobi: {},
  };
}

/** A role that has no name yet and stands before the opening story. */
export function newcomer(): RoleStart {
  return { detail: detail(), pages: { 0: [], 1: [], 9: [], 10: [] } };
}

/** The same without the new-novice switch: it plays the older tutorial. */
export const oldNewcomer = (): RoleStart => ({ ...newcomer(), detail: { ...detail(), new_xinshou: 0 } });

/** A character in mid-game: features are open, the purse is filled, something is left to do everywhere. */
export function midGame(name: string): RoleStart {
  const now = clock.wall();
  return {
    detail: {
      ...detail(),
      name,
      sex: 1,
      level: 68,
      zslevel: 2,
      max_jieshu: 6,
      exp: 41_200,
      needexp: expOfLevel(68),
      gold: 1_286_400,
      ingot: 3_680,
      diamond: 1_250,
      fight: 186_420,
      hp: 48_200,
      maxhp: 48_200,
      mp: 600,
      maxmp: 600,
      dxc_tili: 96,
      max_dxc_tili: staminaOf(68),
      max_pet_num: 3,
      time_reg: now - 22 * DAY,
      pay_ingot: 64_800,
      pay_ingot_real: 64_800,
      yb: 120,
      yb_hasget: 80,
      chapter: MID_GAME,
      first_die: 1,
      new_xinshou: 0,
      zhanyi_win_1: 1,
      shenyuan_highest: 34,
      shilianta_energy: 40,
      wjsl_cfd: 72,
      ...slotsAfter(MID_GAME - 1),
      shuzi_huobi: {
        ...{ ...currencies(), ...TICKETS, ...FESTIVAL_COINS },
        ...{ 210004: 8_650, 210008: 420, 210028: 5, 171001: 66 },
      },
    },
    isMidGame: true,
    pages: belongings(),
  };
}

/**
 * The same with the whole dungeon behind it, which opens the pet pool, with all demon-king slots, and with equipment that
 * holds out in the last chapter.
 */
export function veteran(name: string): RoleStart {
  const start = midGame(name);
  const pages = { ...start.pages, [WORN]: wornEquipment(TOP_GRADE) };
  return { ...start, detail: { ...start.detail, chapter: 10, ...slotsAfter(10) }, isVeteran: true, pages };
}
