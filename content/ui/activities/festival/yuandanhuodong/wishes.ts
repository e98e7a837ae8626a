/*
 * Defines the wishing well, its pop-ups and their pictures. The well page shows prizes in lists of
 * `wishCell` and the progress in a list of `wishStage`; `chooser`, `rules` and `risen` are
 * separate screens for picking a prize, reading the odds and showing a notice. Lists find their
 * rows by the keys of `wishes`, and the pictures at the end are drawn to the loaders' sizes, so
 * names and sizes have to change together.
 */
import { box, gem, gilded } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { inlay, rays, sparks } from '#content/art/posters';
import { paintScene } from '#content/art/scene';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import { bar, button, check, label, panel, popup, richLabel, roundButton, screen, shade } from '#content/ui/kit';
import { BOX_PAGE } from '#content/ui/kit/activities/festivalBox';
import { priceButton } from '#content/ui/kit/draw';
import { component, graph, holder, list, loader, nest } from '@/engine/ui/author';

/** The wishing well: what the player chose on the left, the stages of the wishes on the right. */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/**
 * For nodes that start out unseen. In `wishCell` these are the plus, the shade and the sold-out
 * text; they follow the item, so they cover it once shown.
 */
const hidden = { ...passive, visible: false } as const;
/** A prize of the well; empty places show a plus. */
const wishCell = component([88, 88], {
  item: nest([2, 2, 84, 84], 'ui://common/itemNew_84', undefined, passive),
  plus: label([2, 0, 84, 84], '+', 'gold', { size: 44, align: 'center' }, hidden),
  shadeOut: graph([2, 2, 84, 84], { shape: 'rect', color: 'rgba(5,8,20,0.72)', radius: 10 }, hidden),
  textOut: label([4, 26, 80, 36], '已抽完', 'name', { size: 18, ...centred }, hidden),
});

/**
 * Six stages of 84 fit whole into the 540 of the `stages` list, which neither scrolls nor leaves
 * gaps; a seventh would be cut off.
 */
const wishStage = component([340, 84], {
  ground: panel([92, 8, 244, 68], 'plain', passive),
  item: nest([2, 0, 84, 84], 'ui://common/itemNew_84', undefined, passive),
  need: label([106, 12, 112, 60], '', 'name', { size: 22, autoSize: 'shrink' }),
  chance: label([212, 12, 112, 60], '', 'number', { size: 24, align: 'right', autoSize: 'shrink' }),
});

/**
 * The same object is used to type the nested button in `well` and to define `wishOnce` in the
 * package, which keeps the two in step. `ten` works the same way.
 */
const once = priceButton('blue', 196);
const ten = priceButton('gold', 196);
/**
 * The list widths follow from the cell of 88 and this gap of 4: three cells need 272 of 276, four
 * need 364 of 368. Seven would need 640, more than the 616 of `commons`, so that list sets the gap
 * to 0 after the spread, and 7 x 88 = 616 fits exactly.
 */
const slots = { item: 'wishCell', layout: 'row', columnGap: 4, scroll: 'none', selection: 'none' } as const;

/**
 * `grand` is an 88 cell scaled by 1.5, hence its 132 square. Both luxury lists and their title are
 * centred on x = 422. `spell` covers the same rectangle as the `well` picture and comes after it,
 * so what it holds appears over the well. The bar's 466 is its length before the turn; turned, it
 * runs from 64 down to 530.
 */
const well = component(BOX_PAGE, {
  pool: loader([0, 0, 640, 512], { fit: 'scaleFree' }, passive),
  well: loader([196, 338, 250, 176], { fit: 'scale' }, passive),
  track: loader([652, 0, 384, 616], { fit: 'scaleFree' }, passive),
  grandTitle: label([24, 14, 180, 32], '珍稀大奖', 'gold', { size: 21, ...centred }),
  grand: nest([48, 50, 132, 132], 'wishCell', wishCell, { scale: 1.5 }),
  luxuryTitle: label([226, 14, 392, 32], '豪华奖励', 'gold', { size: 21, ...centred }),
  luxuries1: list([284, 48, 276, 90], slots),
  luxuries2: list([238, 138, 368, 90], slots),
  commonTitle: label([20, 228, 600, 28], '普通奖励', 'name', { size: 19, ...centred }),
  commons: list([12, 256, 616, 90], { ...slots, columnGap: 0 }),
  spell: holder([196, 338, 250, 176]),
  wishes: richLabel([6, 376, 208, 110], '', 'name', { size: 18, wrap: true, align: 'center', autoSize: 'shrink' }),
  chanceTitle: richLabel([440, 382, 186, 40], '大奖概率[color=#b7240b]up[/color]至', 'name', { size: 20, ...centred }),
  chance: label([440, 420, 186, 56], '', 'headline', { size: 36, ...centred }),
  stagesTitle: label([670, 12, 348, 36], '累计许愿', 'gold', { size: 22, ...centred }),
  /** Fills downward. */
  progress: bar([684, 64, 466, 16], 'stamina', { value: 0, rotation: 90, ...passive }),
  stages: list([686, 62, 346, 540], { item: 'wishStage', lineGap: 0, scroll: 'none', selection: 'none' }),
  btn_rules: roundButton(4, 536, 'help'),
  btn_one: nest([76, 526, 196, 78], 'wishOnce', once),
  btn_ten: nest([300, 526, 196, 78], 'wishTen', ten),
  btn_skip: check([508, 536, 140, 60], '跳过'),
});

