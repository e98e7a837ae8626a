/*
 * Registers the dungeon's screens under their class names, so that other code can get them by name
 * without importing them.
 */
import { type Provided, provide } from '@/core/registry';
import { CopySuccessWindow } from './CopySuccessWindow';
import { FuhuoTip } from './FuhuoTip';
import { GoBackFuWengPanel } from './GoBackFuWengPanel';
import { GoBackPanel } from './GoBackPanel';
import { MiWuEndUI } from './MiWuEndUI';
import { OfflineTip } from './OfflineTip';
import { ReviveWindow } from './ReviveWindow';
import { SettlementWindow } from './settlement/SettlementWindow';
import { WuGuangShenYuanTip } from './WuGuangShenYuanTip';
import { XhmtEndUI } from './XhmtEndUI';

/** The prompt of the fallen under the name of the gods' event, whose map shows the common one. */
class LingJianGoOut extends FuhuoTip {}

const classes = provide({
  CopySuccessWindow,
  FuhuoTip,
  GoBackFuWengPanel,
  GoBackPanel,
  LingJianGoOut,
  MiWuEndUI,
  OfflineTip,
  ReviveWindow,
  SettlementWindow,
  WuGuangShenYuanTip,
  XhmtEndUI,
});
/**
 * Derived from the object above, so a screen added there is known to the registry's types without
 * a second entry here.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
