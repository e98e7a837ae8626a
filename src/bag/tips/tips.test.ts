/*
 * Drives the tips in one game with a test server, started once and shared by all tests, and checks
 * what the windows show, what their callbacks receive and what the server's player owns
 * afterwards. Most steps act through a window path and then call settle, so that openings and
 * answers can arrive. Because the player and the windows outlive a test, afterEach restores the
 * mocks and hides common tips, and tests that change other shared state put it back themselves or
 * compare with a count taken before.
 */
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { newEquipment } from '#server/bag/goods';
import type { Good } from '#server/Player';
import { roleAttributes } from '#server/roles/attributes';
import { startGame, type TestGame } from '#test/kit';
import { loadGroup } from '#test/kit/direct';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { loader } from '#test/kit/scenes';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { Ev } from '@/engine/events';
import type { UIButton, UIObject } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import { equipSections, itemRow, type TipItem } from '@/ui/widgets';
import { fillValues, furnitureTraits } from '@/ui/widgets/buildingTexts';
import { floatedValues } from '@/ui/widgets/equipment/baseAttributes';
import { itemControls } from './panels/CangKuItemTip';

const WORN = 0;
const BAG = 1;
const HOME = 10;
const SWORD = 320501;
const ARMOUR = 320502;
const CARD = 320510;
const TOP_SWORD = 320601;
const RUBY = 410001;
const CHEST = 200503;
const MENDING_FRUIT = 932001;
const CHOICE_BOX = 200504;

let game: TestGame;

const held = (page: number, entry: number) => GameService.bag.records(page).find((one) => one.entry === entry)!;
/**
 * Picks the first record on the page whose table type is 1001, so a test using it relies on the
 * page holding such a piece.
 */
const weapon = (page: number) => GameService.bag.records(page).find(({ entry }) => itemRow(entry)?.type === 1001)!;
const isOpen = (window: string) => loader().held.isShowing(window);
const shows = (path: string) => game.find(path)!.visible;
const settle = () => game.advance(400);
/**
 * The spy records the calls and still lets the message through.
 */
const toasts = () => vi.spyOn(SystemAlert.getInstance(), 'showTip');
const sections = (item: TipItem, mode: number) =>
  Object.fromEntries(equipSections(item, itemRow(item.entry)!, mode).map(({ title, lines }) => [title, lines]));
/**
 * Gives undefined when the item has no section of that title, which the previews below use to
 * expect a section to be absent.
 */
const texts = (item: TipItem, mode: number, title: string) => sections(item, mode)[title]?.map(({ text }) => text);

beforeAll(async () => {
  game = await startGame({ content: true });
  // Both the home container and the scene must have arrived, since later tests read records from
  // the home page. The further six seconds let the start run out before its windows are closed.
  await game.until(() => GameService.bag.getContainer(HOME) && GameService.scene.mySceneInfo, 'the bag has arrived');
  await game.advance(6000);
  loader().closeAllWindow();
});

afterEach(() => {
  vi.restoreAllMocks();
  for (const window of ['EquipTip', 'EquipTip1', 'ItemTip', 'BuildTip', 'OptionalGiftTip', 'SuitTip'])
    loader().held.hide(window);
});

afterAll(() => game.stop());

