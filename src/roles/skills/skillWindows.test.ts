/*
 * Plays the skill windows, the role page and two cards against a running test server, by tapping
 * interface paths and then comparing what is shown with the server's player. One game and one
 * player serve all tests, so purse, levels and line-up carry over from test to test and the order
 * matters. Each test therefore sets the stock or levels it depends on, and afterEach closes the
 * windows and lets time pass. Where the timing of an answer matters, a test raises latency.ms and
 * puts it back to 0.
 */
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { passiveSkills } from '#server/handlers/roles/skills';
import type { Player } from '#server/Player';
import { battleSkills, lineUp } from '#server/roles/lineUp';
import { changeRole } from '#server/roles/roles';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { tap } from '#test/kit/scenes';
import { setStock } from '#test/kit/stock';
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { wornKey } from '@/config/rules/equipment';
import { App } from '@/core/App';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { UrlManager } from '@/res/urls/UrlManager';
import { SystemAlert } from '@/ui/dialogs';
import { judgeCondition } from './passive/passiveRules';

const [PAGES, GOLD, RENAME_CARD] = [196103, 210001, 210011];
const YES = 'Alert/btn1';

let game: TestGame;
let player: Player;

/**
 * Presses run strictly one after another, since a later path may exist only after the earlier tap
 * has taken effect.
 */
async function press(...paths: string[]): Promise<void> {
  for (const path of paths) await game.play(() => tap(path));
}
/**
 * A path that finds nothing counts as not shown, so false does not prove that the element exists.
 */
const shows = (path: string) => game.find(path)?.isShown ?? false;
const text = (path: string) => game.find(path)?.text;
/**
 * Call it before the action: the spy records from then on, and the returned function gives the
 * text of the latest tip, or undefined when there was none. The real tip still shows.
 */
const watchToasts = () => {
  const spy = vi.spyOn(SystemAlert, 'showTip');
  return () => spy.mock.calls.at(-1)?.[0];
};

const stock = (entry: number, amount: number) => setStock(game, player, entry, amount);

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  await game.advance(5000);
});

// Spies are removed first, so that closing the windows is not recorded by a spy of the finished
// test.
afterEach(async () => {
  vi.restoreAllMocks();
  for (const key of ['bdjn_re', 'skill', 'new_role', 'cangku']) EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, key);
  await game.advance(3000);
});

afterAll(() => game.stop());

describe('passive skills', () => {
  it('raises one from the city: purse, power, window and red point follow', async () => {
    const toast = watchToasts();
    // Exactly the price of one raise, so the first press succeeds and leaves nothing for the
    // second.
    await stock(PAGES, 4);
    const [gold, fight] = [player.count(GOLD), GameService.myDetail.myDetail.fight];
    await press('NewMainCity/baseSystem/list/skill');
    expect([shows('lanmu0/rp'), shows('lanmu/list/#0/n5')]).toEqual([true, true]);
    await press('lanmu/btn_sj');
    expect([player.count(PAGES), gold - player.count(GOLD)]).toEqual([0, 8000]);
    expect(GameService.myDetail.myDetail.fight).toBeGreaterThan(fight);
    // With the pages used up the line is no longer ready, so its mark and the tab's red point
    // disappear together with the raise to level 4.
    expect([text('lanmu/list/#0/level'), shows('lanmu0/rp'), shows('lanmu/list/#0/n5')]).toEqual(['4', false, false]);
    await press('lanmu/btn_sj');
    expect(toast()).toBe('材料不足');
    // The refused second press must not have reached the server's level.
    expect(passiveSkills(player)[1]).toBe(4);
  });

  it('selects the line that a task names, once, and holds it back for the pacts', async () => {
    const toast = watchToasts();
    await stock(PAGES, 500);
    // The parameter is an index from 0, so 3 means the fourth line, whose type is 4.
    use('RenWuZhuXian').I.clickParam_Third = 3;
    await game.open('bdjn_re', '0');
    await press('lanmu/btn_sj');
    expect(toast()).toBe('需要猛攻、庇护、强壮圣契技能等级均达到3级');
    // firstSelection sets it back to 0 when it reads it, so the next opening starts on the first
    // line.
    expect(use('RenWuZhuXian').I.clickParam_Third).toBe(0);
  });

  it('leaves the pacts to the server in the older window', async () => {
    const sent = vi.spyOn(GameService.battle, 'reqBeidongSkillSj');
    await game.open('skill', { tab1: 0 });
    await press('lanmu/list/#3', 'lanmu/btn_sj');
    // The same line was held back by the pacts in the test before; here the request goes out,
    // because this window judges only the row's own condition.
    expect(sent).toHaveBeenCalledWith(4);
    expect(passiveSkills(player)[4]).toBe(2);
  });

  it('judges the other kinds of conditions', () => {
    const { copy } = GameService;
    const before = copy.dungeonsInfo;
    // Cycle 2, chapter 1, stage 3 is level 15 + 0 + 3 = 18, so "2;18" is just met and "2;19" just
    // fails.
    copy.dungeonsInfo = { ...before!, dxc_highest_zhoumu: 2, dxc_highest_zhangjie: 1, dxc_highest_guanqia: 3 };
    // The item condition needs a rename card in the bag; the renaming test further down uses it up
    // and so has to come later. "9;1" has no known kind and "1" no value.
    const met = ['2;18', '2;19', `3;${RENAME_CARD}`, '9;1', '1'].filter((one) => judgeCondition(one).condition);
    // Put back before the assertion, so that a failure does not leave the changed dungeon info to
    // later tests.
    copy.dungeonsInfo = before;
    expect(met).toEqual(['2;18', `3;${RENAME_CARD}`]);
  });
});

