/*
 * Reloads the page while the piece is walking towards a gift, and checks on both boards that
 * nothing is lost. The server lives on in the device across both loads, while the game and its kit
 * are made anew, so whatever survives must have come from the server.
 */
import { expect, it } from 'vitest';
import { Device } from '#test/kit/reload';

const GIFT = 7;
const STEPS = 4;
/** The die rolls for two seconds. */
const IN_MID_WALK = 2200;

it.each([
  ['diceBoard', '命运棋盘'],
  ['sands', '时沙棋盘'],
] as const)('%s: a reload in mid-walk keeps the place and the gift', { timeout: 120_000 }, async (event, title) => {
  const device = await Device.of('test', () => import('#test/kit/boards'));
  // The server's own modules, before a page gets new ones.
  const { ahead } = await import('#test/states/board');
  const { switchEvent } = await import('#server/calendar');
  switchEvent(device.remote.server, event, true);
  let { game, kit } = await device.load();
  await game.play(() => kit.setOut());
  // Puts the gift exactly where the chosen throw will end.
  ahead(device.remote.server.accounts.get('test')!.roles[0]!, STEPS, GIFT);
  const start = kit.place();
  await game.tap('BoardWindow/btn_switch');
  // The list counts from zero, so four steps are at index 3.
  await game.tap(`BoardWindow/n108/#${STEPS - 1}`);
  await game.tap('BoardWindow/btn_die');
  await game.advance(IN_MID_WALK);
  const goal = kit.place();
  // The place is already the goal, though the gift hasn't shown yet.
  expect([goal - start, game.find('GetItemList')]).toEqual([STEPS, null]);

  ({ game, kit } = await device.load());
  await game.play(() => kit.openBoards());
  expect([game.sees(title), game.sees('进\n行\n中')]).toEqual([true, true]);
  await game.play(() => kit.chooseDifficulty());
  expect([kit.place(), game.find('GetItemList')?.visible]).toEqual([goal, true]);
  device.close();
});
