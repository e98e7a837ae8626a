/*
 * Lays out the screens of a street editor (the editing strip, a grid of residents, a picker of
 * heads, a speech bubble, a small marker) and draws the pictures they need. The screens are filled
 * by name: a list's `item` and a nest's string are keys of `street`, so a renamed key has to be
 * renamed at its users too. Loaders are declared without a picture, while fixed marks such as the
 * green and golden edges are set here. `streetSkins` maps paths in the home's folder to drawings
 * whose sizes follow the loaders' frames.
 */
import { mark } from '#content/art/controls';
import { panelBody } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS } from '#content/art/palette';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import { halo, medallion } from '#content/art/tips';
import {
  button,
  check,
  divider,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { component, holder, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';

/** The layout editor, the choice of residents, and what hangs over their heads. */

const hidden = { visible: false } as const;
/**
 * For what lies on top of a button and must leave the tap to the component underneath.
 */
const passive = { touchable: false } as const;
const press = { extension: 'button', button: { downScale: 0.95 } } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * The two pages of the controller `button`. `onlyOn` and the title's state refer to `selected` by
 * this name, so the spellings have to agree.
 */
const ON_OFF = { button: ['up', 'selected'] } as const;
const onlyOn = { pages: { button: ['selected'] }, touchable: false } as const;

// What a piece in the editor's list shows: its place on the street, and whether it is selected.
const placedRibbon = draw(46, 46, (d) =>
  d.add(
    path('M0 0H46L0 46z', { fill: d.linear('0 #4fe08a, 1 #14743c', 45) }),
    path('M9 14l6 7l11 -13', { fill: 'none', stroke: '#fff', 'stroke-width': 4, 'stroke-linecap': 'round' }),
  ),
);
/**
 * The corner curves end at 3 + 10 = 13, inside the slice of 14, so stretching the edge to 132 by
 * 150 lengthens its straight parts and leaves the corners round.
 */
const placedEdge = draw(
  60,
  60,
  (d) => d.add(rect(3, 3, 54, 54, 10, { fill: 'none', stroke: '#3fd070', 'stroke-width': 3 })),
  { slice: [14, 14, 14, 14] },
);
/**
 * The inner line also curves until 5 + 8 = 13 and so keeps within the slice. Pieces, plates and
 * heads share this picture at different sizes.
 */
const selectedEdge = draw(
  60,
  60,
  (d) =>
    d.add(
      rect(3, 3, 54, 54, 10, { fill: 'none', stroke: '#ffd45a', 'stroke-width': 5 }),
      rect(5, 5, 50, 50, 8, { fill: 'none', stroke: '#fffbe0', 'stroke-width': 1.4 }),
    ),
  { slice: [14, 14, 14, 14] },
);

/**
 * The pictures take 132 by 150 of 140 by 156, and the rest is the gap to the next piece. `placed`
 * and `chosen` are separate and both start hidden, so a piece can show either mark or both.
 * `chosen` reaches one pixel further on each side and comes last, which keeps it over the green
 * edge.
 */
const piece = component(
  [140, 156],
  {
    ground: loader([0, 0, 132, 150], { fit: 'scaleFree' }, passive),
    icon: loader([8, 14, 116, 122], { fit: 'scale' }, passive),
    placed: image([0, 0, 132, 150], picture(placedEdge), {}, { ...hidden, ...passive }),
    placedSign: image([4, 4, 40, 40], picture(placedRibbon), {}, { ...hidden, ...passive }),
    chosen: image([-1, -1, 134, 152], picture(selectedEdge), {}, { ...hidden, ...passive }),
  },
  press,
);

/** A plate that shows whether it is chosen. */
const plate = (w: number, h: number, size: number) =>
  component(
    [w, h],
    {
      bg: panel([0, 0, w, h], 'plain'),
      lit: image([0, 0, w, h], picture(selectedEdge), {}, onlyOn),
      title: label(
        [8, 0, w - 16, h],
        '',
        'name',
        { ...centred, size },
        { states: { button: { selected: { color: '#ffe49a' } } } },
      ),
    },
    { extension: 'button', button: { mode: 'radio' }, controllers: ON_OFF },
  );
/**
 * 164 wide, to fit the 168 of the list `plans`.
 */
const plan = plate(164, 60, 23);
/**
 * The same 136 by 50 that `kindButton` gives to its nest.
 */
const kind = plate(136, 50, 22);

const topBar = component([640, 72], {
  btn_use: button([192, 6, 180, 60], '使用', 'blue'),
  btn_save: button([386, 6, 180, 60], '保存', 'gold'),
  btn_close: roundButton(576, 6, 'close'),
});

/**
 * Holds the kinds and the limit at the bottom left, beside the board, when the screen is larger
 * than 1280 by 720.
 */
const BOTTOM = { relate: ['left', 'bottom'] } as const;
const BOTTOM_RIGHT = { relate: ['right', 'bottom'] } as const;
/**
 * A step of 142 leaves 6 between plates of 136. The third one (`i` = 2) starts at 20 + 284 = 304
 * and ends at 440, short of the paper plate at 456; a fourth would run into it.
 */
const kindButton = (i: number, title: string) => nest([20 + i * 142, 486, 136, 50], 'kind', kind, { title, ...BOTTOM });
/**
 * Drawn 46 high, the height at which `maxPlate` shows it, so the slice has to stretch it in width
 * alone.
 */
const paperPlate = draw(
  60,
  46,
  (d) =>
    d.add(rect(2, 2, 56, 42, 10, { fill: d.linear('0 #fff6de, 1 #ead6ac'), stroke: '#9a7440', 'stroke-width': 2 })),
  { slice: [16, 14, 16, 14] },
);

/**
 * `signButton` is passed by name with `undefined`, because its constant is declared further down
 * and reading it here would throw. The board covers 478 to 720: the kinds stand at 486 and the
 * pieces run from 548 to 708. `emptyPicture` and `emptyText` share the place of the pieces and
 * start hidden, so whoever fills the list has to switch them.
 */
const editor = screen({
  topBar: nest([632, 10, 640, 72], 'topBar', topBar, { relate: ['right', 'top'] }),
  plans: list(
    [16, 92, 168, 210],
    { item: 'plan', layout: 'column', lineGap: 8, scroll: 'none' },
    { relate: ['left', 'top'] },
  ),
  btn_total: nest([16, 10, 76, 76], 'signButton', undefined, { relate: ['left', 'top'] }),
  board: loader([0, 478, 1280, 242], { fit: 'scaleFree' }, { relate: ['width', 'bottom'], ...passive }),
  kind0: kindButton(0, '房屋'),
  kind1: kindButton(1, '装饰'),
  kind2: kindButton(2, '雕像'),
  maxPlate: image([456, 488, 440, 46], picture(paperPlate), {}, BOTTOM),
  max: richLabel([470, 488, 412, 46], '', 'paper', { size: 20, autoSize: 'shrink' }, BOTTOM),
  btn_hide: check([950, 482, 312, 56], '', BOTTOM_RIGHT),
  pieces: list(
    [20, 548, 1240, 160],
    { item: 'piece', layout: 'row', columnGap: 2, scroll: 'horizontal', selection: 'none' },
    { relate: ['width', 'bottom'] },
  ),
  emptyPicture: loader([560, 552, 160, 110], { fit: 'scale' }, { relate: ['center', 'bottom'], ...passive, ...hidden }),
  emptyText: label(
    [340, 664, 600, 40],
    '还没有这类家具，去建造工坊看看吧。',
    'hint',
    { ...centred, size: 20 },
    { relate: ['center', 'bottom'], ...passive, ...hidden },
  ),
  btn_detail: nest([600, 200, 60, 60], 'signButton', undefined, { relate: [], ...hidden }),
  btn_cancel: nest([700, 200, 60, 60], 'signButton', undefined, { relate: [], ...hidden }),
});

/** A round picture that can be tapped. */
const signButton = component(
  [60, 60],
  { icon: loader([0, 0, 60, 60], { fit: 'scale' }, { relate: ['width', 'height'], ...passive }) },
  press,
);

const addSign = mark('health-normal', 60, RAMPS.jade);

/**
 * The order of the children matters: `lock` lies over the frame, the figure and both names, while
 * `hint` and `empty` come after it and stay readable on top. The hint starts at 118, below the
 * padlock of `lockedSlot`, which ends at 40 + 60 = 100.
 */
const slot = component(
  [182, 214],
  {
    frame: loader([0, 0, 176, 208], { fit: 'scaleFree' }, passive),
    figure: holder([62, 88, 72, 110], { scale: 0.72 }),
    favour: label([10, 8, 156, 30], '', 'gold', { ...centred, size: 18 }),
    name: label([10, 172, 156, 32], '', 'name', { ...centred, size: 20 }),
    lock: loader([0, 0, 176, 208], { fit: 'scaleFree' }, { ...passive, ...hidden }),
    hint: label([16, 118, 144, 76], '', 'name', { size: 18, align: 'center', wrap: true, autoSize: 'shrink' }),
    empty: image([58, 74, 60, 60], picture(addSign), {}, { ...passive, ...hidden }),
  },
  press,
);

/**
 * Five slots of 182 with four gaps of 4 take 926 of the list's 928, and two rows take 432 of 440.
 * The list doesn't scroll, so it has room for ten residents; an eleventh needs another layout.
 */
const residents = screen({
  veil: shade(),
  ground: floor([140, 62, 1000, 612]),
  bg: loader([140, 62, 1000, 612], { fit: 'scaleFree' }),
  heading: ribbon([440, 26, 400]),
  title: label([500, 36, 280, 48], '角色配置', 'title', centred),
  slots: list([180, 108, 928, 440], {
    item: 'resident',
    layout: 'flowRow',
    columns: 5,
    lineGap: 4,
    columnGap: 4,
    scroll: 'none',
    selection: 'none',
  }),
  btn_cancel: button([400, 582, 210, 62], '取消', 'blue'),
  btn_confirm: button([670, 582, 210, 62], '确定', 'gold'),
  btn_close: roundButton(1098, 44, 'close'),
});

/**
 * `chosen` and `sign` are independent marks, both hidden until they are switched on.
 */
const head = component(
  [112, 112],
  {
    head: loader([4, 4, 104, 104], {}, passive),
    chosen: image([2, 2, 108, 108], picture(selectedEdge), {}, { ...hidden, ...passive }),
    sign: image([4, 4, 40, 40], picture(placedRibbon), {}, { ...hidden, ...passive }),
  },
  press,
);

/**
 * Six heads of 112 with five gaps of 6 take 702 of 704, so a wider head would break the row of
 * six. Three rows take 348 of 360, and further ones are reached by scrolling.
 */
const picker = screen({
  veil: shade(),
  ground: floor([230, 74, 820, 580]),
  bg: loader([230, 74, 820, 580], { fit: 'scaleFree' }),
  title: label([280, 92, 420, 50], '选择角色', 'paperTitle', { size: 28, autoSize: 'shrink' }),
  count: richLabel([640, 92, 340, 50], '', 'paper', { align: 'right', size: 22, autoSize: 'shrink' }),
  line: divider([280, 142, 720]),
  listGround: loader([272, 164, 736, 388], { fit: 'scaleFree' }, passive),
  list: list([290, 178, 704, 360], {
    item: 'head',
    layout: 'flowRow',
    columns: 6,
    lineGap: 6,
    columnGap: 6,
    scroll: 'vertical',
    selection: 'none',
  }),
  btn_shield: button([290, 572, 180, 60], '屏蔽', 'blue', hidden),
  btn_confirm: button([530, 572, 220, 60], '确定', 'gold'),
  btn_close: roundButton(1008, 56, 'close'),
});

/** Its tip points at the head of who talks; below the picture there is room for the figure. */
const bubblePicture = draw(280, 108, (d) => {
  // The body ends at y = 90, and the tail runs from there to its tip at 112, 106. In `chat` the
  // picture starts at 122, so the body ends at 212 and the text, which ends at 208, keeps clear of
  // the tail.
  const shape = 'M18 2H262Q278 2 278 18V74Q278 90 262 90H128L112 106L106 90H18Q2 90 2 74V18Q2 2 18 2z';
  // The round join matters at the tip: half of the stroke brings it to 107.3 of the 108 pixels,
  // while a pointed join would reach past the edge and be cut.
  d.add(
    path(shape, {
      fill: d.linear('0 #fffdf2, 1 #f6e4bc'),
      stroke: '#7a5028',
      'stroke-width': 2.6,
      'stroke-linejoin': 'round',
    }),
  );
});
const chat = component([280, 230], {
  bg: image([0, 122, 280, 108], picture(bubblePicture), {}, passive),
  n2: richLabel(
    [16, 128, 248, 80],
    '',
    'paper',
    { size: 19, align: 'center', wrap: true, autoSize: 'shrink' },
    passive,
  ),
});

/**
 * `n21` has no size of its own: it is a point at half the width, 28 of 56. `n20` has the size of
 * the drawing `chest`.
 */
const boxMarker = component([56, 50], {
  n21: holder([28, 38, 0, 0]) as NodeDef<'holder'>,
  n20: loader([0, 12, 56, 50], { fit: 'scale' }, passive),
});

/** The components that this file gives to the package. */
export const street = {
  piece,
  plan,
  kind,
  topBar,
  signButton,
  resident: slot,
  head,
  qtank_chuanjian: editor,
  qjs_peizhi: residents,
  qxuanzhe: picker,
  chat,
  qbiy_zjm2: boxMarker,
};

/**
 * Leaves 8 pixels around the body, so 1280 by 242 gives a body of 1264 by 226. The type of `look`
 * is taken from `panelBody` and follows it when looks are added there.
 */
const ground = (w: number, h: number, look: Parameters<typeof panelBody>[1]): Art =>
  draw(w, h, (d) => d.add(panelBody(d, look, [8, 8, w - 16, h - 16])));

/**
 * As large as the `ground` loader of a piece. The third tone colours both the outline and the bar
 * at the foot, which ends at 148 like the plate.
 */
const furnitureGround = (tones: (typeof RAMPS)['jade']): Art =>
  draw(132, 150, (d) =>
    d.add(
      rect(2, 2, 128, 146, 10, { fill: d.linear('0 #f4ead4, 1 #cdb48c'), stroke: tones[2], 'stroke-width': 3 }),
      g({ opacity: 0.9 }, halo(d, tones, 66, 84, 40)),
      rect(2, 132, 128, 16, 8, { fill: tones[2], 'fill-opacity': 0.85 }),
    ),
  );

const chest = draw(56, 50, (d) =>
  d.add(
    ellipse(28, 46, 22, 4, { fill: '#1a0d24', opacity: 0.4 }),
    paintedShape(d, 'locked-chest', { main: RAMPS.amber, trim: RAMPS.gold }, 4, 0, 48),
  ),
);

/**
 * As wide as `emptyPicture`; the house is centred by 36 + 88 + 36 = 160.
 */
const emptyHouse = draw(160, 110, (d) =>
  d.add(
    circle(80, 56, 50, { fill: d.radial('0 #fff2cc .35, 1 #fff2cc 0') }),
    paintedShape(d, 'family-house', { main: RAMPS.silver }, 36, 10, 88),
  ),
);

/**
 * The dark plate is translucent, so the slot beneath still shows through. The padlock is centred
 * by 58 + 60 + 58 = 176.
 */
const lockedSlot = draw(176, 208, (d) =>
  d.add(
    rect(4, 4, 168, 200, 14, { fill: '#0d1024', 'fill-opacity': 0.62 }),
    paintedShape(d, 'padlock', { main: RAMPS.gold }, 58, 40, 60),
  ),
);
const openSlot = draw(176, 208, (d) =>
  d.add(
    panelBody(d, 'plain', [4, 4, 168, 200]),
    ellipse(88, 164, 52, 11, { fill: '#fff0c0', opacity: 0.28 }),
    ellipse(88, 164, 36, 7, { fill: '#fff0c0', opacity: 0.3 }),
  ),
);

/**
 * The order is the grade: the first ramp becomes `cell_1.png`, the fourth `cell_4.png`. Inserting
 * one in between renumbers those after it.
 */
const GRADES = [RAMPS.jade, RAMPS.sapphire, RAMPS.violet, RAMPS.amber];
/**
 * Part of each key in `streetSkins`. It has an underscore that the path of the source folder
 * lacks.
 */
const FOLDER = 'jiayuanxitong_2';

/** Pictures that the code loads from the home's folder. */
export const streetSkins: Record<string, Art> = {
  [`${FOLDER}/ba_11.png`]: ground(1280, 242, 'plain'),
  [`${FOLDER}/dk10.png`]: emptyHouse,
  [`${FOLDER}/bc_7.png`]: mark('save', 48, RAMPS.gold),
  [`${FOLDER}/bc_14.png`]: mark('house-keys', 48, RAMPS.gold),
  [`${FOLDER}/bc_8.png`]: medallion('upgrade', RAMPS.sapphire, 76),
  [`${FOLDER}/bc_12.png`]: chest,
  [`${FOLDER}/btn_look.png`]: medallion('magnifying-glass', RAMPS.sapphire, 60),
  [`${FOLDER}/btn_away.png`]: medallion('trash-can', RAMPS.ruby, 60),
  [`${FOLDER}/dk2.png`]: ground(1000, 612, 'paper'),
  [`${FOLDER}/dk1.png`]: ground(820, 580, 'paper'),
  [`${FOLDER}/ba_26.png`]: ground(736, 388, 'paperInset'),
  [`${FOLDER}/ba_4.png`]: lockedSlot,
  [`${FOLDER}/ba_4.1.png`]: openSlot,
  ...Object.fromEntries(GRADES.map((tones, i) => [`${FOLDER}/cell_${i + 1}.png`, furnitureGround(tones)])),
};
