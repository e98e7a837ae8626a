import { type Cell, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import { AType1 } from '@/core/attributes/AType1';
import { AttributeType } from '@/core/attributes/AttributeType';
import { attributes } from '@/core/attributes/entries';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent, UIText } from '@/engine/ui';
import { itemRow } from '@/ui/widgets';

const NAME_FIRST = 2;
const LINE_HEIGHT = 26;

export interface Line {
  text: string;
  color?: number | string;
}

/** The text fields of a block that are named by a prefix and a number from 1. */
export function linesOf(block: UIComponent, prefix = 'line'): UIText[] {
  const lines: UIText[] = [];
  for (;;) {
    const line = block.getChild<UIText>(prefix + (lines.length + 1));
    if (!line) return lines;
    lines.push(line);
  }
}

/** Fills the fields from the first on, and hides those that are left over. */
export function writeLines(fields: readonly UIText[], lines: readonly (string | Line)[]): void {
  for (const [i, field] of fields.entries()) {
    const given = lines[i] ?? '';
    const { text, color }: Line = typeof given === 'string' ? { text: given } : given;
    field.text = text;
    field.visible = text !== '';
    if (color !== undefined) field.color = color;
  }
}

/** Fills a block of a title and lines, which ends below the last line that has a text. */
export function writeBlock(block: UIComponent, lines: readonly (string | Line)[]): void {
  const fields = linesOf(block);
  writeLines(fields, lines);
  block.height = (fields.findLast((field) => field.visible) ?? fields[0]!).y + LINE_HEIGHT;
}

export const activeColor = (isActive: boolean): number => (isActive ? ColorConst.G : ColorConst.Color12);

/** The row's special attributes, or the text for none. */
export function specialLines(row: L_Item, quality = 0): string[] {
  const lines = attributes(row.attributealltype).map(([id, value]) => AType1.getTypeAttr(id, value, quality));
  return lines[0] ? lines : [gettext('无')];
}

/** The first `most` pieces of the row's combination, green where they are worn; null without a combination row. */
export function combinationOf(row: L_Item, most: number) {
  const combination = LocalConfig.mZuhe[row.t3];
  if (!combination) return null;
  const pieces = toParts(combination.need_goods)
    .slice(0, most)
    .map((id) => ({ name: itemRow(id)?.name ?? '', isWorn: GameService.bag.getWearingCountByEntry(id) > 0 }));
  const worn = pieces.filter(({ name, isWorn }) => name && isWorn).length;
  return {
    ...combination,
    worn,
    names: pieces.map(({ name, isWorn }): Line => ({ text: name, color: activeColor(isWorn) })),
    effects: (needed: Cell, entries: string) =>
      attributes(entries).map(
        ([id, value]): Line => ({
          text: AttributeType.getTypeAttr(id, value, NAME_FIRST),
          color: activeColor(worn >= Number(needed)),
        }),
      ),
  };
}
