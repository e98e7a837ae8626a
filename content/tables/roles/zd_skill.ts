/*
 * Turns a list of battle skills into rows with texts, costs and the data of a preview. Each skill
 * states its values once; its text function is called for level 1 and again for every further
 * level, and those further levels also get an upgrade cost. What a skill shows decides its flying
 * number, where its effect is placed and two of the flags. Ids come from the order of the list, so
 * inserting a skill anywhere but at the end renumbers those after it.
 */
import { type SkillIcon, skillIcon } from '#content/art/signs';
import { GameIds } from '@/core/const/GameIds';
import { BATTLE_VALUES, DURATIONS, valueAt } from '../kit/skillValues';
import { table } from '../kit/table';

const TOP_LEVEL = 10;
/** The flying number of the preview. */
const SHOWS = { nothing: 0, damage: 1, heal: 3, shield: 6 };
/** Where the figures of the preview stand. */
const STAGE = { caster: 520, dummy: 850, ground: 620 };
/** By effect. */
const SOUNDS: Readonly<Record<number, string>> = {
  8201: 'magic_fire',
  8202: 'magic_water',
  8203: 'magic_thunder',
  8504: 'magic_dark',
};

/**
 * Enlarges the preview effects. The ground offsets are multiplied by it too, so the ground point
 * stays where it is when this changes.
 */
const SCALE = 1.5;
/** A window plays an effect from its corner; this is where its ground point lies from there. */
const GROUND_POINTS: Readonly<Record<number, readonly [number, number]>> = {
  8501: [76, 112],
  8502: [96, 96],
  8503: [76, 112],
  8504: [76, 117],
};
/**
 * Ground point for effects without an entry above, which here are 8201 to 8203.
 */
const STRIKE_GROUND = [104, 148] as const;

function placed(effect: number, at: number): string {
  const [x, y] = GROUND_POINTS[effect] ?? STRIKE_GROUND;
  // Subtracting the scaled offset puts the corner where the ground point falls on the stage:
  // effect 8501 at the caster gives x = 520 - 1.5 * 76 = 406 and y = 620 - 1.5 * 112 = 452.
  return `${effect};1?${Math.round(at - SCALE * x)};1?${Math.round(STAGE.ground - SCALE * y)};${SCALE}`;
}

interface Skill {
  name: string;
  icon: SkillIcon;
  /** Player level. */
  level: number;
  /**
   * Cooldown; the row holds it in milliseconds, so 6 becomes 6000.
   */
  seconds: number;
  energy: number;
  /**
   * Called for each level from 1 to TOP_LEVEL, so it has to give a text for all of them.
   */
  text(level: number): string;
  story: string;
  /** Effect of the preview, and its number. */
  effect: number;
  /**
   * Only damage is placed at the dummy and gets `shifang` 1; only healing gets `zhandou` 0.
   */
  shows: keyof typeof SHOWS;
}

// biome-ignore format: a table
const SKILLS: readonly Skill[] = [
  { name: '烈焰斩', icon: 'flameWave', level: 1, seconds: 6, energy: 20, effect: 8201, shows: 'damage', text: (n) => `挥出烈焰，对目标造成${valueAt(BATTLE_VALUES.flame, n)}%攻击的伤害。`, story: '每个冒险者学会的第一招，也是用到最后的一招。' },
  { name: '治愈之光', icon: 'heal', level: 1, seconds: 12, energy: 30, effect: 8501, shows: 'heal', text: (n) => `立即恢复${valueAt(BATTLE_VALUES.heal, n)}%的生命。`, story: '教会免费传授，条件是活着回来道谢。' },
  { name: '守护壁垒', icon: 'shield', level: 5, seconds: 15, energy: 25, effect: 8502, shows: 'shield', text: (n) => `获得相当于生命${valueAt(BATTLE_VALUES.shield, n)}%的护盾。`, story: '守城老兵的手艺，挡得住箭，挡不住唠叨。' },
  { name: '灵狼召唤', icon: 'summonWolf', level: 12, seconds: 25, energy: 40, effect: 8503, shows: 'nothing', text: (n) => `召唤一只灵狼协助作战，持续${valueAt(BATTLE_VALUES.summon, n)}秒。`, story: '它只认口哨，不认主人。' },
  { name: '雷霆万钧', icon: 'thunderStrike', level: 20, seconds: 14, energy: 45, effect: 8203, shows: 'damage', text: (n) => `降下落雷，对所有敌人造成${valueAt(BATTLE_VALUES.thunder, n)}%攻击的伤害。`, story: '施放之前，请先离铁器远一些。' },
  { name: '战意怒吼', icon: 'warCry', level: 30, seconds: 20, energy: 30, effect: 8503, shows: 'nothing', text: (n) => `攻击提高${valueAt(BATTLE_VALUES.warCry, n)}%，持续${DURATIONS.boost}秒。`, story: '嗓门越大，胆子越大。' },
  { name: '寒潮', icon: 'blizzard', level: 45, seconds: 16, energy: 40, effect: 8202, shows: 'damage', text: (n) => `掀起寒潮，对所有敌人造成${valueAt(BATTLE_VALUES.frost, n)}%攻击的伤害。`, story: '北境的冬天，装在一句咒语里。' },
  { name: '暗影诅咒', icon: 'curse', level: 70, seconds: 18, energy: 50, effect: 8504, shows: 'damage', text: (n) => `诅咒目标，造成${valueAt(BATTLE_VALUES.curse, n)}%攻击的伤害。`, story: '这一页是从禁书上撕下来的。' },
];

/**
 * A thousand coins go with each page. A skill's own need takes as many pages as its player level,
 * an upgrade three for each level it leads to: player level 5 means 5 pages and 5000 coins, the
 * upgrade to 10 takes 30 and 30000.
 */
const cost = (pages: number) => `${GameIds.JINENG_SUIPIAN};${pages}|${GameIds.ITEM_COIN_FN};${1000 * pages}`;
/**
 * Levels 2 to 10. Level 1 is left out because its text goes into plain `effect` and it has no
 * upgrade cost.
 */
const further = Array.from({ length: TOP_LEVEL - 1 }, (_, i) => i + 2);

/** The player's battle skills. */
export default table(
  'SkillManager.parseSkill',
  SKILLS.map(({ name, icon, level, seconds, energy, text, story, effect, shows }, i) => ({
    id: i + 1,
    name,
    png: skillIcon(icon),
    level,
    need: level === 1 ? 0 : cost(level),
    cd: 1000 * seconds,
    energy,
    effect: text(1),
    story,
    zhandou: shows === 'heal' ? 0 : 1,
    shifang: shows === 'damage' ? 1 : 2,
    texiao: placed(effect, shows === 'damage' ? STAGE.dummy : STAGE.caster),
    music: SOUNDS[effect] ?? 'magic_light',
    playtype: 0,
    method: SHOWS[shows],
    ...Object.fromEntries(further.map((n) => [`effect${n}`, text(n)])),
    ...Object.fromEntries(further.map((n) => [`upgrade${n}`, cost(3 * n)])),
  })),
);