describe('adventure skills', () => {
  it('activates one only when it is paid for, and raises it to the top', async () => {
    const toast = watchToasts();
    battleSkills(player)[5] = 0;
    // One short of the price: the activation below takes 20, from 50 down to 30.
    await stock(PAGES, 19);
    await game.open('bdjn_re', 1);
    await press('skill_list/#4', 'lanmu1/btn_sj');
    expect([toast(), battleSkills(player)[5]]).toEqual(['道具不足，无法激活技能', 0]);
    await stock(PAGES, 50);
    // Goes to another skill and back, so that the detail is drawn again with the new stock.
    await press('skill_list/#0', 'skill_list/#4', 'lanmu1/btn_sj');
    expect([player.count(PAGES), battleSkills(player)[5], shows('lanmu1/btn_sj')]).toEqual([30, 1, false]);
    // Written straight into the server's data to reach the step before the top without eight paid
    // raises; the last raise then takes the remaining 30 pages.
    battleSkills(player)[5] = 9;
    await press('btn_sz', 'n86');
    expect([player.count(PAGES), text('n104'), shows('lanmu1/xhlist')]).toEqual([0, 'LV.10技能描述', false]);
    await press('n85');
    // At the top level there is nothing left to raise, so the button stays away after leaving the
    // level view.
    expect(shows('btn_sz')).toBe(false);
  });

  it('stays with the skill that the player has gone on to', async () => {
    battleSkills(player)[1] = battleSkills(player)[2] = 3;
    await stock(PAGES, 500);
    await game.open('bdjn_re', 1);
    await press('btn_sz');
    // Longer than the 400 ms between the taps, so the other skill is chosen while the answer to
    // the raise is still on its way.
    latency.ms = 900;
    for (const path of ['n86', 'skill_list/#1']) {
      await game.tap(path);
      await game.advance(400);
    }
    latency.ms = 0;
    await game.advance(900);
    // The raise counts for the first skill, from 3 to 4, but the late answer must not bring back
    // its level view: the second skill's normal view stays.
    expect([battleSkills(player)[1], shows('btn_sz'), shows('n86')]).toEqual([4, true, false]);
  });

  // Type 0 plays the entries one after the other, type 1 lets them overlap; both must give the
  // same order of calls.
  it.each([0, 1])('loops the preview of play type %i until the tab is left', async (playtype) => {
    const [row] = SkillManager.getInstance().getSkillArr();
    // A copy of the row, because the change below is made in the shared configuration and has to
    // be undone at the end.
    const before = { ...row! };
    // Two entries that each step 20 to the right; the steps add up, so they play at x 20 and x 40.
    Object.assign(row!, { texiao: '8501;1?20;0;1|8502;1?20;0;1', playtype });
    const played = vi.spyOn(use('EffectManager'), 'playOnceUIEffect2');
    await game.open('bdjn_re', 1);
    // The first preview waits a second, so nothing may have played right after opening.
    expect(played).not.toHaveBeenCalled();
    await game.until(() => played.mock.calls.length >= 3, 'the preview starts again');
    // The third call is the first effect again at x 20, which shows that a new run starts from
    // fresh positions.
    expect(played.mock.calls.slice(0, 3).map(([, id, x]) => [id, x])).toEqual([
      [8501, 20],
      [8502, 40],
      [8501, 20],
    ]);
    await press('lanmu0');
    played.mockClear();
    // Keys consist of the effect id and the index in the sequence; undefined means that the effect
    // was removed with the tab.
    expect(['8501_0', '8502_1'].map((key) => use('EffectManager').getEffMsg(key))).toEqual([undefined, undefined]);
    // Longer than a whole run, so a timer left behind would show up as a new call.
    await game.advance(5000);
    expect(played).not.toHaveBeenCalled();
    Object.assign(row!, before);
  });
});