describe('attribute sections', () => {
  // Each row holds an entry, a mode, a section title and the expected lines. An expected undefined
  // means that the section is missing, unlike a section that is there and says it has nothing.
  it.each([
    [SWORD, -5, '属性增益', ['获取后获得随机的属性增益']],
    [TOP_SWORD, -5, '属性增益', ['获取后获得四条红色的属性词条']],
    [CARD, -5, '属性增益', ['获取后获得四条的属性词条（翻倍效果）']],
    [SWORD, -4, '属性增益', ['合成后获得随机数量的属性词条']],
    [TOP_SWORD, -4, '宝石镶嵌', ['合成后获得三个镶嵌孔']],
    [SWORD, 1, '宝石镶嵌', ['未打孔', '未打孔', '未打孔']],
    [SWORD, 1, '属性增益', ['无']],
    [SWORD, -2, '宝石镶嵌', undefined],
    [CARD, 1, '基础属性', undefined],
    [CARD, 1, '套装属性', undefined],
    [ARMOUR, -5, '元素增益', ['获取后获得随机属性的元素增益']],
  ])('preview of %i in mode %i: %s', (entry, mode, title, expected) => {
    expect(texts({ entry }, mode, title)).toEqual(expected);
  });

  it('promises the suit and the element that a new piece has', () => {
    // The server creates the piece, so the comparison ties the client's preview to what the server
    // really gives.
    const { att1, att2 } = newEquipment(ARMOUR)!;
    const piece = { entry: ARMOUR, quality: 6, att1: String(att1), att2: String(att2) };
    for (const title of ['套装属性', '元素增益']) {
      const offered = texts({ entry: ARMOUR }, 1, title)!;
      expect(offered).toEqual(texts(piece, 0, title));
      // Two sections that both say they have nothing would also be equal, so that case is ruled
      // out.
      expect(offered).not.toEqual(['无']);
    }
  });

  it('sorts the holes and doubles the affixes of cards', () => {
    // The holes go in as -1, a ruby and 0. The ruby's line must come out first, followed by the
    // hole without a gem and the one not yet drilled.
    const holes = sections({ entry: SWORD, quality: 6, baoshi_1: -1, baoshi_2: RUBY, baoshi_3: 0 }, 0).宝石镶嵌!;
    expect(holes.map(({ text, mark }) => [text, mark?.match(/kong\d/)?.[0]])).toEqual([
      ['攻击+12', 'kong1'],
      ['未镶嵌', 'kong0'],
      ['未打孔', 'kong0'],
    ]);
    expect(texts({ entry: CARD, quality: 6, att3: '1;999' }, 0, '属性增益')).toEqual(['攻击提高2%']);
    expect(texts({ entry: ARMOUR, quality: 6, att2: '1' }, 0, '元素增益')).toEqual(['火属性抗性提高8%']);
  });

  it('tell all attack, defence and life that a piece gives', () => {
    // Asks the server for the extra attributes of a role wearing just these pieces. The result for
    // no pieces is the baseline that is subtracted below.
    const of = (worn: Good[]) => roleAttributes(game.player, 1, worn).extra;
    const bare = of([]);
    const strengthening = '强化属性';
    for (const piece of Object.values(game.player.page(WORN))) {
      const row = itemRow(piece.entry)!;
      const { [strengthening]: _, ...own } = sections(piece, 0);
      const lines = Object.values(own).flatMap((all) => all.map(({ text }) => text));
      const told = { 攻击: 0, 防御: 0, 生命: 0 };
      // Adds up each number that directly follows the attribute's name. A range counts with its
      // upper end, so 1200-1500 adds 1500, while a line such as an attack raised by 2% does not
      // match and adds nothing.
      for (const [, name, value] of [...lines, row.desc2]
        .join(' ')
        .matchAll(/(攻击|防御|生命)值?(?:：(?:\d+-)?|\+)(\d+)/g))
        told[name as keyof typeof told] += Number(value);
      const { maxdc = 0, maxdef = 0, maxhp = 0 } = of([piece]);
      const given = { 攻击: maxdc - bare.maxdc!, 防御: maxdef - bare.maxdef!, 生命: maxhp - bare.maxhp! };
      // The name stands on both sides only so that a failure tells which piece it was.
      expect([row.name, told]).toEqual([row.name, given]);
    }
  });

  it('counts the worn pieces of a suit, and the perk as one more', () => {
    // Three of the four pieces belong to suit 1, since "2|1" counts for both suits. Two pieces are
    // thus reached, and four and six show 3/4 and 3/6; the perk lifts the count to 4, which
    // completes the four and leaves 4/6.
    const worn = ['1', '2|1', '1', '2'].map((att1) => ({ ...weapon(WORN), att1 }));
    vi.spyOn(GameService.bag, 'records').mockReturnValue(worn);
    const titles = () => texts({ entry: SWORD, quality: 6, att1: '1' }, 0, '套装属性')!.filter((_, i) => i % 2);
    expect(titles()).toEqual(['霜语·二', '霜语·四(3/4)', '霜语·六(3/6)']);
    GameService.myDetail.myDetail.taozhuangjianyi = 1;
    expect(titles()).toEqual(['霜语·二', '霜语·四', '霜语·六(4/6)']);
    // Restoring the mocks does not undo a plain assignment, so the perk is taken back here.
    GameService.myDetail.myDetail.taozhuangjianyi = 0;
  });

  // The factor counts in ten-thousandths: 9400 turns 100 into 94. Both 11,000 and 11,001 show 110
  // but in different colours, so the colour must come from the factor and not from the rounded
  // number.
  it.each([
    [9000, '[color=#434340]90[/color]'],
    [9400, '[color=#13c62a]94[/color]'],
    [11_000, '[color=#ff5b5b]110[/color]'],
    [11_001, '[color=#434340]110[/color]'],
  ])('colours the rolled factor %i', (factor, expected) => {
    expect(floatedValues(factor)([100])).toBe(expected);
  });
});

