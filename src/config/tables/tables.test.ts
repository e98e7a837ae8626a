/*
 * Feeds small hand-made tables to the config classes and checks the rows, lists and texts they
 * give back. Player data, dungeon state and the tip display come from objects put into the
 * registry, and the server time is fixed, so the results depend on the rows and values set here.
 * The usual path is one parse call, then lookups on the same instance; a lookup before its parse
 * would have no rows. Rows whose id is the caption text are mixed in to show that table headings
 * are dropped.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ids, type Row, table } from '#test/kit/rows';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { LocalConfig } from '../archive/LocalConfig';
import { BossConfig } from './BossConfig';
import { ClickInteraction } from './ClickInteraction';
import { CopyConfig } from './CopyConfig';
import { EndlessConfig } from './EndlessConfig';
import { GiftConfig } from './GiftConfig';
import { GongFangConfig } from './GongFangConfig';
import { GongGaoConfig } from './GongGaoConfig';
import { MapStoryConfig } from './MapStoryConfig';
import { newActiveConfig } from './newActiveConfig';
import { SkinConfig } from './SkinConfig';
import { ZhanlingConfig } from './ZhanlingConfig';
import { ZhanYiConfig } from './ZhanYiConfig';

const caption = { id: '序号' };
/**
 * Noon local time on 15 January 2026. The dates further down lie around it: the 14th is over and
 * the 16th is still ahead.
 */
const NOW = new Date(2026, 0, 15, 12).getTime();
/**
 * Shared by reference with the service below, so a test that sets a field here changes what the
 * config classes read next.
 */
const player = { level: 20, chapter: 3, wjsl_cfd: 0, wjsl_cfd_temp: 0 };
const redP = { redPChange: vi.fn() };
let tips: string[];

provide({
  _MyDetailService: class {
    myDetail = player;
    redP = redP;
  },
  _CopyService: class {},
} as never);
/**
 * The object the config classes read too: tests set endlessIndex and dungeonsInfo on it. It is
 * fetched after provide has registered its class.
 */
const dungeon = GameService.copy;

beforeEach(() => {
  tips = [];
  // The closure reads the variable tips when it is called, so messages land in the array of the
  // running test.
  provide({ SystemAlert: { showTip: (text: string) => tips.push(text) } } as never);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(GameService, 'getServerTime').mockReturnValue(NOW);
});
afterEach(() => {
  // Removes the console spies along with their counts; the checks for an exact number of errors
  // rely on starting from none.
  vi.restoreAllMocks();
});

describe('CopyConfig', () => {
  const copy = new CopyConfig();

  it('finds the reward of a floor', () => {
    copy.parseRank(
      table({ id: 1, type: 1, cengshu: 10 }, { id: 2, type: 1, cengshu: 20 }, { id: 3, type: 2, cengshu: 5 }),
    );
    // cengshu is the last floor a reward covers: 10 still gives row 1 and 11 gives row 2. Floor
    // 99, past the end, keeps the last reward of its type.
    expect([1, 10, 11, 99].map((floor) => copy.getRankGift(1, floor)?.id)).toEqual([1, 1, 2, 2]);
  });

  it('knows the tribulation of a level and marks the lowest tier that a rise crosses', () => {
    copy.parseDujieLevel(table({ id: 1, need_level: 0 }, { id: 2, need_level: 100 }, { id: 3, need_level: 200 }));
    // need_level is inclusive: 100 already belongs to row 2, while 50 stays with row 1.
    expect([50, 100, 900].map((level) => copy.getCurrDujie(level)?.id)).toEqual([1, 2, 3]);
    copy.parseDujie(table({ id: 1, tj_id: 1 }, { id: 2, tj_id: 2 }, { id: 3, tj_id: 2 }, caption));
    // Rows 2 and 3 share tj_id 2; the arguments 2 and 2 pick the second of them, row 3.
    expect(copy.getDujieTypend(2, 2)?.id).toBe(3);
    // An earlier value of 0 makes no mark, although 450 is above every need_level. This has to run
    // before the call with 250, since both checks look at the same mock.
    copy.getDujieByLevel(450, 0);
    expect(redP.redPChange).not.toHaveBeenCalled();
    copy.getDujieByLevel(450, 250);
    expect(redP.redPChange).toHaveBeenLastCalledWith(157, 1);
  });

  it('tells when no secret realm is of a kind', () => {
    copy.parseMijing(table({ id: 2, canshu: '1' }, { id: 1, canshu: 2 }, { ...caption, canshu: 1 }));
    // The text '1' matches the number 1, and the caption stays out although its canshu matches as
    // well.
    expect(ids(copy.getMijingDicByCanshu(1))).toEqual([2]);
    expect(copy.getMijingDicByCanshu(3)).toBeUndefined();
    expect(console.error).toHaveBeenCalledOnce();
  });
});

