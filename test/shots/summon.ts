import { arriveHome, hudShows } from '#test/kit/dungeonHud';
import { given, open, pass, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

/** The boss event of the crimson abyss; that of the gods runs on another server and has a file of its own. */
export const server = 'crimson';

const day = { kill: 2, gp: 1340, gp_tq: 260, jiesuan: 134 };

const boss = async () => {
  await given('summon.boss', 'xingHong', 4);
  await open('xhmt');
  await pass(900);
  return () => given('summon.noBoss', 'xingHong');
};

export default {
  abyssBoss: boss,
  abyssTraits: async () => {
    const end = await boss();
    await tap('xinghongmingtan_ui/n8/n10');
    await pass(900);
    return end;
  },
  abyssAgain: async () => {
    const end = await boss();
    await tap('xinghongmingtan_ui/n8/n12');
    await pass(500);
    return end;
  },
  abyssRefresh: async () => {
    const end = await boss();
    await tap('xinghongmingtan_ui/n8/n8');
    await pass(500);
    return end;
  },
  abyssLevels: async () => {
    await open('xhmt');
    await tap('xinghongmingtan_ui/n6');
    await pass(500);
  },
  abyssElements: async () => {
    await open('xhmt');
    await tap('xinghongmingtan_ui/n6');
    await pass(300);
    await tap('difficulties_ui/n2/#1');
    await pass(300);
  },
  /** Before the first seal it says what awaits the player. */
  abyssLineUp: async () => {
    await given('summon.boss', 'xingHong', 4);
    await given('summon.unsealed', 'xingHong');
    await open('kzzb', { copYtype: 5 });
    await pass(900);
    return () => given('summon.noBoss', 'xingHong');
  },
  abyssFight: async () => {
    await given('summon.boss', 'xingHong', 4);
    GameService.party.req_12573();
    await hudShows();
    await given('dungeon.fight', 'boss');
    await pass(1500);
    return async () => {
      GameService.copy.reqBackCity();
      await arriveHome();
    };
  },
  abyssYesterday: async () => {
    await open('xhmt');
    use('XingHongCom').I.showDaily(day);
    await pass(500);
  },
} satisfies Record<string, Scene>;

/** A figure that is tapped may answer with a gesture alone. */
export const intended = { '*': [/shop_ui\/touch does nothing/] };