describe('the role page', () => {
  // Reads the client's bag, not the server's, so it also proves that the change arrived.
  const worn = (slot: number) => GameService.bag.getContainer(0)?.[wornKey(slot)];

  it('takes a piece off, marks its slot, and leads back to the city', async () => {
    await press('NewMainCity/baseSystem/list/equip');
    expect([11, 12].map((index) => shows(`n146/equip_${index}`))).toEqual([true, false]);
    const toast = watchToasts();
    await press('n146/lock_12');
    expect(toast()).toBe('魔王装备格子未解锁1');
    await press('n146/equip_14', '"卸下"');
    expect([worn(1015), shows('equip_14/n6'), shows('equip_14/icon_red')]).toEqual([undefined, false, true]);
    await press('n146/equip_14');
    expect(moduleLoader().held.isShowing('ReplaceEquipment')).toBe(true);
    moduleLoader().hideReplaceEquip();
    await press('n146/n165');
    expect(moduleLoader().held.isShowing('PresetTeamTc')).toBe(true);
    moduleLoader().closePresetTeamTc();
    await press('newmainui/btn_close');
    expect(shows('NewMainCity')).toBe(true);
  });

  it('inlays all gems, waits two seconds, then takes them out', async () => {
    // Nine holes: three in each of three worn pieces. The pieces must be worn, or the lookup
    // fails.
    const holes = () =>
      [1001, 1002, 1007].flatMap((slot) => [worn(slot)!.baoshi_1, worn(slot)!.baoshi_2, worn(slot)!.baoshi_3]);
    await game.open('new_role', 0);
    expect(holes()).toContain(0);
    // The third press comes within the two seconds and must open no new question, which the Alert
    // check below confirms.
    await press('n162', YES, 'n162');
    expect(holes()).not.toContain(0);
    expect(moduleLoader().held.isShowing('Alert')).toBe(false);
    await game.advance(2000);
    await press('n162', YES);
    // Compares by number, so an emptied hole passes as 0 as well as when it has no value.
    expect(holes().filter((gem) => Number(gem) > 0)).toEqual([]);
  });

  it('shows the share of oaths only in detailed mode', async () => {
    await game.open('new_role', 0);
    await press('btn_detail');
    const firstAdvanced = 'Dialog_RoleDetail/list/#5';
    expect(shows(`${firstAdvanced}/n16`)).toBe(false);
    await press('Dialog_RoleDetail/list/#0/n19', YES);
    // Each character adds 2 from `ming` 1 and another 6 from 5: one at 5 gives 8, one at 3 gives
    // 2, one at 0 nothing.
    const share = GameService.role.roleArr.reduce(
      (sum, { ming }) => sum + (ming >= 1 ? 2 : 0) + (ming >= 5 ? 6 : 0),
      0,
    );
    expect([shows(`${firstAdvanced}/n16`), text(`${firstAdvanced}/n16`)]).toEqual([
      true,
      `[color=#6699CC]${share}%[/color]`,
    ]);
    expect(shows('Dialog_RoleDetail/list/#1/n16')).toBe(false);
  });

  it("shows each character as it is now, and every ultimate at the cost of the fighter's oath level", async () => {
    const [nun, monk] = [12, 13];
    // Three different `ming` values, 5, 0 and 4, so that a cost taken from the viewed character
    // would differ from one taken from the fighter.
    changeRole(player, nun, { level: 37, ming: 5 });
    changeRole(player, monk, { ming: 0 });
    changeRole(player, lineUp(player).js[1]!, { ming: 4 });
    await game.open('new_role', 0);
    await press('btn_handover');
    const costs: unknown[] = [];
    for (const id of [nun, monk]) {
      await press(`rolelist/"${LocalConfig.mRole.getRoleById(id)!.name}"`, 'Dialog_RoleExchange/jsjn_list/#0');
      costs.push([text('Dialog_SkillDetail/txt_expend'), text('Dialog_SkillDetail/txt_cooling')]);
      await press('Dialog_SkillDetail/n26');
    }
    // Equal costs for both characters show that their own `ming` plays no part; the level 37 shows
    // that the list has the changed data.
    expect([shows('rolelist/"Lv.37"'), ...costs]).toEqual([true, ['90', '27'], ['90', '27']]);
    await press('Dialog_RoleExchange/btn_back');
  });

  it('lets a follower lead', async () => {
    const toast = watchToasts();
    const before = lineUp(player).js;
    const look = GameService.scene.mySceneInfo!.clothtid;
    const { name } = LocalConfig.mRole.getRoleById(before[2]!)!;
    await game.open('new_role', 0);
    await press('btn_handover', 'Dialog_RoleExchange/btn_handover');
    // The page opens on the character that already leads, so the first press is refused.
    expect(toast()).toBe('该角色已经出战');
    await press(`rolelist/"${name}"`, 'Dialog_RoleExchange/btn_handover', 'PortalTip/"确定"');
    // The follower from place 2 moves to place 1 and its old place stays empty; place 3 is
    // untouched.
    expect(lineUp(player).js).toEqual({ 1: before[2], 3: before[3] });
    expect([toast(), shows('Dialog_RoleExchange'), text('newmainui/n1/txt_name')]).toEqual([
      `已选择${name}出战！`,
      false,
      name,
    ]);
    expect(GameService.scene.mySceneInfo!.clothtid).not.toBe(look);
  });

  it('lets nobody lead while another line-up is being saved', async () => {
    const { js, pet, skill } = lineUp(player);
    await game.open('new_role', 0);
    await press('btn_handover', `rolelist/"${LocalConfig.mRole.getRoleById(js[3]!)!.name}"`);
    // Only 500 ms pass after the save is sent, so it is still unanswered when the button is tapped
    // and no confirmation may open.
    latency.ms = 1500;
    GameService.battle.req1941(js, pet, skill);
    await game.tap('Dialog_RoleExchange/btn_handover');
    await game.advance(500);
    latency.ms = 0;
    expect(shows('PortalTip')).toBe(false);
  });
});