describe('the equipment tip', () => {
  it('locks through the server and stays open; any other tap closes it', async () => {
    const piece = weapon(BAG);
    loader().showItemTips(0, piece, BAG);
    await settle();
    // The opener gave no actions for the other buttons.
    expect(['btn_up', 'btn_down'].some((name) => shows(`EquipTip/panel/${name}`))).toBe(false);
    // Both expected states are computed before the first tap. The second tap returns the piece to
    // its first state, so later tests find it unchanged.
    for (const locked of [1 - piece.l, piece.l]) {
      await game.tap('EquipTip/panel/btn_lock');
      await settle();
      expect(GameService.bag.getEquipByUid(piece.id)!.l).toBe(locked);
      expect(game.find<UIButton>('EquipTip/panel/btn_lock')!.selected).toBe(locked === 1);
    }
    await game.tap('EquipTip/panel/zb_attList');
    expect(isOpen('EquipTip')).toBe(false);
  });

  it('hands over all arguments, and keeps a tip that the callback opens', async () => {
    // The callback opens a tip in the window that is just closing. This works only because the
    // panel closes first and runs the action afterwards; the other way round, the new tip would be
    // hidden at once.
    const onSecond = vi.fn(() => loader().showItemTips(-5, { entry: SWORD }, -1));
    loader().showItemTips(0, weapon(WORN), WORN, '卸下', '替换', null, onSecond, ['a', 'b'], {});
    await settle();
    await game.tap('EquipTip/panel/btn_down');
    expect(onSecond).toHaveBeenCalledExactlyOnceWith(['a', 'b']);
    expect(isOpen('EquipTip')).toBe(true);
    // The tip from the callback shows a bare entry without an id, hence no lock button and no
    // actions.
    expect(['btn_up', 'btn_choose', 'btn_lock'].some((name) => shows(`EquipTip/panel/${name}`))).toBe(false);
  });

  it('compares with the worn piece and refuses the choice in battle', async () => {
    const [onChoose, toast] = [vi.fn(), toasts()];
    loader().showCompareItemTips(-1, weapon(BAG), BAG, GConst.ITEM_USE, '', onChoose, null, [1]);
    await settle();
    expect(['title', 'btn_up', 'btn_lock'].map((name) => shows(`EquipTip1/worn/${name}`))).toEqual([true, false, true]);
    // The flag is global to the game, so it is set just around the tap.
    GConst.isAutoFight = true;
    await game.tap('EquipTip1/panel/btn_choose');
    GConst.isAutoFight = false;
    expect(toast.mock.calls[0]![0]).toBe('战斗中无法穿戴与更换装备装备');
    expect(onChoose).not.toHaveBeenCalled();
    expect(isOpen('EquipTip1')).toBe(false);
  });
});

