/*
 * Builds two registries of windows, one for each board, from a single description. Each table maps
 * the same roles to that board's window names, windowsOf turns the roles into methods that open,
 * hide, destroy or look up a window, and registryOf adds the lobby and two questions about held
 * windows. Both classes therefore offer the same methods, and code written against BoardCom works
 * with either. At load time the classes are handed to the registry, where other modules can get
 * them by name.
 */
import { App } from '@/core/App';
import type { AnswerOf } from '@/core/net/messages';
import { provide } from '@/core/registry';
import type { Callback } from '@/engine/events';
import { destroys, destroysAll, gets, hides, holding, opens, shows } from '@/ui/loader/shortcuts/shortcut';

/**
 * Aliases for the two fixed sorting orders below; the other windows take theirs from the caller.
 */
const { FUI_LAYER_TIPS: TIP, FUI_LAYER_ALERT: ALERT } = App;
/** The opener gives the sorting order. */
const onOrder = { order: (order: number) => order, args: (_order: number): [] => [] };

/** The window from which all others are opened; the module loader makes it. */
interface Lobby {
  mShow(): void;
  mHide(): void;
}

/** Title, text, text of the check box, then each button's text and callback, what closing does, and the receiver. */
type DiceTip = [
  title: string,
  text: string,
  check: string,
  left: string,
  leftTapped: Callback,
  right: string,
  rightTapped: Callback,
  closed: Callback,
  owner: object,
];

/**
 * The keys are the roles windowsOf relies on, so a key added or renamed here needs the same change
 * in SANDS_WINDOWS. The values are window names and are used exactly as written.
 */
const DICE_WINDOWS = {
  board: 'DafuwengWin',
  difficulty: 'FuWengNandu',
  fight: 'DaFunWengFightSub',
  blessings: 'DaFunWengBuffSub',
  curses: 'FuWengCurse',
  wayShop: 'DafuwengShopSub',
  bag: 'DafuwengBagSub',
  result: 'DafuwengSettleSub',
  question: 'DaFuWengPopSub',
  lines: 'FuWengTips_sel1',
  choice: 'FuWengTips_sel2',
  characters: 'FuWengSelectCharacter',
  fightResult: 'FuWengSettlement',
  dice: 'DiceLack',
  partners: 'FuWengFriMain',
  pass: 'FuWengZhanling',
  passOffer: 'FuWengZhanlingBuy',
  shop: 'FuWengShop',
  rank: 'FuWengRankWin',
  rankRewards: 'FuWengRankRewardTip',
  rankGifts: 'FuWengRankGift',
} as const;

/**
 * Has the same keys as DICE_WINDOWS. A missing one would fail to compile where windowsOf reads it.
 */
const SANDS_WINDOWS = {
  board: 'SandsWin',
  difficulty: 'SandsNandu',
  fight: 'SandsFightSub',
  blessings: 'SandsBuffSub',
  curses: 'SandsCurse',
  wayShop: 'SandsShopSub',
  bag: 'SandsBagSub',
  result: 'SandsSettleSub',
  question: 'SandsPopSub',
  lines: 'SandsTips_sel1',
  choice: 'SandsTips_sel2',
  characters: 'SandsSelectCharacter',
  fightResult: 'SandsSettlement',
  dice: 'SandsDiceLack',
  partners: 'SandsFriMain',
  pass: 'SandsZhanling',
  passOffer: 'SandsZhanlingBuy',
  shop: 'SandsShop',
  rank: 'SandsRankWin',
  rankRewards: 'SandsRankRewardTip',
  rankGifts: 'SandsRankGift',
} as const;

