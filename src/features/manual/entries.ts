import { toParts } from '@/config/archive/cells';
import type { GoodsRow } from '@/config/tables/rows';
import { gettext } from '@/core/text/GetTextUtil';

/** An item of the collection; `jihuo` is 1 once it is activated. */
export type Entry = GoodsRow & { jihuo: 0 | 1 };

/** The server lists the activated ids as keys or as values. */
export function entriesOf(items: readonly GoodsRow[], activated: object | null | undefined): Entry[] {
  const ids = new Set(
    Object.entries(activated ?? {})
      .flat()
      .map(Number),
  );
  return items.map((item) => ({ ...item, id: Number(item.id), jihuo: ids.has(Number(item.id)) ? 1 : 0 }));
}

/** By `sort`, but the applied look first. */
export const inOrder = (entries: readonly Entry[], look: number): Entry[] =>
  [...entries].sort((a, b) => Number(b.id === look) - Number(a.id === look) || Number(a.sort) - Number(b.sort));

export const hasLook = ({ tujian }: Entry): boolean => Number(toParts(tujian)[1]) === 0;

/** What the detail pane says; an item that isn't activated gives away only where it is found. */
export function detailTexts({ jihuo, name, jieshu, des, des2, des5 }: Entry) {
  const masked = (text: string) => (jihuo ? text : '？'.repeat(text.length));
  // Translations write the colon in their own way.
  const skillName = des5 ? gettext('技能名称：{0}', des5.replace(/^.*?(：|: )/, '')) : gettext('技能名称：无');
  return {
    name: jihuo ? name : '？？？',
    level: jieshu ? `LV：${jihuo ? jieshu : '？？'}` : '',
    description: des ? gettext('物品描述：{0}', masked(des)) : gettext('物品描述：无'),
    skillName: jihuo ? skillName : gettext('技能名称：？？'),
    skill: des2 ? gettext('技能描述：{0}', masked(des2)) : gettext('技能描述：无'),
  };
}
