import { table } from '../kit/table';

/** What the dungeon's loading screen says; the first one greets newcomers. */
const TEXTS = [
  '第一次下地下城？跟紧前面的火把。',
  '宝箱怪会眨眼，真的宝箱不会。',
  '打不过首领时，先看看它的属性。',
  '治疗药水留到最后一刻，通常就来不及了。',
  '小夜说，满月时掉落会变好。没有人证实过。',
  '同伴站在第一位的，会第一个挨打。',
  '一次使用的魔力锁链越多，捕捉越容易成功。',
  '布鲁诺的酒馆不收魔晶。',
];

export default table(
  'dxcWenanData',
  TEXTS.map((text, i) => ({ id: i + 1, text, probability: i ? 10 : 0 })),
);
