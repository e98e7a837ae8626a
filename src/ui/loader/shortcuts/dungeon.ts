import { App } from '@/core/App';
import type { HeldWindows } from '../HeldWindows';
import { destroys, hides, opens, shows, tells } from './shortcut';

const { FUI_LAYER_TIPS, FUI_LAYER_ALERT, FUI_LAYER_LOADING } = App;

/** The pop-ups of places and events on the map. */
const event = { order: FUI_LAYER_ALERT, calls: ['initEvent', 'setData', 'show'], sound: true } as const;

/** What lies over the dungeon HUD: deaths, ends, ways out, covers and the events on the map. */
export const dungeon = {
  /** Asks the dead player to go on or to give up. */
  showFuhuo: opens({ window: 'FuhuoTip', order: FUI_LAYER_TIPS, calls: ['initEvent', 'show'] }),
  hideFuhuo: hides('FuhuoTip'),
  isFuhuoTipAct: shows('FuhuoTip'),
  /** The defeat, with ways to get stronger. */
  showDieRevive: opens({ window: 'ReviveWindow', order: FUI_LAYER_TIPS, calls: ['initEvent', 'show'] }),
  hideDieRevive: hides('ReviveWindow', 'FuhuoTip'),
  /** The end of a run, with what the server says of it. */
  showSettlement: opens({ window: 'SettlementWindow', order: FUI_LAYER_TIPS, calls: ['mShow'], endsMap: true }),
  hideSettlement: destroys('SettlementWindow'),
  isSettlementAct: shows('SettlementWindow'),
  showCopySuccess: opens({
    window: 'CopySuccessWindow',
    order: FUI_LAYER_TIPS,
    calls: ['setData', 'initEvent', 'show'],
  }),
  hideCopySuccess: destroys('CopySuccessWindow'),

  /** The way back to the city; 1 after a passed layer of the endless mode. */
  showGoBack: opens({
    window: 'GoBackPanel',
    order: FUI_LAYER_TIPS,
    calls: ['setData', 'initEvent', 'show'],
  }),
  hideGoBack: tells('GoBackPanel', 'clickCloseHandler'),
  showGoBackFuWeng: opens({
    window: 'GoBackFuWengPanel',
    order: FUI_LAYER_TIPS,
    calls: ['setData', 'initEvent', 'show'],
    args: (mission: { nowNum?: number; needNum?: number; text?: string } = {}) => [mission],
  }),
  hideGoBackFuWeng: tells('GoBackFuWengPanel', 'clickCloseHandler'),

  /** Covers the screen while a newcomer's first battle opens. */
  openMaskTop: opens({ window: 'MaskTop', order: FUI_LAYER_TIPS, calls: ['showWin', 'show'] }),
  hideMaskTop: destroys('MaskTop'),
  /** Covers the screen while a portal carries the player on. */
  openPortalMask: opens({ window: 'PortalLoadMask', order: FUI_LAYER_LOADING, calls: ['showWin', 'show'] }),
  hidePortalMask: tells('PortalLoadMask', 'hideWin'),

  closeBossHpBuffPanel: (held: HeldWindows, _bossId?: number, _force?: boolean) => held.hide('BossHpPanel'),
  destroyBossHpBuffPanel: destroys('BossHpPanel'),
  closeStatisticsHurtPanel: hides('StatisticsHurtPanel'),
  hideBossSkillPanel: hides('BossSkillPanel'),
  hideBoss: hides('BossListPanel'),

  /** The gain of an element; the battle waits meanwhile. */
  showNewAttribute: opens({
    window: 'NewShuxingTip',
    order: FUI_LAYER_TIPS,
    calls: ['setData', 'initEvent', 'show'],
    args: (element: unknown, title: string = '') => [element, title],
    sound: true,
  }),

  showDxcJitanTip: opens({
    window: 'DungeonsJitanTip',
    ...event,
    args: (
      offer: unknown,
      event: number = 0,
      left: number = -1,
      key: number | string = -1,
      selected: number = 0,
      zoom: boolean = true,
    ) => [offer, event, left, key, selected, zoom],
  }),
  hideDxcJitanTip: hides('DungeonsJitanTip'),
  showDxRoutineTip: opens({ window: 'DungeonsRoutineTip', ...event, zoomsAgain: true }),
  hideDxcRoutineTip: hides('DungeonsRoutineTip'),
  showDxGujitan: opens({ window: 'DungeonsGujitan', ...event, zoomsAgain: true }),
  hideDxcGujitan: hides('DungeonsGujitan'),
  /** A prophecy by its index: the id of its place less 1. */
  showDxcYuyanTip: opens({ window: 'DungeonsYuyanTip', ...event }),
  hideDxcYuyan: hides('DungeonsYuyanTip'),
  showEventSelectPanel: opens({ window: 'DungeonsEventSelectWin', ...event }),
  hideEventSelectPanel: hides('DungeonsEventSelectWin'),
  showEventEndPanel: opens({ window: 'DungeonsEventEndWin', ...event }),
  hideEventEndPanel: hides('DungeonsEventEndWin'),
};