describe('EndlessConfig', () => {
  // cifu is the id divided by 1000, so an expected value tells which point it came from. Point
  // 1002 gets 0 to provoke the error tip.
  const points = table(
    ...[1001, 1002, 1010, 2001, 2002].map((id) => ({ id, cifu: id === 1002 ? 0 : id / 1000 })),
    caption,
    { id: '说明' },
  );
  const make = (settings: Row[]) => {
    // mSLD is static, so each call replaces the settings that the previous case left there.
    LocalConfig.mSLD.parseZoData(table({ id: 1 }, ...settings));
    const endless = new EndlessConfig();
    endless.parseWujinshilian(points);
    return endless;
  };

  // The settings read as start, step, gain per step and most. With '50;10;2;9', 95 lies 4 whole
  // steps above 50 and yields 8; 200 would yield 30 and is held at 9. With '50;10;1;5', 59 is
  // short of one step and yields 0. Missing or faulty settings yield 0 with one tip at first, then
  // values from the defaults without a further tip.
  it.each<[what: string, settings: Row[], held: number, first: number, later: number, tips: number]>([
    ['reads its settings', [{ id: 2, lixi: '50;10;2;9' }], 95, 8, 8, 0],
    ['stops at the most', [{ id: 2, lixi: '50;10;2;9' }], 200, 9, 9, 0],
    ['begins with a whole step', [{ id: 2, lixi: '50;10;1;5' }], 59, 0, 0, 0],
    ['has defaults from the second call on without settings', [], 95, 0, 4, 1],
    ['never takes a step of 0', [{ id: 2, lixi: '100;0;1;5' }], 200, 0, 5, 1],
    ['wants four parts', [{ id: 2, lixi: '50;10' }], 200, 0, 5, 1],
  ])('interest %s', (_, settings, held, first, later, shown) => {
    const endless = make(settings);
    player.wjsl_cfd = held;
    // Array elements are evaluated from left to right, so the tips are counted after both calls.
    expect([endless.getCfdExtra(), endless.getCfdExtra(), tips.length]).toEqual([first, later, shown]);
    expect(endless.getRuleTip().includes('50')).toBe(!shown);
  });

  it('walks from point to point and stage to stage', () => {
    const endless = make([]);
    expect([endless.lastPointById(1010), endless.lastPointById(1001)]).toEqual([true, false]);
    // Neither 1007 nor 1008 has a row, so the walk goes on at the first point of the next stage,
    // although 1010 exists.
    expect(endless.nextPointById(1007)?.id).toBe(2001);
    expect([endless.getLastPoint()?.id, endless.lastLevelById(2002)]).toEqual([2002, true]);
    dungeon.endlessIndex = 1010;
    // At point 1010, getCfdBase2 gives that point's own value and getCfdBase3 that of the
    // following point, 2001.
    expect([endless.getCfdBase2(), endless.getCfdBase3()]).toEqual([1.01, 2.001]);
    // A cifu of 0 and an id without a row both come out as 0, but each leaves a tip of its own, in
    // the order of the calls.
    expect([endless.getCfdBase(1002), endless.getCfdBase(7)]).toEqual([0, 0]);
    expect(tips).toEqual(['wujinshilian表id:1002---cifu字段出错', 'wujinshilian表没有此数据--id:7']);
  });
});

