import { XING_HONG } from './profiles';
import { SummonCom } from './SummonCom';

/** The windows of the event of the crimson abyss. */
export class XingHongCom extends SummonCom {
  static readonly I = new XingHongCom(XING_HONG);
}
