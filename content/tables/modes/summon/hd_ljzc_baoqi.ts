/*
 * Builds six treasure rows, each describing an item both before and after it is identified. The
 * tuples hold what differs between treasures, and the mapping derives ids, icons, texts and prices
 * from them.
 */
import { iconFor, type OwnIcon } from '#content/art/icons';
import { table } from '#content/tables/kit/table';

/** What each treasure does for the party in fights of the event, in hundredths: the value, and what a quality adds. */
const TREASURES: readonly (readonly [
  name: string,
  icon: OwnIcon,
  legend: string,
  effect: string,
  growth: string,
  worth: number,
])[] = [
  ['斩将旗', 'tattered-banner ruby gold', '旗面上的名字比史书多。', '对首领造成的伤害提高X%。', '500;200', 10],
  [
    '青丘铃',
    'ringing-bell gold jade',
    '摇一下，听见的人会笑。',
    '对首领造成的伤害提高X%，受到的伤害降低Y%。',
    '300;150|200;100',
    14,
  ],
  [
    '乾坤圈',
    'power-ring gold ruby',
    '套得住海，套不住少年。',
    '对首领造成的伤害提高X%，受到的伤害降低Y%。',
    '400;200|100;100',
    16,
  ],
  ['玄甲片', 'layered-armor steel gold', '它记得每一支箭的方向。', '受到的伤害降低Y%。', '|500;200', 10],
  ['莲心灯', 'lantern-flame rose gold', '灯芯是一截藕。', '受到的伤害降低Y%，每秒恢复Z%的生命。', '|200;100|20;10', 14],
  [
    '混天绫',
    'rolled-cloth ruby gold',
    '七尺长，江河都认得它。',
    '对首领造成的伤害提高X%，每秒恢复Z%的生命。',
    '300;150||20;10',
    16,
  ],
];

/**
 * In name, icon and texts the part before ';' is the unidentified form. Prices double from worth,
 * one for each share in quality: 14 gives 14;28;56;112;224. In growth, '|' separates X, Y and Z,
 * so '300;150||20;10' keeps an empty place for the missing Y.
 */
export default table(
  'LingJianData.parse_hd_ljzc_baoqi',
  TREASURES.map(([name, icon, legend, effect, growth, worth], i) => ({
    id: i + 1,
    name: `未鉴定的宝器;${name}`,
    icon: `${iconFor('relic', 1)};${iconFor(icon, 5)}`,
    text1: `尘土下面有什么在发光。;${legend}`,
    text2: `交给鉴定师，才知道它的来历。;${effect}`,
    price: [1, 2, 4, 8, 16].map((factor) => factor * worth).join(';'),
    jdfy: '210001;2000',
    growth,
    quality: '30|30|22|13|5',
  })),
);
