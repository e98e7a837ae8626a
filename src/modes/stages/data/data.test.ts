/*
 * Checks the layers, stars, gifts, curses, teams and income bonus of the stage events. The sample
 * tables are loaded once into the shared instances, and server replies are then fed by hand into
 * new objects, so that no test leaves state for the next. A new fog island starts without tables,
 * so tests that need some lend or parse them; a new ruined domain reads those of the shared
 * config.
 */
import { beforeAll, expect, test } from 'vitest';
import { loadSampleTables } from '#test/kit/tables';
import '../index';
import '../../shared/pass';
import { RuinedDomainConst } from './constants';
import { FogIslandData } from './FogIslandData';
import { RuinedDomainConfig } from './RuinedDomainConfig';
import { RuinedDomainData } from './RuinedDomainData';

beforeAll(loadSampleTables);

const stage = (id: number, nandu: number, fenshu: number, more = {}) =>
  ({ id, nandu, fenshu, lock: 1, gift1: 0, gift2: 0, gift3: 0, ...more }) as never;
const fog = () => new FogIslandData();

test('layers: how many a difficulty has, and what they are called', () => {
  const { num_layer, name_layer, img_layer } = RuinedDomainConst;
  expect([0, 1, 2, 3, 4, 5, 6].map(num_layer)).toEqual([0, 1, 2, 2, 3, 3, 0]);
  const names = (nandu: number) => [1, 2, 3].map((layer) => name_layer(layer, nandu));
  expect([names(1), names(2), names(4)]).toEqual([
    ['', '', ''],
    ['上层', '下层', ''],
    ['上层', '中层', '下层'],
  ]);
  // The middle layer has badge 3 although it is the second of three; a lone layer has none.
  expect([img_layer(2, 4), img_layer(1, 1)]).toEqual(['img_cs3', null]);
});

test('the ruined domain keeps its state apart from its tables; the last difficulty comes in pages', () => {
  const ruins = new RuinedDomainData();
  ruins.parse_SC_State({ list: [stage(1, 1, 90)], allstar: 4, select: 1, times: 0 });
  expect([ruins.checkState_pass(1), ruins.checkState_starNum_by_id(1), ruins.get_State_list_by_id(2)]).toEqual([
    true,
    1,
    undefined,
  ]);
  // Page 2 skips the 5 stages before it: 5 * (2 - 1) + 0 + 1 = 6.
  expect(RuinedDomainConfig.I.get_stage_zhandou_First2Fifth(5, 2, 0)).toMatchObject({ nandu: 5, guanqia: 6 });
  // Below difficulty 5 the page is ignored, so place 0 is stage 1.
  expect(FogIslandData.I.get_stage_zhandou_First2Fifth(3, 2, 0)).toMatchObject({ nandu: 3, guanqia: 1 });
});

test('stars and gifts follow from the best score; the last difficulty has a count of its own', () => {
  const data = fog();
  // Lends the sample settings to the new object, whose own are empty.
  Object.assign(data, { stage_changliang: FogIslandData.I.stage_changliang });
  // Before any state has come the answer is -1; the 0 further down is given after a reply.
  expect(data.checkState_giftState_nandu(1)).toBe(-1);
  const list = [stage(1, 1, 0), stage(2, 1, 150), stage(3, 1, 999, { gift1: 1 }), stage(21, 5, 999)];
  data.parse_SC_State({ list, allstar: 2, select: 1, times: 0, nandu_list: { 1: 1 } });
  expect([1, 2, 3, 4].map((id) => data.checkState_starNum_by_id(id))).toEqual([0, 2, 3, undefined]);
  // Difficulty 1 sums 0 + 2 + 3 out of 3 * 3 stars; for difficulty 5 the 2 comes from `allstar`.
  expect([1, 5].map((nandu) => data.checkState_starNum_cur_total_by_nandu(nandu))).toEqual([
    [5, 9],
    [2, 3],
  ]);
  // Stage 2 has two stars, so its third gift stays locked.
  expect([1, 2, 3].map((star) => data.checkState_list_firstGift_unlock_by_index(2, star))).toEqual([true, true, false]);
  expect([data.checkState_chapterGet(1), data.checkState_giftState_nandu(2)]).toEqual([true, 0]);
});

test.each([
  ['', 250, 5],
  ['', 35, 0],
  ['100;500', 300, 15],
  ['100;500', 250, 12],
])('with the factors "%s" a score of %i raises the income by %i percent', (bili, score, percent) => {
  const data = fog();
  if (bili) data.parse_xls_miwuqundao_changliang({ 1: { id: 1, bili } as never });
  // Reads the factors from the settings and keeps them; the next call passes false and must still
  // use them. With "100;500" a score of 250 gives 250 / 100 * 0.05 * 100 = 12.5, cut to 12.
  data.num_scoreExt(0, true);
  expect(data.num_scoreExt(score, false)).toBe(percent);
});

test('a curse for both sides is offered on either; the teams of a reply replace those before', () => {
  const data = fog();
  data.parse_xls_miwuqundao_buff({
    1: { id: 1, buff_id: 1, score: 100, type: 0 },
    2: { id: 2, buff_id: 2, score: 150, type: 1 },
    3: { id: 3, buff_id: 3, score: 70, type: 2 },
  });
  // Curse 9 has no row, so it is on neither side, yet it counts among the 4 on offer.
  data.parse_SC_Curses({ list: [1, 2, 3, 9], mylist: [1, 2] });
  expect(data.S_Curses_buff_my()).toEqual([
    { id: 1, sel: true },
    { id: 2, sel: true },
  ]);
  expect(data.S_Curses_buff_they()).toEqual([
    { id: 1, sel: true },
    { id: 3, sel: false },
  ]);
  expect([data.get_stage_buff_selScore(), data.S_Curses_num_buff()]).toEqual([250, 4]);
  // Some servers send lists as objects.
  data.parse_SC_Curses({ list: { 0: 1, 1: 3 }, mylist: { 0: 3 } } as never);
  expect([data.S_Curses_buff(), data.S_Curses_buff_they()[1], data.S_Curses_num_buff_sel()]).toEqual([
    [3],
    { id: 3, sel: true },
    1,
  ]);
  data.parse_SC_Teams({ 2: { js: { 1: 5 }, pet: {} } as never });
  // Team 2 goes with the earlier reply, so 5 is no longer found; '4' and 8 match across text and
  // number.
  data.parse_SC_Teams({ 1: { js: { 1: 4 }, pet: { 2: '8' } } as never });
  expect([data.checkTeams_hasJs(5), data.checkTeams_hasJs('4'), data.checkTeams_hasPet(8)]).toEqual([
    false,
    true,
    true,
  ]);
});
