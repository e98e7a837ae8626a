import { afterAll, expect, test, vi } from 'vitest';
import { BAG, WORN } from '#server/goods';
import { lineUp } from '#server/lineUp';
import type { Player } from '#server/Player';
import { ownedRole, ownedRoles } from '#server/roles';
import { seeded } from '#server/world/testRun';
import { listTab, NO_FILTERS } from '@/bag/warehouse/listing';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { setRandom } from '@/engine/random';
import { startGame, type TestGame } from '../kit';
import { pass, touch, until } from '../kit/scenes';
import { lucky } from '../states/gacha';
import { piece, spares } from '../states/warehouse';
import { owned, shown } from './ledger';
import { canTap, DUNGEON_DOOR, fightOn, findFight, giveUp, isAtHub, leaveSettlement, press, setOut } from './moves';

const MENU = 'NewMainCity/baseSystem/list';
const NEWCOMERS_POOL = 3;
const BEST_SWORD = 320601;
const CHAPTER = 7;
const BESIDE_ALL = { x: 400, y: 6 };

let game: TestGame;
let player: Player;
afterAll(() => game.stop());

const power = () => Number(GameService.myDetail.myDetail.fight);
const isLit = (key: number) => Boolean(GameService.myDetail.redP.redp_dic?.[key]);
const nameOf = (id: number) => LocalConfig.mRole.getRoleById(id)!.name;

async function steps(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await press(path);
    await pass(700);
  }
}

/** Taps cards, reveals and gain panels away until the button is free. */
async function dismissUpTo(path: string): Promise<void> {
  for (let taps = 0, calm = 0; calm < 2 && taps < 60; taps++) {
    calm = canTap(path) ? calm + 1 : 0;
    if (!calm) await touch(BESIDE_ALL);
    await pass(1000);
  }
  await steps(path);
}

/** The mean of the leader's plain blows in the first fight of a run. */
async function blow(): Promise<number> {
  const pushed = vi.spyOn(player, 'push');
  setRandom(seeded(1));
  await setOut(CHAPTER);
  await findFight();
  await pass(4000);
  await fightOn();
  await giveUp();
  await leaveSettlement();
  const blows = pushed.mock.calls
    .flatMap(([cmd, hit]) => (cmd === 1621 ? [hit as Record<string, number>] : []))
    .filter(({ targetid, flag, skillid }) => targetid === Number(GConst.myId) && !flag && !skillid);
  pushed.mockRestore();
  return blows.reduce((all, { value }) => all + value!, 0) / blows.length;
}

async function draw(): Promise<number> {
  const known = ownedRoles(player).map(({ js_id }) => js_id);
  lucky(player, NEWCOMERS_POOL);
  await steps('NewMainCity/btn_mysc', 'Choukachi_MWin/n39');
  await dismissUpTo('Choukachi_MWin/n1');
  // A lucky draw is followed by the request for a rating.
  await steps('EvaluateUI1/n7');
  return ownedRoles(player).find(({ js_id }) => !known.includes(js_id))!.js_id;
}

async function level(id: number): Promise<void> {
  await steps(`${MENU}/role`);
  for (let turns = 0; turns < 50 && game.find('JueseEntryWindow/txt_name')!.text !== nameOf(id); turns++) {
    await steps('JueseEntryWindow/btn_right');
  }
  await steps('btn_details', 'n40/btn_up', 'view_level/btn_add', 'view_level/btn_add', 'JueseLevel/btn_ok');
  await dismissUpTo('JueseWindow/btn_back');
  await steps('JueseEntryWindow/btn_close');
}

async function equip(uid: number): Promise<void> {
  const goods = [WORN, BAG].flatMap((page) => GameService.bag.records(page));
  const place = listTab(goods, 1, NO_FILTERS, new Set()).findIndex(({ id }) => id === uid);
  await steps(`${MENU}/cangku`, `CangKuWin/list/#${place}`, 'panel_equipment/btn_down');
  if (canTap('Alert/btn1')) await steps('Alert/btn1');
  await steps('CangKuWin/btn_back');
}

async function inlay(): Promise<void> {
  const first = 'ReplaceEquipment/list/#0';
  await steps('NewMainCity/btn_equip', '1xiangqian/slot', first, 'EquipTip/panel/btn_choose');
  await steps('hole3', first, 'ItemTip/panel/btn1', 'EquipmentWindow/bg/btn_back');
}

async function enlist(id: number): Promise<void> {
  await steps(DUNGEON_DOOR, `DungeonsWindow/map/btn${CHAPTER}`, 'DungeonsWindow/panel/btn_start');
  await steps('PrepareForBattleWindow/n0/btn_13', `SelectCharacterTc/n0/n4/"${nameOf(id)}"`, 'SelectCharacterTc/n0/n7');
  await steps('PrepareForBattleWindow/n0/btn_close');
  for (let windows = 0; windows < 2 && !isAtHub(); windows++) {
    await steps(['DungeonsWindow/panel/btn_close', 'DungeonsWindow/btn_back'].find(canTap)!);
  }
}

test('a player draws, levels, equips and inlays, and hits harder for it', async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  await game.play(async () => {
    await until(isAtHub, 'the hub shows');
    const weak = await blow();
    const powers = [power()];

    const newcomer = await draw();
    powers.push(power());
    await level(newcomer);
    expect(ownedRole(player, newcomer)!.level).toBeGreaterThan(1);
    powers.push(power());

    spares(player, 0);
    await pass(2000);
    expect(isLit(DefConst.RP_ZB_EQUIPUP)).toBe(false);
    const sword = piece(player, BEST_SWORD, { baoshi_1: 0, baoshi_2: 0, baoshi_3: 0 });
    await pass(2000);
    expect(isLit(DefConst.RP_ZB_EQUIPUP)).toBe(true);
    await equip(sword);
    expect(isLit(DefConst.RP_ZB_EQUIPUP)).toBe(false);
    powers.push(power());
    await inlay();
    powers.push(power());
    await enlist(newcomer);
    expect(lineUp(player).js[3]).toBe(newcomer);

    expect(powers.filter((one, step) => step > 0 && one <= powers[step - 1]!)).toEqual([]);
    expect(await blow()).toBeGreaterThan(weak);
  });
  expect(shown()).toEqual(owned(player));
}, 600_000);
