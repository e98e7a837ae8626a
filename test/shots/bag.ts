/*
 * Builds scenes of the bag window, the equipment picker and the bag inside a dungeon run. Three
 * factories turn a list of relative paths into a scene: each brings up its window, then taps the
 * paths in order under that window's prefix. Scenes that enter a dungeon or show a dialog by hand
 * return the function that ends it.
 */
import { wornKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { enterDungeon, leaveDungeon } from '../kit/dungeon';
import { given, loader, OPENING, open, pass, type Scene, tap } from '../kit/scenes';

/** Until the notices of rare loot have gone. */
const LOOT_NOTICES = 15_000;

/**
 * Looked up when a scene runs, not on import. Container 0 must exist and hold an item under
 * wornKey(1001), since both lookups are asserted.
 */
const weapon = () => GameService.bag.getContainer(0)![wornKey(1001)]!;

const tapping =
  (...paths: string[]): Scene =>
  async () => {
    await open('cangku', 0);
    for (const path of paths) await tap(`CangKuWin/${path}`);
  };

const picking =
  (show: () => void, ...paths: string[]): Scene =>
  async () => {
    show();
    await pass(OPENING);
    for (const path of paths) await tap(`ReplaceEquipment/${path}`);
  };

const inRun =
  (page: number, ...paths: string[]): Scene =>
  async () => {
    await enterDungeon();
    await given('dungeonEvents.peace');
    await given('warehouse.loot');
    await pass(LOOT_NOTICES);
    await open('tmbag', page);
    for (const path of paths) await tap(`NumenBagWindow/${path}`);
    // Handed back uncalled, so the bag is still open when the scene resolves.
    return leaveDungeon;
  };

export default {
  types: tapping('btn_type'),
  decompose: tapping('list/#13', 'btn_decompose'),
  affixes: async () => {
    await tapping('btn_attribute')();
    await tap('AttributeScreenTip/attributes/#1');
  },
  paged: async () => {
    // CANGKU_PAGE is shared state: it is set before the window opens, and put back to 0 so that it
    // does not carry over into later scenes.
    GConst.CANGKU_PAGE = 1;
    await tapping('pager/btn_next')();
    GConst.CANGKU_PAGE = 0;
  },
  salvage: async () => {
    await open('cangku', 0);
    use('ResolveFinishDialog').Ins.showDialog([210001, 12_000, GConst.STRENGTH_STONE, 36]);
    await pass(OPENING);
    return () => use('ResolveFinishDialog').destroyIns();
  },
  picker: picking(() => loader().showReplaceEquip(weapon(), 0)),
  demonSlot: picking(() => loader().showReplaceEquip({ index: wornKey(1011) }, 0), 'btn_suit'),
  inlayPiece: picking(() => loader().showReplaceEquip(weapon(), 1)),
  gems: picking(() => loader().showReplaceEquip(weapon(), 5, undefined, 3)),
  loot: inRun(0),
  character: async () => {
    // Given before the run is entered. The inner scene's result is returned, so that leaveDungeon
    // still reaches the caller.
    await given('warehouse.worn', 1011, 320603);
    return inRun(1)();
  },
  skill: inRun(1, 'list_skills/#0'),
} satisfies Record<string, Scene>;
