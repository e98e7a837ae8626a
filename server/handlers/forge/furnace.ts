/*
 * Turns goods into fruits that ripen over time and then yield guard stones. Smelting checks the
 * furnace, the free slots and the worth of the fuel before it pays and adds fruits under new keys.
 * Picking takes a list of keys, and all of them must be ripe. Both requests push the furnace
 * state, in which the client finds the times.
 */
import { on, perPlayer } from '#server/api';
import { BAG, goodsRow, isEquipment, newEquipment } from '#server/bag/goods';
import { count, pay, refuse, row, times } from '#server/kit';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { randomInt } from '@/engine/random';

const FRUIT = 931000;
const GUARD_STONE = 1017;
const ABYSS_CONDITION = 1;
/** Seconds that a fruit of the first furnace takes to ripen. */
const RIPENING = 600;

interface Fruit {
  time: number;
  furnace: number;
}

const now = () => Math.floor(clock.wall() / 1000);

const orchard = perPlayer(({ isMidGame }) => {
  // Seconds from now, with negative waits for fruits that are already ripe: three can be picked at
  // once, two are still growing.
  const waits = isMidGame ? [-3600, -900, -60, 2400, 7800] : [];
  // Keys run from 1 to 5 and the furnaces alternate between 1 and 2. Since `made` starts at 12,
  // the next fruit gets key 13 and can't replace one of these.
  const fruits = new Map<number, Fruit>(waits.map((wait, i) => [i + 1, { time: now() + wait, furnace: 1 + (i % 2) }]));
  return { fruits, made: isMidGame ? 12 : 0 };
});

function furnaceInfo(player: Player) {
  const { fruits, made } = orchard(player);
  return {
    pbrl_list: Object.fromEntries([...fruits].map(([key, { time }]) => [key, { time }])),
    furnace_made_num: made,
  };
}

/**
 * A condition such as '1;30|2;5' asks for floor 30 of the abyss and 5 fruits made; each part must
 * hold. An empty condition leaves no parts, so the furnace is open.
 */
function isOpen(player: Player, condition: string): boolean {
  return condition
    .split('|')
    .filter(Boolean)
    .every((part) => {
      const [kind, value = 0] = part.split(';').map(Number);
      return (kind === ABYSS_CONDITION ? Number(player.detail.shenyuan_highest) : orchard(player).made) >= value;
    });
}

on(Cmd.req13300, ({ player }) => furnaceInfo(player));

on(Cmd.req13301, ({ player }, { type, num, inputs }) => {
  const furnace = row('RongLuData.parse_hd_ronglu', type);
  const made = count(num, furnace.furnace_max);
  const state = orchard(player);
  if (!isOpen(player, furnace.condition)) refuse('请求无效');
  // Fruits still waiting take up slots too, whether ripe or not.
  if (state.fruits.size + made > furnace.furnacename_max) refuse('果实栏位不足，请先领取果实');
  const fuel = Object.entries(inputs)
    .filter(([, amount]) => amount !== 0)
    .map(([entry, amount]): [number, number] => [Number(entry), count(amount)]);
  // Equipment and goods without a `pobai` value are refused rather than burnt for nothing.
  const worth = (entry: number) => (!isEquipment(entry) && Number(goodsRow(entry)?.pobai)) || refuse('请求无效');
  const total = fuel.reduce((sum, [entry, amount]) => sum + worth(entry) * amount, 0);
  // The worth must cover all fruits: 3 fruits at 100 each need 300. Fuel worth 350 is accepted and
  // taken in full, with no change given.
  if (total < made * furnace.furnace_num) refuse('当前熔炼所需熔炼值不足！');
  pay(player, [...fuel, ...times(furnace.gold, made)]);
  for (let i = 0; i < made; i++) {
    // The total made doubles as the key, so keys aren't reused after picking. Fruits of one batch
    // ripen together, later for a higher furnace: furnace 3 takes 3 × 600 = 1800 seconds.
    state.fruits.set(++state.made, { time: now() + RIPENING * furnace.id, furnace: furnace.id });
  }
  player.push(Cmd.req13300, furnaceInfo(player));
});

on(Cmd.req13302, ({ player }, { list }) => {
  const { fruits } = orchard(player);
  // Duplicate keys are removed first, or one fruit could be picked several times in a single
  // request.
  const keys = [...new Set(Object.values(list))];
  const ripe = keys.map((key) => fruits.get(key) ?? refuse('请求无效', {}));
  // One unripe fruit refuses the whole list. As nothing has been deleted yet, the ripe ones stay
  // where they are.
  if (!ripe.length || ripe.some(({ time }) => time > now())) refuse('果实未到解锁时间', {});
  for (const key of keys) fruits.delete(key);
  const stones = ripe.map(({ furnace }) => {
    // The stone's quality is two or three above the furnace number: furnace 1 gives 3 or 4,
    // furnace 2 gives 4 or 5. The table must have a guard stone for each result.
    const quality = furnace + randomInt(2, 3);
    const stone = rows('mBaseGoods').find((one) => one.type === GUARD_STONE && one.quality === quality)!;
    return player.put(BAG, newEquipment(Number(stone.id))!, { isdown: 1 }).id;
  });
  player.gain([[FRUIT, ripe.length]]);
  player.push(Cmd.req13300, furnaceInfo(player));
  return { list: stones };
});
