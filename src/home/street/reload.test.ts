/*
 * Takes one Device through two sessions and checks that the layout saved in the first is what the
 * second reads. The first drags a statue onto another piece's square, is refused while the two
 * collide, then removes the other piece and saves; the second gets its own game and kit and looks
 * the two pieces up again.
 */
import { afterAll, expect, test } from 'vitest';
import { Device } from '#test/kit/reload';

const loadKit = async () => ({
  ...(await import('#test/kit/street')),
  ...(await import('#test/kit/scenes')),
  ...(await import('@/engine/stage')),
  ...(await import('../HouseData')),
  ...(await import('./StreelMgr')),
});

let device: Device<Awaited<ReturnType<typeof loadKit>>>;
afterAll(() => device.close());

test('on a long screen, a statue that is moved to the place of another stands there after a new login', async () => {
  device = await Device.of('test', loadKit);
  const { game, kit } = await device.load();
  const { HouseData, StreelMgr } = kit;
  kit.stage.resize(2400, 1080);
  const answered = () => game.advance(1000);
  const placeOf = (id: number) => HouseData.I.getBulidByID(id)?.squX;
  const choose = async (index: number) => {
    await game.tap(`HouseWin_Build/pieces/#${index}`);
    return StreelMgr.I.getFocusID();
  };
  await game.play(async () => {
    await kit.openHome();
    await kit.tap(kit.EDITOR);
    await kit.tap('HouseWin_Build/kind2');
  });
  const [second, statue] = [await choose(1), await choose(2)];
  const [from, to] = [placeOf(statue)!, placeOf(second)!];
  // The way is the difference in squares times 50, turned into a length on this resized screen by
  // view_Size.
  await game.play(() => kit.drag(kit.gripOf(statue), StreelMgr.mgr_splace.view_Size(50 * (to - from))));
  expect(placeOf(statue)).toBe(to);
  await game.tap('HouseWin_Build/topBar/btn_save');
  expect(game.sees('无法保存 , 存在碰撞状态的房子')).toBe(true);
  await answered();
  expect(HouseData.I.isBuildChange()).toBe(true);

  // Taking the second piece off the street ends the collision, so the same save button now gets
  // through.
  await choose(1);
  await game.tap('HouseWin_Build/btn_cancel');
  await game.tap('HouseWin_Build/topBar/btn_save');
  await answered();
  expect(HouseData.I.isBuildChange()).toBe(false);

  const next = await device.load();
  await next.game.play(() => next.kit.openHome());
  const { I } = next.kit.HouseData;
  expect([I.getBulidByID(statue)?.squX, I.getBulidByID(second)]).toEqual([to, undefined]);
});
