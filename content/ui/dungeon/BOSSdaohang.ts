/*
 * Defines the boss list package: a scrolling list of rows, each with a name, a status line and a
 * button, and a toggle that folds it. `BOSS_daohang` nests `rows` and `fold`, and the strings
 * given to `nest` and `item` repeat the keys of the package.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { socket, tray } from '#content/art/skillBar';
import { component, definePackage, image, list, nest } from '@/engine/ui/author';
import { button, label, picture } from '../kit';

const skull = (tones = RAMPS.ruby) => picture(mark('crowned-skull', 40, tones, RAMPS.gold));

/**
 * A check button keeps its state, so the two skulls sit in the same place and the `button`
 * controller picks one: ruby on 'up', steel on 'selected'.
 */
const fold = component(
  [60, 60],
  {
    socket: image([-6, -6, 72, 72], picture(socket(56))),
    open: image([10, 9, 40, 40], skull(), {}, { pages: { button: ['up'] } }),
    folded: image([10, 9, 40, 40], skull(RAMPS.steel), {}, { pages: { button: ['selected'] } }),
  },
  { extension: 'button', button: { mode: 'check' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * The height shows exactly two rows: 2 × 48 plus a gap of 2 makes 98. Further rows scroll.
 */
const rows = component([236, 98], {
  n3: list([0, 0, 236, 98], { item: 'bossRow', scroll: 'vertical', selection: 'none', lineGap: 2 }),
});

/** The bosses of a map. The list hangs under the minimap, clear of the fight and of the portal and retreat buttons. */
const bossList = definePackage('BOSSdaohang', {
  fold,
  rows,
  bossRow: component([236, 48], {
    plate: image([0, 0, 236, 48], picture(tray(236, 48, 12)), {}, { alpha: 0.85 }),
    n0: label([10, 0, 146, 25], '', 'gold', { size: 18, autoSize: 'shrink' }),
    n1: label([10, 22, 146, 25], '已出现', 'name', { size: 18, color: '#81ff49', strokeWidth: 3 }),
    n2: label([10, 22, 146, 25], '', 'name', { size: 18, color: '#ff9a8a', strokeWidth: 3 }),
    n3: button([156, 0, 78, 48], '前往'),
  }),
  BOSS_daohang: component([336, 124], {
    list: nest([0, -33, 236, 98], 'rows', rows),
    n0: nest([176, 64, 60, 60], 'fold', fold),
  }),
});
export default bossList;

/**
 * Adds the package to the engine's type map, so its name is known to the type checker.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    BOSSdaohang: typeof bossList;
  }
}
