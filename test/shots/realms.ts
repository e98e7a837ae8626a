/*
 * Shows the endless mode, either in its window with a tip or dialog on top, or inside one of its
 * nodes. Window scenes clear their tips afterwards, while node scenes enter the dungeon and go
 * home in the undo.
 */
import { goHome, settled } from '#test/kit/dungeonHud';
import { enterNode, isOffered, takeBlessing } from '#test/kit/endless';
import { given, open, pass, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

const inWindow =
  (...paths: string[]): Scene =>
  async () => {
    await open('wujinmoshi');
    for (const path of paths) await tap(path);
    // The tip and the blessing dialog are kept by singletons, so they are removed here whether or
    // not this scene has opened them.
    return () => {
      use('EndlessCommon').I.clearTip();
      use('EndlessBuffTc').destroyIns();
    };
  };

const onNode =
  (steps: () => unknown): Scene =>
  async () => {
    // Heal the party: leaving the node before has cost its lives.
    await given('endless.healed');
    await open('wujinmoshi');
    await enterNode(3);
    // A node may offer a blessing on entry. It's taken first, so that the steps find the battle
    // screen free.
    if (isOffered()) await takeBlessing();
    await steps();
    return goHome;
  };

export default {
  difficulties: inWindow('EndlessWin/n34'),
  difficultyName: inWindow('EndlessWin/n27'),
  gift: inWindow('EndlessWin/n14', 'EndlessWin/n23/n5'),
  giftLocked: inWindow('EndlessWin/n23/n5'),
  coins: inWindow('EndlessWin/n23/n4'),
  reset: inWindow('EndlessWin/n10'),
  blessings: inWindow('EndlessWin/n8'),
  blessingDetails: inWindow('EndlessWin/n8', 'EndlessBuffTc/n0/n7/#0'),
  node: onNode(() => {}),
  fruits: onNode(() => tap('BattleMainUI/n93/#3')),
  passed: onNode(async () => {
    // Clearing the node comes first, and the wait gives the way out time to appear before it is
    // tapped.
    await given('dungeon.clear');
    await pass(1500);
    await tap('BattleMainUI/n102');
    await tap('GoBackPanel/n5');
    // Waits for the return to finish, so the picture isn't taken halfway.
    await settled();
  }),
} satisfies Record<string, Scene>;
