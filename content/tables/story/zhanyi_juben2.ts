/*
 * Writes the campaign's plots as linked rows: a helper per speaker joins words and staging,
 * `chain` numbers a run of rows and links each to the next, and the export joins the runs into one
 * table. Ids must stay unique across runs, since `next` and the answers in `talk` point at rows by
 * id. Inserting a row shifts the later ids of its run, so written targets such as 1011 or `arrival
 * + 4` must move with it.
 */
import type { CampaignPlotRow } from '@/config/tables/ZhanYiConfig';
import { VILLAGE_LORD, VILLAGE_PLOTS } from '../kit/campaign';
import { VALLEY_PLOTS, WALKING_GUIDE } from '../kit/oldTutorial';
import { before, cast, gives, says } from '../kit/staging';
import { table } from '../kit/table';

/**
 * Partial because a row may hold only a move, a gift or a task, or nothing at all, as `END` does;
 * `chain` adds the id and the link.
 */
type Row = Partial<CampaignPlotRow>;

/** Rows that follow each other unless they name their `next`; the last one ends the plot. */
const chain = (first: number, rows: readonly Row[]): Row[] =>
  rows.map((row, i) => ({ id: first + i, next: i + 1 < rows.length ? first + i + 1 : -1, ...row }));

/**
 * `more` is spread last, so it wins over the staging: the sixth opening row names its speaker this
 * way.
 */
const told = (picture: string, words: string, more: Row = {}): Row => ({
  ...before(picture),
  ...says('', words),
  ...more,
});
/**
 * Answers must come in through `more`, because the slot is chosen from it; a `talk` added to the
 * result later would leave her in slot 3. Passing `before('city')` replaces the starfire picture.
 * In the opening, row 1008 offers 1009 and 1010: 1009 names `next: 1011` to skip the other answer,
 * while 1010 reaches 1011 by the normal link.
 */
const aria = (words: string, more: Row = {}): Row => ({
  ...before('starfire'),
  ...says('亚里亚', words),
  // She stands further left when the player has answers to choose from.
  ...cast({ [more.talk ? 1 : 3]: 'aria' }, 'aria'),
  ...more,
});

/**
 * Maps slots to portraits. `selene` and `bruno` share it, so both stay in view and only the second
 * argument of `cast`, the speaker's portrait, changes between their lines.
 */
const PAIR = { 1: 3, 5: 12 };
const selene = (words: string, more: Row = {}): Row => ({ ...says('赛琳', words), ...cast(PAIR, 12), ...more });
const bruno = (words: string, more: Row = {}): Row => ({ ...says('布鲁诺', words), ...cast(PAIR, 3), ...more });
const daisy = (words: string, more: Row = {}): Row => ({
  ...says('黛西', words),
  ...cast({ 1: 1, 5: 40 }, 40),
  ...more,
});
/**
 * `other` is the portrait that stays in slot 5 while the player speaks. Pass that of the partner,
 * 12 for Selene or 40 for Daisy, or the partner changes in mid-talk.
 */
const player = (words: string, other: number): Row => ({ ...says('X', words), ...cast({ 1: 1, 5: other }, 1) });

/** Up to the naming, which follows row 1019. */
const OPENING = chain(1001, [
  told('kingdom', '很久以前，七颗星守着这片大地。有星光的地方，黑雾就进不来。', { show: 't0' }),
  told('kingdom', '人们太习惯这份光亮，渐渐不再抬头。'),
  told('throne', '只有一个人每晚都在数星星。他坐在没有灯的王座上，等了一千年。', { show: 't0' }),
  told('fall', '然后，在同一个夜里，七颗星全都掉了下来。', { show: 't2' }),
  told('fall', '所有人都在逃。只有你朝着星星落下的地方跑去。'),
  told('starfire', '……醒醒。你还听得见吗？', { name: '陌生的声音', show: 't1' }),
  aria('太好了。我叫亚里亚，是看守[color=#ffd873]星火[/color]的人。'),
  aria('你用双手接住了最后一颗星。从来没有人这么做过。', { talk: '这里是哪里？;1009|我死了吗？;1010' }),
  aria('这里是两次心跳之间。外面的世界，正停下来等你。', { next: 1011 }),
  aria('差一点。那颗星钻进了你的胸口，替你把心跳续上了。'),
  aria('另外六颗被黑雾卷走了。失去它们，雾会一直漫到最后一座城。', before('throne')),
  aria('那座城叫洛瑟。那里的人还点着灯，还在等天亮。', before('city')),
  aria('我离不开这里。能把星星带回天上的，只有你。', { talk: '交给我吧。;1014|可我只是个普通人。;1015' }),
  aria('答应得真快。难怪它选了你。', { next: 1016 }),
  aria('普通人会逃走，而你跑向了它。何况，你不会是一个人。'),
  {
    ...before('starfire'),
    ...says('亚里亚', '来，握住我的手。我送你回去。'),
    longgu: '80099;0;idle;0',
    openui: 'btn_next',
  },
  told('valley', '暖意顺着指尖流遍全身。你听见了风声，还有自己的心跳。', { show: 't1' }),
  aria('你会在幽谷里醒来。沿着路往前走，别停在雾里。', before('valley')),
  aria('最后一件事。让我看清你的样子，再告诉我，你叫什么名字？', before('valley')),
]);

