import { toInt } from '@/config/archive/cells';
import { PassTables } from '../shared/pass/data/PassTables';

/** The tables of the ruined domain. */
export class RuinedDomainConfig extends PassTables {
  static readonly I = new RuinedDomainConfig();

  /** The length of its pass in days. */
  getzhanling_xls_time(): number {
    return toInt(this.get_hd_zhanling_data(1)?.time) || 0;
  }
}