describe('battle passes and activities', () => {
  it('finds the next big prize, and keeps the later of two rows of one level', () => {
    const passes = new ZhanlingConfig();
    const level = (id: number, level: number, dengjidajiang = 0) => ({ id, zl_id: 1, level, dengjidajiang });
    passes.parse_rc_zhanling_dengji(table(level(1, 10, 1), level(2, 20, 1), level(3, 30, 1), level(4, 20), caption));
    const rows = passes.get_rc_zhanling_dengji_Byzl_id('1');
    // The search includes the starting level: 30 finds the prize at 30, and from 31 on none is
    // left. The list still holds row 2, whereas the lookup by level below has row 4 in its place.
    expect([15, 30, 31].map((from) => passes.getBigPrizeByLevelWithArr(from, rows)?.id)).toEqual([2, 3, undefined]);
    expect(passes.get_rc_zhanling_dengji(1)[20]?.id).toBe(4);
    expect(console.error).toHaveBeenCalledOnce();
  });

  it('keeps negative keys but no captions, and lists what needs an endless record', () => {
    const active = new newActiveConfig();
    active.parse_xshd1(table({ id: 2 }, { id: 1 }, { id: -5 }, { id: 0 }, caption));
    // Integer keys come first in ascending order and negative ones after them, as JavaScript
    // orders object keys. An id of 0 is dropped like a caption.
    expect(ids(active.getxshd_1())).toEqual([1, 2, -5]);
    active.parseSecretArea(table({ id: 1, receive2: 0 }, { id: 2, receive2: 3 }, { id: 3, receive2: '' }));
    // Kind 1 lists every row, kind 2 those with a positive receive2, and kind 3 nothing; an empty
    // receive2 counts like 0.
    expect([ids(active.getSecretArr(1)), ids(active.getSecretArr(2)), ids(active.getSecretArr(3))]).toEqual([
      [1, 2, 3],
      [2],
      [],
    ]);
  });

  it('makes a gift once, and reports a missing one on each call', () => {
    const gifts = new GiftConfig();
    gifts.parseData(table({ id: 1, name: '礼包', item: '7;1|8;2', item_c: '' }));
    // An empty item_c becomes a list with one empty text, not an empty list.
    expect(gifts.getGift(1)).toMatchObject({ items: ['7;1', '8;2'], itemc: [''] });
    // toBe compares identity: text and number ids lead to the same object, so a caller that
    // changed it would change it for all others.
    expect(gifts.getGift('1')).toBe(gifts.getGift(1));
    expect([gifts.getGift(2), gifts.getGift(2)]).toEqual([undefined, undefined]);
    expect(console.error).toHaveBeenCalledTimes(2);
  });
});

describe('GongGaoConfig', () => {
  const notice = (id: number, genre: number, more: object = {}) => ({ id, genre, ...more });

  // Genre 120 appears in list 1, 510 in list 2, and those from 300 to 305 in both. Notice 4 has
  // ended and 5 has not begun. Notice 6 shows because an unreadable start does not hold it back
  // and its end, exactly now, still counts. The player, at level 20 and chapter 3, meets '1;3' but
  // not '2;21'.
  it('shows each player the notices of a list that are for now and for him', () => {
    const notices = new GongGaoConfig();
    notices.parseNotice(
      table(
        notice(1, 305),
        notice(2, 510),
        notice(3, 120),
        notice(4, 300, { edtime: '2026-01-14' }),
        notice(5, 300, { optime: '2026/01/16 00:00' }),
        notice(6, 300, { optime: 'soon', edtime: '2026-1-15 12:00:00' }),
        notice(7, 300, { type2: '2;21' }),
        notice(8, 300, { type2: '1;3' }),
        caption,
      ),
    );
    expect([ids(notices.getNoticeByType(1)), ids(notices.getNoticeByType(2))]).toEqual([
      [1, 3, 6, 8],
      [1, 2, 6, 8],
    ]);
  });

  it('has a lock text only for words', () => {
    const notices = new GongGaoConfig();
    notices.parseNotice(table(...[0, '12', '', '未开启'].map((locktext, i) => ({ id: i + 1, locktext }))));
    // Numbers, digits in a text and the empty text all count as no lock text.
    expect([1, 2, 3, 4].map((id) => notices.getLocktext(id))).toEqual([undefined, undefined, undefined, '未开启']);
  });
});

describe('GongFangConfig', () => {
  // '3|5' asks for chapter 3 and stage 5 in the first cycle; from the second cycle on, chapter 1
  // is enough. A condition without the bar stays locked even then.
  it.each<[cycle: number, chapter: number, stage: string, open: string, unlocked: boolean]>([
    [1, 3, '5', '3|5', true],
    [1, 3, '4', '3|5', false],
    [1, 2, '10', '3|5', false],
    [2, 1, '1', '3|5', true],
    [2, 1, '1', '35', false],
  ])('cycle %i chapter %i stage %s opens %s: %s', (cycle, chapter, stage, open, unlocked) => {
    const workshop = new GongFangConfig();
    workshop.parseAmgf(table({ id: 1, open, text2: '你好;30|再见;70' }));
    dungeon.dungeonsInfo = { dxc_highest_zhoumu: cycle, dxc_highest_zhangjie: chapter, dxc_highest_guanqia: stage };
    expect(workshop.checkUnlock()).toBe(unlocked);
    // The argument 2 selects the column text2. The result is an object with the keys 0 and 1, and
    // the part after ";" becomes a number.
    expect(workshop.getTip(2)).toEqual({ 0: { tip: '你好', gl: 30 }, 1: { tip: '再见', gl: 70 } });
  });
});

