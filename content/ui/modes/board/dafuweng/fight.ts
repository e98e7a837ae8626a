/*
 * Builds one window in which the controller `kind` chooses between the states normal, boss and
 * final. The lists find their cells by key ('fighter', 'affix'), so the cells and the health bars
 * are exported in the same record as the screen. Parts that come and go together name a shared
 * group, and the parts that move carry one position for each state. Texts and pictures that depend
 * on the fight start empty and need filling before the window says anything.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import {
  BEHIND,
  button,
  cellList,
  floor,
  label,
  panel,
  picture,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { fighterCell, healthBars } from '#content/ui/modes/kit/fighters';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';

/** A fight that waits on a node: the foe's picture, and beside it who fights for what. */

const passive = { touchable: false } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const CENTRED = { align: 'center', ...ONE_LINE } as const;
/**
 * Left edge and width of the right column. It ends at 490 + 660 = 1150, 20 short of the board's
 * edge at 1170, and starts 18 after the foe's picture, which ends at 472.
 */
const [X, W] = [490, 660] as const;

/**
 * The size is repeated in both bar rectangles of `fighter`; change all three together.
 */
const bars = healthBars(92, 14);
const member = fighterCell();
/**
 * Both bars share one rectangle, and `hp` comes after `maxhp` so that it lies on top of it. Being
 * listed after the spread, the two also replace children of the same name in the shared cell.
 */
const fighter = component([104, 150], {
  ...member.children,
  maxhp: nest([6, 131, 92, 14], 'ceilingBar', bars.ceilingBar, passive),
  hp: nest([6, 131, 92, 14], 'healthBar', bars.healthBar, passive),
});

const affix = component([48, 48], { icon: loader([0, 0, 48, 48], {}, passive) });

/**
 * Each of these names must match the key of a `group()` in the screen below; rename both or the
 * parts lose their group.
 */
const BOSS = { group: 'boss' } as const;
const TIP = { group: 'raiseTip' } as const;
const ESCAPE = { group: 'escape' } as const;
/** Without a boss the rewards have its room, too. */
const higher = (y: number) => ({ states: { kind: { normal: { y: y - 42 }, boss: { y }, final: { y } } } });

/**
 * Six fighters just fit the party row, which does not scroll: 6 × 104 + 5 × 7 = 659 of 660. In the
 * final state `btn_fight` moves to x 695, the middle of the column, where it would overlap
 * `btn_escape` (520 to 770), so the escape group must be hidden then.
 */
export const fightParts = {
  ...bars,
  fighter,
  affix,
  dafuweng_sj_ty: screen(
    {
      mask: shade(),
      floor: floor([110, 62, 1060, 612]),
      board: panel([110, 62, 1060, 612], 'ink'),
      picture: loader([122, 74, 350, 588], {}, passive),
      title: label([142, 556, 310, 60], '', 'headline', CENTRED),
      taskPlate: panel([X, 86, W, 62], 'plain'),
      taskHead: label([X + 16, 86, 120, 62], '战斗任务', 'gold', ONE_LINE),
      task: richLabel([X + 144, 90, W - 160, 54], '', 'body', { ...ONE_LINE, wrap: true }),
      party: list([X, 166, W, 156], {
        item: 'fighter',
        layout: 'row',
        columnGap: 7,
        align: 'center',
        scroll: 'none',
        selection: 'none',
      }),
      boss: group(),
      bossPlate: panel([X, 342, W, 74], 'inset', BOSS),
      bossSign: image([X + 12, 352, 54, 54], picture(mark('crowned-skull', 54, RAMPS.ruby, RAMPS.gold)), {}, BOSS),
      bossText: label(
        [X + 78, 346, 300, 66],
        '首领的生命与攻击远高于普通敌人',
        'hint',
        { size: 20, wrap: true, autoSize: 'shrink' },
        BOSS,
      ),
      curses: list([X + 386, 354, 262, 52], {
        item: 'affix',
        layout: 'row',
        columnGap: 5,
        align: 'right',
        scroll: 'horizontal',
        selection: 'none',
      }),
      rewardHead: label([X, 426, 200, 30], '战斗奖励', 'gold', ONE_LINE, higher(426)),
      rewards: cellList(
        [X, 460, W, 88],
        'itemNew_84',
        { layout: 'row', scroll: 'horizontal', selection: 'none' },
        higher(460),
      ),
      escape: group(),
      escapeText: richLabel([X, 552, 310, 30], '', 'hint', { ...CENTRED, size: 20 }, ESCAPE),
      btn_escape: button([X + 30, 584, 250, 72], '逃离战斗', 'blue', ESCAPE),
      btn_fight: button([X + 380, 584, 250, 72], '前往备战', 'gold', {
        states: { kind: { normal: { x: X + 380 }, boss: { x: X + 380 }, final: { x: X + 205 } } },
      }),
      raised: image([396, 84, 64, 64], picture(mark('upgrade', 64, RAMPS.ruby, RAMPS.gold)), {}, passive),
      btn_raised: roundButton(400, 152, 'help'),
      btn_close: roundButton(1132, 40, 'close'),
      raiseTip: group(undefined, { visible: false }),
      tipCover: graph(BEHIND, { shape: 'rect' }, TIP),
      tipGround: panel([476, 130, 560, 140], 'tooltip', TIP),
      tipText: richLabel([500, 142, 512, 116], '', 'body', { size: 20, wrap: true, autoSize: 'shrink' }, TIP),
    },
    { controllers: { kind: ['normal', 'boss', 'final'] } },
  ),
};
