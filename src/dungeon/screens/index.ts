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

const classes = provide({
  CopySuccessWindow,
  FuhuoTip,
  GoBackFuWengPanel,
  GoBackPanel,
  MiWuEndUI,
  OfflineTip,
  ReviveWindow,
  SettlementWindow,
  WuGuangShenYuanTip,
  XhmtEndUI,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
