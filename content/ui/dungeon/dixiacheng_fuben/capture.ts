/*
 * Builds the capture windows: the one where the number of items is chosen, the success and failure
 * scenes, and a result window. The scenes share small factories for layers, banners, text bands
 * and transition steps. Both scenes time their banner by `REVEAL`, so changing that one number
 * moves all the reveals together. Child order is paint order, which is why the empty layers stand
 * between the drawn parts.
 */
import { band } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { captureBoard, glory, groundSeal } from '#content/art/skillBar';
import { button, label, picture, ribbon, richLabel, roundButton, screen, shade, slider } from '#content/ui/kit';
import { holder, image, loader } from '@/engine/ui/author';

/** The windows of a capture. */

const MIDDLE = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Scaling and rotation turn on the middle of the node instead of its top left corner; the landing
 * banner and the turning glory both need it.
 */
const CENTRED = { pivot: [0.5, 0.5] } as const;

/** Code places figures and effects in it. It stays in the middle of a screen that changes its size. */
const layer = () => holder([0, 0, 1280, 720], { touchable: false });
/**
 * The box runs from x 340 to 940, centred on 640, the middle of a 1280 wide screen.
 */
const banner = (title: string, color: string) =>
  label([340, 62, 600, 76], title, 'headline', { ...MIDDLE, size: 54, color, strokeWidth: 7 }, CENTRED);
/**
 * Just the text; the node itself handles no touch, so the window has to react to it.
 */
const hint = () => label([440, 650, 400, 36], '点击任意位置继续', 'hint', { ...MIDDLE, size: 20 });
/**
 * The band is 64 high. The texts on it are 52 high and start 6 lower, for example band 574 and
 * text 580, so a band that moves has to take its text along.
 */
const textBand = (y: number) => image([140, y, 1000, 64], picture(band(1000, 64)));
/**
 * The first step has no duration and hides the target at once; without it the target would be in
 * full view until its fade begins. `appears('band', 1300)` sets alpha 0 at 0 ms, then fades in
 * from 1300 to 1550 ms.
 */
const appears = (target: string, at: number, ms = 250) =>
  [
    { target, at: 0, prop: 'alpha', to: 0 },
    { target, at, ms, prop: 'alpha', from: 0, to: 1 },
  ] as const;
/**
 * Adds a shrink from 1.8 times the size to the fade, both starting at `at`. With 1300 the fade
 * ends at 1550 ms and the scale at 1620 ms, so the overshoot of 'backOut' is seen at full opacity.
 */
const lands = (target: string, at: number) =>
  [
    ...appears(target, at),
    { target, at, ms: 320, prop: 'scale', from: [1.8, 1.8], to: [1, 1], ease: 'backOut' },
  ] as const;

/** When the silhouette has been drawn into the seal. */
const REVEAL = 1300;

/**
 * In the failure scene `t4` fades the whole window to alpha 0 between 500 and 850 ms, so `t2`
 * begins by setting the root back to 1; otherwise a second showing would play unseen. In the
 * success scene the glory's rotation repeats after each 30 seconds, from 0 to a full 360 degrees,
 * so the seam doesn't show.
 */
export const captureComponents = {
  shijian_bsk: screen({
    mask: shade({ alpha: 0.7 }),
    dk_bzzhs: loader([190, 90, 900, 570], { fit: 'scaleFree' }),
    ribbon: ribbon([440, 62, 400]),
    title: label([500, 72, 280, 48], '捕捉召唤兽', 'title', MIDDLE),
    n13: label([440, 138, 400, 44], '', 'title', { ...MIDDLE, size: 30, color: '#ffffff' }),
    n36: layer(),
    n31: loader([269, 202, 150, 150], { fit: 'scale' }),
    n16: label([244, 358, 200, 36], '', 'gold', MIDDLE),
    owned: label([254, 402, 90, 36], '拥有', 'hint', { size: 20, align: 'right' }),
    n12: label([354, 402, 90, 36], '', 'name', { size: 24 }),
    chanceTitle: label([836, 194, 200, 32], '成功率', 'gold', MIDDLE),
    n15: richLabel([836, 272, 200, 80], '', 'headline', { align: 'center', size: 58, stroke: '#0b0d18' }),
    use: label([836, 408, 104, 36], '使用', 'hint', { size: 20, align: 'right' }),
    chosen: label([950, 408, 80, 36], '', 'name', { size: 26 }),
    n24: roundButton(320, 484, 'minus'),
    n22: label([386, 494, 40, 40], '', 'name', MIDDLE),
    n29: slider([450, 484, 380, 60]),
    n23: label([854, 494, 40, 40], '', 'name', MIDDLE),
    n25: roundButton(900, 484, 'plus'),
    n10: button([380, 560, 230, 68], '取消', 'blue'),
    n8: button([670, 560, 230, 68], '捕捉'),
  }),
  shijian_sl_gc: screen(
    {
      mask: shade(),
      dusk: shade({ alpha: 0.6, touchable: false }),
      glory: image([320, 60, 640, 640], picture(glory(RAMPS.gold)), {}, CENTRED),
      seal: image([400, 430, 480, 140], picture(groundSeal(RAMPS.gold))),
      n32: layer(),
      n31: layer(),
      banner: banner('捕捉成功', '#ffe27a'),
      band: textBand(574),
      n12: label([200, 580, 880, 52], '', 'title', { ...MIDDLE, size: 24 }),
      hint: hint(),
      front: layer(),
    },
    {
      transitions: {
        t1: {
          steps: [
            ...lands('banner', REVEAL),
            ...appears('glory', REVEAL),
            ...appears('band', REVEAL),
            { target: 'glory', at: REVEAL, ms: 30_000, prop: 'rotation', from: 0, to: 360, repeat: -1 },
          ],
        },
      },
    },
  ),
  shijian_sl_sb: screen(
    {
      mask: shade(),
      dusk: shade({ alpha: 0.6, touchable: false }),
      seal: image([400, 430, 480, 140], picture(groundSeal(RAMPS.violet))),
      n31: layer(),
      n29: layer(),
      banner: banner('捕捉失败', '#c9d2ee'),
      band: textBand(574),
      text: label([200, 580, 880, 52], '它挣脱了。一次多用几个，机会更大。', 'body', MIDDLE),
    },
    {
      transitions: {
        t2: {
          steps: [
            { target: '', at: 0, prop: 'alpha', to: 1 },
            ...lands('banner', REVEAL),
            ...appears('band', REVEAL),
            ...appears('text', REVEAL),
          ],
        },
        t4: { steps: [{ target: '', at: 500, ms: 350, prop: 'alpha', from: 1, to: 0 }] },
      },
    },
  ),
  buhuoqiu_result: screen({
    mask: shade(),
    dusk: shade({ alpha: 0.6, touchable: false }),
    img_2: loader([420, 110, 440, 440], { fit: 'scale' }),
    seal: image([490, 346, 300, 88], picture(groundSeal(RAMPS.gold))),
    gw_1: layer(),
    banner: banner('捕捉成功', '#ffe27a'),
    band: textBand(490),
    n5: richLabel([200, 496, 880, 52], '', 'title', { align: 'center' }),
    hint: hint(),
  }),
};

/**
 * Keys are the loaders' node names plus '.png'. The first picture is stretched to its loader by
 * scaleFree, the second is scaled to fit.
 */
export const captureSkins = { 'dk_bzzhs.png': captureBoard(), 'img_2.png': glory(RAMPS.gold) };
