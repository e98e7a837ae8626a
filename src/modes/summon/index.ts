import { type Provided, provide } from '@/core/registry';
import { LingJianData } from './data/LingJianData';
import { S_ljzc_12770, S_xhmt_12570 } from './data/records';
import { L_ljzc_tiaozhan, L_ljzc_zd, L_xhmt_tiaozhan, L_xhmt_zd } from './data/rows';
import { XingHongData } from './data/XingHongData';
import { LingJianCom } from './LingJianCom';
import { LingJianConst } from './LingJianConst';
import { XingHongCom } from './XingHongCom';
import { XingHongConst } from './XingHongConst';
import './summonMessages';

const classes = provide({
  L_ljzc_tiaozhan,
  L_ljzc_zd,
  L_xhmt_tiaozhan,
  L_xhmt_zd,
  LingJianCom,
  LingJianConst,
  LingJianData,
  S_ljzc_12770,
  S_xhmt_12570,
  XingHongCom,
  XingHongConst,
  XingHongData,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