it('pauses the battle while the element table shows', async () => {
  const pause = vi.spyOn(GameService.copy, 'req1423');
  moduleLoader().showNewAttribute(3);
  await game.advance(300);
  expect([shows('ty_shuxing/att_3'), shows('ty_shuxing/att_2')]).toEqual([true, false]);
  await press('ty_shuxing/list/#9');
  // One call with 1 when the table opens and one with 0 when it goes; a further call or the
  // reverse order fails.
  expect(pause.mock.calls.map(([flag]) => flag)).toEqual([1, 0]);
});

describe('the cards', () => {
  // Display options shared by both cards, which are opened through the window holder directly.
  const CARD = { order: App.FUI_LAYER_ALERT, calls: ['initEvent', 'setData', 'show'] } as const;

  it('renames after the checks, for one card', async () => {
    const toast = watchToasts();
    await game.open('cangku');
    moduleLoader().held.show({ window: 'ReNameTip1', ...CARD }, null, 1);
    await game.advance(300);
    for (const [name, answer] of [
      ['', '请先输入您的名字'],
      ['a b', '名字含有非法字符！请重新输入'],
      ['甲\u3000乙', '名字含有过滤字，无法创建！'],
      ['新名字', '改名成功！'],
    ] as const) {
      game.find('ReNameTip1/n3')!.text = name;
      await press('ReNameTip1/n6');
      expect(toast()).toBe(answer);
    }
    expect([GameService.myDetail.myDetail.name, player.count(RENAME_CARD)]).toEqual(['新名字', 0]);
  });

  it('changes the hero and restarts only when told to', async () => {
    // Replaced by an empty function, so that the restart is only counted and does not interrupt
    // the test run.
    const restart = vi.spyOn(UrlManager, 'refreshGame').mockImplementation(() => {});
    await game.open('cangku');
    moduleLoader().held.show({ window: 'ReSexTip', ...CARD });
    await game.advance(300);
    await press('ReSexTip/n7');
    // The change itself is already on the server here, while the restart still waits for the
    // player's answer.
    expect([player.detail.sex, restart.mock.calls.length]).toEqual([0, 0]);
    await press('AlertTip/n15');
    expect(restart).toHaveBeenCalledOnce();
  });
});
