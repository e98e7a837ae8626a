import type { UILoader, UIText } from '@/engine/ui';
import { character } from '../shared/party';

interface MemberCell {
  m_head: UILoader;
  m_frame: UILoader;
  m_element: UILoader;
  m_level: UIText;
}

/** Shows a character in a cell, or nobody for 0. `picture` gives the address of a picture of the line-up. */
export function drawMember(cell: MemberCell, id: number, picture: (name: string) => string): void {
  const member = id ? character(id)[0] : undefined;
  cell.m_head.url = member ? picture(member.wornHead) : '';
  cell.m_frame.url = member ? picture(member.frame) : '';
  cell.m_element.url = member ? picture(member.element) : '';
  cell.m_level.text = member ? `Lv.${member.level}` : '';
}
