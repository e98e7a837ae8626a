/*
 * Turns two hand-written event descriptions into the rows of their tables: settings, stages,
 * guardians, chapters and curses. Stages are numbered once, in allStages, and both the stage rows
 * and the guardian rows start from that list. Both also ask bossChapter who stands on a layer, so
 * the elements that a stage shows and the monster that it names come from the same number. The
 * curses take no event and are the same for both.
 */
import type { BuffIcon } from '#content/art/signs';
import { layersOf } from '@/modes/stages/data/layers';
import {
  type ChapterRow,
  type CurseRow,
  type SettingsCells,
  Side,
  type StageCells,
  type StageMonsterRow,
} from '@/modes/stages/data/rows';
import type { Boon } from './blessings';
import { clothOf, PETS } from './cast';
import { gift } from './gifts';
import { BOSSES, bossOf } from './monsters';

/** The fog island and the ruined domain: stages of one to three layers, each fought by a team of its own. */

export type StageEventName = 'fogIsland' | 'ruinedDomain';

/**
 * The lists `stages` and `chapters` run in parallel: the index in either is the difficulty minus
 * one, so a new difficulty needs an entry in both.
 */
interface StageEvent {
  /** By place: the layer on top, the one at the bottom, and the middle one. */
  maps: readonly [top: number, bottom: number, middle: number];
  /** What its stages are fought for. */
  token: number;
  /** Counts on from event to event, so that the bosses stand elsewhere. */
  shift: number;
  /** Names of the stages by difficulty. */
  stages: readonly string[];
  chapters: readonly string[];
  rule: string;
}

/**
 * Names are split at single spaces, and their position gives the stage its id. The long lists of
 * the fifth difficulty therefore need the space before the closing quote of their first half:
 * without it two names would fuse and all later ids would drop by one.
 */
export const STAGE_EVENTS: Readonly<Record<StageEventName, StageEvent>> = {
  fogIsland: {
    maps: [7003, 7013, 7023],
    token: 210054,
    shift: 0,
    stages: [
      '听潮浅滩 芦苇迷宫 弃置码头 白沙岬角 潮声洞窟',
      '雾角森林 断桥渡口 沉船海湾 灯塔废墟 贝壳集市',
      '海妖礁石 盐风山谷 回声悬崖 蓝火沼泽 无名墓园',
      '黑帆港口 石像海滩 溺者阶梯 逆流瀑布 迷雾之眼',
      '无月海湾 骨舟渡口 倒悬海面 失语灯塔 潮汐之心 碎镜群礁 夜航之门 沉钟深渊 白骨航道 海巫庭院 ' +
        '漂流坟场 盲鲸之腹 锈锚要塞 泪盐宫殿 永夜港口 溯梦海沟 千帆墓碑 雾主前庭 雾主长阶 雾主王座',
    ],
    chapters: [
      '退潮时才会出现的浅滩。雾还很薄，看得见回去的路。',
      '雾里有人在敲钟。跟着钟声走的船，都停在了这里。',
      '礁石会唱歌，悬崖会回答。不要加入它们。',
      '黑帆港的船不载活人，除非你带着三支队伍。',
      '这里的雾是醒着的。它认得每一个想穿过它的人。',
    ],
    rule: '每一层由一支队伍挑战。背负的诅咒越多，收益越高。',
  },
  ruinedDomain: {
    maps: [7004, 7014, 7024],
    token: 210057,
    shift: 3,
    stages: [
      '塌落城门 荒草街巷 干涸喷泉 裂纹广场 旧日钟楼',
      '藤蔓回廊 断剑校场 尘封书库 无主粮仓 沉默圣堂',
      '倾斜高塔 碎星天台 灰烬花园 裂隙之桥 守墓小径',
      '空王宫殿 锁链深井 残像剧院 灵火祭坛 崩塌之眼',
      '虚无阶梯 破碎穹顶 倒影大厅 失重庭院 灵域核心 断代碑林 无声战场 坠星巨坑 镜中之城 灵潮裂谷 ' +
        '囚光牢笼 枯萎神像 时之断层 腐金宝库 哭泣石墙 无尽回环 遗忘法庭 领主前庭 领主长阶 领主王座',
    ],
    chapters: [
      '城门塌了一半，守门的石像还在盘问每一个路人。',
      '藤蔓替这座城保管着钥匙，从没有归还过。',
      '高塔斜而不倒，据说是因为还有人住在上面。',
      '王座空了三百年，宫殿里的灯却每晚都亮。',
      '灵域的核心一直在下坠，而你正站在它的上面。',
    ],
    rule: '每一层由一支队伍探索。背负的诅咒越多，收益越高。',
  },
};

