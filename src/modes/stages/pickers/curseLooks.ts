import { LocalConfig } from '@/config/archive/LocalConfig';
import type { UILoader } from '@/engine/ui';
import type { CurseRow } from '../data/rows';

/** Shows what a curse is in a fight: frame and icon, and the row of the buff. Without one the icon stays empty. */
export function drawCurse(
  { m_buff: frame, m_icon_1: icon }: { m_buff: UILoader; m_icon_1: UILoader },
  curse: CurseRow | undefined,
  skins: { loadUIPng(folder: string, name: string): string },
) {
  const buff = curse && LocalConfig.buff[curse.buff_id];
  frame.url = skins.loadUIPng('dixiacheng_fuben', 'buff_3');
  icon.url = buff ? skins.loadUIPng('dixiacheng_fuben_icon_s', `tb${buff.icon}`) : '';
  return buff;
}
