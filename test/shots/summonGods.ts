/*
 * Plays the boss event of the gods, from its main window and relics to the fights and their
 * results. `boss` and `relics` prepare the window, `fight` goes straight into battle, and `result`
 * and `lair` build whole scenes on `fight`. State is set through `given` before a window opens or
 * a request is sent. Scenes that enter a fight must return a way back to the city, and those that
 * only raise the boss return a step that removes it.
 */
import { arriveHome, hudShows } from '#test/kit/dungeonHud';
import { given, loader, open, pass, type Scene, tap, until } from '#test/kit/scenes';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { LingJianConst } from '@/modes/summon/LingJianConst';

/** The boss event of the gods. */
export const server = 'gods';

const boss = async () => {
  await given('summon.boss', 'lingJian', 5);
  // The answer is cast to a list of numbers, and its first entry is the one to wear.
  const [first] = (await given('summon.treasures', 14)) as number[];
  await given('summon.wear', first!);
  await open('lingjian');
  await pass(900);
  // The clean-up is returned, not run, so scenes that build on `boss` have to pass it on.
  return () => given('summon.noBoss', 'lingJian');
};

/**
 * Raises no boss and therefore returns no clean-up, unlike `boss`.
 */
const relics = async () => {
  await given('summon.treasures', 14);
  await open('lingjian');
  await pass(300);
};

const fight = async (day = 1) => {
  await given('summon.boss', 'lingJian', 4, 6250, day);
  // The request goes out after the boss has been set, and the HUD shows that the fight has been
  // entered.
  GameService.party.req_12773();
  await hudShows();
};

/**
 * `end` names the event that finishes the fight, so a loss and a win share every other step.
 */
const result = (end: string) => async () => {
  await fight();
  await given('dungeon.fight', 'boss');
  // The boss is wounded before the end is given, so that the result has damage to count.
  await given('dungeon.wound', 0.4);
  await given(end);
  // The battle window has to be held again before the next request is sent.
  await until(() => loader().held.get('BattleMainUI'), 'the fight goes on');
  await pass(2500);
  GameService.copy.req12317();
  await pass(6000);
  return async () => {
    // The settlement is hidden first, as it would otherwise still be open on the way back to the
    // city.
    use('LingJianCom').I.hideSettlement();
    GameService.copy.reqBackCity();
    await arriveHome();
  };
};

/** The boss of a day, on its own ground. */
const lair = (day: number) => async () => {
  await fight(day);
  await given('dungeon.fight', 'boss');
  await pass(1500);
  return async () => {
    GameService.copy.reqBackCity();
    await arriveHome();
  };
};

export default {
  godsLineUp: async () => {
    await given('summon.boss', 'lingJian', 4);
    await given('summon.unsealed', 'lingJian');
    await open('kzzb', { copYtype: 10 });
    await pass(900);
    return () => given('summon.noBoss', 'lingJian');
  },
  godsBoss: boss,
  godsWheels: async () => {
    await open('lingjian');
    await tap('lingjianmingtan_ui/n33/n33');
    // The wheels need this long wait before the scene is ready; the tap in the returned function
    // closes what they leave.
    await pass(12_000);
    return async () => {
      await tap('center/n7');
      await given('summon.noBoss', 'lingJian');
    };
  },
  godsRelic: async () => {
    const end = await boss();
    await tap('lingjianmingtan_ui/n70');
    await pass(300);
    return end;
  },
  godsWear: async () => {
    await relics();
    loader().show_replaceItemTip(LingJianConst.BAOQI_select_wear);
    await pass(400);
    await tap('UI_equip_replace_1/list/#1');
    await pass(300);
  },
  godsWorkshop: async () => {
    await relics();
    await tap('lingjianmingtan_ui/n68');
    await pass(600);
  },
  godsRecycle: async () => {
    await relics();
    await tap('lingjianmingtan_ui/n68');
    await pass(400);
    await tap('jianding_ty/tabs/#1');
    await tap('jianding_ty/btn_batch');
    await pass(400);
    // Entry 0 is picked, the list is closed and entry 2 is tapped, in this order.
    await tap('UI_equip_replace_1/list/#0');
    await tap('UI_equip_replace_1/btn_close');
    await tap('UI_equip_replace_1/list/#2');
  },
  godsYesterday: async () => {
    await open('lingjian');
    use('LingJianCom').I.showDaily({ kill: 1, gp: 840, gp_tq: 0, jiesuan: 84 });
    await pass(500);
  },
  godsFox: lair(2),
  godsBoy: lair(3),
  godsFight: lair(1),
  godsFallen: async () => {
    await fight();
    const prompt = new (use('LingJianGoOut'))();
    prompt.initEvent();
    prompt.show();
    await pass(500);
    return async () => {
      // This prompt was created here, so it is destroyed here, before the party leaves for the
      // city.
      prompt.destroy();
      GameService.copy.reqBackCity();
      await arriveHome();
    };
  },
  godsFailed: result('summon.timeOver'),
  godsSealed: result('dungeon.win'),
} satisfies Record<string, Scene>;

export const intended = { '*': [/shop_ui\/touch does nothing/] };
