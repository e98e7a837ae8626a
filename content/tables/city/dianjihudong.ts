import { portraitOf } from '../kit/cast';
import { table } from '../kit/table';

type Spoken = readonly [tap: string, opening: string];

/** The characters who keep the two shops. */
const HOSTS: Readonly<Record<string, number>> = { duihuan: 18, pay: 23 };

/** What the hosts of the exchange and of the recharge tab say, by button. */
const WORDS: Readonly<Record<string, readonly (readonly Spoken[])[]>> = {
  duihuan: [
    [
      ['要换点什么？', '欢迎，今天的货很新鲜。'],
      ['这个可不便宜哦。', '欢迎光临，旅人。'],
    ],
    [['眼光不错。', '材料带够了吗？']],
    [['别碰那个，会咬人。', '嘘，店长在睡觉。']],
  ],
  pay: [
    [
      ['谢谢惠顾！', '源初石，闪闪发光！'],
      ['再看看嘛。', '今天也要好好吃饭。'],
    ],
    [['这份很划算的！', '有新的礼包哦。']],
    [['嘿嘿。', '你来啦！']],
  ],
};

export default table(
  'mclickInteraction.parseData',
  Object.entries(WORDS)
    .flatMap(([tab, buttons]) =>
      buttons.flatMap((lines, button) =>
        lines.map((line) => ({ interface: tab, action: `click_${button + 1}`, txt: line.join('|') })),
      ),
    )
    .map((row, i) => ({
      id: i + 1,
      ...row,
      music: `hd_${i + 1}a|hd_${i + 1}b`,
      keel: String(portraitOf({ id: HOSTS[row.interface]! })),
    })),
);
