/*
 * Builds the components of the common package: buttons, toggles, tabs, bars, item cells and other
 * controls. Small factories make one component for each look, size or pair of pictures, and
 * `cells` and `controls` gather the results under the names by which layouts nest them. Some names
 * are also used as strings in here, such as `gemSocket`, `grip_of_slider`, `combo_list` and
 * `combo_item`, so renaming a key means changing those too. Toggles, tabs and combo rows share one
 * scheme: a controller `button` whose pages show or hide their parts.
 */
import { component, image, input, list, loader, nest, rich, text } from '@/engine/ui/author';
import type { ComponentDef, NodeDef, Rect, TextStyle } from '@/engine/ui/schema';
import {
  BAR_LOOKS,
  BLEED,
  BUTTON_HEIGHTS,
  BUTTON_LOOKS,
  barFills,
  barTrack,
  buttons,
  checks,
  grip,
  marks,
  panels,
  signs,
  socket,
  tabs,
} from './pictures';
import { styles } from './style';

/**
 * The components of the kit. They lie in the package "common"; other packages nest them through the functions of
 * `parts`.
 */

const FILL = { relate: ['width', 'height'] } as const;

/** A rectangle with the room that the soft shadow of a picture takes. */
export const bleed = ([x, y, w, h]: Rect): Rect => [x - BLEED, y - BLEED, w + 2 * BLEED, h + 2 * BLEED];

/**
 * The record type asks for an entry for each look, so a new button look doesn't compile until it
 * has its letters here.
 */
const LETTERS: Readonly<Record<(typeof BUTTON_LOOKS)[number], TextStyle>> = {
  gold: { color: '#fffbe6', stroke: '#7a3407' },
  blue: { color: '#ffffff', stroke: '#10265c' },
  green: { color: '#ffffff', stroke: '#0b4426' },
  red: { color: '#fff3ea', stroke: '#5c0d18' },
  dark: { color: '#dfe7ff', stroke: '#10162e' },
};

/** What a plaque button consists of, for components that add children of their own. */
export function buttonFace(look: (typeof BUTTON_LOOKS)[number], height: (typeof BUTTON_HEIGHTS)[number], width = 180) {
  // 72 gives letters of 30, 60 gives 26 and the remaining height, 48, gives 21. A further height
  // would get 21 as well, without any error.
  const size = height === 72 ? 30 : height === 60 ? 26 : 21;
  const side = height * 0.6;
  // Background and title grow with the component, while the icon keeps its size and stays at the
  // left, halfway down. At a height of 60 the icon is 36 high and starts at (60 − 36) / 2 = 12.
  // The title box is 2 pixels shorter than the button, which lifts the letters by 1.
  return {
    bg: image(bleed([0, 0, width, height]), buttons[look][height], {}, FILL),
    icon: loader(
      [14, (height - side) / 2, side, side],
      { fit: 'scale' },
      { relate: ['left', 'middle'], touchable: false },
    ),
    title: text(
      [18, 0, width - 36, height - 2],
      '',
      { size, bold: true, strokeWidth: 4, align: 'center', valign: 'middle', keepsLine: true, ...LETTERS[look] },
      FILL,
    ),
  };
}

/** Ids of the sounds of taps. */
const [PRESS, TURN] = ['ui6', 'ui1'];
const press = { extension: 'button', button: { downScale: 0.94, sound: PRESS } } as const;

const plaque = (look: (typeof BUTTON_LOOKS)[number], height: (typeof BUTTON_HEIGHTS)[number]) =>
  component([180, height], buttonFace(look, height), press);
/**
 * Look and height change values but not the set of children, so one type serves all plaques and
 * restores the child names that `Object.fromEntries` loses.
 */
type Plaque = ReturnType<typeof plaque>;

/**
 * The shadow lies outside the 60 × 60 area: `bleed` moves the picture out by `BLEED` and widens it
 * by twice that, so the component keeps its size for layout.
 */
