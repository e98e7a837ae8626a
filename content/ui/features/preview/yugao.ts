/*
 * Shows a banner that announces a coming feature, with a time line laid over its lower edge, and
 * paints three such banners, each with two character figures before a landscape.
 */
import { RAMPS } from '#content/art/palette';
import { inlay, isle, poster, rays } from '#content/art/posters';
import type { SceneOptions } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { label, ribbon, screen, shade } from '#content/ui/kit';
import { definePackage, loader } from '@/engine/ui/author';

const BANNER = [960, 520] as const;

/** The preview of the next feature. */
const preview = definePackage('yugao', {
  yugao: screen({
    mask: shade(),
    banner: loader([160, 100, ...BANNER], { fit: 'scaleFree' }),
    ribbon: ribbon([440, 64, 400]),
    heading: label([500, 74, 280, 48], '新玩法预告', 'title', { align: 'center', autoSize: 'shrink' }),
    txt_time: label([200, 522, 880, 60], '', 'headline', { align: 'center', autoSize: 'shrink' }),
    hint: label([440, 640, 400, 36], '点击空白处关闭', 'hint', { align: 'center' }),
  }),
});
export default preview;

const figures = characterFigures('{}', 460, 644);
/**
 * The castle comes before `...land`, so a landscape may bring its own. The figures are 460 wide
 * and overrun the banner evenly: the left one starts at -50, and the right one ends at 550 + 460 =
 * 1010, 50 past the width of 960.
 */
const banner = (land: SceneOptions, left: number, right: number) =>
  poster(BANNER, { castle: [0.5, 0.6, 0.26], ...land }, 'bottom', (d) =>
    [
      rays(d, 480, 230, 330, RAMPS.gold),
      isle(d, 370, 110, 34),
      inlay(figures[left]!, -50, 20),
      inlay(figures[right]!, 550, 20),
    ].join(''),
  );

export const skins = {
  'yg_1.png': banner({ mood: 'abyss', seed: 12 }, 35, 15),
  'yg_2.png': banner({ mood: 'frost', seed: 21 }, 38, 13),
  'yg_3.png': banner({ mood: 'sands', seed: 5 }, 30, 23),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    yugao: typeof preview;
  }
}
