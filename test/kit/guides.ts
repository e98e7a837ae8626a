import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import type { UIComponent, UIObject, UIWindow } from '@/engine/ui';
import { stepRow } from '@/story/guide/guideLines';
import { pass, touch } from './scenes';
import { find } from './screen';

const ANYWHERE = { x: 640, y: 690 };
const MOST_ROUNDS = 120;

export const tapAnywhere = (): Promise<void> => touch(ANYWHERE);

/** The highlight row that the finger shows, with its window; null while there is no finger to see. */
function highlight() {
  const overlay = find('NGRegionShow') as UIWindow | null;
  if (!overlay?.contentPane?.visible) return null;
  const { newer1001, newerType } = use('NGManager').I;
  const row = LocalConfig.gaoliang[stepRow(newer1001, newerType)!.gaoliang]!;
  const tip: UIObject = overlay.contentPane.getChild<UIComponent>('finger')!.getChild('body')!;
  return { row, tip: tip.localToRoot(0, 0), window: Reflect.get(overlay, 'shown').window as UIWindow };
}

/** The paths of the current highlight that its window lacks. */
export function unresolvedPaths(): string[] {
  const { row, window } = highlight()!;
  return [row.Button, row.shou].filter((path) => !use('NGManager').I.searchWin(row, path, window, path === row.shou));
}

/** Taps where the finger points, and through whatever asks for a tap anywhere; returns the highlight rows on the way. */
export async function followGuide(isThere: () => unknown): Promise<number[]> {
  const rows: number[] = [];
  for (let round = 0; ; round++) {
    await pass(500);
    if (isThere()) return rows;
    if (round > MOST_ROUNDS) throw new Error(`The guide leads no further after the rows ${rows}`);
    const shown = highlight();
    if (shown) {
      if (unresolvedPaths().length > 0) throw new Error(`Row ${shown.row.id} lacks ${unresolvedPaths()}`);
      rows.push(shown.row.id);
      await touch(shown.tip);
    } else if (['NewGuildTalk', 'GuideWin', 'UnlockWin'].some((name) => find(name))) await tapAnywhere();
  }
}
