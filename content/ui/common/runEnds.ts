/*
 * Lays out the screens that end a run: the large result panel, a shorter success screen and a
 * failure screen with ways to improve. The result panel is steered by its controller outcome,
 * whose pages settling, won and lost move, fade or resize children. What the pages don't cover
 * starts hidden and is switched on from outside, often through a group. Several children share one
 * place, so alternatives must not be shown together.
 */
import { band } from '#content/art/controls';
import { type FeatureName, feature } from '#content/art/features';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import {
  BACKDROP,
  BEHIND,
  button,
  cellList,
  divider,
  label,
  panel,
  picture,
  richLabel,
  roundButton,
  screen,
  shade,
} from '../kit';

const CENTERED = { align: 'center' } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
/**
 * The tray, goodList and the hint to continue belong to this group, which starts hidden. goodList1
 * has the same place but stays outside it, with its own visibility.
 */
const FILLED = { group: 'n42' } as const;
/**
 * The strip, its title and the five shortcuts with their names follow this group, so one switch
 * shows the whole advice.
 */
const ADVICE = { group: 'advice' } as const;
const HIDDEN = { visible: false } as const;
/** Two rows, and the top of the next one, so that it is looked for. */
const LOOT = [596, 362, 592, 198] as const;
/**
 * For cells of 84 × 84, six fit in a row: 6 × 84 plus 5 × 16 is 584 of 592. Two rows take 170, and
 * after the next gap 26 of the third row can be seen.
 */
const LOOT_GAPS = { columnGap: 16, lineGap: 2 } as const;
/** While the run is settled, the banner stands in the middle of the screen, and the rewards are hidden. */
const COUNTING = { states: { outcome: { settling: { y: 364 } } } } as const;
/**
 * Used for resultRewards alone; resultCoins lies in the same place and starts hidden instead, so
 * whoever shows it has to hide the other.
 */
const COUNTED = { states: { outcome: { settling: { alpha: 0 } } } } as const;
/** A victory has no advice below the loot: a further row takes its place. */
const taller = (height: number) => ({ states: { outcome: { won: { height: height + 86 }, lost: { height } } } });

/**
 * Rows of 34 placed at 4, 38 and 72 follow each other without a gap and end at 106, inside the
 * strip's 110.
 */
const line = (x: number, y: number, w: number) => richLabel([x, y, w, 34], '', 'body', { ...ONE_LINE, ...CENTERED });
/**
 * One definition serves both resultRewards and resultCoins, so a change here shows in the two of
 * them.
 */
const strip = image([0, 0, 640, 110], picture(band(640, 110, undefined, 0.7)));
/**
 * Spans 150 to 490, exactly the space between the two dividers of resultRewards.
 */
const lootHeading = () => label([150, 120, 340, 38], '', 'title', { size: 24, ...ONE_LINE, ...CENTERED });

/**
 * t0 shrinks the picture from 1.4 to its own size around its middle, which is why the pivot is
 * set. The backOut easing goes slightly past the goal, so the picture dips below 1 before it
 * rests. The caption isn't a target and stays still.
 */
const resultBanner = component(
  [640, 190],
  {
    jiesuan: loader([0, 0, 640, 190], {}, { pivot: [0.5, 0.5] }),
    caption: label([160, 122, 320, 48], '冒险结算', 'title', { size: 30, ...ONE_LINE, ...CENTERED }),
  },
  {
    transitions: {
      t0: { steps: [{ target: 'jiesuan', at: 0, ms: 350, prop: 'scale', from: 1.4, to: 1, ease: 'backOut' }] },
    },
  },
);
const resultRewards = component([640, 160], {
  strip,
  txt_exp: line(20, 4, 600),
  txt_gold: line(20, 38, 600),
  txt_sec1: line(20, 72, 600),
  n5: divider([20, 131, 130]),
  n6: divider([490, 131, 130]),
  txt_sec: lootHeading(),
});
const coinName = (i: number, text: string) => label([130, 4 + 34 * i, 260, 34], text, 'body', ONE_LINE);
/**
 * Starts at 390, where the name's column of 130 + 260 ends, and uses the same row step, so a name
 * and its amount share a line. The fields count from 2 but the rows from 0: txt_exp2 is row 0.
 */