const roundButton = (picture: string) =>
  component([60, 60], { bg: image(bleed([0, 0, 60, 60]), picture, {}, FILL) }, press);

/**
 * `off` and `on` below tie a part to one of these pages, so a component that uses them needs this
 * controller with the same page names.
 */
const ON_OFF = { button: ['up', 'selected'] } as const;
const off = { pages: { button: ['up'] } };
const on = { pages: { button: ['selected'] } };

/**
 * `pictures` is the pair off, on. Both lie in the same rectangle and each shows on its own page.
 * How taps act depends on `mode` and not on the look: `check_round` has the pictures of `radio`
 * but is a check.
 */
function toggle(mode: 'check' | 'radio', pictures: readonly [string, string]) {
  return component(
    [200, 60],
    {
      off: image([2, 6, 48, 48], pictures[0], {}, { ...off, relate: ['middle'] }),
      on: image([2, 6, 48, 48], pictures[1], {}, { ...on, relate: ['middle'] }),
      title: text([58, 0, 142, 60], '', { ...styles.body, autoSize: 'shrink' }, FILL),
    },
    { extension: 'button', button: { mode, sound: PRESS }, controllers: ON_OFF },
  );
}

/** Tab faces: a plate that lights up, its title, and the red point `rp`. */
function tabFace(w: number, h: number, pictures: readonly [string, string]) {
  const letters = {
    size: 23,
    bold: true,
    align: 'center',
    valign: 'middle',
    keepsLine: true,
    strokeWidth: 4,
  } as const;
  // `off` and `on` hold `pages` and `FILL` holds `relate`, so spreading them together loses
  // neither. The title is a single node that changes its colour on the page `selected`. `rp`
  // starts hidden and hangs over the corner, 4 pixels past the right edge (w − 26 + 30) and 6
  // above the top.
  return {
    off: image(bleed([0, 0, w, h]), pictures[0], {}, { ...off, ...FILL }),
    on: image(bleed([0, 0, w, h]), pictures[1], {}, { ...on, ...FILL }),
    title: text(
      [10, 0, w - 20, h],
      '',
      { ...letters, color: '#c8d4f6', stroke: '#10162e' },
      { ...FILL, states: { button: { selected: { color: '#fffbe6' } } } },
    ),
    rp: image([w - 26, -6, 30, 30], marks.badge, {}, { visible: false, relate: ['right'], touchable: false }),
  };
}

const tab = (w: number, h: number, pictures: readonly [string, string]) =>
  component([w, h], tabFace(w, h, pictures), {
    extension: 'button',
    button: { mode: 'radio', sound: TURN },
    controllers: ON_OFF,
  });

/**
 * The fill lies 2 pixels inside the track and follows only the height of the component, since its
 * width stands for the value. The title box is taller than the bar but has the same middle: −3 +
 * 30 / 2 = 12.
 */
const bar = (look: (typeof BAR_LOOKS)[number]) =>
  component(
    [200, 24],
    {
      track: image([0, 0, 200, 24], barTrack, {}, FILL),
      bar: image([2, 2, 196, 20], barFills[look], {}, { relate: ['height'] }),
      title: text([0, -3, 200, 30], '', { ...styles.number, size: 18, align: 'center' }, FILL),
    },
    { extension: 'progress', progress: { value: 50, max: 100, title: 'valueMax' } },
  );
type Bar = ReturnType<typeof bar>;

/** A gem socket at the edge of an item cell. */
const gemSocket = component([26, 26], {
  n2: loader([0, 0, 26, 26], { fit: 'scale' }, FILL),
  n1: loader([3, 3, 20, 20], { fit: 'scale' }, FILL),
});
/**
 * They stand 27 pixels apart, so sockets of 26 keep a gap of 1, and they start hidden. The same
 * node objects are spread into several cells, so nothing may change them in place.
 */