/**
 * `chosen` lies over the upper right corner of the item and reaches 2 beyond the cell.
 */
const choice = component([110, 110], {
  item: nest([0, 0, 110, 110], 'ui://common/itemNew', undefined, passive),
  chosen: loader([64, 0, 48, 48], { fit: 'scale' }, passive),
});
/**
 * The popup's nodes are spread first, so they lie beneath the rest. Banner, choices and button are
 * all centred on x = 640. Five choices fit a row, as 5 x 110 + 4 x 22 = 638 of 680, and three rows
 * take 358 of 376.
 */
const chooser = screen({
  ...popup([760, 620], '选择奖励'),
  banner: loader([320, 88, 640, 60], { fit: 'scaleFree' }, passive),
  left: label([360, 92, 560, 52], '', 'title', { ...centred, size: 22 }),
  choices: list([300, 166, 680, 376], {
    item: 'choice',
    layout: 'flowRow',
    lineGap: 14,
    columnGap: 22,
    align: 'center',
    selection: 'none',
  }),
  btn_ok: button([540, 552, 200, 72], '确定'),
});

/**
 * A row of the odds list. `kindText` comes after the `kind` sign and so is written on top of it.
 */
const wishOdds = component([730, 44], {
  kind: loader([0, 6, 64, 32], { fit: 'scaleFree' }, passive),
  kindText: label([2, 4, 60, 36], '', 'name', { size: 18, ...centred }),
  name: label([84, 2, 500, 40], '', 'paper', { size: 20, autoSize: 'shrink' }),
  chance: label([600, 2, 120, 40], '', 'paper', { size: 20, bold: true, align: 'right', autoSize: 'shrink' }),
});
/**
 * The rules shrink to stay within 224, so they end by 384 and cannot run into the prizes at 392.
 */
const rules = screen({
  ...popup([820, 610], '许愿规则'),
  banner: loader([320, 92, 640, 60], { fit: 'scaleFree' }, passive),
  bannerText: label([360, 96, 560, 52], '许愿池的规则与概率', 'title', { ...centred, size: 22 }),
  text: label([266, 160, 748, 224], '', 'paper', { size: 19, wrap: true, valign: 'middle', autoSize: 'shrink' }),
  prizes: list([274, 392, 736, 230], { item: 'wishOdds', selection: 'none' }),
});

/**
 * The mask comes first, so it lies under the notice. The hint starts at 506, just below the
 * ground's end at 500.
 */
const risen = screen({
  mask: shade(),
  ground: loader([340, 220, 600, 280], { fit: 'scaleFree' }, passive),
  text: richLabel([400, 280, 480, 150], '', 'headline', { size: 34, wrap: true, align: 'center', autoSize: 'shrink' }),
  hint: label([440, 506, 400, 40], '点击任意处关闭', 'hint', { align: 'center' }),
});

/**
 * These keys are looked up as text, for instance 'wishCell' in `slots` and 'wishOnce' in `well`,
 * so renaming one means changing those strings too.
 */
export const wishes = {
  wishCell,
  wishStage,
  wishOnce: once,
  wishTen: ten,
  choice,
  wishOdds,
  lanmu9: well,
  ty_1: chooser,
  ty_2: rules,
  ty_3: risen,
};

/**
 * The size of `pool` in `well`, so its layout can be matched point for point.
 */
