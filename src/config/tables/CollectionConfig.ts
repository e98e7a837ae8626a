import { GetTextUtil } from '@/core/text/GetTextUtil';
import type { Table } from '../archive/store';
import { showTip } from './tip';

export interface CollectionRow {
  id: number;
  name: string;
  png: string;
  /** 0 hides it; a second 0 locks it: shown;open */
  open: string;
  /** Tells why it is locked. */
  txt: string;
}

/** Categories of the collection manual. */
export class CollectionConfig {
  private collectionData?: Table<CollectionRow>;

  parseTujian(table: Table<CollectionRow>): void {
    this.collectionData = table;
  }

  getTujianData(): Table<CollectionRow> | undefined {
    if (!this.collectionData) showTip(GetTextUtil.gettext('tujian表数据为空！'));
    return this.collectionData;
  }
}