const coinGain = (i: number) => label([390, 4 + 34 * i, 100, 34], '', 'gold', { align: 'right' });
const resultCoins = component([640, 160], {
  strip,
  kills: coinName(0, '击杀所得恶魔币'),
  base: coinName(1, '本层基础恶魔币'),
  interest: coinName(2, '恶魔币利息'),
  txt_exp2: coinGain(0),
  txt_exp3: coinGain(1),
  txt_exp4: coinGain(2),
  missed: label([24, 4, 80, 102], '未获得', 'hint', { size: 20, wrap: true, ...CENTERED }, HIDDEN),
  n17: roundButton(516, 25, 'help'),
  txt_sec2: lootHeading(),
});

/**
 * satisfies checks that the keys are real features yet keeps the exact set, so shortcut and
 * shortcutName accept just these five names. The numbers are places from left to right.
 */
const SHORTCUTS = { summon: 0, characters: 1, pets: 2, bag: 3, skills: 4 } as const satisfies {
  [K in FeatureName]?: number;
};
/**
 * Left edge of a 60 wide icon: pets is at 922 and skills at 1122.
 */
const shortcutX = (name: keyof typeof SHORTCUTS) => 722 + 100 * SHORTCUTS[name];
/**
 * The picture of 76 leaves 8 around the icon of 60, hence the shift to the left by 8.
 */
const shortcut = (name: keyof typeof SHORTCUTS) =>
  image([shortcutX(name) - 8, 564, 76, 76], picture(feature(name, 60)), {}, ADVICE);
/**
 * A label of 100 that starts 20 before the icon shares its centre: for summon both are centred on
 * 752. Neighbouring labels touch but don't overlap.
 */
const shortcutName = (name: keyof typeof SHORTCUTS, text: string) =>
  label([shortcutX(name) - 20, 631, 100, 24], text, 'body', { size: 18, ...ONE_LINE, ...CENTERED }, ADVICE);

/**
 * The state keys in the constants above must match the pages of outcome. When the run is won, the
 * loot grows from 198 to 284 and ends at 646, over the place of the advice and just above the hint
 * at 668; the advice therefore has to stay hidden then.
 */
const resultPanel = component(
  [1280, 720],
  {
    ground: graph(BEHIND, { shape: 'rect', color: '#070b18' }),
    bj_z: loader(BACKDROP, { fit: 'scaleFree' }, { states: { outcome: { lost: { alpha: 0.4 }, won: { alpha: 1 } } } }),
    bj_y: loader([400, -121, 1094, 961], { fit: 'scaleFree' }),
    n25: loader([-40, -10, 640, 640], {}, { states: { outcome: { lost: { alpha: 0.15 }, won: { alpha: 0.9 } } } }),
    role: loader([30, 24, 500, 690]),
    speech: group(),
    bubble: panel([40, 500, 480, 92], 'tooltip', { group: 'speech' }),
    n24: label(
      [60, 506, 440, 80],
      '',
      'body',
      { size: 20, wrap: true, autoSize: 'shrink', ...CENTERED },
      { group: 'speech' },
    ),
    n26: nest([572, 6, 640, 190], 'resultBanner', resultBanner, COUNTING),
    counting: label([572, 556, 640, 40], '正在结算...', 'body', CENTERED, { pages: { outcome: ['settling'] } }),
    n27: nest([572, 198, 640, 160], 'resultRewards', resultRewards, COUNTED),
    n45: nest([572, 198, 640, 160], 'resultCoins', resultCoins, HIDDEN),
    n42: group(undefined, HIDDEN),
    tray: panel([580, 356, 624, 207], 'inset', { ...FILLED, ...taller(223) }),
    goodList: cellList(LOOT, 'itemNew_84', { ...LOOT_GAPS, selection: 'none' }, { ...FILLED, ...taller(LOOT[3]) }),
    goodList1: cellList(LOOT, 'itemNew_84', { ...LOOT_GAPS, selection: 'none' }, { ...HIDDEN, ...taller(LOOT[3]) }),
    none: label(LOOT, '没有战利品', 'hint', { size: 22, ...CENTERED }, HIDDEN),
    advice: group(undefined, HIDDEN),
    tstj_db1: loader([572, 567, 640, 88], { fit: 'scaleFree' }, ADVICE),
    adviceTitle: label([584, 575, 116, 72], '提升途径', 'gold', { size: 20, wrap: true, ...CENTERED }, ADVICE),
    n35: shortcut('summon'),
    n47: shortcut('characters'),
    n34: shortcut('pets'),
    n36: shortcut('bag'),
    n37: shortcut('skills'),
    n39: shortcutName('summon', '召唤'),
    n49: shortcutName('characters', '角色'),
    n38: shortcutName('pets', '召唤兽'),
    n40: shortcutName('bag', '装备'),
    n41: shortcutName('skills', '技能'),
    hint: label([592, 668, 600, 32], '点击屏幕继续', 'hint', { size: 20, ...CENTERED }, FILLED),
    n31: list(
      [562, 657, 660, 60],
      {
        item: 'ui://common/btn_gold_60',
        layout: 'row',
        columnGap: 16,
        align: 'center',
        scroll: 'none',
        selection: 'none',
      },
      HIDDEN,
    ),
  },
  { controllers: { outcome: ['settling', 'won', 'lost'] } },
);

