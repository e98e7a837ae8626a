/** Speaker (empty for the narrator), portrait and text. */
type Line = readonly [speaker: string, portrait: number, text: string];

/** Plots before and after the dungeon's chapters. Z stands for the player's character. */
export const PLOTS: readonly { id: number; summary: string; lines: readonly Line[] }[] = [
  {
    id: 1,
    summary: '雾中的委托',
    lines: [
      ['', 0, '清晨，浓雾漫过城墙。酒馆的门被一封湿透的委托书敲响。'],
      ['布鲁诺', 3, '黑雾幽谷又吞了一支商队。这次，他们留下了声音。'],
      ['赛琳', 12, '我听见了。是求救，还是引诱，去了才知道。'],
      ['Z', 1, '那就去听听看。'],
    ],
  },
  {
    id: 2,
    summary: '会回答的墙',
    lines: [
      ['莉丝', 5, '这条走廊……刚才是不是有人学我说话？'],
      ['格雷', 15, '别回答它。守墓人说，回声最怕安静。'],
      ['Z', 1, '那它怕不怕剑？'],
    ],
  },
  {
    id: 3,
    summary: '停不下来的机器',
    lines: [
      ['霍克', 25, '矿工走了三十年，它们还在挖。'],
      ['米娅', 23, '挖给谁呀？'],
      ['霍克', 25, '……最好不要知道。'],
    ],
  },
  {
    id: 4,
    summary: '湖底的灯',
    lines: [
      ['奥菲莉亚', 13, '那盏灯是我留的。一百年前，我答应过会回来。'],
      ['诺亚', 30, '船准备好了。这次不进沙漠。'],
    ],
  },
  {
    id: 5,
    summary: '巨兽的终点',
    lines: [
      ['伊莲娜', 18, '骨头里长出了新芽。这里不是坟墓，是苗圃。'],
      ['凯恩', 32, '那么，园丁在哪里？'],
    ],
  },
  { id: 6, summary: '第七道雷', lines: [['卡西安', 7, '前六道是警告。第七道……跑！']] },
];