describe('the item tip', () => {
  // The expected flags follow the order in which itemControls returns its properties. The two rows
  // for the mending fruit differ only in whether the item is in the bag.
  it.each([
    [CHEST, 0, true, [true, true, false]],
    [CHEST, 1, false, [false, false, false]],
    [210011, 0, true, [false, true, false]],
    [RUBY, 0, true, [false, true, true]],
    [931000, 1, true, [true, false, false]],
    [MENDING_FRUIT, 0, true, [false, false, false]],
    [MENDING_FRUIT, 0, false, [false, true, false]],
  ])('offers for %i in mode %i', (entry, mode, inBag, expected) => {
    expect(Object.values(itemControls(itemRow(entry)!, mode, inBag, true))).toEqual(expected);
  });

  it('picks at most 999, also by a long press', async () => {
    const onUse = vi.fn();
    loader().showItemTips(0, { entry: CHEST, num: 1500 }, BAG, '', '', onUse, null, ['record']);
    await settle();
    const picker = (name: string) => game.find<UIObject>(`ItemTip/panel/numShow/${name}`)!;
    // A slow device draws one frame while the finger taps.
    picker('btn_plus').emit(Ev.TOUCH_BEGIN);
    // The clock jumps 2.5 seconds in a single step, longer than the press further down, and still
    // the count must remain 1.
    game.clock.tick(game.clock.now + 2500);
    picker('btn_plus').emit(Ev.TOUCH_END);
    expect(picker('txt_num').text).toBe('1');
    picker('btn_plus').emit(Ev.TOUCH_BEGIN);
    // Here the time passes through game.advance, and the held button runs up to the limit of 999
    // although 1500 are owned.
    await game.advance(2100);
    expect(picker('txt_num').text).toBe('999');
    // The end of the sequence decides: max sets 999, and the plus after it must not go beyond.
    for (const name of ['btn_min', 'btn_minus', 'btn_max', 'btn_plus']) await game.tap(`ItemTip/panel/numShow/${name}`);
    await game.tap('ItemTip/panel/btn1');
    // The picked count is appended to the opener's arguments.
    expect(onUse).toHaveBeenCalledExactlyOnceWith(['record', 999]);
    expect(isOpen('ItemTip')).toBe(false);
  });

  it('offers only the second button for an expired item, and stays open', async () => {
    const onDiscard = vi.fn();
    // A count of 1 is an expiry time long past. The second action then receives the second
    // argument and the number 1, not the whole list of arguments.
    loader().showItemTips(0, { entry: CHEST, num: 2, count: 1 }, BAG, '', '', null, onDiscard, ['a', 'b']);
    await settle();
    expect(shows('ItemTip/panel/btn1')).toBe(false);
    await game.tap('ItemTip/panel/btn2');
    expect(onDiscard).toHaveBeenCalledWith(['b', 1]);
    expect(isOpen('ItemTip')).toBe(true);
  });
});

describe('buildings', () => {
  it('formats and colours rolled values, raised from home level 15', () => {
    // The first value becomes 2.5% and the second 1.5, each coloured by its own pair of numbers.
    // The third placeholder has no value and must stay as it is.
    expect(
      fillValues('x1b x2c x3a', [
        [250, 250],
        [1500, 15_000],
      ]),
    ).toBe('[color=#ff5b5b]2.5%[/color] [color=#13c62a]1.5[/color] x3a');
    // The record carries a rolled value of 30. It is shown unchanged at level 14 and as 50 from
    // level 15, in another colour.
    const record = { ...held(HOME, 291003), jzatt1: '1;1;30' };
    const trait = (level: number) => furnitureTraits(itemRow(291003)!, record, level).traits[0]!.text;
    expect(trait(14)).toBe('[火]攻击提高[color=#79b1fe]30[/color]');
    expect(trait(15)).toBe('[火]攻击提高[color=#ac5bff]50[/color]');
  });

  it('decomposes once for each showing', async () => {
    const onDecompose = vi.fn();
    loader().showItemTips(-1, held(HOME, 291003), HOME, '', '', onDecompose, null, ['uid']);
    await settle();
    // The two taps follow each other without a settle, and the callback may still run only once.
    await game.tap('BuildTip/panel/btn_decompose');
    await game.tap('BuildTip/panel/btn_decompose');
    expect(onDecompose).toHaveBeenCalledExactlyOnceWith(['uid', 1]);
  });
});

