/*
 * Tests the home's street: first the helpers that order pieces and compare residents, then the
 * street itself in one game that is started once. Input goes in as taps and drags, and results are
 * read from HouseData, StreelMgr, the stage and spies on tips and sent messages. The cases share
 * that game and run in order: those that open the editor leave it again, and some build on what an
 * earlier one saved, such as the plan in use.
 */
import type { Sprite } from 'pixi.js';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { given } from '#test/kit/scenes';
import * as street from '#test/kit/street';
import { forward } from '#test/kit/time';
import { CSSocket } from '@/core/net/CSSocket';
import { GameService } from '@/core/services/GameService';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import type { UIList } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import { pieceOrder } from './pieceOrder';
import { isOtherParty } from './residents';
import { StreelMgr } from './StreelMgr';
import { StreelRole } from './StreelRole';

const { ID_MAIN_JZ, HOUSE_LAYER_B, HOUSE_LAYER_F } = StreelSet;

// In the first row the placed 3 and 5 are swapped to the front, which leaves 3, 5, 1, 4, 2, 6.
// From there the best grade is picked each time: 2 (grade 4, ahead of 6 because a tie keeps the
// earlier one), then 6, 4 and 1. The second row shows that equal grades change nothing.
it.each([
  [[1, 2, 3, 4, 5, 6], [3, 5], { 1: 1, 2: 4, 4: 2, 6: 4 }, [3, 5, 2, 6, 4, 1]],
  [[7, 8], [], { 7: 1, 8: 1 }, [7, 8]],
])('lists %j with %j on the street', (pieces, placed, grades, order) => {
  const gradeOf = (id: number) => (grades as Record<number, number>)[id] ?? 0;
  expect(pieceOrder(pieces, (id) => (placed as number[]).includes(id), gradeOf)).toEqual(order);
});

// A resident who is only in the second list is found by the failed search, one who is only in the
// first by what is left over at the end. The rows cover both, as well as a mere change of order
// and two empty lists.
it.each([
  [[1, 2], [2, 1], false],
  [[1, 2], [1], true],
  [[1], [1, 2], true],
  [[1, 2], [1, 3], true],
  [[], [], false],
])('compares the residents %j with %j', (before, now, isOther) => {
  expect(isOtherParty(before, now)).toBe(isOther);
});