/**
 * These are the first ids of the plots, and the rows count up from them, so each plot needs enough
 * free ids behind its start: `arrival` takes seven.
 */
const { arrival, survivor, seal, victory } = VILLAGE_PLOTS;

/** A plot ends with a row without words, which reports itself to the server whatever the player taps. */
const END: Row = {};

const lis = (words: string, more: Row = {}): Row => ({ ...says('莉丝', words), ...cast({ 1: 1, 5: 5 }, 5), ...more });
/**
 * Also speaks as Selene, but without the portrait 3 that `selene` puts in slot 1; Bruno has no
 * lines in the valley rows.
 */
const companion = (words: string, more: Row = {}): Row => ({ ...says('赛琳', words), ...cast({ 5: 12 }, 12), ...more });
/**
 * Unlike `aria`, it leaves out `before`, so the row sets no picture of its own.
 */
const ariaInValley = (words: string): Row => ({ ...says('亚里亚', words), ...cast({ 3: 'aria' }, 'aria') });

/** The older tutorial after the naming. A last row with a side-line task leaves that task on the HUD. */
const VALLEY = [
  ...chain(VALLEY_PLOTS.waking, [
    ariaInValley('去吧，X。星火会为你照路。'),
    { ...says('赛琳', '你醒了？我是赛琳。听，前面有人在呼救。'), npc_bangding: 'lisi', npc_time: 1 },
    { yindao: WALKING_GUIDE },
    { fenzhirenwu: `1;${VALLEY_PLOTS.courier};找到呼救的人;0` },
  ]),
  ...chain(VALLEY_PLOTS.courier, [
    lis('总算见到活人了！我是信使莉丝。'),
    lis('托马，出来吧，他们不是怪物。', { npc_xianshi: 'tuoma' }),
    { ...says('托马', '有三只怪物堵在路上……我、我先回城报信！'), ...cast({ 1: 1, 5: 10 }, 10) },
    { npc_move: 'tuoma;40;98', allowgo: 1 },
    { npc_shanchu: 'tuoma' },
    lis('这些你们拿着。我的脚扭了，就在这里等。'),
    gives('210001;500'),
    { fenzhirenwu: '2;guai1|guai2|guai3;击败拦路的怪物;0' },
  ]),
  ...chain(VALLEY_PLOTS.wayOut, [
    { ...says('赛琳', '雾是从那家伙身上冒出来的。打倒它，路就通了。'), npc_bangding: 'boss1', npc_time: 1 },
    { fenzhirenwu: '2;boss1;击败幽谷的首领;0' },
  ]),
  ...chain(VALLEY_PLOTS.firstFight, [companion('它站不稳了。点击右下角的技能，给它最后一击！'), END]),
  ...chain(VALLEY_PLOTS.bossHalfDead, [companion('它发怒了！撑不住就喝药水，别硬扛。', { show: 't2' }), END]),
  ...chain(VALLEY_PLOTS.victory, [{ show: 't1' }, ariaInValley('雾散了。看见远处的灯火了吗？那就是洛瑟。'), END]),
];

/**
 * `END` can stand in many runs because `chain` spreads it into a new object with its own id. In
 * the arrival plot, the first answer leads to the gift at `arrival + 4` and then runs on into
 * `arrival + 5`, where the second answer starts, so both share the player's line and the closing
 * row.
 */
export default table('mZhanYi.parse_juben2', [
  ...OPENING,
  ...chain(VALLEY_PLOTS.named, [END]),
  ...VALLEY,
  ...chain(arrival, [
    selene('X，就是这里。七天了，连雨都浇不灭这场火。'),
    { npc_bangding: 'bulunuo', npc_move: 'bulunuo;104;112', npc_time: 1 },
    bruno('地上有脚印，很小，往北边去了。还有人活着！'),
    selene('你的身后交给我们。你需要什么？', { talk: `给我些补给。;${arrival + 4}|照顾好自己。;${arrival + 5}` }),
    gives('210001;2000|190002;2'),
    player('我去把人带回来。', 12),
    END,
  ]),
  ...chain(survivor, [
    daisy('别、别过来！我有铲子！……咦，你是活人？'),
    player('往村口跑，那边安全。这火是怎么回事？', 40),
    daisy('东边掉下来一块红色的石头，火就是从那里流出来的。石头里有东西在呼吸。'),
    daisy('这个给你，是我从店里抢出来的。一定要回来啊！'),
    gives('210002;50'),
    { npc_move: 'daixi;160;56' },
    { npc_shanchu: 'daixi' },
  ]),
  ...chain(seal, [
    { show: 't2' },
    { ...says('余温之王', '谁……拿走了我的被子？'), npc_bangding: VILLAGE_LORD.bl },
    { ...says('余温之王', '啊，是星火。把它给我，我就能再烧一千年。'), npc_bangding: VILLAGE_LORD.bl, npc_time: 1 },
    { ...says('X', '你已经烧得够久了。'), ...cast({ 1: 1 }, 1) },
    END,
  ]),
  ...chain(victory, [
    { ...says('', '火一处接一处地熄了。灰烬里，有什么东西在发光。'), show: 't1' },
    aria('是第二颗星。做得好，X。还剩五颗。'),
    gives('210002;200|171001;2'),
  ]),
]);
