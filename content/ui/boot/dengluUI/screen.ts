/*
 * Declares the title screen and the small components it repeats or animates. `sparks` and `start`
 * run endless transitions of their own, while `t0` of the screen has to be started by code. Names,
 * states and version are empty texts, and several buttons start hidden, so the screen shows its
 * full content only after code has filled it.
 */
import { feature } from '#content/art/features';
import { circle, draw, rect } from '#content/art/svg';
import { label, picture, spinner, styles } from '#content/ui/kit';
import { component, holder, image, loader, nest, text } from '@/engine/ui/author';
import type { NodeOptions, TextStyle, TransitionStep } from '@/engine/ui/schema';

/** The first screen: a background with living figures, the name of the game, the server and the way in. */

const outlined: TextStyle = { stroke: '#0a0f24', strokeWidth: 4, bold: true };
const FILL: NodeOptions = { relate: ['width', 'height'] };

/** A medallion with its name below. */
const entry = component(
  [84, 78],
  {
    icon: loader([14, 0, 56, 56], { fit: 'scale' }),
    title: text([-8, 53, 100, 25], '', { size: 18, align: 'center', valign: 'middle', ...outlined }),
  },
  { extension: 'button', button: { downScale: 0.92 } },
);
/**
 * The type of `name` follows the first parameter of `feature`, so an unknown picture name fails to
 * compile. `more` is spread last and can override the title or the icon.
 */
const medallion = (x: number, y: number, name: Parameters<typeof feature>[0], title: string, more: NodeOptions = {}) =>
  nest([x, y, 84, 78], 'entry', entry, { title, icon: picture(feature(name, 64)), ...more });

const spark = picture(
  draw(40, 40, (d) =>
    d.add(
      circle(20, 20, 20, { fill: d.radial('0 #ffd98a .8, .35 #ffb347 .3, 1 #ff9d3a 0') }),
      circle(20, 20, 3.4, { fill: '#fffbe8' }),
    ),
  ),
);

const SPARKS = 14;
const sparkNames = Array.from({ length: SPARKS }, (_, i) => `spark${i}`);
/**
 * Scatters values from 0 up to, but not including, 1 without a random source, so the sparks are
 * the same on each start. As 97 is prime, the 14 sparks get 14 different values for any one step
 * used here; spread(3, 37) is 111 % 97 = 14, over 97, about 0.14.
 */
const spread = (i: number, step: number): number => ((i * step) % 97) / 97;

/** Sparks that rise over the whole screen, each at its own pace. */
const sparks = component(
  [1280, 720],
  Object.fromEntries(
    sparkNames.map((name, i) => {
      // Squaring favours small sparks within the range of 10 to 36: spark 1 has a spread of about
      // 0.3 and gets a size of 12.3, not 17.8.
      const size = 10 + 26 * spread(i, 29) ** 2;
      // A spark rests below the screen with alpha 0, so nothing shows before its first step.
      return [name, image([60 + 1160 * spread(i, 37), 740, size, size], spark, {}, { alpha: 0 })];
    }),
  ),
  {
    transitions: {
      rise: {
        autoPlay: true,
        times: 0,
        steps: sparkNames.flatMap((target, i): TransitionStep[] => {
          // Start, duration and height use different steps in `spread`, so that they do not rise
          // and fall together from one spark to the next.
          const at = 9000 * spread(i, 53);
          const ms = 6000 + 4000 * spread(i, 41);
          // A spark fades in over the first 30 percent of its flight and fades out over the last
          // 40, ending with the motion. Spark 0 rises from 420 to 160 in 6000 ms, reaches alpha
          // 0.9 at 1800 and starts to fade at 3600.
          const from = 420 + 300 * spread(i, 61);
          return [
            { target, at, ms, prop: 'y', from, to: from - 260 - 200 * spread(i, 31) },
            { target, at, ms: ms * 0.3, prop: 'alpha', from: 0, to: 0.9 },
            { target, at: at + ms * 0.6, ms: ms * 0.4, prop: 'alpha', from: 0.9, to: 0 },
          ];
        }),
      },
    },
  },
);

/** The large button of the screen, which breathes. */
const start = component(
  [380, 110],
  {
    n2: loader([-20, -21, 420, 152], { fit: 'scale' }, { pivot: [0.5, 0.5] }),
    title: text([40, 20, 300, 66], '开始游戏', { ...styles.headline, size: 42, align: 'center', letterSpacing: 6 }),
  },
  {
    extension: 'button',
    button: { downScale: 0.95 },
    transitions: {
      breathe: {
        autoPlay: true,
        times: 0,
        steps: [
          { target: 'n2', at: 0, ms: 1100, prop: 'scale', from: [1, 1], to: [1.04, 1.06], ease: 'sineInOut' },
          { target: 'n2', at: 1100, ms: 1100, prop: 'scale', from: [1.04, 1.06], to: [1, 1], ease: 'sineInOut' },
        ],
      },
    },
  },
);