const sockets = {
  k1: nest([5, 6, 26, 26], 'ui://common/gemSocket', gemSocket, { visible: false }),
  k2: nest([5, 33, 26, 26], 'ui://common/gemSocket', gemSocket, { visible: false }),
  k3: nest([5, 60, 26, 26], 'ui://common/gemSocket', gemSocket, { visible: false }),
};

const picture = (rect: Rect, options: Parameters<typeof loader>[2] = {}): NodeDef<'loader'> =>
  loader(rect, { fit: 'scaleFree' }, { relate: ['width', 'height'], touchable: false, ...options });
/**
 * Sits 4 pixels from the top and right edges of a cell of 110. In `newCell` the loader `img_s1`
 * has the same rectangle, so the two cover each other when both show.
 */
const lockMark = (visible = false): NodeDef<'image'> =>
  image([76, 4, 30, 30], marks.lock, {}, { visible, relate: ['right'], touchable: false });
/** Rich, since costs come in colour markup. */
const amount = (rect: Rect, style: TextStyle = {}): NodeDef<'rich'> =>
  rich(rect, '', { ...styles.number, autoSize: 'shrink', ...style }, { relate: ['width', 'bottom'], touchable: false });

const cellButton = { extension: 'button', button: { downScale: 0.95 } } as const;
/** Frame, icon and marks as the new item cells have them; `txt` is theirs to place. */
const newCell = {
  pz: picture([0, 0, 110, 110]),
  icon: picture([5, 5, 100, 100]),
  n5: loader([74, 6, 30, 30], { fit: 'scale' }, { visible: false, relate: ['right'] }),
  ...sockets,
  tz: loader([4, 76, 30, 30], { fit: 'scale' }, { visible: false, relate: ['bottom'] }),
  img_s1: loader([76, 4, 30, 30], { fit: 'scale' }, { visible: false, relate: ['right'] }),
  img_lock: lockMark(),
  n16: loader([0, 0, 110, 110], { fit: 'scaleFree' }, { visible: false, ...FILL }),
  n23: image([84, -6, 30, 30], marks.badge, {}, { visible: false, relate: ['right'] }),
};

/** Item cells by the fillers that fill them. */
const fullCells = {
  gemSocket,
  /** `SetCommonItem`, `SetCommonItemGrid` */
  item: component(
    [110, 110],
    {
      n7: picture([0, 0, 110, 110]),
      n1: picture([5, 5, 100, 100]),
      n38: loader([74, 6, 30, 30], { fit: 'scale' }, { visible: false, relate: ['right'] }),
      ...sockets,
      tz: loader([4, 76, 30, 30], { fit: 'scale' }, { visible: false, relate: ['bottom'] }),
      img_lock: lockMark(),
      n2: amount([4, 80, 100, 28]),
    },
    cellButton,
  ),
  /** `SetNewCommonItem`, `SetCommonItemCom` */
  itemNew: component([110, 110], { ...newCell, txt: amount([4, 80, 100, 28]) }, cellButton),
  /** `SetNewItemXh`: what is held of what is needed, on paper below the cell */
  itemCost: component(
    [110, 146],
    {
      ...newCell,
      plate: image([-12, 106, 134, 46], panels.note, {}, { relate: ['width', 'bottom'] }),
      txt: amount([2, 114, 106, 30], { ...styles.paper, size: 20, bold: true, align: 'center', strokeWidth: 0 }),
    },
    cellButton,
  ),
  /** `SetTyItem`: with the item's name below */
  itemNamed: component(
    [110, 146],
    {
      n11: picture([0, 0, 110, 110]),
      n1: picture([5, 5, 100, 100]),
      n18: loader([74, 6, 30, 30], { fit: 'scale' }, { visible: false, relate: ['right'] }),
      ...sockets,
      n5: image([84, -6, 30, 30], marks.badge, {}, { visible: false, relate: ['right'] }),
      img_lock: lockMark(),
      n6: amount([4, 80, 100, 28]),
      n19: amount([4, 4, 100, 28], { color: '#8dffa0' }),
      n3: amount([0, 112, 110, 36], { ...styles.name, size: 19, strokeWidth: 3, align: 'center', wrap: true }),
    },
    cellButton,
  ),
  /** `SetTyXhItem` */
  itemPlain: component(
    [110, 110],
    {
      bg: picture([0, 0, 110, 110]),
      icon: picture([5, 5, 100, 100]),
      n18: loader([74, 6, 30, 30], { fit: 'scale' }, { visible: false, relate: ['right'] }),
      ...sockets,
      img_lock: lockMark(),
      n19: amount([4, 80, 100, 28]),
    },
    cellButton,
  ),
};

