import { box, gem, gilded } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { rays } from '#content/art/posters';
import { type Art, circle, type Drawing, draw, ellipse, g, path, rect } from '#content/art/svg';
import { component, list, loader, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { button, label, richLabel } from '..';

/**
 * The parts of a fourteen-day sheet (`src/activities/shared/signIn/SignInSheet`) and their pictures. A package names the
 * first `day` and lays out `days`, `last`, `time` and `total` itself.
 */

export const DAY = [136, 204] as const;
export const LAST_DAY = [236, 420] as const;
/** Where the reward lies in a cell of the list, with a margin for the light around it. */
const PRIZE: Rect = [18, 38, 100, 100];

const centred = { align: 'center', autoSize: 'shrink' } as const;
const passive = { touchable: false } as const;
const when = (state: 'locked' | 'claimable' | 'claimed') => ({ pages: { state: [state] } });
const states = { controllers: { state: ['locked', 'claimable', 'claimed'] } } as const;

interface CellOptions {
  /** Where the light is played, for the offsets that code gives it: the effect's box then lies around the reward. */
  glow?: readonly [x: number, y: number];
}

/** The offsets of the light are those of the profile. */
export const dayCell = ({ glow = [0, 0] }: CellOptions = {}) =>
  component(
    DAY,
    {
      ground: loader([0, 0, ...DAY], {}, passive),
      caption: label([8, 3, 120, 30], '', 'name', { size: 20, ...centred }),
      icon: loader(PRIZE, { fit: 'scale' }),
      glow: nest([PRIZE[0] - 4 - glow[0], PRIZE[1] - 4 - glow[1], 0, 0], 'ui://common/empty', undefined, passive),
      count: label([22, 110, 92, 28], '', 'number', { autoSize: 'shrink' }, passive),
      btn_claim: button([8, 142, 120, 60], '领取', 'gold', when('claimable')),
      waiting: label([8, 148, 120, 46], '待签到', 'hint', { size: 20, ...centred }, when('locked')),
      done: label([8, 148, 120, 46], '已领取', 'gold', { size: 20, ...centred }, when('claimed')),
      stamp: loader([34, 54, 68, 68], { fit: 'scale' }, { ...passive, ...when('claimed') }),
    },
    states,
  );

/** `whole` for a grand prize with a picture of its own. */
export const lastDayCell = ({ glow = [0, 0], whole = false }: CellOptions & { whole?: boolean } = {}) => {
  const prize: Rect = whole ? [10, 62, 216, 250] : [48, 130, 140, 140];
  return component(
    LAST_DAY,
    {
      ground: loader([0, 0, ...LAST_DAY], {}, passive),
      caption: label([28, 18, 180, 40], '', 'title', centred),
      icon: loader(prize, { fit: 'scale' }),
      glow: nest(
        [(whole ? 6 : 64) - glow[0], (whole ? 58 : 146) - glow[1], 0, 0],
        'ui://common/empty',
        undefined,
        passive,
      ),
      count: label([68, 278, 100, 34], '', 'gold', { ...centred, size: 26 }, passive),
      btn_claim: button([28, 328, 180, 72], '领取', 'gold', when('claimable')),
      waiting: label([28, 336, 180, 56], '待签到', 'hint', { size: 22, ...centred }, when('locked')),
      done: label([28, 336, 180, 56], '已领取', 'gold', centred, when('claimed')),
      stamp: loader([63, 142, 110, 110], { fit: 'scale' }, { ...passive, ...when('claimed') }),
    },
    states,
  );
};

export const dayList = (at: Rect) =>
  list(at, { item: 'day', layout: 'flowRow', lineGap: 8, columnGap: 8, selection: 'none' });

/** The texts above the sheet: the time left, and the days signed in on. */
export const signInTexts = (x: number, y: number, width: number) => ({
  time: richLabel([x, y, width / 2 + 40, 40], '', 'name', { autoSize: 'shrink' }),
  total: richLabel([x + width / 2 + 40, y, width / 2 - 40, 40], '', 'name', { align: 'right', autoSize: 'shrink' }),
});

const card = (d: Drawing, [, bright, middle, deep]: readonly string[], inner: string): string =>
  g(
    { 'clip-path': d.clip(rect(2, 2, d.w - 4, d.h - 4, 12)) },
    rect(0, 0, d.w, d.h, 0, { fill: d.linear(`0 ${middle}, .4 ${deep}, 1 ${INK.night}`) }),
    rect(0, 0, d.w, 36, 0, { fill: d.linear(`0 ${bright} .55, 1 ${middle} .1`) }),
    inner,
  );

export const dayGround = (tone: Material): Art =>
  draw(DAY[0], DAY[1], (d) => {
    const tones = RAMPS[tone];
    const light = circle(68, 88, 70, { fill: d.radial(`0 ${tones[1]} .55, 1 ${tones[2]} 0`) });
    d.add(card(d, tones, light), gilded(d, box(2, 2, d.w - 4, d.h - 4, 12), 2.4));
  });

/** A niche in a ray of light, with the sign of the feast on top. */
export const lastDayGround = (tone: Material, shape: string, metal: Material = 'gold'): Art =>
  draw(LAST_DAY[0], LAST_DAY[1], (d) => {
    const tones = RAMPS[tone];
    const light = rays(d, 118, 200, 170, tones, 16);
    const pedestal = ellipse(118, 306, 92, 15, { fill: d.linear(`0 ${tones[1]} .7, 1 ${tones[3]} 0`) });
    d.add(
      card(d, tones, light + pedestal),
      g({ opacity: 0.9 }, paintedShape(d, shape, { main: RAMPS[metal], trim: RAMPS.ruby }, 92, 62, 52)),
      gilded(d, box(3, 3, d.w - 6, d.h - 6, 14), 4.4),
      gem(d, 118, 4, 8, RAMPS.ruby),
      gem(d, 118, d.h - 5, 8, tones),
    );
  });

/** The seal on a reward that is taken. */
export const seal = (tone: Material, size = 110): Art =>
  draw(size, size, (d) => {
    const [r, [, bright, middle, deep]] = [size / 2, RAMPS[tone]];
    const tick = `M${r * 0.52} ${r * 1.02}L${r * 0.88} ${r * 1.4}L${r * 1.5} ${r * 0.66}`;
    const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
    d.add(
      circle(r, r, r * 0.92, { fill: d.radial(`0 ${bright}, .7 ${middle}, 1 ${deep}`), opacity: 0.94 }),
      circle(r, r, r * 0.74, { fill: 'none', stroke: deep, 'stroke-width': r * 0.06, opacity: 0.8 }),
      path(tick, { ...line, stroke: deep, 'stroke-width': r * 0.34 }),
      path(tick, { ...line, stroke: '#fffbe6', 'stroke-width': r * 0.2 }),
    );
  });
