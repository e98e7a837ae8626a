/*
 * Tests the home's configuration tables, its record of plans, layout and residents, and the sums
 * for idle wood. Tables go in as plain rows through the parse methods, and the record gets objects
 * shaped like server replies. The results are read back through the getters, so no server or
 * street is needed.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { provide } from '@/core/registry';
import { _SmallGameService } from './_SmallGameService';
import { HouseConfig } from './HouseConfig';
import { HouseData } from './HouseData';
import { L_jiayuanxt_guaji_01 } from './houseRows';
import { idleBonus, idleYield, residentBonus } from './idleWood';
import { StreelSet } from './StreelSet';
import { woodStage } from './windows/woodStage';

provide({ _SmallGameService, HouseData });

/**
 * Keys the rows from 1, because rows without a number for a key are dropped on parsing.
 */
const table = (rows: readonly object[]) => Object.fromEntries(rows.map((row, i) => [i + 1, row])) as never;

describe('tables', () => {
  let config: HouseConfig;
  beforeEach(() => {
    config = new HouseConfig();
    vi.spyOn(console, 'error').mockImplementation(() => {});
    vi.spyOn(console, 'warn').mockImplementation(() => {});
  });

  it('answers with defaults where rows are missing', () => {
    expect([config.get_jiayuanxt_jzsz_01_squX(), config.get_jiayuanxt_jzsz_01_bjlen()]).toEqual([5, 1500]);
    expect(config.get_jiayuanxt_jzchouka_02_ConsumeByType(3)).toBe(0);
    expect(console.error).toHaveBeenLastCalledWith('没有该类型抽奖数据！');
    expect(config.get_jiayuanxt_sushe_01_FirstByRoleCount(3)).toBeUndefined();
  });

  it('finds dormitories by level and by their places', () => {
    config.parse_jiayuanxt_sushe_01(
      table([
        { id: 1, level: 7, jsgs: 3 },
        { id: 2, level: 5, jsgs: 3, ssjn: 'a;b', ssjnpz: '104;x' },
        { id: 3, level: 5, jsgs: 4 },
      ]),
    );
    // Ids 2 and 3 share level 5, and the later row is the one expected. By places, id 2 is
    // expected although id 1 comes first with the same 3, since its level is lower.
    expect(config.get_jiayuanxt_sushe_01_ByLv(5)!.id).toBe(3);
    expect(config.get_jiayuanxt_sushe_01_FirstByRoleCount(3)!.id).toBe(2);
    const [milestone, ...others] = config.get_jiayuanxt_sushe_01_Text();
    // Only id 2 has a text. Its parameter x is no number, so readMilestone() makes it 0.
    expect([milestone!.skill, milestone!.skill_parm, others]).toEqual([104, 0, []]);
  });

  it('leaves caption rows and bonuses without a value out', () => {
    // The row under the key id stands for a caption and must vanish. In the card, 101 has no value
    // and is left out, while 204 and 102 stay.
    config.parse_jiayuanxt_quanxian_01({ id: { id: 'id' }, 1: { id: 1, quanxian: '204;2000|101|102;60' } } as never);
    expect(Object.keys(config.get_jiayuanxt_quanxian_01())).toEqual(['1']);
    expect(config.get_jiayuanxt_quanxian_01_ById(1)!.get_quanxian()).toEqual({ 204: 2000, 102: 60 });
  });
});

