/*
 * Opens each kind of item tip, with records from the player's bag or with small ones made up on
 * the spot. `showing` ties a window name to the call that opens it, waits, and answers the step
 * that hides that same window, so the name must match what the call opens. `named` does this for
 * tips that take the same enriched weapon. Records are looked up inside the callbacks, so they are
 * read when a scene runs and not when the module loads.
 */
import { loadGroup } from '#test/kit/direct';
import { inLanguage, loader, OPENING, pass, type Scene, tap } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import type { NamedTip } from '@/ui/loader/ItemTips';

/**
 * WORN, BAG and HOME are page numbers for `GameService.bag.records` and are also passed to the
 * tips along with a record from that page.
 */
const WORN = 0;
const BAG = 1;
const HOME = 10;
/**
 * One day in milliseconds: 24 * 60 * 60 * 1000.
 */
const DAY = 86_400_000;

/**
 * The `!` only quiets the type checker: without a matching entry the result is undefined, so the
 * record has to be in the bag beforehand.
 */
const held = (page: number, entry: number) => GameService.bag.records(page).find((one) => one.entry === entry)!;
/**
 * Takes the last match on the page, not the first, and skips entries that the item table does not
 * know.
 */
const weapon = (page: number) =>
  GameService.bag.records(page).findLast(({ entry }) => LocalConfig.getItemLInfo(entry)?.type === 1001)!;
/**
 * Starts from the worn weapon and overwrites the fields listed here, so the tip has every kind of
 * line to show while the rest stays as in a real record.
 */
const rich = () => ({
  ...weapon(WORN),
  ...{ entry: 320501, quality: 6, t1: 2, t2: 7, att1: '2', att2: '3', att3: '1;4;5;8', mogai: 1_001_005 },
});
/**
 * Picks the first record at home whose `skill_jiaju` is set; 0 or an empty text does not count.
 */
const statue = () => GameService.bag.records(HOME).find(({ skill_jiaju }) => skill_jiaju)!;

/** Opens a tip, which the scene's end hides again. */
const showing =
  (window: string, open: () => unknown): Scene =>
  async () => {
    await open();
    await pass(OPENING);
    // Hides only the window that was named; others that the steps opened need their own call.
    return () => loader().held.hide(window);
  };
/**
 * `rich` is called inside the arrow function, so each scene gets a fresh record.
 */
const named = (window: NamedTip) => showing(window, () => loader().showNamedTip(window, [0, rich(), WORN]));
/**
 * A function and not a constant, so that the texts are chosen in the language in use when the
 * scene runs.
 */
const skill = () => ({
  id: 1,
  icon: 1011,
  name: inLanguage('龙魂', 'Dragon Soul', '龍魂'),
  present1: inLanguage(
    '唤醒沉睡的龙魂，造成{1}点伤害。',
    'Wakes the sleeping dragon soul and deals {1} damage.',
    '喚醒沉睡的龍魂，造成{1}點傷害。',
  ),
  present6: inLanguage('冷却：12秒', 'Cooldown: 12s', '冷卻：12秒'),
  text: inLanguage('宠物达到30级后可以升级', 'Can be upgraded at pet level 30', '寵物達到30級後可以升級'),
});

export default {
  equipment: showing('EquipTip', () =>
    loader().showItemTips(0, weapon(WORN), WORN, GConst.ITEM_REMOVE, GConst.ITEM_REPLACE),
  ),
  preview: showing('EquipTip', () => loader().showItemTips(-5, { entry: 320502, num: 1 }, -1)),
  offered: showing('EquipTip', () => loader().showItemTips(1, { entry: 320502, num: 1 }, -1)),
  accessory: showing('EquipTip', () => loader().showItemTips(1, { entry: 320610, num: 1 }, -1)),
  compare: showing('EquipTip1', () => loader().showCompareItemTips(-1, weapon(BAG), BAG, GConst.ITEM_REPLACE)),
  item: showing('ItemTip', () => loader().showItemTips(0, held(BAG, 200503), BAG)),
  reward: showing('ItemTip', () => loader().showItemTips(1, { entry: 210002, num: 128_000 }, -1)),
  furniture: showing('BuildTip', () => loader().showItemTips(-1, held(HOME, 291003), HOME)),
  furniturePreview: showing('BuildTip', () => loader().showItemTips(1, { entry: 291104, num: 1 }, -1)),
  statue: showing('BuildTip', () => loader().showItemTips(-3, statue(), HOME)),
  gift: showing('OptionalGiftTip', async () => {
    loader().showOptionalGiftTip(held(BAG, 200504), 2);
    // The tip must have opened before its list can be tapped.
    await pass(OPENING);
    await tap('OptionalGiftTip/list/#1');
    // The tap on the list can bring up this second tip, which would cover the gift and which the
    // clean-up does not hide.
    loader().held.hide('EquipTip');
  }),
  sources: showing('CaiLiaoTip', () => loader().showCaiLiaoTip(100111)),
  suit: named('SuitTip'),
  combination: named('OtherEquipTip'),
  enchanted: showing('FuMoEquipTip', () =>
    loader().showNamedTip('FuMoEquipTip', [0, rich(), WORN], (tip) => tip.getFuMoType(52)),
  ),
  artifact: named('MQEquipTip'),
  heavenGiven: named('TianCiEquipTips'),
  reroll: named('XilianTip'),
  timed: showing('ItemTimeTip', () => {
    // Here `count` carries a point in time, not an amount: the server's time plus 3 * 86,400,000 =
    // 259,200,000, so the item has three days left whenever the scene runs.
    const count = GameService.myDetail.myDetail.server_time + 3 * DAY;
    loader().showNamedTip('ItemTimeTip', [0, { entry: 200506, num: 12, count }, BAG]);
  }),
  attributes: showing('ShuxingTip', () =>
    loader().showAttributeSkillTip({ ...skill(), present1: skill().text }, 320, 180, 2400, 15, 40, 0, 0),
  ),
  skill: showing('SkillTip', () => loader().showSkillRowTip(skill(), [1280], true)),
  collection: showing('TujianTip', async () => {
    // The group is loaded before its package is added, since the package needs the loaded files.
    await loadGroup('tujian');
    uiPkgUtils.addPackage('tujian');
    const text = inLanguage('是否幻化这件武器？', 'Use this look for your weapon?', '是否幻化這件武器？');
    // An unknown item gives undefined here instead of an error, and the tip is then called without
    // an icon.
    const icon = LocalConfig.getItemLInfo(196108)?.displayid;
    loader().showTujianTip(DefConst.TUJIANXITONG_HUANHUA, text, '', '', '', null, null, null, null, icon, '×3');
  }),
} satisfies Record<string, Scene>;

/** Its button calls back, and nobody has asked for that here. */
export const intended = { furniture: [/btn_decompose does nothing/] };
