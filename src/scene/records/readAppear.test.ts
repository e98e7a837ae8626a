/*
 * Checks `readAppear` on hand-made messages: which record class each type yields, how texts become
 * numbers, and which defaults survive missing or unusable fields. Affix lookups run against a
 * two-row table put into `LocalConfig` first.
 */
import { beforeAll, expect, test } from 'vitest';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Info_SceneBase } from './Info_SceneBase';
import { Info_ScenePlayer } from './Info_ScenePlayer';
import { readAppear } from './readAppear';

const [PLAYER, MONSTER] = [0, 1];

beforeAll(() => {
  // Row 2 has an empty name and zero ids, so it stands for a row that exists but adds no buff.
  LocalConfig.jingying = { 1: { id: 1, name: '狂暴的', eff: 7101, buff: 2 }, 2: { id: 2, name: '', eff: 0, buff: 0 } };
});

test('a player is read from texts as from numbers', () => {
  const record = readAppear({
    id: '7',
    type: `${PLAYER}`,
    x: '3.9',
    dir: 9,
    name: 'Ann',
    level: '12',
    titleid: 5,
    speed: 0,
  });
  expect(record).toBeInstanceOf(Info_ScenePlayer);
  // The text 3.9 is cut to 3, direction 9 is capped at 7, and speed 0 leaves the default 20.
  expect(record).toMatchObject({ id: 7, x: 3, dir: 7, Name: 'Ann', Level: 12, r_title: 5, speed: 20 });
});

test.each([
  [{}, { attackrange: 0, camp: 2, bxg_henshin: -1, type3_action: -1, xh_buff: null, owner_id: 0, type2: '' }],
  [
    { camp: 0, bxg_henshin: '0', attackrange: '12' },
    { camp: 0, bxg_henshin: 0, attackrange: 12 },
  ],
  [
    { weapon: -1, m: 2, speed: -5 },
    { swordid: 0, monsterType: 2, speed: 20 },
  ],
  [
    { wj_jingying_2: 1, jingying_1: 99 },
    { wj_jingying_2: '狂暴的', wj_buff_2: 7101, wjBuffAddId2: 2, jingying_1: '', buff_1: 0 },
  ],
  [
    { gw_citiao_arr: [2, 99], dxc_citiao_arr: [1, 2, 1] },
    { xh_buff: null, dxc_buff: [2, 2] },
  ],
])('a monster with %j', (fields, expected) => {
  expect(readAppear({ id: 1, type: MONSTER, ...fields })).toMatchObject(expected);
});

test('another kind stays a base record', () => {
  const record = readAppear({ id: 1, type: 5, dir: 9 });
  // Direction 9 survives because the cap sits in `copyBasePro`, which a base record doesn't go
  // through.
  expect([record.constructor, record.dir]).toEqual([Info_SceneBase, 9]);
});