it('a timed skin is listed from its time on', () => {
  const skins = new SkinConfig();
  const skin = (id: number, cstype: number, kqtime = '') => ({ id, pfID: id, yxID: 7, cstype, kqtime });
  skins.parseData(table(skin(1, 0), skin(2, 4), skin(3, 6, '2026-1-16'), skin(4, 6, '2026-1-14'), skin(5, 6, 'later')));
  // Skin 3 starts tomorrow and skin 5 has an unreadable time: unlike a notice, such a skin stays
  // hidden. Skin 2 is left out for its cstype of 4.
  expect(ids(skins.getRoleAllSkin('7'))).toEqual([1, 4]);
  expect([SkinConfig.cstype6to5(skins.getSkinByPfid(4)!), skins.getSkinByPfid(0)]).toEqual([true, undefined]);
});

it('bosses show from a level up to, but not at, another; drops that are secret never', () => {
  const bosses = new BossConfig();
  const boss = (id: number, open: number, close: number) => ({ id, type_id: 1, open, close });
  bosses.parseBoss(table(boss(1, 1, 20), boss(2, 20, 21), boss(3, 1, 0), boss(4, 21, 0)));
  // At level 20, boss 1 has just closed and boss 2 has just opened. A close of 0 means no end, so
  // boss 3 shows; boss 4 needs level 21.
  expect(ids(bosses.getBossDataByType(1))).toEqual([2, 3]);
  bosses.parseDropData(table({ id: 1, drop_id: 5, boss_show: 1 }, { id: 2, drop_id: 5, boss_show: 0 }));
  expect([ids(bosses.getBossDropById(5)), bosses.getBossDropById(6)]).toEqual([[1], undefined]);
});

it('an empty key ends the campaign stages; a later NPC takes the label of an earlier one', () => {
  const campaign = new ZhanYiConfig();
  campaign.parse_zhanyi(table({ id: 'x' }, { id: 2 }, { id: '' }, { id: -3 }, { id: '4.5' }));
  // Nothing from the empty key on is listed, and the text key 'x' is left out too.
  expect(ids(campaign.getZhanyiArr())).toEqual([2]);
  campaign.parse_npc(table({ id: 0, bl: 'a' }, { id: 1, bl: 'a' }, { ...caption, bl: 'a' }));
  // The caption comes last with the same label, yet does not replace NPC 1.
  expect(campaign.getZhanYiNpc()['a']?.id).toBe(1);
});

it('event runs come from the story scripts; one that follows itself is refused', () => {
  const run = (id: string, next: string, type: unknown = '3') => [id, next, '', '', '', 'name', type, ''];
  provide({
    MapStoryDebug: { debug_list: () => [run('1', '2'), run('2', '2'), run('3', '', 'x'), ['4', '5'], run('1', '3')] },
  } as never);
  const story = new MapStoryConfig();
  story.parseStoryData_05(table({ id: 9 }), 'story_5');
  // The later script of run 1 wins, so its next is 3. Run 2 names itself as next and is refused,
  // type 'x' becomes 0, the entry with two columns is skipped, and row 9 of the table is no event
  // run.
  expect([1, 2, 3, 4, 9].map((id) => story.getEventRunByID(id)?.type)).toEqual([3, undefined, 0, undefined, undefined]);
  expect(story.getEventRunByID(1)?.next).toBe('3');
});

it('draws a line among several buttons', () => {
  const lines = new ClickInteraction();
  lines.parseData(
    table({ id: 1, interface: 'pay', action: 'click_2' }, { ...caption, interface: 'pay', action: 'click_1' }),
  );
  // click_2 is the one button in the range 1 to 3 with a line, so the random choice has a fixed
  // result.
  expect([lines.getFromtoRandomData('pay', 1, 3)?.id, lines.getRandomData('pay', 'click_1')]).toEqual([1, undefined]);
});
