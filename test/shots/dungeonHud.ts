/*
 * Shows the battle display in its many states: portals, a retreat, leaving, death, victory and
 * defeat, on dungeon floors and on other maps. A wrapper enters the floor or map, runs the steps,
 * gives the display 700 to settle and hands back goHome. The steps put the state in place through
 * given, often as a numbered message with its data, and then tap or open the window to be seen.
 */
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { enterMap, enterWithHud, goHome, hud, settled } from '../kit/dungeonHud';
import { given, inLanguage, loader, pass, type Scene, tap, until } from '../kit/scenes';

/**
 * The number has to suit the map: the scenes below use 12437 on map 4001, 12458 on map 5001 and
 * 12312 on map 3001.
 */
const tell = (cmd: number, data: object) => given('dungeonHud.tell', cmd, data);
/**
 * Describes a floor with its door and boss fields at 0. Only the tower scene fills sjInfo, with
 * portals keyed by index.
 */
const floor = (id: number, sjInfo = {}) => ({ id, door: 0, door_status: 0, boss: 0, sjInfo });
const TOWN = 'BattleMainUI/btn_huicheng';

/** A scene on a floor of the dungeon, or on another map. */
const during =
  (steps: () => unknown, { floor = 0, map = 0 } = {}): Scene =>
  async () => {
    // A map of 0 counts as none, so the floor is used; with another map the floor is ignored.
    // Inside this wrapper the name floor means the number and hides the function above.
    await (map ? enterMap(map) : enterWithHud(floor));
    await steps();
    await pass(700);
    return goHome;
  };

/**
 * The second tap needs the panel that the first one brings up.
 */
async function leaveEarly(): Promise<void> {
  await tap(TOWN);
  await tap('GoBackPanel/n5');
}

export default {
  dungeonsMain: during(() => {}),
  portal: during(async () => {
    await tell(12315, {
      list: [
        { id: 4, door: 0, state: 0 },
        { id: 2, door: 0, state: 1 },
      ],
    });
    // The list of portals is sent first, so that it is known when the portal opens and is tapped.
    await given('dungeonHud.openPortal');
    await tap('BattleMainUI/n82');
    await tap('PortalTip/n14');
  }),
  retreat: during(async () => {
    await given('dungeon.toughen', 50);
    await given('dungeon.fight');
    // time equals max_time, so the countdown starts full, at 240,000 of 240,000.
    await tell(12309, { time: 240_000, max_time: 240_000, hurt_state: 1, time_state: 0 });
    await tap('BattleMainUI/btn_cetui');
  }),
  captureWait: during(() => hud()!.startBuZuoCountDown(() => {})),
  leave: during(() => tap(TOWN)),
  leaveSafely: during(async () => {
    await given('dungeonHud.carry', GConst.STONE_SHENGJIE);
    loader().showGoBack();
  }),
  leaveDice: during(() => loader().showGoBackFuWeng({ nowNum: 3, needNum: 10 })),
  death: during(async () => {
    await given('dungeon.die');
    // Polls for the window, as death does not bring it up at a fixed moment.
    await until(() => loader().isFuhuoTipAct(), 'the revive is offered');
  }),
  noRevives: during(async () => {
    await given('dungeonHud.set', { dxc_relife: 0 });
    loader().showFuhuo();
  }),
  victory: during(
    async () => {
      await given('dungeon.clear');
      await tap('BattleMainUI/n82');
      await settled();
    },
    { floor: 2 },
  ),
  defeat: during(async () => {
    // The clearing is the same as in victory. What differs is the floor, 0 here and 2 there, and
    // the way out: the town button here, n82 there.
    await given('dungeon.clear');
    await leaveEarly();
    await settled();
  }),
  tower: during(
    async () => {
      // Sets the portals in a row: arg_1 of 1, 2 and 3 gives an x of 220, 240 and 260, with y at
      // 100.
      const portal = (arg_1: number) => ({ sj_type: 0, arg_1, arg_2: 1, arg_4: arg_1, x: 200 + 20 * arg_1, y: 100 });
      await tell(12437, floor(3, { 0: portal(1), 1: portal(2), 2: portal(3) }));
      await given('dungeonHud.set', { shilianta_energy: 18 });
    },
    { map: 4001 },
  ),
  towerResult: during(
    async () => {
      await tell(12437, floor(3));
      loader().showSettlement({ get: 1, exp: 1200, gold: 64_000, amgf_active: 0 });
      await settled();
    },
    { map: 4001 },
  ),
  endless: during(
    async () => {
      await tell(12458, floor(1001));
      await given('dungeonHud.set', { wjsl_energy: 999, wjsl_cfd: 64 });
    },
    { map: 5001 },
  ),
  endlessResult: during(
    async () => {
      await tell(12458, floor(1001));
      loader().showSettlement({ get: 1, amgf_active: 0 });
      await settled();
    },
    { map: 5001 },
  ),
  endlessDefeat: during(
    async () => {
      await tell(12458, floor(1001));
      // Only get differs from endlessResult: 0 here, 1 there.
      loader().showSettlement({ get: 0, amgf_active: 0 });
      await settled();
    },
    { map: 5001 },
  ),
  manyBuffs: during(async () => {
    // Thirteen entries with the same values, keyed by id; 6 and 13 are left out.
    const list = Object.fromEntries(
      [1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 14, 15].map((id) => [id, { num: 2, time: -1 }]),
    );
    await tell(1641, { id: GConst.myId, type: 0, list });
  }),
  abyssCurse: during(
    async () => {
      await tell(12312, floor(1));
      await tap('BattleMainUI/n76');
    },
    { map: 3001 },
  ),
  layerEnd: during(async () => {
    // The window is described by name, layer and the methods to call on it, and goes to the
    // display's own windows. hud() is asserted, which holds because the wrapper has entered with
    // the display.
    hud()!.windows.show(
      { window: 'MiWuEndUI', order: App.FUI_LAYER_TIPS, calls: ['mStart'] },
      'zdjs_6',
      () => {},
      null,
    );
    await pass(800);
  }),
  // This scene and the next stand outside the wrapper: they enter no dungeon, so they return a
  // closer of their own in place of goHome.
  artifact: () => {
    loader().showCopySuccess(4, { id: 1 });
    return () => loader().hideCopySuccess();
  },
  weapon: () => {
    loader().showCopySuccess(5, inLanguage('武器', 'Weapon'));
    return () => loader().hideCopySuccess();
  },
} satisfies Record<string, Scene>;
