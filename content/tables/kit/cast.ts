/** The people and pets of the sample game. The tables of items, characters, pets, skins and monsters all go by it. */

export interface Character {
  /** Character id. */
  id: number;
  name: string;
  star: 3 | 4 | 5;
  element: Element;
  sex: 1 | 2;
  title: string;
}

export interface Pet {
  id: number;
  name: string;
  quality: 2 | 3 | 4 | 5 | 6;
  element: Element;
}

/** Its class: 1 damage, 2 support, 3 healing, 4 special. */
export const classOf = ({ id }: Pet): number => 1 + (id % 4);
/** Its rarity among pets, 1 to 3; the quality is that of its items. */
export const rarityOf = ({ quality }: Pet): 1 | 2 | 3 => (quality > 4 ? 3 : quality > 3 ? 2 : 1);

/** 1 fire, 2 water, 3 thunder, 4 wind, 5 rock, 6 grass, 7 light, 8 dark. */
export type Element = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

export const ELEMENTS = ['', '火', '水', '雷', '风', '岩', '草', '光', '暗'] as const;
export const ELEMENT_TONES = [
  'steel',
  'ruby',
  'sapphire',
  'amber',
  'aqua',
  'bronze',
  'jade',
  'gold',
  'violet',
] as const;

/** The item that stands for a character; its default skin has the same id. */
export const cardOf = ({ id }: { id: number }): number => 110000 + id;
/** The player's own two forms, whom no prayer brings. */
export const isHero = ({ id }: { id: number }): boolean => id <= 2;
/** What the hero's oaths, awakenings and skills cost. */
export const NAMELESS_OATH = 180001;
/** The item that its oath, awakening and skills cost. */
export const shardOf = (one: { id: number }): number => (isHero(one) ? NAMELESS_OATH : 111000 + one.id);
/** The essence that a pet is awakened with. */
export const spiritOf = ({ id }: { id: number }): number => 112000 + id;
/** The contract that summons a pet. */
export const contractOf = ({ id }: { id: number }): number => 113000 + id;
/** The book of a skill that pets learn and of a rank, both from 0 on. */
export const bookOf = (skill: number, rank: number): number => 114001 + 100 * rank + skill;

/**
 * Skeletons, by the names that `content/skeletons` gives them: bodies of people and their weapons, and pets, which are
 * also the monsters of the dungeon.
 */
export const bodyOf = ({ id }: { id: number }): number => 70000 + id;
export const weaponOf = (one: { id: number }): number => bodyOf(one) + 1000;
export const clothOf = ({ id }: { id: number }): number => 50000 + id;
/** Things and traders of the dungeon. */
export const THINGS = {
  chest: 60001,
  altar: 60002,
  spring: 60003,
  well: 60004,
  trader: 60005,
  gambler: 60006,
  demon: 60007,
  portal: 60008,
  oracle: 60009,
  trap: 60010,
  blueChest: 60011,
  statue: 60012,
  bell: 90001,
  tomb: 90002,
  egg: 90004,
  lifeSpring: 90005,
  energySpring: 90006,
  fateSpring: 90007,
  pact: 90008,
  purse: 90009,
  greenAltar: 60211,
  redAltar: 60212,
} as const;
/** What portals play: when touched, used up, open, locked and opening. */
export const PORTAL_MOTIONS = `${THINGS.portal};chufa;dead;idle3;idle;open`;
/** The portrait of a character. The creation of a role knows the player's own two: 80002 the man, 80001 the woman. */
export const portraitOf = ({ id }: { id: number }): number => 80000 + (id < 3 ? 3 - id : id);

export const RACES = ['', '人类', '精灵', '兽人', '龙裔'] as const;
export const CAMPS = ['', '旅人', '骑士团', '圣堂', '夜行者'] as const;

const character = (
  id: number,
  name: string,
  star: Character['star'],
  element: Element,
  sex: Character['sex'],
  title: string,
): Character => ({ id, name, star, element, sex, title });

/** The first two are the player's own two forms. */
export const CHARACTERS: readonly Character[] = [
  character(1, '罗恩', 4, 7, 1, '拾起断剑的旅人'),
  character(2, '薇拉', 4, 7, 2, '追逐星火的旅人'),
  character(3, '布鲁诺', 3, 5, 1, '铁砧酒馆的老板'),
  character(5, '莉丝', 3, 4, 2, '送信从不迟到'),
  character(7, '卡西安', 4, 3, 1, '落雷塔的逃学生'),
  character(9, '小夜', 5, 8, 2, '月下的灵狐'),
  character(10, '托马', 3, 6, 1, '会和南瓜说话'),
  character(12, '赛琳', 4, 7, 2, '圣堂最后的修女'),
  character(13, '奥菲莉亚', 5, 2, 2, '沉睡湖的歌者'),
  character(15, '格雷', 3, 8, 1, '守墓人的徒弟'),
  character(18, '蒂斯蒂娜', 5, 6, 2, '世界树的药师'),
  character(20, '瑟芬', 4, 4, 1, '没有故乡的风'),
  character(23, '米娅', 5, 3, 2, '偷走雷霆的灵猫'),
  character(25, '霍克', 4, 5, 1, '城墙一样的男人'),
  character(28, '绯月', 5, 1, 2, '余烬剑舞者'),
  character(30, '诺亚', 4, 2, 1, '把船开进沙漠'),
  character(32, '凯恩', 4, 1, 1, '被逐出军团的旗手'),
  character(35, '维斯珀', 5, 8, 2, '黄昏的收信人'),
  character(38, '阿斯特拉', 5, 7, 1, '坠落的第七颗星'),
  character(40, '黛西', 3, 6, 2, '花店的见习骑士'),
];

const NAMES: Readonly<Record<Pet['quality'], string>> = {
  2: '软软史莱姆2 灰毛鼠4 石头人宝宝5 火苗精1 菇菇头6 夜蝠8',
  3: '泡泡蟹2 刺尾狸3 红鬃小猪1 铁壳龟5 花冠鹿6 云朵羊4',
  4: '冰晶狐2 雷鸣雀3 熔岩犬1 水晶甲虫5 藤蔓蛇6 魔灯幽灵8 独角马驹7',
  5: '霜翼飞龙2 雷角犀3 赤炎狮1 古木树人6 影刃豹8 圣羽鸮7',
  6: '深海巨兽2 风暴狮鹫4 炎狱幼龙1 晨曦独角兽7 噬月黑龙8',
};

export const PETS: readonly Pet[] = Object.entries(NAMES)
  .flatMap(([quality, names]) => names.split(' ').map((entry) => ({ quality, entry })))
  .map(({ quality, entry }, i) => ({
    id: 101 + i,
    name: entry.slice(0, -1),
    quality: Number(quality) as Pet['quality'],
    element: Number(entry.at(-1)) as Element,
  }));
/** The companion of the autumn festival has the looks and the skills of another pet. */
export const FEAST_PET = { id: 214, like: 112 };
