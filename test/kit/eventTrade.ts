/*
 * Runs one of four event modes and opens or closes its shop, partners or ranking. `TRADE` leads
 * from a name to the module to open and the event to run. The names form two pairs whose objects
 * have different methods, so `openTrade` and `closeTrade` both branch on `isBoard`.
 */
import { use } from '@/core/registry';
import { given, loader, open, pass, until } from './scenes';
import { sees } from './screen';

/** Shops, partners and rankings of the event modes, opened through the registry of their mode. */

const ORDER = 6;
const EVENT_VIEW = 0;

/**
 * `dice` and `sands` share a module, so only the event tells them apart.
 */
export const TRADE = {
  dice: { module: 'dafuweng', event: 'diceBoard' },
  sands: { module: 'dafuweng', event: 'sands' },
  lingJian: { module: 'lingjian', event: 'lingJian' },
  xingHong: { module: 'xhmt', event: 'xingHong' },
} as const;
export type TradeName = keyof typeof TRADE;
const NAMES = Object.keys(TRADE) as TradeName[];

/** Runs one event, and no other. */
export async function runOnly(name: TradeName): Promise<void> {
  // For `sands` this ends `diceBoard`, begins `sands`, then ends `lingJian` and `xingHong`, one
  // after the other.
  for (const one of NAMES) await given(one === name ? 'calendar.begins' : 'calendar.ends', TRADE[one].event);
  await pass(100);
}

const board = (name: 'dice' | 'sands') => use(name === 'dice' ? 'FuWengCom' : 'SandsCom').I;
const summon = (name: 'lingJian' | 'xingHong') => use(name === 'lingJian' ? 'LingJianCom' : 'XingHongCom').I;
/**
 * As a type guard it narrows both branches, which lets `board` and `summon` take the name without
 * a cast.
 */
const isBoard = (name: TradeName): name is 'dice' | 'sands' => name === 'dice' || name === 'sands';

export async function openTrade(
  name: TradeName,
  window: 'shop' | 'partners' | 'rank',
  kind = EVENT_VIEW,
): Promise<void> {
  await open(TRADE[name].module);
  if (isBoard(name)) {
    const windows = board(name);
    if (window === 'shop') windows.showShop(ORDER);
    if (window === 'partners') windows.showFri(ORDER);
    if (window === 'rank') windows.showRank(ORDER, kind);
  } else if (window === 'rank') {
    // These rankings are modules of their own, and `kind` has no effect on them.
    await open(name === 'lingJian' ? 'lingjian_rank' : 'xhmt_rank');
  } else {
    const windows = summon(name);
    if (window === 'shop') windows.showShop();
    else windows.showFriendWin();
  }
  await pass(900);
  if (window === 'partners') await until(() => !sees('---'), 'the chat server has told of the partners');
}

export function closeTrade(name: TradeName): void {
  loader().closeWindowHandler(TRADE[name].module);
  if (isBoard(name)) {
    const windows = board(name);
    windows.destoryShop();
    windows.destoryFri();
    windows.destoryRank();
  } else {
    const windows = summon(name);
    windows.destroyShop();
    windows.delFriendWin();
  }
}