interface Curse extends Boon {
  side: number;
  score: number;
}

/**
 * Takes the side by its name and stores its number. The changes are fractions, so the text's 20%
 * is 0.2 and its 0.5% is 0.005.
 */
const curse = (
  side: keyof typeof Side,
  score: number,
  icon: BuffIcon,
  name: string,
  explain: string,
  changes: Boon['changes'],
) => ({ side: Side[side], score, icon, name, explain, changes });

/**
 * Buff ids follow the order of the list, from 301 for the first curse to 318 for the eighteenth. A
 * curse inserted in between would move the ids of those after it.
 */
const FIRST_BUFF = 301;

/** By their ids, from 1 on. */
export const STAGE_CURSES: readonly Curse[] = [
  curse('own', 30, 'slow', '沉重', '我方攻击速度降低20%', { haste: -0.2 }),
  curse('enemy', 40, 'frenzy', '狂怒之潮', '怪物攻击提高15%', { attack: 0.15 }),
  curse('own', 40, 'fear', '心悸', '我方攻击降低10%', { attack: -0.1 }),
  curse('enemy', 50, 'strength', '巨化', '怪物生命提高30%', { life: 0.3 }),
  curse('both', 50, 'burn', '灼热', '双方每秒损失0.5%生命', { regeneration: -0.005 }),
  curse('own', 30, 'brokenArmour', '锈蚀', '我方防御降低20%', { defence: -0.2 }),
  curse('enemy', 40, 'wall', '礁石之肤', '怪物防御提高30%', { defence: 0.3 }),
  curse('own', 30, 'curse', '枯萎', '我方受到的治疗降低50%', { healingTaken: -0.5 }),
  curse('enemy', 40, 'haste', '疾风', '怪物攻击速度提高20%', { haste: 0.2 }),
  curse('own', 50, 'wounds', '旧伤', '我方每秒损失0.5%生命', { regeneration: -0.005 }),
  curse('enemy', 40, 'lifesteal', '饥渴', '怪物吸取造成伤害的5%', { leech: 0.05 }),
  curse('own', 40, 'demonGaze', '被注视', '我方受到的伤害提高15%', { damageTaken: 0.15 }),
  curse('enemy', 50, 'regrowth', '不眠之肉', '怪物每秒恢复1%生命', { regeneration: 0.01 }),
  curse('both', 30, 'shock', '乱流', '双方攻击提高20%', { attack: 0.2 }),
  curse('own', 40, 'timeSand', '迟滞', '我方技能冷却减慢20%', { cooldown: -0.2 }),
  curse('enemy', 40, 'shield', '雾之甲', '怪物受到的伤害降低15%', { damageTaken: -0.15 }),
  curse('own', 60, 'blind', '失明', '我方攻击降低20%', { attack: -0.2 }),
  curse('enemy', 70, 'taunt', '暴君', '怪物攻击提高30%', { attack: 0.3 }),
].map((one, i) => ({ ...one, buff: FIRST_BUFF + i }));

export const stageCurses = (): Partial<CurseRow>[] =>
  STAGE_CURSES.map(({ buff, score, side }, i) => ({ id: i + 1, buff_id: buff, score, type: side }));

export const stageSettings = (event: StageEventName): Partial<SettingsCells>[] => [
  {
    id: 1,
    xingji: '1;60|2;150|3;280',
    bili: '100;500',
    text_zd: STAGE_EVENTS[event].rule,
    shuangbei: 10,
    tili: 10,
    citiao_num: 12,
  },
];