const tzcgLine = component([420, 48], {
  loader: loader([0, 4, 40, 40]),
  n2: label([56, 4, 364, 40], '', 'name', { size: 24, ...ONE_LINE }),
});
/**
 * The list, the picture fonturl and the text n16 overlap, so they are alternatives for the
 * content. Four lines with their gaps take 204 of the list's 210; it doesn't scroll, so further
 * ones would not fit.
 */
const tzcgPanel = component([1280, 720], {
  wz_1: loader([320, 60, 640, 190]),
  caption: label([480, 182, 320, 48], '挑战成功', 'title', { size: 30, ...ONE_LINE, ...CENTERED }),
  n12: list(
    [500, 290, 420, 210],
    { item: 'tzcgLine', lineGap: 4, scroll: 'none', selection: 'none' },
    { touchable: false },
  ),
  fonturl: loader([520, 272, 240, 240]),
  n16: label([290, 340, 700, 100], '', 'gold', { size: 26, wrap: true, ...CENTERED }),
  n9: label([340, 548, 600, 32], '', 'hint', { size: 20, ...CENTERED }),
});

/** The screens that end a run. Their pictures are in `dungeonPictures`. */
export const runEnds = {
  resultBanner,
  resultRewards,
  resultCoins,
  resultPanel,
  jiesuanmain: screen({ n0: nest([0, 0, 1280, 720], 'resultPanel', resultPanel) }),
  tzcgLine,
  tzcgPanel,
  tzcg: screen({
    veil: shade(),
    tc_bg: loader([90, 262, 1100, 262], { fit: 'scaleFree' }),
    type4: nest([0, 0, 1280, 720], 'tzcgPanel', tzcgPanel),
  }),
  shibaiWay: component(
    [190, 230],
    {
      n3: loader([0, 0, 190, 230]),
      name: label([12, 166, 166, 44], '', 'title', { size: 24, ...ONE_LINE, ...CENTERED }),
    },
    { extension: 'button' },
  ),
  shibai: screen({
    shibai: loader([320, 30, 640, 190]),
    caption: label([480, 152, 320, 48], '冒险失败', 'title', { size: 30, ...ONE_LINE, ...CENTERED }),
    advice: label([340, 236, 600, 36], '提升途径', 'gold', CENTERED),
    n3: list([220, 286, 840, 232], {
      item: 'shibaiWay',
      layout: 'row',
      columnGap: 20,
      align: 'center',
      scroll: 'none',
      selection: 'none',
    }),
    n4: button([520, 556, 240, 72], '确定'),
    n6: label([340, 642, 600, 32], '', 'hint', { size: 20, ...CENTERED }),
  }),
};