it('opens no more gift boxes than were asked for, also on repeated taps', async () => {
  // Sums over all records of the entry, because an item may be spread over several stacks.
  const owned = (entry: number) =>
    GameService.bag.records(BAG).reduce((sum, one) => sum + (one.entry === entry ? one.num : 0), 0);
  game.server.accounts.get('test')!.roles[0]!.gain([[CHOICE_BOX, 5]]);
  await settle();
  const [boxes, pieces, toast] = [owned(CHOICE_BOX), owned(320302), toasts()];
  loader().showOptionalGiftTip(held(BAG, CHOICE_BOX), 2);
  await settle();
  await game.tap('OptionalGiftTip/btn_get');
  expect(toast.mock.calls[0]![0]).toBe('未选定物品，请选择一件心仪的物品！');
  await game.tap('OptionalGiftTip/list/#1');
  await settle();
  // Choosing a reward has opened its details on top, and this tap closes them again.
  await game.tap('EquipTip/panel');
  for (const staysOpen of [true, false]) {
    // The three taps are emitted in one go, with no time for an answer in between. Each round may
    // therefore open one box only: the window stays after the first and closes after the second,
    // as two were asked for.
    for (let i = 0; i < 3; i++) game.find('OptionalGiftTip/btn_get')!.emit(Ev.TAP);
    await settle();
    expect(isOpen('OptionalGiftTip')).toBe(staysOpen);
  }
  expect([owned(CHOICE_BOX), owned(320302)]).toEqual([boxes - 2, pieces + 2]);
  loader().closeAllWindow();
});

it.each(['late', 'lost'])('opens no gift box more for another choice when the answer is %s', async (answer) => {
  const { player } = game;
  player.gain([[CHOICE_BOX, 5]]);
  await settle();
  const boxes = player.count(CHOICE_BOX);
  loader().showOptionalGiftTip(held(BAG, CHOICE_BOX), 1);
  await settle();
  // Selects a reward, removes the details that the selection opens and presses the button, all
  // without going through the tips.
  const choose = async (reward: number) => {
    await game.tap(`OptionalGiftTip/list/#${reward}`);
    for (const tip of ['EquipTip', 'ItemTip']) loader().held.hide(tip);
    game.find('OptionalGiftTip/btn_get')!.emit(Ev.TAP);
    await settle();
  };
  // A delay of 2000 outlasts the 400 of settle, so the second choice falls while the first answer
  // is still on its way. For a lost answer the session's push does nothing, and the client learns
  // the result only after reconnecting.
  if (answer === 'late') latency.ms = 2000;
  else vi.spyOn(player.session!, 'push').mockReturnValue();
  await choose(0);
  if (answer === 'lost') await reconnect(game);
  if (isOpen('OptionalGiftTip')) await choose(1);
  // Lets the delayed answers arrive before counting. The delay is shared between tests and is
  // reset right after.
  await game.advance(latency.ms);
  latency.ms = 0;
  expect([isOpen('OptionalGiftTip'), boxes - player.count(CHOICE_BOX)]).toEqual([false, 1]);
});