/**
 * The last two bosses are left out, since bossChapter takes its remainder by this number and
 * answers 1 to CHAPTERS. A shift of 3 equals one stage, so a stage of the ruined domain gets the
 * chapters of the fog island's next one: stage 1, layer 1 sums to 3 + 3 + 4 = 10, as does stage 2,
 * layer 1 there.
 */
const CHAPTERS = BOSSES.length - 2;

/** Whose lord guards a layer of a stage. */
const bossChapter = (event: StageEventName, id: number, layer: number): number =>
  1 + ((STAGE_EVENTS[event].shift + 3 * id + 4 * layer) % CHAPTERS);

/**
 * Ids are given after flattening, so they run on across difficulties while `guanqia` starts again
 * at 1: the first stage of difficulty 2 has id 6, that of difficulty 5 has id 21.
 */
const allStages = (event: StageEventName) =>
  STAGE_EVENTS[event].stages
    .flatMap((names, i) => names.split(' ').map((name, place) => ({ nandu: i + 1, guanqia: place + 1, name })))
    .map((stage, i) => ({
      ...stage,
      id: i + 1,
      layers: Array.from({ length: layersOf(stage.nandu) }, (_, k) => k + 1),
    }));

/** The rewards grow by difficulty and stage. */
const worth = (nandu: number, guanqia: number): number => 4 * nandu + Math.ceil(guanqia / 2);

export const stageRows = (event: StageEventName): Partial<StageCells>[] =>
  allStages(event).map(({ id, nandu, guanqia, name, layers }) => {
    const { token } = STAGE_EVENTS[event];
    // From 5 for the very first stage (4 + 1) to 30 for the twentieth of difficulty 5 (20 + 10).
    const value = worth(nandu, guanqia);
    const elements = layers.map((layer) => BOSSES[bossChapter(event, id, layer) - 1]!.element);
    // Three gifts in a fixed order, joined into one cell below. With a value of 5 the first holds
    // 5 tokens, the second 10, and the third rounds 5 / 4 up to 2.
    const stars = [
      gift(`${token};${value}|210001;${1500 * value}`, name),
      gift(`${token};${2 * value}|196102;${value}`, name),
      gift(`210002;${5 * value}|171001;${Math.ceil(value / 4)}`, name),
    ];
    // Stages with fewer than three layers get 0 as the element of each layer they lack.
    return {
      ...{ id, nandu, guanqia, name, name2: name, gift: stars.join(';') },
      gift2: gift(`${token};${Math.ceil(value / 2)}|196101;${2 * value}|210001;${400 * value}`, name),
      monster_shuxing1: elements[0] ?? 0,
      monster_shuxing2: elements[1] ?? 0,
      monster_shuxing3: elements[2] ?? 0,
    };
  });

/** The guardian of a layer has the id "stage, layer", as in 213. */
export const stageMonsters = (event: StageEventName): Partial<StageMonsterRow>[] =>
  allStages(event).flatMap(({ id, layers }) =>
    layers.map((layer) => ({ id: 10 * id + layer, monster: bossOf(bossChapter(event, id, layer)) })),
  );

/**
 * One prize per chapter, by index; a sixth chapter would need a sixth entry here, or its gift
 * would contain the word "undefined".
 */
const CHAPTER_PRIZES = ['171001;5', '171001;10', '171003;3', '171003;5', '171003;10'];
/**
 * Must not be empty: the chapters pick from it by a remainder of its length, two places apart and
 * starting at the event's shift.
 */
const GREAT_PETS = PETS.filter(({ quality }) => quality > 4);

export const stageChapters = (event: StageEventName): Partial<ChapterRow>[] =>
  STAGE_EVENTS[event].chapters.map((text, i) => ({
    id: i + 1,
    nandu: i + 1,
    text,
    gift: gift(`${CHAPTER_PRIZES[i]}|210002;${100 * (i + 1)}|${STAGE_EVENTS[event].token};${20 * (i + 1)}`, '章节奖励'),
    longgu: `2;${clothOf(GREAT_PETS[(STAGE_EVENTS[event].shift + 2 * i) % GREAT_PETS.length]!)}`,
  }));
