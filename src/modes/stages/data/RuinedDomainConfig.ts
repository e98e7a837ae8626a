import { toInt } from '@/config/archive/cells';
import { use } from '@/core/registry';
import { withPassTables } from '../../shared/pass/data/PassTables';
import { named } from './named';
import { StageTables } from './StageTables';

/** The tables of the ruined domain. */
export class RuinedDomainConfig extends named(withPassTables(StageTables), { stage: 'RDomain' }) {
  static readonly I = new RuinedDomainConfig();

  /** The length of its pass in days. */
  getzhanling_xls_time(): number {
    return toInt(this.get_hd_zhanling_data(1)?.time) || 0;
  }

  protected override chosenCurses(): readonly number[] {
    return use('RuinedDomainData').I.S_13403_buff();
  }
}