/** A component with all its children drawn smaller; texts stay legible. */
function smaller<D extends ComponentDef>(def: D, factor: number): D {
  // Rounds each number by itself. At 84 / 110 an icon at 5 with a width of 100 becomes 4 and 76,
  // which leaves 4 pixels on the right of 84 as well.
  const down = (value: number) => Math.round(value * factor);
  // Scales direct children only, by rectangle and text size; stroke widths stay, and so would
  // numbers in `states`, which the cells don't use. A nested socket goes from 26 to 20 pixels, and
  // its loaders follow through their `FILL` relations.
  const children = Object.entries(def.children).map(([name, node]) => {
    const rect = node.rect.map(down);
    const size = node.style?.size;
    // Copies the node and its style, since the full cells go on using the originals. An amount of
    // size 20 would come to 15 and is held at 18, so letters shrink less than their box.
    return [
      name,
      size ? { ...node, rect, style: { ...node.style, size: Math.max(18, down(size)) } } : { ...node, rect },
    ];
  });
  // Child names and options stay, so code that finds children by name can fill either size.
  // `itemCost`, 110 × 146, becomes 84 × 111.
  return { ...def, size: def.size.map(down), children: Object.fromEntries(children) };
}

/**
 * Gives the `_84` entries the types of the full cells, which holds because `smaller` changes
 * numbers and no names.
 */
type FullCells = typeof fullCells;
/** The cells as they are (110 pixels wide) and at 84 pixels, as `item_84` and so on. */
export const cells = {
  ...fullCells,
  ...(Object.fromEntries(
    Object.entries(fullCells).map(([name, def]) => [`${name}_84`, smaller<ComponentDef>(def, 84 / 110)]),
  ) as { [K in keyof FullCells & string as `${K}_84`]: FullCells[K] }),
};

/**
 * The plate shows on the chosen row only and leaves 2 pixels free above and below. The width of
 * 188 is that of the list in `combo_list`: 200 − 2 × 6.
 */
const comboItem = component(
  [188, 54],
  {
    bg: image(bleed([0, 2, 188, 50]), panels.inset, {}, { ...FILL, ...on }),
    title: text(
      [14, 0, 160, 54],
      '',
      { ...styles.body, autoSize: 'shrink' },
      {
        ...FILL,
        states: { button: { selected: { color: '#ffd873' } } },
      },
    ),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: ON_OFF },
);

/** What a row that can be chosen consists of, beside its content. */
export function rowFace(w: number, h: number) {
  // `chosen` is tied to the page `selected`, so the component that spreads this has to bring a
  // controller `button` with that page. The marking reaches 4 pixels past each side: for a row 300
  // wide it starts at −4 and is 308 wide.
  return {
    bg: image(bleed([0, 0, w, h]), panels.plain, {}, FILL),
    chosen: image([-4, -4, w + 8, h + 8], marks.chosen, {}, { ...FILL, ...on }),
  };
}

