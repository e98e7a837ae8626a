import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const BUFF_CELL = view('common', 'buffCell');
export type BuffCell = ShownBy<typeof BUFF_CELL>;

/** A blessing or curse: its row of the buff table, and the texts to show for it. */
export interface BuffEntry {
  buff: Cell;
  name: string;
  explain: string;
}

/** A window, which holds the pictures. */
interface Skins {
  loadUIPng(folder: string, name: string): string;
}

/** Draws the frame and the icon of a buff; an unknown one leaves the cell empty. */
export function drawBuff({ m_buff: frame, m_icon_1: icon }: BuffCell, buff: Cell | undefined, skins: Skins): void {
  const row = buff === undefined ? undefined : LocalConfig.buff[buff];
  frame.url = row ? skins.loadUIPng('dixiacheng_fuben', `buff_${row.type}`) : '';
  icon.url = row ? skins.loadUIPng('dixiacheng_fuben_icon_s', `tb${row.icon}`) : '';
}