describe('the family', () => {
  const piece = () => ({ ...weapon(WORN), entry: SWORD, quality: 6, t1: 2, t2: 3 });

  it('shows the suit states and posts a link', async () => {
    // With three worn pieces reported for any suit, the state for two is capped at 2/2 and active,
    // while 3/4 and 3/5 are not.
    vi.spyOn(GameService.bag, 'getSuitWearingCount').mockReturnValue(3);
    const chat = vi.spyOn(GameService.myDetail, 'sendPublicChat');
    loader().showNamedTip('SuitTip', [0, piece(), WORN]);
    await settle();
    expect(game.texts()).toEqual(expect.arrayContaining(['「2/2 已激活」', '「3/4 未激活」', '「3/5 未激活」']));
    await game.tap('SuitTip/frame/btn_show');
    // The link carries the entry, the quality, t1 and t2 of the piece, in that order.
    expect(chat).toHaveBeenCalledWith(
      2,
      '',
      "[color=#ff0000] <a href='event:showTip|320501|6|2|3'>[魔王的獠牙]</a>[/color]",
      false,
    );
    expect(isOpen('SuitTip')).toBe(false);
  });

  it('stops a tip that another replaces', async () => {
    loader().showNamedTip('SuitTip', [0, piece(), WORN]);
    // The spy is set after the first tip has opened, so the one call counted is the stop caused by
    // its replacement.
    const stop = vi.spyOn(loader().held.get('SuitTip')!, 'stopEvent');
    loader().showNamedTip('FuMoEquipTip', [0, piece(), -1], (tip) => tip.getFuMoType(50));
    await settle();
    expect(stop).toHaveBeenCalledOnce();
    expect(game.find('FuMoEquipTip/suit/eight')!.text).toBe('青龙(3/8):激活四魂之玉-青龙');
    expect(shows('FuMoEquipTip/frame/btn1')).toBe(false);
  });

  it('previews the next modification for one showing only', () => {
    const attack = () => game.find('MQEquipTip/list/#0/line1')!.text;
    loader().showNamedTip('MQEquipTip', [0, piece(), WORN], (tip) => tip.getMoGaiType(11));
    expect(attack()).toBe('攻击：1200-1500[color=#00ff00] +45[/color]');
    // Opened again without the callback, the same window must have dropped the +45 of the showing
    // before.
    loader().showNamedTip('MQEquipTip', [0, piece(), WORN]);
    expect(attack()).toBe('攻击：1200-1500');
  });

  it('shows question marks for a piece without heaven-given attributes', () => {
    loader().showNamedTip('TianCiEquipTips', [0, { entry: 100101 }, -1]);
    expect(game.find('TianCiEquipTips/entries/line1')!.text).toBe('  ?');
    // The list in afterEach does not name this window, so the test hides it itself.
    loader().held.hide('TianCiEquipTips');
  });
});

it('fills only the first of a repeated placeholder of a skill', () => {
  loader().showSkillRowTip({ id: 1, icon: 1, name: 'a', present1: '{1} {1}', present6: '', text: 'null' }, [7]);
  // A string pattern in replace affects the first match only, so the second {1} remains although a
  // value was given.
  expect(game.find('SkillTip/txt_desc')!.text).toBe('7 {1}');
  loader().held.hide('SkillTip');
});

it('remembers the ticked question of the collection book', async () => {
  // The dialog's package has to be loaded and registered before the window can be created.
  await game.play(() => loadGroup('tujian'));
  uiPkgUtils.addPackage('tujian');
  const onConfirm = vi.fn();
  const ask = () => loader().showTujianTip(DefConst.TUJIANXITONG_HUANHUA, '?', '', '', '', onConfirm, null, [1, 2]);
  ask();
  await settle();
  await game.tap('TujianTip/n17');
  await game.tap('TujianTip/btn1');
  // The second question is answered by the remembered tick: the callback runs at once with the
  // same arguments, and no window opens.
  ask();
  expect(onConfirm.mock.calls).toEqual([
    [1, 2],
    [1, 2],
  ]);
  expect(isOpen('TujianTip')).toBe(false);
});
