/*
 * Hands the campaign's windows, managers and plot classes to the registry in one object, keyed by
 * class name, and adds the same names to the registry's type.
 */
import { type Provided, provide } from '@/core/registry';
import { ZhanYiUi } from './chapter/ZhanYiUi';
import { ZhanYiUiTip } from './chapter/ZhanYiUiTip';
import { ZhanyiSuccessWin } from './chapter/ZhanyiSuccessWin';
import { ZhanYiPortalManager } from './map/ZhanYiPortalManager';
import { ZhanYiWinManager } from './map/ZhanYiWinManager';
import { ZhanyiEventTip } from './map/ZhanyiEventTip';
import { NewZhanyiNpc } from './plot/NewZhanyiNpc';
import { ZhanYiPlot } from './plot/ZhanYiPlot';
import { ZTJnPanel } from './skills/ZTJnPanel';

const classes = provide({
  NewZhanyiNpc,
  ZhanYiPlot,
  ZhanYiPortalManager,
  ZhanYiUi,
  ZhanYiUiTip,
  ZhanYiWinManager,
  ZhanyiEventTip,
  ZhanyiSuccessWin,
  ZTJnPanel,
});
/**
 * Merges with the existing interface; being derived from classes, it follows each change to that
 * object.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