describe('the street', () => {
  let game: TestGame;
  const tips = () => vi.mocked(SystemAlert.showTip).mock.calls.map(([text]) => text);
  const sent = (cmd: number) => vi.mocked(CSSocket.getInstance().sendData).mock.calls.filter(([id]) => id === cmd);
  const home = () => game.play(street.openHome);
  beforeAll(async () => {
    game = await startGame({ content: true });
    await home();
  });
  // Fresh spies for each case make tips() and sent() count only what that case did. They still
  // call through, so messages really go out.
  beforeEach(() => {
    vi.restoreAllMocks();
    vi.spyOn(SystemAlert, 'showTip');
    vi.spyOn(CSSocket.getInstance(), 'sendData');
  });
  afterAll(() => game.stop());

  /** Long enough for answers. */
  const answered = () => game.advance(2 * latency.ms + 200);
  // A distance of 0 serves as a tap at that point; the cases use it to select a piece or to touch
  // a resident.
  const drag = (x: number, y: number, by: number) => game.play(() => street.drag([x, y], by));

  it.each([
    ['a common screen', 1280, 720],
    ['a long screen', 2400, 1080],
    ['a tablet', 1280, 960],
  ])('follows the finger on %s, the far layer slower', async (_, width, height) => {
    stage.scaleMode = 'fixedNarrow';
    stage.resize(width, height);
    const view = StreelMgr.mgr_splace;
    expect(view.stageW / view.stageH).toBeCloseTo(width / height);
    const layers = () =>
      ['cloudLayer', 'roadLayer', 'rootJz', 'layerNPC'].map((label) => stage.root.getChildByLabel(label, true)!.x);
    const before = layers();
    await drag(400, 500, -200);
    // The cloud layer comes first in the list of labels. The other three must follow the finger by
    // exactly 200 to the left, while the clouds lag behind with a shift between 100 and 200.
    const [far, ...near] = layers().map((x, i) => x - before[i]!);
    expect(near).toEqual([-200, -200, -200]);
    expect(far).toBeGreaterThan(-200);
    expect(far).toBeLessThan(-100);
    // A camera position far beyond the end is held back, so that the street's right edge lies on
    // the stage's right edge.
    StreelMgr.I.setPos_camera(-1e6);
    expect(view.roadPosX).toBe(view.stageW - view.view_Size(StreelSet.W_STREEL));
    const sky = stage.root.getChildByLabel('cloudLayer', true)!;
    // The clouds move by less than the road, so their end is checked on its own: the right edge of
    // the last tile must still reach the edge of the stage, or the sky would have a gap.
    const end = sky.x + Math.max(...sky.children.map((tile) => tile.x)) + view.mapTileW;
    expect(end).toBeGreaterThanOrEqual(view.stageW);
    // The stage is shared, so camera, scale mode and size are put back for the cases that follow.
    StreelMgr.I.moveToMain();
    stage.scaleMode = 'showAll';
    stage.resize(1280, 720);
  });

  it('puts a piece on the street, refuses it on top of a neighbour, and keeps it where it was saved', async () => {
    await game.tap(street.EDITOR);
    await game.tap('HouseWin_Build/kind2');
    // The street must be full for this kind at the start; taking piece 0 off then makes room for
    // the one that is put there next.
    const [placed, most] = HouseData.I.msgLimit(StreelSet.HOUSE_TYPE_2);
    expect(placed).toBe(most);
    await game.tap('HouseWin_Build/pieces/#0');
    const taken = StreelMgr.I.getFocusID();
    await game.tap('HouseWin_Build/btn_cancel');
    expect(HouseData.I.getBulidByID(taken)).toBeUndefined();

    // Pieces on the street lead the list. With 5 placed and one removed, indexes 0 to 3 are on the
    // street and index 4 is the first that isn't, so choosing it puts a new, temporary piece
    // there.
    await game.tap(`HouseWin_Build/pieces/#${placed - 1}`);
    const piece = StreelMgr.I.getFocusID();
    const building = HouseData.I.getBulidByID(piece)!;
    expect(building.isTemp).toBe(true);
    // The nearest other piece of the same layer keeps the drag short; a square is 50 units wide.
    const neighbour = HouseData.I.getAry_streelBulid()
      .filter(({ id, jzsx_x2_layer }) => id !== piece && jzsx_x2_layer === HOUSE_LAYER_B)
      .reduce((a, b) => (Math.abs(a.squX - building.squX) < Math.abs(b.squX - building.squX) ? a : b));
    const free = building.squX;
    await drag(...street.gripOf(piece), 50 * (neighbour.squX - free));
    await game.tap('HouseWin_Build/topBar/btn_save');
    expect(tips()).toContain('无法保存 , 存在碰撞状态的房子');
    // The collision is found before anything is sent, so the server never gets to see the bad
    // layout.
    expect(sent(12482)).toEqual([]);

    // The tap takes hold of the piece again at its new place, then the opposite distance brings it
    // back to the free square.
    await drag(...street.gripOf(piece), 0);
    await drag(...street.gripOf(piece), 50 * (free - neighbour.squX));
    await game.tap('HouseWin_Build/topBar/btn_save');
    await answered();
    expect([sent(12482).length, HouseData.I.isBuildChange()]).toEqual([1, false]);
    // Both windows are closed and the home is opened anew, so the last check sees the saved place
    // and not just the state of the open editor.
    await game.tap('HouseWin_Build/topBar/btn_close');
    await game.tap('jiayuanWindow/topBar/btn_close');
    await answered();
    await home();
    expect(HouseData.I.getBulidByID(piece)).toMatchObject({ squX: free, isSave: true });
  });

  it('saves nothing as another plan while that is on its way', async () => {
    await game.tap(street.EDITOR);
    const usual = latency.ms;
    // A slow answer keeps the request on its way while the buttons are checked. There and back
    // takes 600, so the 700 below are enough for it to arrive.
    latency.ms = 300;
    await game.tap('HouseWin_Build/plans/#1');
    const [save, use] = ['save', 'use'].map((name) => game.find(`HouseWin_Build/topBar/btn_${name}`)!);
    expect([save!.enabled, use!.enabled]).toEqual([false, false]);
    await game.advance(700);
    // The latency is shared by the whole file, and answered() reckons with it.
    latency.ms = usual;
    expect([save!.enabled, use!.enabled]).toEqual([true, true]);
    const power = () => GameService.myDetail.myDetail.fight;
    const before = power();
    await game.tap('HouseWin_Build/topBar/btn_use');
    await answered();
    // Plan ids count from 1, so the plan at index 1 is answered as id 2.
    expect(await game.ask(12480)).toMatchObject({ jiayuan_jz_id: 2 });
    expect(power()).not.toBe(before);
    await game.tap('HouseWin_Build/topBar/btn_close');
    await answered();
    await game.open('kzzb');
    await answered();
    expect(game.sees('方案2')).toBe(true);
    await home();
  });

  it('asks before it drops what was moved', async () => {
    await game.tap(street.EDITOR);
    await game.tap('HouseWin_Build/pieces/#0');
    const piece = StreelMgr.I.getFocusID();
    await game.tap('HouseWin_Build/btn_cancel');
    await game.tap('HouseWin_Build/plans/#0');
    await game.tap('"取消"');
    // Refusing leaves it all as it was: no 12502 is sent, the list stays on index 1, which the
    // case before put to use, and the piece is still off the street.
    expect([sent(12502), game.find<UIList>('HouseWin_Build/plans')!.selectedIndex]).toEqual([[], 1]);
    expect(HouseData.I.getBulidByID(piece)).toBeUndefined();
    await game.tap('HouseWin_Build/topBar/btn_close');
    // Agreeing drops the change, so the removed piece is back in the data and on the stage.
    await game.tap('"确定"');
    await answered();
    expect(HouseData.I.getBulidByID(piece)).toMatchObject({ isSave: true });
    expect(stage.root.getChildByLabel(`jz${piece}`, true)).not.toBeNull();
  });

  it('leaves alone what is hidden', async () => {
    await game.tap(street.EDITOR);
    const front = HouseData.I.getAry_streelBulid().filter(({ jzsx_x2_layer }) => jzsx_x2_layer === HOUSE_LAYER_F);
    const piece = front.reduce((a, b) => (a.jzfg_row > b.jzfg_row ? a : b));
    StreelMgr.I.moveToSqu(piece.squX);
    // The point is taken once, before hiding: the same touch that selects the piece now must miss
    // it afterwards, and a drag from there must not carry it along.
    const grip = street.gripOf(piece.id);
    await drag(...grip, 0);
    expect(StreelMgr.I.getFocusID()).toBe(piece.id);
    await game.tap('HouseWin_Build/btn_hide');
    expect(game.find('HouseWin_Build/btn_cancel')!.visible).toBe(false);
    const { squX } = piece;
    await drag(...grip, 0);
    await drag(...grip, 100);
    expect([StreelMgr.I.getFocusID() === piece.id, piece.squX]).toEqual([false, squX]);
    // The second tap on the button undoes the first, so nothing stays hidden for the next case.
    await game.tap('HouseWin_Build/btn_hide');
    await game.tap('HouseWin_Build/topBar/btn_close');
    await answered();
  });

  it('selects the house that it is scrolled by, and lets go of it when it is dragged behind an ornament', async () => {
    await game.tap(street.EDITOR);
    const [house, ornament] = [HOUSE_LAYER_B, HOUSE_LAYER_F].map((layer) =>
      HouseData.I.getAry_streelBulid().find(({ id, jzsx_x2_layer }) => id !== ID_MAIN_JZ && jzsx_x2_layer === layer),
    );
    StreelMgr.I.moveToBulid(house!.id);
    // The house isn't selected yet, so this drag scrolls the street and selects the house without
    // moving it.
    await drag(...street.gripOf(house!.id), 60);
    expect(StreelMgr.I.getFocusID()).toBe(house!.id);
    const { squX } = house!;
    const view = StreelMgr.mgr_splace;
    // The street has scrolled by now, so the grip is asked for again.
    const [x, y] = street.gripOf(house!.id);
    // Ends the drag in the middle of the ornament's square: half a square is added, the sum is
    // turned into a place on the screen, and the finger's start is taken off.
    await drag(x, y, view.viewPosX(ornament!.squX + 0.5) + view.roadPosX - x);
    expect(house!.squX).not.toBe(squX);
    expect(StreelMgr.I.getFocusID()).toBe(StreelSet.ID_TOUCH_EMPTY);
    await game.tap('HouseWin_Build/topBar/btn_close');
    await game.tap('"确定"');
    await answered();
  });

  it('removes a house that lies half off the right edge', async () => {
    await game.tap(street.EDITOR);
    const house = HouseData.I.getAry_streelBulid().find(
      ({ id, jzsx_x2_layer, squX }) => id !== ID_MAIN_JZ && jzsx_x2_layer === HOUSE_LAYER_B && squX > 30,
    )!;
    const view = StreelMgr.mgr_splace;
    StreelMgr.I.moveToBulid(house.id);
    // Scrolls until the house stands 60 from the right edge. On a stage 1280 wide, a house at 700
    // needs a drag of 1280 - 60 - 700 = 520.
    await drag(600, 450, view.stageW - 60 - view.viewPosX(house.squX) - view.roadPosX);
    await drag(...street.gripOf(house.id), 0);
    const { x, width } = game.find('HouseWin_Build/btn_cancel')!;
    // The button belongs to a house at the very edge, yet must lie wholly on the stage, or it
    // couldn't be tapped.
    expect(x + width).toBeLessThanOrEqual(view.stageW);
    await game.tap('HouseWin_Build/btn_cancel');
    expect(HouseData.I.getBulidByID(house.id)).toBeUndefined();
    await game.tap('HouseWin_Build/topBar/btn_close');
    await game.tap('"确定"');
    await answered();
  });

  it('never moves the dormitory', async () => {
    await game.tap(street.EDITOR);
    const { squX } = HouseData.I.getBulidByID(ID_MAIN_JZ)!;
    StreelMgr.I.moveToMain();
    const [x, y] = street.gripOf(ID_MAIN_JZ);
    await drag(x, y, 0);
    // The dormitory can be selected, but the button that would remove it stays hidden.
    expect([StreelMgr.I.getFocusID(), game.find('HouseWin_Build/btn_cancel')!.visible]).toEqual([ID_MAIN_JZ, false]);
    await drag(x, y, 200);
    expect(HouseData.I.getBulidByID(ID_MAIN_JZ)!.squX).toBe(squX);
    await game.tap('HouseWin_Build/topBar/btn_close');
    await answered();
  });

  it('has a new resident who walks, answers a tap and hands over its box', async () => {
    const road = StreelMgr.mgr_road;
    const carriers = () => StreelRole.baox_role_vec;
    const layer = stage.root.getChildByLabel('layerNPC', true)!;
    const markers = () => layer.getChildrenByLabel('qbiy_zjm2', true).length;
    // Only messages of type 1 claim boxes; those of type 0, like the one asked for below, don't
    // count.
    const claims = () => sent(12494).filter(([, , data]) => (data as { type: number }).type === 1).length;
    const before = HouseData.I._12480_js();
    await game.tap('jiayuanWindow/menuBottom/#1');
    // Slots count from 0, so with 3 residents the index 3 is the first free one.
    await game.tap(`HouseWin_SetRole/slots/#${before.length}`);
    await game.tap(`HouseWin_SetRole_Select/list/#${before.length}`);
    await game.tap('HouseWin_SetRole_Select/btn_confirm');
    await game.tap('HouseWin_SetRole/btn_confirm');
    // A changed party claims the boxes at once, without a tap. This is the first claim of the
    // case.
    expect(tips()).toContain('家园人员设定变动 , 直接领取宝箱');
    await game.until(claims, 'the boxes have flown');
    expect(markers()).toBe(0);
    await answered();
    const added = HouseData.I._12480_js().find((id) => !before.includes(id))!;
    expect([HouseData.I.numRole(), HouseData.I.get12494()]).toEqual([before.length + 1, { diaoluo: 0 }]);

    const place = () => [HouseData.I.role_byID(added)!.squX, HouseData.I.role_byID(added)!.squY];
    const from = place();
    // The place is a new array on each call, so the two are compared as text.
    await game.until(() => String(place()) !== String(from), 'the resident takes a step', 60_000);

    // Four hours pass so that boxes can drop; the request after it fetches them, and two residents
    // hold one.
    await game.play(() => forward(4 * 3_600_000));
    await game.ask(12494, { type: 0 });
    expect(carriers()).toHaveLength(2);
    StreelMgr.I.moveToSqu(HouseData.I.role_byID(carriers()[0]!)!.squX);
    await game.advance(1500);
    const figure = layer.getChildByLabel(String(carriers()[0]))!;
    const at = figure.getGlobalPosition();
    await drag(at.x, at.y - 50, 0);
    expect(figure.getChildByLabel('chat')).toMatchObject({ visible: true });
    expect(markers()).toBeGreaterThan(0);
    // The resident may have walked on since the first tap, so its position is read again before
    // the box above it is tapped.
    const { x, y } = figure.getGlobalPosition();
    await drag(x + 25, y - 160, 0);
    expect(road.getPosBx()).toHaveLength(2);
    // The second claim goes out only when the stars have landed; the first came from the change of
    // residents.
    await game.until(() => claims() === 2, 'the boxes are claimed');
    await answered();
    expect(HouseData.I.get12494()).toEqual({ diaoluo: 0 });
  });

  it('has the dormitory that goes with its level', async () => {
    const dormitory = () => stage.root.getChildByLabel(`jz${ID_MAIN_JZ}`, true) as Sprite;
    const pictureAt = (level: number) => {
      const { icon } = HouseConfig.I.get_jiayuanxt_sushe_01_ByLv(level)!;
      return res.getRes(cacheCDN.UI_Group_jiayuanxitong_2().markUrl(HouseData.I.imgStr_houseMain(icon)));
    };
    const level = HouseData.I.get12480_level();
    expect(dormitory().texture).toBe(pictureAt(level));
    await game.play(() => given('home.level', level + 5));
    await game.ask(12480);
    // The new picture has to be loaded first; until then there is no texture to compare with.
    await game.until(() => pictureAt(level + 5), 'the new picture is there');
    await answered();
    expect(dormitory().texture).toBe(pictureAt(level + 5));
  });
});
