import { type SkillIcon, skillIcon } from '#content/art/signs';
import { classOf, type Pet, rarityOf } from './cast';
import { DURATIONS, type Growth, PET_AWAKENINGS, PET_VALUES } from './skillValues';
import type { Words } from './words';

/** Pets have fifty levels, nine stages of evolution and three of awakening. */
export const LEVELS = 50;
export const EVOLUTIONS = 9;
export const AWAKENINGS = 3;

/** Ids of pet attributes: those of a pet on each level, and what stages add. */
export const attributesOf = ({ id }: Pet, level = 1): number => 100 * id + level;
export const evolutionAttributes = (rarity: number, stage: number): number => 1000 + 10 * rarity + stage;
export const awakeningAttributes = (rarity: number, stage: number): number => 2000 + 10 * rarity + stage;

/** The names of the pets' own skills, in the order of `PETS`; each suits the skill of its pet's class. */
export const OWN_SKILLS: readonly Words[] = [
  ['弹跳助威', 'Bouncing Cheer'],
  ['分你一口', 'Shared Snack'],
  ['石牢', 'Stone Cage'],
  ['小火苗之舞', 'Dance of Little Flames'],
  ['振奋孢子', 'Rousing Spores'],
  ['夜翼轻抚', 'Night Balm'],
  ['泡泡牢笼', 'Bubble Cage'],
  ['静电尾巴', 'Static Tail'],
  ['带头冲锋', 'Lead the Charge'],
  ['缩进壳里', 'Into the Shell'],
  ['花环束缚', 'Binding Garland'],
  ['云端飞扑', 'Cloud Pounce'],
  ['冰晶之歌', 'Song of Ice'],
  ['春雷甘霖', 'Spring Shower'],
  ['熔岩之环', 'Ring of Lava'],
  ['水晶折光', 'Crystal Refraction'],
  ['藤蔓之力', 'Vigour of Vines'],
  ['幽魂提灯', 'Ghost Lantern'],
  ['独角封印', 'Seal of the Horn'],
  ['霜翼俯冲', 'Frostwing Dive'],
  ['雷角战号', 'Thunderhorn Call'],
  ['温暖鬃焰', 'Warming Mane'],
  ['古木扎根', 'Ancient Roots'],
  ['影刃突袭', 'Shadowblade Ambush'],
  ['圣羽鼓舞', 'Holy Feathers'],
  ['深海涌泉', 'Deep-Sea Spring'],
  ['风暴之眼', 'Eye of the Storm'],
  ['炎狱吐息', 'Hellfire Breath'],
  ['晨曦号令', 'Call of Dawn'],
  ['噬月', 'Devour the Moon'],
];

/** Fights call a pet's own skill out by a row among the skills that books teach, which have lower ids. */
export const callOf = ({ id }: { id: number }): number => 1000 + id;

const inHundredths = ({ x, y }: Record<'x' | 'y', Growth>): string =>
  [x, y].map((growth) => growth.map((value) => Math.round(100 * value)).join(';')).join('|');

const { pounce, rally, mend, trap } = PET_AWAKENINGS;

/** What the skills of each class do: X and Y grow with the evolution, by base and step in hundredths. */
export const CLASS_SKILLS: readonly {
  icons: readonly [SkillIcon, SkillIcon, SkillIcon, SkillIcon];
  text: string;
  values: string;
  awakenings: readonly [string, string, string];
}[] = [
  {
    icons: ['claw', 'rage', 'heavySlash', 'bite'],
    text: '扑向敌人，造成X%攻击的伤害，并使其防御降低Y%。',
    values: inHundredths(PET_VALUES.pounce),
    awakenings: [
      `伤害提高${pounce.damage}%。`,
      `有${pounce.again}%几率连续出手两次。`,
      `对首领的伤害再提高${pounce.boss}%。`,
    ],
  },
  {
    icons: ['warCry', 'haste', 'focus', 'luck'],
    text: `鼓舞主战角色，使其攻击提高X%，攻击速度提高Y%，持续${DURATIONS.boost}秒。`,
    values: inHundredths(PET_VALUES.rally),
    awakenings: [`持续时间延长${rally.longer}秒。`, `同时提高${rally.crit}%暴击率。`, '效果对全队生效。'],
  },
  {
    icons: ['heal', 'bloom', 'groupHeal', 'revive'],
    text: `恢复主战角色X%的生命，并在${DURATIONS.mending}秒内继续恢复Y%。`,
    values: inHundredths(PET_VALUES.mend),
    awakenings: [`恢复量提高${mend.healing}%。`, '同时解除一个负面效果。', `同时附加相当于${mend.shield}%生命的护盾。`],
  },
  {
    icons: ['trap', 'freeze', 'curse', 'timeStop'],
    text: '困住附近的敌人X秒，期间其受到的伤害提高Y%。',
    values: inHundredths(PET_VALUES.trap),
    awakenings: [
      `持续时间延长${trap.longer}秒。`,
      `敌人受到的伤害再提高${trap.damageTaken}%。`,
      `结束时爆炸，造成${trap.blast}%攻击的伤害。`,
    ],
  },
];

export const BASIC_ATTACK = 200;
export const GENERAL_SKILLS = [
  { id: 201, name: '撕咬', icon: 'bite' },
  { id: 202, name: '铁壁', icon: 'stoneSkin' },
  { id: 203, name: '疾风', icon: 'haste' },
  { id: 204, name: '再生', icon: 'bloom' },
  { id: 205, name: '荆棘', icon: 'thorns' },
] as const;

/** Icons of pet skills are files "jn<number>". */
export const petSkillIcon = (name: SkillIcon): string => `jn${skillIcon(name)}`;

/** The ladder of awakenings is the pet's own; evolution goes by rarity. */
export const ladders = (pet: Pet) => ({
  jinhua: `${EVOLUTIONS}|${rarityOf(pet)}`,
  juexing: `${AWAKENINGS}|${pet.id}`,
  level: rarityOf(pet),
  type: classOf(pet),
});
