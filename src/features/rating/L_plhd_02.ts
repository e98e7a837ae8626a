import { type Cell, toParts } from '@/config/archive/cells';
import { readColumns } from './readColumns';

export type ServicePopUpRow = Record<'id' | 'time' | 'switch' | 'wxswitch' | 'hwkg' | 'iswitch' | 'Bswitch', number> &
  Record<'kftp' | 'wxtp' | 'hwtp', Cell> & { tctj: string };

/** The settings of a customer-service pop-up. */
export class L_plhd_02 {
  /** Conditions that the server evaluates. */
  tctj: string[] = [];
  /** Above 1 the pop-up has a check box. */
  time = 0;
  /** Picture codes: ordinary channels, mini-game hosts, the overseas edition. */
  kftp: string[] = [];
  wxtp: string[] = [];
  hwtp = '';
  swtich = false;
  /** It may show inside mini-game hosts, overseas, on iOS, on the bilibili channel. */
  wxswitch = false;
  hwkg = false;
  iswitch = false;
  Bswitch = false;

  parse(row: ServicePopUpRow | undefined): this {
    const read = readColumns('plhd_02', row);
    this.tctj = toParts(read.text('tctj'));
    this.time = read.number('time');
    this.kftp = toParts(read.either('kftp'));
    this.wxtp = toParts(read.either('wxtp'));
    this.hwtp = read.either('hwtp');
    this.swtich = read.flag('switch');
    this.wxswitch = read.flag('wxswitch');
    this.hwkg = read.flag('hwkg');
    this.iswitch = read.flag('iswitch');
    this.Bswitch = read.flag('Bswitch');
    return this;
  }
}