/** Everything that the kit's functions nest. */
export const controls = {
  ...(Object.fromEntries(
    BUTTON_LOOKS.flatMap((look) => BUTTON_HEIGHTS.map((height) => [`btn_${look}_${height}`, plaque(look, height)])),
  ) as Record<`btn_${(typeof BUTTON_LOOKS)[number]}_${(typeof BUTTON_HEIGHTS)[number]}`, Plaque>),
  btn_close: roundButton(signs.close),
  btn_back: roundButton(signs.back),
  btn_plus: roundButton(signs.plus),
  /** The same drawn smaller, for narrow places: a finger still hits 60 pixels. */
  btn_more: component([60, 60], { bg: image(bleed([9, 9, 42, 42]), signs.plus) }, press),
  btn_minus: roundButton(signs.minus),
  btn_next: roundButton(signs.next),
  btn_previous: roundButton(signs.previous),
  btn_help: roundButton(signs.help),
  check: toggle('check', [checks.box, checks.boxOn]),
  check_round: toggle('check', [checks.round, checks.roundOn]),
  radio: toggle('radio', [checks.round, checks.roundOn]),
  tab_side: tab(160, 68, [tabs.side, tabs.sideOn]),
  tab_top: tab(150, 56, [tabs.top, tabs.topOn]),
  ...(Object.fromEntries(BAR_LOOKS.map((look) => [`bar_of_${look}`, bar(look)])) as Record<
    `bar_of_${(typeof BAR_LOOKS)[number]}`,
    Bar
  >),
  slider: component(
    [240, 60],
    {
      track: image([0, 18, 240, 24], barTrack, {}, { relate: ['width', 'middle'] }),
      bar: image([2, 20, 236, 20], barFills.exp, {}, { relate: ['middle'] }),
      grip: nest([94, 4, 52, 52], 'ui://common/grip_of_slider', undefined, { relate: ['middle'] }),
    },
    { extension: 'slider', slider: { value: 50, min: 0, max: 100 } },
  ),
  grip_of_slider: component(
    [52, 52],
    { bg: image([0, 0, 52, 52], grip) },
    { extension: 'button', button: { downScale: 1.08 } },
  ),
  combo: component(
    [200, 60],
    {
      bg: image([-8, -8, 216, 76], panels.plain, {}, FILL),
      title: text([16, 0, 140, 60], '', { ...styles.body, autoSize: 'shrink' }, FILL),
      arrow: image([162, 20, 28, 20], marks.arrow, {}, { relate: ['right', 'middle'] }),
    },
    { extension: 'combo', combo: { dropdown: 'combo_list', visibleItems: 6 } },
  ),
  combo_list: component([200, 240], {
    bg: image([-8, -8, 216, 256], panels.tooltip, {}, FILL),
    list: list(
      [6, 6, 188, 228],
      { item: 'combo_item', layout: 'column', scroll: 'vertical', selection: 'single' },
      FILL,
    ),
  }),
  combo_item: comboItem,
  field: component(
    [300, 60],
    {
      bg: image([-8, -8, 316, 76], panels.inset, {}, FILL),
      input: input([16, 4, 268, 52], {}, styles.body, FILL),
    },
    {},
  ),
  /** A row of stars: `value` of `max` are lit. */
  stars: component(
    [150, 30],
    {
      track: image([0, 0, 150, 30], marks.starOff, {}, FILL),
      bar: image([0, 0, 150, 30], marks.star, {}, { relate: ['height'] }),
    },
    { extension: 'progress', progress: { value: 3, max: 5, title: 'none' } },
  ),
  spinner: component(
    [96, 96],
    { ring: image([0, 0, 96, 96], marks.spinner, {}, { pivot: [0.5, 0.5] }) },
    {
      transitions: {
        turn: {
          autoPlay: true,
          times: 0,
          steps: [{ target: 'ring', at: 0, ms: 1200, prop: 'rotation', from: 0, to: 360 }],
        },
      },
    },
  ),
  emptyCell: component([110, 110], { bg: image([0, 0, 110, 110], socket, {}, FILL) }),
};
