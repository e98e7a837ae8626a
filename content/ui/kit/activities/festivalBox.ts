import { box, gem, gilded } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { inlay, rays } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, type Drawing, draw, g, path, rect } from '#content/art/svg';
import { component, image, list, loader, nest, text } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { frames, label, picture, roundButton } from '..';

/**
 * The window of a festival box (`src/activities/festival/BoxWindow`): a rail with its tabs, the money at the top, and the
 * place of its pages. A package spreads `boxWindow` into its `xinghong_ui` and names `boxTab` as `boxTab`. Pages are as
 * large as `BOX_PAGE`; a wider screen has them in its middle.
 */

export const BOX_PAGE = [1036, 616] as const;

const WHOLE: Rect = [0, 0, 1280, 720];
const FILL = { relate: ['width', 'height'] } as const;
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/** The outline of the tabs: of a scroll, of a screen, or of a ribbon. */
export const TAB_SHAPES = {
  scroll: 'M12 4H176Q190 4 190 18V39Q190 53 176 53H12Q4 46 8 28.500Q4 11 12 4Z',
  screen: 'M6 4H172L190 20V53H22L6 39Z',
  ribbon: 'M6 4H176L190 28.500L176 53H6Z',
} as const;

const plate = (outline: string, tone: Material, isOn: boolean): Art =>
  draw(196, 57, (d) => {
    const [light, bright, middle, deep] = RAMPS[tone];
    const fill = isOn
      ? `0 ${light}, .2 ${bright}, .6 ${middle}, 1 ${deep}`
      : `0 ${INK.raised}, .5 ${deep}, 1 ${INK.night}`;
    d.add(
      path(outline, { fill: d.linear(fill), opacity: isOn ? 1 : 0.9 }),
      gilded(d, outline, isOn ? 3.2 : 1.6, isOn ? 1 : 0.6),
    );
  });

export const boxTab = (shape: keyof typeof TAB_SHAPES, tone: Material) =>
  component(
    [196, 60],
    {
      off: image([0, 1, 196, 57], picture(plate(TAB_SHAPES[shape], tone, false)), {}, { pages: { button: ['up'] } }),
      on: image(
        [0, 1, 196, 57],
        picture(plate(TAB_SHAPES[shape], tone, true)),
        {},
        { pages: { button: ['selected'] } },
      ),
      title: text(
        [14, 8, 138, 42],
        '',
        {
          size: 22,
          bold: true,
          color: '#e6def4',
          stroke: '#120a1e',
          strokeWidth: 4,
          valign: 'middle',
          keepsLine: true,
          ...centred,
        },
        { states: { button: { selected: { color: '#fffbe6' } } } },
      ),
    },
    { extension: 'button', button: { mode: 'radio', sound: 'ui1' }, controllers: { button: ['up', 'selected'] } },
  );

export const boxWindow = {
  bg1: loader(WHOLE, { fit: 'scaleNoBorder' }, { ...FILL, ...passive }),
  // It reaches as far as the longest screen.
  rail: loader([-400, 0, 618, 720], { fit: 'scaleFree' }, { ...passive, relate: ['center', 'height'] }),
  panels: nest([232, 92, ...BOX_PAGE], 'ui://common/empty', undefined, { relate: ['width', 'middle'] }),
  emblem: loader([8, 6, 200, 84], { fit: 'scale' }, passive),
  tabs: list([10, 96, 200, 516], { item: 'boxTab', scroll: 'vertical' }),
  title: label([236, 14, 380, 58], '', 'headline', { size: 36, autoSize: 'shrink' }),
  plate: loader([6, 620, 206, 64], { fit: 'scaleFree' }, passive),
  dates: label([14, 622, 190, 60], '', 'hint', { ...centred, wrap: true, color: '#ffe9c8' }),
  currencies: nest([630, 12, 560, 60], 'ui://common/currencyBar', frames.currencyBar, { relate: ['right', 'top'] }),
  btn_back: roundButton(1206, 12, 'back', { relate: ['right', 'top'] }),
} as const;

/** A land for the whole window; `dark` is how much of it lies in shadow for what stands on it. */
export function boxGround(options: SceneOptions, dark: number, more: (d: Drawing) => string = () => ''): Art {
  const scene = draw(1280, 720, (d) => paintScene(d, options));
  return draw(1280, 720, (d) => {
    const { night } = INK;
    const veil = d.linear(`0 ${night} ${dark}, .5 ${night} ${dark * 0.7}, 1 ${night} ${dark}`);
    d.add(inlay(scene, 0, 0), more(d), rect(0, 0, 1280, 720, 0, { fill: veil }));
  });
}

/** The rail behind the tabs, the plate of the dates, and the emblem over both. */
export const boxSkins = (tone: Material, trim: Material, emblem: string): Record<string, Art> => {
  const [, bright, middle, deep] = RAMPS[tone];
  return {
    'nbg1.png': draw(618, 720, (d) =>
      d.add(
        rect(0, 0, 618, 720, 0, { fill: d.linear(`0 ${INK.night} .98, .8 ${deep} .94, 1 ${INK.night} .9`, 0) }),
        circle(508, 44, 130, { fill: d.radial(`0 ${middle} .6, 1 ${middle} 0`) }),
        gilded(d, 'M616 -4V724', 2.6, 0.8),
      ),
    ),
    'nbg2_1.png': draw(206, 64, (d) => {
      const edge = box(3, 3, 200, 58, 10);
      d.add(path(edge, { fill: d.linear(`0 ${INK.deep} .9, 1 ${deep} .9`) }), gilded(d, edge, 1.6, 0.7));
    }),
    'cj_3.png': draw(200, 84, (d) => {
      const wing = `M100 66C70 84 30 76 8 50C40 58 62 50 84 34Z`;
      d.add(
        rays(d, 100, 42, 44, RAMPS[tone], 18),
        g(
          { fill: d.linear(`0 ${bright}, 1 ${deep}`) },
          path(wing),
          path(wing, { transform: 'matrix(-1 0 0 1 200 0)' }),
        ),
        paintedShape(d, emblem, { main: RAMPS[trim], trim: RAMPS[tone] }, 64, 6, 72),
        gem(d, 100, 80, 5, RAMPS[tone]),
      );
    }),
  };
};
