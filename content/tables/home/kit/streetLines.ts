import { CHARACTERS, type Character } from '#content/tables/kit/cast';

/** What the residents of the home's street say: to themselves, and when somebody touches them. */

export interface StreetLine {
  id: number;
  wenan: string;
  /** How often it comes, beside the others. */
  sxgailv: number;
  watime?: number;
  yuyin?: string;
  /** The level of favour, from;to. */
  jbdj?: string;
  /** The time of day, from-to. */
  time?: string;
}

type Said = readonly [text: string, more?: Partial<StreetLine>];

/** A time of day; the date doesn't count. */
const between = (from: string, to: string): string => `2000/1/1 ${from}-2000/1/1 ${to}`;

/** Anybody says these. */
const TO_ONESELF: readonly Said[] = [
  ['今天的风有面包味。'],
  ['这块石板是松的。这块也是。'],
  ['谁又把篝火旁的椅子搬走了？'],
  ['再走一圈就回去。'],
  ['喷泉里有三枚金币。不，两枚。'],
  ['早上好，街灯。你可以睡了。', { time: between('05:00', '10:59'), sxgailv: 200 }],
  ['午饭吃什么，这是个大问题。', { time: between('11:00', '13:59'), sxgailv: 200 }],
  ['太阳下山的时候，整条街都是金色的。', { time: between('17:00', '20:59'), sxgailv: 200 }],
  ['星星都出来了，你怎么还没睡？', { time: between('21:00', '23:59'), sxgailv: 200 }],
  ['住在这里以后，我很少做噩梦了。', { jbdj: '3;99' }],
];
const TOUCHED: readonly Said[] = [
  ['嗯？我在散步。'],
  ['要一起走走吗？'],
  ['别戳，会痒。'],
  ['我刚刚在想一件很重要的事……忘了。'],
  ['看到你，今天就不算白过。', { jbdj: '3;99', sxgailv: 200 }],
];

/** Everybody has a line to say and one to answer. */
const OWN: Readonly<Record<number, readonly [said: string, answer: string]>> = {
  1: ['断剑也能切面包，我试过。', '下一趟什么时候出发？'],
  2: ['我在追一颗星星，它跑得不快。', '嘘，它就停在那片屋顶上。'],
  3: ['这条街还缺一家酒馆。', '第一杯算我的，第二杯算你的。'],
  5: ['还有七封信，四条街，一个我。', '有你的信！……骗你的，明天才有。'],
  7: ['如果有人问，我不在这里。', '老师？啊，是你。吓死我了。'],
  9: ['月亮升起之前，我只是路过。', '尾巴不可以摸。只能看。'],
  10: ['南瓜说今晚会下雨。', '嘘，它在睡觉。'],
  12: ['愿每一扇窗里都有灯。', '愿你今天也平安。'],
  13: ['喷泉的水声跑调了。', '想听歌吗？要站着听。'],
  15: ['这里很安静。我喜欢。', '……你好。'],
  18: ['这株草可以退烧，那株可以退房租。', '张嘴，我看看舌头。'],
  20: ['风说，可以留下来住几天。', '我明天就走。大概。'],
  23: ['屋顶上的路比较近。', '我没偷！是雷自己跟来的。'],
  25: ['这面墙砌歪了，我来站一会儿。', '有我在，这条街塌不了。'],
  28: ['练剑的时候请离我三步。', '跳一支舞？只有一支。'],
  30: ['这里离海还有九百里，很近了。', '上船吗？先造船。'],
  32: ['今天的旗子要朝哪边挂？', '我在。随时可以出发。'],
  35: ['黄昏的信总是最难回。', '你的那封，我一直留着。'],
  38: ['从上面看，这条街像一句话。', '坠落不疼。疼的是落地。'],
  40: ['花圃浇过水了！第三遍！', '送你一朵！……欠花店一枚铜币。'],
};

const FIRST_ANSWER = 100;
const FIRST_OWN = 1000;

const line = (id: number, [wenan, more]: Said): StreetLine => ({ id, wenan, sxgailv: 100, ...more });
const said = TO_ONESELF.map((one, i) => line(1 + i, one));
const answers = TOUCHED.map((one, i) => line(FIRST_ANSWER + i, one));

/** The lines that only this character has: one that it says, and one that it answers. */
function ownLines({ id, sex }: Character): readonly StreetLine[] {
  const [text, answer] = OWN[id]!;
  const first = FIRST_OWN + 2 * id;
  return [
    line(first, [text, { sxgailv: 400 }]),
    line(first + 1, [answer, { sxgailv: 400, watime: 3500, yuyin: `v${sex}_2` }]),
  ];
}

export const STREET_LINES: readonly StreetLine[] = [...said, ...answers, ...CHARACTERS.flatMap(ownLines)];

const ids = (lines: readonly StreetLine[]): string => lines.map(({ id }) => id).join(';');

/** The ids of what a character says and answers. */
export function linesOf(one: Character): { said: string; answers: string } {
  const [own, answer] = ownLines(one);
  return { said: ids([...said, own!]), answers: ids([...answers, answer!]) };
}
