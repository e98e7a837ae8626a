/*
 * Lays out a list of bosses with a button beside it to fold the list. The outer component nests
 * `rows` and `fold`, and `rows` fills its list with copies of `bossRow`, found by that string. The
 * key and the string must therefore change together.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { socket, tray } from '#content/art/skillBar';
import { component, definePackage, image, list, nest } from '@/engine/ui/author';
import { button, label, picture } from './kit';

const skull = (tones = RAMPS.ruby) => picture(mark('crowned-skull', 40, tones, RAMPS.gold));

/**
 * The socket names no page and stays in both states, while the two skulls share one place and swap
 * with the check button: ruby for `up`, steel for `selected`.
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
 * Two rows of 62 and their gap of 4 take 128 of the 140 pixels; further bosses are reached by
 * scrolling.
 */
const rows = component([300, 140], {
  n3: list([0, 0, 300, 140], { item: 'bossRow', scroll: 'vertical', selection: 'none', lineGap: 4 }),
});

/** The bosses of a map. It stands at the right edge and leaves room there for the HUD's portal and retreat buttons. */
const bossList = definePackage('BOSSdaohang', {
  fold,
  rows,
  bossRow: component([300, 62], {
    plate: image([0, 0, 300, 62], picture(tray(300, 62, 12))),
    n0: label([12, 4, 184, 28], '', 'gold', { size: 19, autoSize: 'shrink' }),
    n1: label([12, 32, 184, 26], '已出现', 'name', { size: 18, color: '#81ff49', strokeWidth: 3 }),
    n2: label([12, 32, 184, 26], '', 'name', { size: 18, color: '#ff9a8a', strokeWidth: 3 }),
    n3: button([198, 5, 98, 52], '前往'),
  }),
  BOSS_daohang: component([472, 140], {
    list: nest([0, 0, 300, 140], 'rows', rows),
    n0: nest([306, 0, 60, 60], 'fold', fold),
  }),
});
export default bossList;

declare module '@/engine/ui/view' {
  interface UIPackages {
    BOSSdaohang: typeof bossList;
  }
}
