/**
 * Holds the dialogue of the plots as plain data, with no logic of its own. Each plot lists its
 * lines in the order they are spoken, and a line is a short tuple whose optional fourth part fills
 * these extra columns. Most lines leave that part out, so every field here is optional.
 */
interface More {
  /**
   * Pairs of id and amount, split by `|` and `;` as in `210001;1000|190002;1`.
   */
  reward?: string;
  /**
   * Answers split by `|`, each a text and a number after `;`. In plot 1 the answer with 104
   * repeats its fourth line, so check these numbers when lines are moved.
   */
  talk?: string;
  next?: number;
  sound?: string;
  sound01?: string;
}

/** Speaker (empty for the narrator), portrait, text, and further columns of its row. */
type Line = readonly [speaker: string, portrait: number, text: string, more?: More];

/** The plots on the way into the dungeon's chapters, by their numbers. X stands for the player, whose portrait is 1. */
export const PLOTS: readonly { id: number; summary: string; picture: string; lines: readonly Line[] }[] = [
  {
    id: 1,
    summary: '一支商队消失在黑雾幽谷里，只留下了求救的声音。你接下委托，和同伴一起走进雾中。',
    picture: 'city',
    lines: [
      ['', 0, '清晨，浓雾漫过城墙。酒馆的门被一封湿透的委托书敲响。'],
      ['布鲁诺', 3, '黑雾幽谷又吞了一支商队。这次，他们留下了声音。'],
      ['赛琳', 12, '我听见了。是求救，还是引诱，去了才知道。', { talk: '那就去听听看。;104|先谈谈报酬。;105' }],
      ['X', 1, '那就去听听看。', { sound: 'v1_1', sound01: 'v2_1' }],
      ['布鲁诺', 3, '这是定金。剩下的，等你活着回来再说。', { reward: '210001;1000|190002;1' }],
      ['赛琳', 12, '跟紧我，X。雾里别回头。'],
    ],
  },
  {
    id: 2,
    summary: '矿工离开三十年了，锈铁矿坑的机器却还在往下挖。霍克说，最好别知道它们在为谁挖。',
    picture: 'cave',
    lines: [
      ['霍克', 25, '矿工走了三十年，它们还在挖。'],
      ['米娅', 23, '挖给谁呀？'],
      ['霍克', 25, '……最好不要知道。'],
    ],
  },
  {
    id: 3,
    summary: '恸哭回廊的石壁会学人说话。格雷提醒大家别回答它，因为回声最怕安静。',
    picture: 'cave',
    lines: [
      ['莉丝', 5, '这条走廊……刚才是不是有人学我说话？'],
      ['格雷', 15, '别回答它。守墓人说，回声最怕安静。'],
      ['X', 1, '那它怕不怕剑？'],
    ],
  },
  {
    id: 4,
    summary: '一百年前，奥菲莉亚在湖底留下一盏灯，答应过会回来。如今船已经备好，只等你们出发。',
    picture: 'lake',
    lines: [
      ['奥菲莉亚', 13, '那盏灯是我留的。一百年前，我答应过会回来。'],
      ['诺亚', 30, '船准备好了。这次不进沙漠。'],
    ],
  },
  {
    id: 5,
    summary: '雷鸣高塔每天落下七道雷。卡西安警告大家：前六道只是警告，第七道落下时，快跑。',
    picture: 'throne',
    lines: [['卡西安', 7, '前六道是警告。第七道……跑！']],
  },
  {
    id: 6,
    summary: '在巨兽迁徙的终点，骨头里长出了新芽。蒂斯蒂娜说这里是一座苗圃，园丁却不见踪影。',
    picture: 'sands',
    lines: [
      ['蒂斯蒂娜', 18, '骨头里长出了新芽。这里不是坟墓，是苗圃。'],
      ['凯恩', 32, '那么，园丁在哪里？'],
    ],
  },
];