describe('the home record', () => {
  const home = { level: 3, jz: {}, js: { 1: 11, 2: 12 } };
  let state: HouseData;
  const residents = () => Array.from({ length: state.numRole() }, (_, i) => state.role_byOrd(i)!.role_id);
  beforeEach(() => {
    state = new HouseData();
    // Code that goes through HouseData.I meets the same fresh record as the test.
    vi.spyOn(HouseData, 'I', 'get').mockReturnValue(state);
    vi.spyOn(state, 'toBase_build').mockImplementation(() => {});
  });

  it('sets both plans, or the first one and a note that the server knows none', () => {
    state.parse_data_12480({ ...home, jiayuan_jz_id: 2 });
    expect([state.UsingPlan, state.PreviewPlan, state.data12480_sendback]).toEqual([2, 2, false]);
    state.parse_data_12480(home);
    // The flag set here is what makes the layout editor send the street's layout as that of the
    // plan in use.
    expect([state.UsingPlan, state.PreviewPlan, state.data12480_sendback]).toEqual([1, 1, true]);
  });

  it('keeps residents in their order, and new ones come last', () => {
    state.parse_data_12480(home);
    // The reply names 13 first, yet 11 and 12 keep their places. Further down, a reply without
    // residents changes nothing, while an empty object removes them all.
    state.parse_data_12480({ ...home, js: [13, 12, 11] });
    expect(residents()).toEqual([11, 12, 13]);
    state.parse_data_12480({ ...home, js: undefined });
    expect(residents()).toEqual([11, 12, 13]);
    state.parse_data_12480({ ...home, js: {} });
    expect(residents()).toEqual([]);
  });

  it('changes only level and residents while the layout is edited', () => {
    state.parse_data_12480({ ...home, jiayuan_jz_id: 1, jz: { 5: [1, 0] } });
    state.SetViewPlan(3);
    state.markStartEdit();
    // The reply brings plan 1 and an empty layout. Both must be ignored during the edit, or the
    // plan on show and the unsaved work would be lost.
    state.parse_data_12480({ level: 4, js: [12], jiayuan_jz_id: 1, jz: {} });
    expect([state.get12480_level(), residents(), state.PreviewPlan, state.get12480_jz()]).toEqual([
      4,
      [12],
      3,
      { 5: [1, 0] },
    ]);
  });

  it('takes the layout of the plan that is shown, and leaves the plans alone', () => {
    state.parse_data_12480({ ...home, jiayuan_jz_id: 1 });
    state.SetViewPlan(2);
    // The reply holds layouts by plan. Plan 2 is on show, so its layout is taken although plan 1
    // is in use.
    state.parse_data_12480s({ jiayuan_jz_id: 1, old_jiayuan_jz_set: { 1: {}, 2: { 7: [3, 0] } } });
    expect([state.get12480_jz(), state.UsingPlan, state.PreviewPlan]).toEqual([{ 7: [3, 0] }, 1, 2]);
  });

  it('makes a saved layout that of the record, once the server has answered', () => {
    state.parse_data_12480({ ...home, jiayuan_jz_id: 1 });
    state.send_house_pose({ 9: [2, 0] }, 1);
    expect(state.get12482_success()).toBeNull();
    // An answer of this type does not confirm the layout, so the record stays empty until the one
    // for the layout comes.
    state.parse_data_12482({ type: StreelSet.TYPE_12482_JS });
    expect(state.get12480_jz()).toEqual({});
    state.parse_data_12482({ type: StreelSet.TYPE_12482_JZ });
    expect(state.get12480_jz()).toEqual({ 9: [2, 0] });
  });
});

describe('idle wood', () => {
  const row = Object.assign(new L_jiayuanxt_guaji_01(), {
    time: 600,
    xianshi: '1000;4000;a;1|4000;9000;b;2|9000;10000;c;3',
  });
  // The longest time is 600 minutes. 65 minutes, about 10.8 percent, have no stage yet, and 66,
  // exactly 11 percent, have the first. 240 minutes, exactly 4000 of 10000, still belong to the
  // first, and past the longest time the last one stays.
  it.each([
    [65, -1],
    [66, 0],
    [240, 0],
    [246, 1],
    [546, 2],
    [9000, 2],
  ])('after %d minutes the pile has the stage %d', (minutes, stage) => {
    expect(woodStage(row, 60 * minutes)).toBe(stage);
  });

  it('adds up what the dormitory and the card give', () => {
    const levels = [
      { level: 0, jc: '210014;9|210015;9' },
      { level: 1, jc: '210014;500|210015;200', ssjnpz: '102;30' },
      { level: 2, jc: '210014;9|210015;9', ssjnpz: '204;9' },
    ];
    // Wood is 500 from level 1 plus 100 from the card, and minutes are 30 plus 60. The yields of
    // levels 0 and 2 don't count, nor does the milestone of level 2, which is not reached.
    expect(idleBonus(levels, 1, '102;60|204;100')).toEqual({ wood: 600, star: 200, minutes: 90 });
    expect(idleBonus(levels, 1)).toEqual({ wood: 500, star: 200, minutes: 30 });
    // 100 raised by 2550 of 10000 is 125.5 and stays unrounded; a currency that the base lacks
    // yields 0.
    expect([idleYield('210014;100|210015;7', 210014, 2550), idleYield('210014;100', 210015, 0)]).toEqual([125.5, 0]);
    // Four stars use the first two factors: 20 * 5 / 100 is 1 and 120 * 5 / 60 is 10. Other
    // characters use the last two, which give 2 and 5.
    expect([residentBonus([20, 120, 40, 60], 4, 5), residentBonus([20, 120, 40, 60], 5, 5)]).toEqual([
      { efficiency: 1, time: 10 },
      { efficiency: 2, time: 5 },
    ]);
  });
});