const poolGround = draw(640, 512, (d) => {
  const edge = box(5, 5, 630, 502, 18);
  const scene = draw(640, 512, (one) =>
    paintScene(one, { mood: 'frost', seed: 151, moon: [0.5, 0.3, 0.16], water: 0.7 }),
  );
  // The thin line at 216 divides the grand prize, which ends at 180, from the luxury prizes, whose
  // title starts at 226. It stops at 220, above the common prizes.
  d.add(
    g(
      { 'clip-path': d.clip(path(edge)) },
      inlay(scene, 0, 0),
      rect(0, 0, 640, 512, 0, { fill: d.linear(`0 ${INK.night} .82, .6 ${INK.deep} .66, 1 ${INK.night} .5`) }),
      sparks(d, 40),
    ),
    rect(216, 24, 2, 196, 0, { fill: RAMPS.sapphire[1], opacity: 0.4 }),
    gilded(d, edge, 3.4),
    gem(d, 320, 6, 9, RAMPS.sapphire),
  );
});

/** A well of ice with a light in it. */
const wellPicture = draw(250, 176, (d) =>
  d.add(
    rays(d, 125, 74, 84, RAMPS.aqua, 18),
    ellipse(125, 150, 104, 20, { fill: '#000', opacity: 0.4 }),
    path('M34 84V124Q34 158 125 158T216 124V84Z', { fill: d.linear('0 #cfe8f8, .5 #7aa8cc, 1 #2b5678', 0) }),
    ...[58, 96, 136, 178].map((x) => path(`M${x} 104V148`, { stroke: '#2b5678', 'stroke-width': 3, opacity: 0.5 })),
    ellipse(125, 84, 92, 26, { fill: '#e4f5ff', stroke: '#2b5678', 'stroke-width': 3 }),
    ellipse(125, 86, 76, 19, { fill: d.radial(`0 ${RAMPS.aqua[0]}, .5 ${RAMPS.aqua[1]}, 1 ${RAMPS.sapphire[2]}`) }),
    paintedShape(d, 'paw-print', { main: RAMPS.paper }, 100, 14, 50),
  ),
);

/**
 * As large as the `track` loader, 384 by 616, with the outline inset by 5.
 */
const stagesGround = draw(384, 616, (d) => {
  const edge = box(5, 5, 374, 606, 16);
  d.add(
    path(edge, { fill: d.linear(`0 ${RAMPS.sapphire[3]} .92, .4 ${INK.deep} .92, 1 ${INK.night} .94`) }),
    gilded(d, edge, 2.8),
    gem(d, 192, 6, 8, RAMPS.aqua),
  );
});

const notice = draw(600, 280, (d) => {
  // A plate with a point at each side, from 40 to 240. The glow behind it has a radius of 138
  // about y = 140, so it shows above and below the plate.
  const edge = 'M30 40H570L598 140L570 240H30L2 140Z';
  d.add(
    circle(300, 140, 138, { fill: d.radial(`0 ${RAMPS.amber[1]} .8, 1 ${RAMPS.amber[2]} 0`) }),
    path(edge, { fill: d.linear(`0 ${RAMPS.sapphire[3]} .96, 1 ${INK.night} .96`) }),
    gilded(d, edge, 4),
    sparks(d, 24),
  );
});

/**
 * `tone` must be a key of `RAMPS`, which the type enforces. The sign is 64 by 32, like `kind` in
 * `wishOdds`, and shades from the ramp's third colour to its fourth.
 */
const kindSign = (tone: keyof typeof RAMPS): Art =>
  draw(64, 32, (d) => {
    const edge = box(2, 2, 60, 28, 8);
    d.add(path(edge, { fill: d.linear(`0 ${RAMPS[tone][2]}, 1 ${RAMPS[tone][3]}`) }), gilded(d, edge, 1.4, 0.7));
  });

const wishBanner = draw(640, 60, (d) => {
  // A ribbon whose ends are notched inward by 24, at 612 on the right and 28 on the left. It has
  // the size of the banners in `chooser` and `rules`.
  const edge = 'M4 4H636L612 30L636 56H4L28 30Z';
  // The leading comma skips the ramp's first colour.
  const [, bright, middle, deep] = RAMPS.sapphire;
  d.add(path(edge, { fill: d.linear(`0 ${bright}, .4 ${middle}, 1 ${deep}`) }), gilded(d, edge, 2.4), sparks(d, 8));
});

/**
 * The three signs differ only in their ramp, so another kind needs just one more entry.
 */
export const wishSkins: Record<string, Art> = {
  'yd_11.png': poolGround,
  'yd_12.png': wellPicture,
  'yd_14.png': stagesGround,
  'yd_15.png': wishBanner,
  'yd_16.png': notice,
  'td1.png': kindSign('amber'),
  'td2.png': kindSign('violet'),
  'td3.png': kindSign('sapphire'),
};