/** The windows of a board but for its lobby. Those that outlive the lobby are closed by their openers. */
const windowsOf = (of: typeof DICE_WINDOWS | typeof SANDS_WINDOWS) =>
  holding({
    getDafuwengWin: gets(of.board),
    showDaFuWeng: opens({ window: of.board, ...onOrder, calls: ['mShow'] }),
    hideDaFuWeng: hides(of.board),
    destoryDaFuWeng: destroys(of.board),
    getDafuwengNandu: gets(of.difficulty),
    showFuWengNandu: opens({ window: of.difficulty, ...onOrder }),
    hideFuWengNandu: hides(of.difficulty),
    showDaFuWengFightSub: opens({
      window: of.fight,
      order: ALERT,
      calls: ['initModule', 'initEvent', 'show'],
      // The caller passes a bare number, and the window receives it wrapped in an object.
      args: (type: 1 | 2 | 3) => [{ type }],
    }),
    hideDaFuWengFightSub: hides(of.fight),
    showDaFuWengBuffSub: opens({ window: of.blessings, order: ALERT }),
    hideDaFuWengBuffSub: hides(of.blessings),
    isBlessing: shows(of.blessings),
    /** `kind` 0 lists the rotation, 1 the curses of the final boss. */
    showFuWengCurse: opens({
      window: of.curses,
      // order and args are given the same parameters: one picks the sorting order, the other what
      // the window gets. The second parameter is unused here but declared, so that both agree on
      // the signature.
      order: (order: number, _kind?: 0 | 1) => order,
      calls: ['initEvent', 'show', 'refreshView'],
      // Leaving out the kind gives 0, the rotation.
      args: (_order: number, kind: 0 | 1 = 0) => [kind],
    }),
    hideFuWengCurse: hides(of.curses),
    showFuwengShopSub: opens({ window: of.wayShop, order: TIP }),
    hideFuwengShopSube: hides(of.wayShop),
    showDafuwengBagSub: opens({ window: of.bag, order: ALERT }),
    hideDafuwengBagSub: hides(of.bag),
    showdafuwengSettleSub: opens({ window: of.result, order: ALERT }),
    hidedafuwengSettleSub: hides(of.result),
    showDaFuWengPopSub: opens({
      window: of.question,
      order: ALERT,
      calls: ['initCom', 'initEvent', 'show'],
      endsWithOpener: true,
    }),
    hideDaFuWengPopSub: hides(of.question),
    showMessage_1sel: opens({
      window: of.lines,
      order: ALERT,
      calls: ['showMessage', 'initEvent', 'show'],
      sound: true,
    }),
    delPortalTip1: destroys(of.lines),
    showMessage_2sel: opens({
      window: of.choice,
      order: ALERT,
      calls: ['showMessage', 'initEvent', 'show'],
      sound: true,
    }),
    delPortalTip2: destroys(of.choice),
    openCharacter: opens({
      window: of.characters,
      order: TIP,
      calls: ['setData', 'initEvent', 'show'],
      endsWithOpener: true,
    }),
    destoryCharacter: destroys(of.characters),
    showFri: opens({ window: of.partners, ...onOrder, calls: ['mStart'] }),
    destoryFri: destroys(of.partners),
    showZhanling: opens({ window: of.pass, ...onOrder }),
    destoryZhanling: destroys(of.pass),
    showZhanlingBuyWin: opens({
      window: of.passOffer,
      order: ALERT,
      calls: ['initModule', 'initEvent', 'show'],
      // The caller has no say in these values; every opening through this method starts from the
      // same ones.
      args: () => [{ isVIP: false, cycle: 1 }],
      outlives: true,
    }),
    destroyZhanlingBuyWin: destroys(of.passOffer),
    showShop: opens({ window: of.shop, ...onOrder }),
    destoryShop: destroys(of.shop),
    showRank: opens({
      window: of.rank,
      order: (order: number, _rankType: number) => order,
      calls: ['setData', (window: { mShow(): void }) => window.mShow()],
      // The rank type travels in an object, and the order is left out. A call showRank(5, 2) gives
      // order 5 and the argument { rankType: 2 }.
      args: (_order: number, rankType: number) => [{ rankType }],
    }),
    destoryRank: destroys(of.rank),
    showRankReward: opens({
      window: of.rankRewards,
      ...onOrder,
      calls: ['initEvent', 'setData', 'show'],
      outlives: true,
    }),
    destoryRankReward: destroys(of.rankRewards),
    showRankGift: opens({ window: of.rankGifts, ...onOrder, calls: ['mShow'], outlives: true }),
    destoryRankGift: destroys(of.rankGifts),
    showDiceTip: opens({
      window: of.dice,
      order: (order: number, ..._tip: DiceTip) => order,
      calls: ['mShow'],
      // Everything after the order is passed on in the sequence DiceTip lays down, so a change to
      // that tuple touches the callers and the window alike.
      args: (_order: number, ...tip: DiceTip) => tip,
    }),
    hideDiceTip: hides(of.dice),
    destoryDiceTip: destroys(of.dice),
    showSettlement: opens({
      window: of.fightResult,
      order: TIP,
      calls: ['mShow'],
      // Can be opened without a result, in which case the window is given null.
      args: (result: AnswerOf<12913> | null = null) => [result],
      outlives: true,
      endsMap: true,
    }),
    hideSettlement: destroys(of.fightResult),
    destoryAll: destroysAll(),
  });

/**
 * Each call creates a separate class on its own windowsOf base, so the two boards don't share a
 * class, though they share this code.
 */
const registryOf = (of: typeof DICE_WINDOWS | typeof SANDS_WINDOWS) =>
  class extends windowsOf(of) {
    /**
     * Null until setMainWin is called and again after destoryMainWin. In between, the lobby is
     * only borrowed.
     */
    private lobby: Lobby | null = null;

    setMainWin(lobby: Lobby): void {
      this.lobby = lobby;
    }

    showMainWin(): void {
      // Does nothing while there is no lobby, so it may be called before setMainWin or after
      // destoryMainWin.
      this.lobby?.mShow();
    }

    hideMainWin(): void {
      this.lobby?.mHide();
    }

    /** The module loader destroys it. */
    destoryMainWin(): void {
      // Only the reference is dropped, which turns later show and hide calls into no-ops.
      this.lobby = null;
    }

    /** The player doesn't want to hear of missing dice again. */
    getDiceTipSelect(): boolean {
      // The answer is read from the check box of the held window. With no such window it is false,
      // so the choice isn't remembered here once the window is gone.
      return Boolean(this.held.get(of.dice)?.getSelectButtonState());
    }

    /** The result of a fight is there. */
    settleIsShow(): boolean {
      // The comparison is strict, so it counts on held giving null, not undefined, for an absent
      // window.
      return this.held.get(of.fightResult) !== null;
    }
  };

export class FuWengCom extends registryOf(DICE_WINDOWS) {
  /**
   * The shared instance, created as soon as the module loads.
   */
  static readonly I = new FuWengCom();
}

export class SandsCom extends registryOf(SANDS_WINDOWS) {
  /**
   * Separate from the instance of FuWengCom, with a lobby of its own.
   */
  static readonly I = new SandsCom();
}

export type BoardCom = FuWengCom | SandsCom;

// Declared by name: the types of their base class are made from the registry, so `Provided` would be circular.
provide({ FuWengCom, SandsCom });
/**
 * Adds both names to the registry's type, so that looking them up there is typed. It has no effect
 * at run time; the call to provide above does the actual registering.
 */
declare module '@/core/registry' {
  interface Registry {
    FuWengCom: typeof FuWengCom;
    SandsCom: typeof SandsCom;
  }
}