/** Shows which server was chosen; the name and the state lie over it. */
const serverLine = component([520, 60], {}, { extension: 'button', opaque: true });

const ADVICE =
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';

const low: NodeOptions = { relate: ['center', 'bottom'] };
/**
 * `bold: false` must follow the spread of `outlined`, which sets it to true; `txt_status` turns it
 * on again in the same way.
 */
const small: TextStyle = { size: 18, ...outlined, bold: false, autoSize: 'shrink' };

/**
 * `serverWord` and `changeWord` are untouchable so that taps on them reach the server line below.
 * `btn_gameStart` and `waiting` share one place and both start hidden, so code should show one at
 * a time. `btn_loginOut` and `btn_facebook` overlap the medallions at 108 and 200, which have to
 * make way before they appear. `txt_status` is built as a plain text and then turned into a rich
 * one by overriding `kind`. After `t0` the start button and server line are transparent, and the
 * background is down to a quarter at 800 ms.
 */
export const screen = {
  entry,
  sparks,
  start,
  serverLine,
  denglu_ui: component(
    [1280, 720],
    {
      bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, FILL),
      men1: holder([640, 360, 0, 0], { relate: ['center', 'middle'], touchable: false }),
      sparks: nest([0, 0, 1280, 720], 'sparks', sparks, { relate: ['center', 'middle'], touchable: false }),
      n78: image(
        [0, 470, 1280, 250],
        picture(
          draw(8, 64, (d) =>
            d.add(rect(0, 0, 8, 64, 0, { fill: d.linear('0 #050818 0, .6 #050818 .6, 1 #050818 .88') })),
          ),
        ),
        {},
        { relate: ['width', 'bottom'], touchable: false },
      ),
      logo: loader([1186, 104, 64, 64], { fit: 'scale' }, { relate: ['right'] }),
      n67: loader([376, 22, 528, 243], { fit: 'scale' }, { relate: ['center'] }),
      dl_bg1_img: loader([372, 464, 536, 76], { fit: 'scaleFree' }, low),
      btn_clickServer: nest([380, 472, 520, 60], 'serverLine', serverLine, low),
      serverWord: label([404, 472, 90, 60], '服务器', 'hint', { size: 20 }, { ...low, touchable: false }),
      txt_serverName2: text(
        [494, 472, 220, 60],
        '',
        { ...styles.gold, size: 26, align: 'center', autoSize: 'shrink' },
        low,
      ),
      txt_status: {
        ...text([714, 470, 60, 60], '', { ...small, bold: true, size: 20, align: 'center', valign: 'middle' }, low),
        kind: 'rich',
      },
      changeWord: label([778, 472, 102, 60], '点击换区', 'hint', { align: 'right' }, { ...low, touchable: false }),
      btn_gameStart: nest([450, 542, 380, 110], 'start', start, { ...low, visible: false }),
      waiting: { ...spinner(592, 548), ...low, visible: false, touchable: false },
      btn_gonggao: medallion(20, 16, 'notice', '公告'),
      btn_server: medallion(20, 108, 'worldMap', '选服'),
      btn_yinsi: medallion(20, 200, 'manual', '隐私政策'),
      btn_yonghu: medallion(20, 292, 'tasks', '用户协议'),
      btn_logoff: medallion(20, 384, 'friends', '账号注销', { visible: false }),
      btn_loginOut: medallion(20, 96, 'characters', '切换账号', { visible: false }),
      btn_facebook: medallion(20, 176, 'chat', 'Facebook', { visible: false }),
      n66: medallion(1176, 16, 'signIn', '适龄提示', { relate: ['right'] }),
      n30: text([1060, 656, 200, 26], '网页体验版', { ...small, align: 'right' }, { relate: ['right', 'bottom'] }),
      n40: text([140, 660, 1000, 24], ADVICE, { ...small, color: '#a9b6dc', align: 'center' }, low),
      n77: text([20, 688, 640, 24], '', { ...small, color: '#c09090' }, { relate: ['bottom'] }),
      txt_version: text(
        [1000, 688, 260, 24],
        '',
        { ...small, color: '#a9b6dc', align: 'right' },
        { relate: ['right', 'bottom'] },
      ),
    },
    {
      transitions: {
        t0: {
          steps: [
            ...['n67', 'btn_gameStart', 'dl_bg1_img', 'txt_serverName2', 'txt_status', 'serverWord', 'changeWord'].map(
              (target) => ({ target, at: 0, ms: 350, prop: 'alpha', from: 1, to: 0 }) as const,
            ),
            { target: 'bg', at: 100, ms: 700, prop: 'alpha', from: 1, to: 0.25 },
          ],
        },
      },
    },
  ),
};
