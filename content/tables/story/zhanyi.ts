import { BURNING_VILLAGE } from '../kit/campaign';
import { table } from '../kit/table';

/** Chapters of the campaign; the first one is the tutorial and counts as explored. */
export default table('mZhanYi.parse_zhanyi', [
  {
    id: 1,
    name: '旅途的开始',
    icon: 1,
    txt: '七颗星坠落的那一夜，亚里亚把最后一点星火交到了你手里。',
    type: 0,
    tansuojindu: '1;2;4',
    win: '1;走出幽谷',
    open: 1,
    jishi: 0,
    fuhuo: 3,
    chetui: 1,
  },
  {
    id: BURNING_VILLAGE.chapter,
    name: '不灭的余烬',
    icon: 2,
    txt: '村庄的火烧了七天还没有熄灭。找到幸存者，解开封印，看看火里究竟藏着什么。',
    type: 1,
    tansuojindu: '1;2;4',
    win: '1;解开封印，击败余温之王',
    open: 5,
    jishi: 15,
    fuhuo: 3,
    chetui: 0,
  },
]);
