/*
 * Declares, as it loads, what happens on the two novice maps. Calls to object tie a thing to its
 * trigger and script, and calls to entry set a map up; their results are not kept here, so the
 * rows come from storyScript, which this module exports again. The ids in Story are the shared
 * state: scripts mark them as done, and place and ifOpen check them, so that a returning player
 * finds what still lies ahead. Scripts are constants built during loading, so they must stand
 * above the calls that use them.
 */
import type { StoryChoiceRow, StoryTaskRow } from '@/config/tables/MapStoryConfig';
import { bodyOf, THINGS } from './cast';
import * as s from './storyScript';

export { EVENT_ROWS, LINE_ROWS, OBJECT_ROWS } from './storyScript';

/** The story of the two novice maps: the hero wakes in the valley and follows a fire to the old throne. */

/** The ids of the save. */
export const Story = {
  eyesOpen: 113,
  named: 114,
  askedToSkip: 321,
  metCourier: 120,
  ultimateShown: 121,
  firstKill: 122,
  armed: 123,
  spring: 124,
  shrine: 125,
  crossedStream: 126,
  skillShown: 127,
  guardianBeaten: 128,
  sealBroken: 129,
  leftValley: 130,
  bagShown: 131,
  arrived: 210,
  blessed: 211,
  metKing: 212,
  potionShown: 213,
  kingBeaten: 214,
  wentHome: 215,
} as const;

/** The character who walks with the hero, and stays afterwards. */
export const COMPANION_ID = 12;
/** Cells of the monsters; the story's objects keep out of their sight. */
export const LAIRS = {
  stray: { x: 178, y: 110 },
  pack: { x: 398, y: 102 },
  guardian: { x: 456, y: 70 },
  embers: { x: 225, y: 68 },
  king: { x: 410, y: 108 },
} as const;
/** What the spring, the shrine's answers and the altar's two rounds offer; the last two as blessing ids. */
export const SHRINE_GIFTS = [1, 3] as const;
/**
 * The altar's cell joins these to 4;5;6|7;8;9, with semicolons within a round and a bar between
 * rounds.
 */
export const ALTAR_ROUNDS = [
  [4, 5, 6],
  [7, 8, 9],
] as const;

/** The picture guide that explains the bag. */
const BAG_GUIDE = 110;

const { HERO, COMPANION, Button } = s;
const COURIER = bodyOf({ id: 5 });
const LIFE_SPRING = 1;
const HEALING_LIGHT = 2;

// biome-ignore format: one list
const Thing = {
  courier: 101, firstFight: 103, weapon: 104, spring: 105, shrine: 106, stream: 107, secondFight: 108, seal: 109,
  guardian: 110, portal: 111, loot: 112, arrival: 201, altar: 202, throne: 203, kingsFight: 204, king: 205,
} as const;

// The valley.

s.object(
  Thing.courier,
  { type: 1, longgu: COURIER, dtxtbq: 'shangren_1', at: [104, 80, 30] },
  s.whenNear,
  s.controls(false),
  // Beside the hero, whose bubble would cover her further up.
  s.runTo(Thing.courier, -1, 89, 101, 600),
  s.objectPlays(Thing.courier, 'idle'),
  s.objectSays(Thing.courier, '总算见到活人了！我是信使莉丝。', '旧王座又烧起来了，怪物全被赶进了山谷！'),
  s.says(HERO, '你先回城报信，这里交给我们。'),
  s.objectSays(Thing.courier, '靠近怪物就会开战，千万小心！'),
  s.done(Story.metCourier),
  s.runTo(Thing.courier, -1, 30, 98, 1400),
  s.remove(Thing.courier),
  s.controls(true),
);

// Hints in a fight are toasts: a bubble would lie under the numbers.
s.object(
  Thing.firstFight,
  {},
  s.whenHalfDead,
  s.remove(Thing.firstFight),
  s.done(Story.ultimateShown),
  s.finger(Button.ultimate),
  s.tip('大按钮发光时，就能释放必杀技！'),
);

/**
 * Removing the loot first keeps the talk from starting twice. The guide opens last, once the
 * bubble is done and the controls are back.
 */
const showBag = s.script(
  s.remove(Thing.loot),
  s.controls(false),
  s.says(COMPANION, '等等，刚才那只怪物掉了一把武器。'),
  s.done(Story.bagShown),
  s.controls(true),
  s.guide(BAG_GUIDE),
);
// It spans both roads to the east.
s.object(
  Thing.loot,
  { at: [280, 100, 62] },
  s.whenNear,
  s.ifOpen(Story.firstKill, '', s.script(s.ifOpen(Story.armed, showBag))),
);

// It has no cell, for it waits for the hero to be armed and not for a visit. Once armed is done,
// the loot no longer brings up the talk about the bag.
s.object(
  Thing.weapon,
  {},
  s.whenArmed,
  s.remove(Thing.weapon),
  s.done(Story.armed),
  s.says(COMPANION, '很适合你。好装备能救命。'),
);

// Marking the spring as done also meets branch task 301, which opens with the first kill.
s.object(
  Thing.spring,
  { longgu: THINGS.lifeSpring, dtxtbq: 'quanshui_1', quanshui: LIFE_SPRING, at: [276, 140, 18] },
  s.whenNear,
  s.spring(Thing.spring),
  s.done(Story.spring),
  s.remove(Thing.spring),
  s.says(HERO, '好凉……伤口不疼了。'),
);

// The argument of choice is the id of a row in CHOICES, here the nameless grave.
s.object(
  Thing.shrine,
  { longgu: THINGS.tomb, dtxtbq: 'mubei_1', at: [328, 120, 12] },
  s.whenNear,
  s.choice(1),
  s.done(Story.shrine),
  s.remove(Thing.shrine),
);

/**
 * Used twice: the stream's script places the hint at once, and the map's entry puts it back for a
 * player who has crossed but not yet seen it.
 */
const awaitSecondFight = s.place(Story.skillShown, Thing.secondFight);
s.object(
  Thing.stream,
  { at: [398, 100, 48] },
  s.whenNear,
  s.remove(Thing.stream),
  s.done(Story.crossedStream),
  awaitSecondFight,
  s.says(HERO, '过了溪就是山谷的出口，有东西守在那里。'),
);

// Placed only after the stream. If it were there from the start, a monster at half life in the
// first fight could set off this hint as well.
s.object(
  Thing.secondFight,
  {},
  s.whenHalfDead,
  s.remove(Thing.secondFight),
  s.done(Story.skillShown),
  s.finger(Button.battleSkill),
  s.tip('点击战斗技能，消耗能量释放'),
);

/**
 * Seal, portal and the end of the trail share this cell, so the arrows lead to the spot where the
 * portal takes the seal's place.
 */
const EXIT = [484, 60] as const;
s.object(Thing.seal, { longgu: THINGS.statue, at: [...EXIT, 9] }, s.blocksTheWay);
s.object(Thing.portal, { longgu: '260104', dtxtbq: 'menhu_1', at: [...EXIT, 8] }, s.whenNear, s.toNextLayer);

/**
 * The seal has to go before the portal comes, as both stand on EXIT. The valley's entry never
 * places the portal itself; it comes by this script alone.
 */
const openPortal = s.script(s.remove(Thing.seal), s.place(Story.leftValley, Thing.portal));
const breakSeal = s.script(
  s.wait(1200),
  s.objectPlays(Thing.seal, 'open'),
  s.done(Story.sealBroken),
  s.together(openPortal),
  s.tip('封印碎了！走进传送门吧。'),
);
/**
 * Runs after the victory and again when the player re-enters with the boss already beaten. The
 * first time the seal breaks with its animation; once sealBroken is done, the portal simply opens.
 */
const afterGuardian = s.script(s.remove(Thing.guardian), s.ifOpen(Story.sealBroken, breakSeal, openPortal));
s.object(Thing.guardian, {}, s.whenBossBeaten, s.together(afterGuardian));

// biome-ignore format: a line for each stretch
const valleyTrail = s.trail(
  Story.leftValley,
  [66, 86], [90, 78], [122, 78], [144, 92], [166, 106], [192, 122], [222, 136], [252, 142],
  [298, 131], [346, 114], [372, 110], [398, 104], [424, 92], [444, 79], [465, 66], EXIT,
);

/** For those who stray: from the camp, along the northern road, and from the crystals. */
const valleyWaysBack = [
  ...s.trail(Story.leftValley, [116, 156], [82, 138], [64, 114], [62, 92]),
  ...s.trail(Story.leftValley, [208, 62], [236, 50], [264, 52], [322, 58], [350, 72], [394, 84], [420, 92]),
  ...s.trail(Story.leftValley, [440, 158], [412, 134], [410, 104]),
];

// Things are placed under the id that their own story closes, so finished ones stay away. The
// second fight's hint is the exception: the empty first branch does nothing until the stream has
// been crossed.
s.entry(
  '10',
  ...valleyTrail,
  ...valleyWaysBack,
  s.place(Story.bagShown, Thing.loot),
  s.place(Story.metCourier, Thing.courier),
  s.place(Story.ultimateShown, Thing.firstFight),
  s.place(Story.armed, Thing.weapon),
  s.place(Story.spring, Thing.spring),
  s.place(Story.shrine, Thing.shrine),
  s.place(Story.crossedStream, Thing.stream),
  s.ifOpen(Story.crossedStream, '', s.script(awaitSecondFight)),
  s.place(Story.sealBroken, Thing.seal),
  s.place(Story.leftValley, Thing.guardian),
);

/**
 * The controls are off while the two talk. eyesOpen is marked only after the last bubble, so a
 * player who leaves earlier sees the whole scene again.
 */
const waking = s.script(
  s.controls(false),
  s.appears(COMPANION, false),
  s.wait(2600),
  s.says(HERO, '……雾好浓。这是哪里？'),
  s.appears(COMPANION, true),
  s.runBeside(COMPANION, 14, 0, 700),
  s.stands(COMPANION),
  s.says(COMPANION, '你就是xxx？我是赛琳，星光带我来的。', '能走吗？跟着地上的金色箭头就能出谷。'),
  s.done(Story.eyesOpen),
  s.controls(true),
  s.showJoystick,
);
/**
 * For a return after the waking: the joystick is shown again as long as the courier has not been
 * met, and after that nothing happens.
 */
const firstSteps = s.script(s.ifOpen(Story.metCourier, s.script(s.showJoystick)));
// The check for a beaten boss brings back the portal for a player who won but had not yet left.
s.entry('11', s.ifOpen(Story.eyesOpen, waking, firstSteps), s.ifBossBeaten(afterGuardian));

// The old throne.

s.object(
  Thing.arrival,
  { at: [50, 125, 40] },
  s.whenNear,
  s.remove(Thing.arrival),
  s.done(Story.arrived),
  // The map's banner would cover the bubble.
  s.wait(3000),
  s.says(HERO, '好热……火就是从这里来的。'),
  s.says(COMPANION, '王座前有一座祭坛，先去求一份祝福。'),
);

// The blessings are offered before the altar is marked and removed, so leaving before that point
// keeps it for the next entry. The mark also completes main task 201.
s.object(
  Thing.altar,
  {
    longgu: THINGS.altar,
    dtxtbq: 'jitan_1',
    cifu: ALTAR_ROUNDS.map((round) => round.join(';')).join('|'),
    at: [312, 88, 14],
  },
  s.whenNear,
  s.blessings(Thing.altar),
  s.done(Story.blessed),
  s.remove(Thing.altar),
  s.says(COMPANION, '祝福会陪你走完这次冒险。'),
);

/**
 * The same pattern as awaitSecondFight: the throne's script places it first, and the entry
 * restores it while potionShown is open.
 */
const awaitKingsFight = s.place(Story.potionShown, Thing.kingsFight);
// Healing light is taught here, before the king's fight. Marking metKing lets the entry restore
// the fight's hint, since this object will not come back to do it.
s.object(
  Thing.throne,
  { at: [402, 100, 52] },
  s.whenNear,
  s.remove(Thing.throne),
  s.done(Story.metKing),
  s.learn(HEALING_LIGHT, HEALING_LIGHT),
  awaitKingsFight,
  s.says(COMPANION, '余温之王……他还不肯相信王国已经没了。'),
  s.says(HERO, '那就让他好好睡一觉。'),
);

s.object(
  Thing.kingsFight,
  {},
  s.whenHalfDead,
  s.remove(Thing.kingsFight),
  s.done(Story.potionShown),
  s.finger(Button.potion),
  s.tip('受伤了就喝药水，别硬撑！'),
);

/**
 * The controls are not given back, because the script ends by leaving for the settlement. Steps
 * that need the player's input do not belong in here.
 */
const ending = s.script(
  s.remove(Thing.king),
  s.controls(false),
  s.wait(1800),
  s.runBeside(COMPANION, -14, 1, 500),
  s.stands(COMPANION),
  s.plays(HERO, 'win'),
  s.says(COMPANION, '火熄了。xxx，你做到了！', '跟我回洛瑟吧，城里的人都想见你。'),
  s.says(HERO, '走吧，冒险才刚刚开始。'),
  s.toSettlement,
);
s.object(Thing.king, {}, s.whenBossBeaten, s.together(ending));

// biome-ignore format: a line for each stretch
const throneTrail = s.trail(
  Story.wentHome,
  [70, 126], [92, 142], [122, 140], [138, 120], [168, 110], [198, 104], [218, 92],
  [236, 80], [264, 88], [290, 86], [336, 86], [362, 96], [400, 106],
);

/**
 * A way back for those who stray north; it joins the main trail at its point 236, 80.
 */
const northOfTheLava = s.trail(Story.wentHome, [92, 86], [128, 72], [172, 58], [208, 60], [236, 80]);

s.entry(
  '12',
  ...throneTrail,
  ...northOfTheLava,
  s.place(Story.arrived, Thing.arrival),
  s.place(Story.blessed, Thing.altar),
  s.place(Story.metKing, Thing.throne),
  s.ifOpen(Story.metKing, '', s.script(awaitKingsFight)),
  s.place(Story.wentHome, Thing.king),
);
// Plays the ending for a player who comes back with the king beaten but without having gone home.
s.entry('13', s.ifBossBeaten(ending));

/**
 * In a choose cell the answer stands before the semicolon and what follows from it after; an empty
 * choose2 leaves a single answer.
 */
export const CHOICES: readonly StoryChoiceRow[] = [
  {
    id: 1,
    title: 'bt_4',
    longgu: THINGS.tomb,
    sjtext: '碑上没有名字，只靠着一把旧剑和一束早已干枯的花。风里好像有人在等你开口。',
    choose1: '擦亮那把剑;锈迹剥落，剑光顺着指尖流进你的武器。攻击提高了。',
    choose2: '换上一束新花;风轻轻绕了你一圈，像是一声道谢。生命提高了。',
  },
  {
    id: 2,
    title: 'bt_bt1',
    longgu: THINGS.portal,
    sjtext: '对岸的火把晃了三下。',
    choose1: '跳过去;你稳稳落在对岸。',
    choose2: '',
  },
];

const MAIN = 1;
const BRANCH = 2;
/**
 * Main tasks form a chain by next, and 0 ends it: 101, 102, 103, 104 in the valley, then 201, 202,
 * 203 at the throne.
 */
const main = (id: number, next: number, arg: number, title: string, wenan: string): StoryTaskRow => ({
  ...{ id, next, arg, title, wenan },
  ...{ start: 0, biaoqian: MAIN },
});
/**
 * Branch tasks have no successor; start holds the story id that opens them. Task 301 gets start
 * 122, the first kill, and arg 124, the spring.
 */
const branch = (id: number, start: number, arg: number, title: string, wenan: string): StoryTaskRow => ({
  ...{ id, start, arg, title, wenan },
  ...{ next: 0, biaoqian: BRANCH },
});

/** The last task of a layer is open for as long as the player is there. */
export const TASKS: readonly StoryTaskRow[] = [
  main(101, 102, Story.metCourier, '雾中醒来', '跟着金色箭头走'),
  main(102, 103, Story.firstKill, '初次交锋', '击败挡路的怪物'),
  main(103, 104, Story.guardianBeaten, '山谷的出口', '击败东边的守门者'),
  main(104, 0, Story.leftValley, '追寻火光', '走进传送门'),
  main(201, 202, Story.blessed, '古老的祭坛', '在祭坛前获得祝福'),
  main(202, 203, Story.kingBeaten, '余烬王座', '击败余温之王'),
  main(203, 0, Story.wentHome, '凯旋', '与赛琳一起回城'),
  branch(301, Story.firstKill, Story.spring, '口渴', '饮下路上的泉水'),
  branch(302, Story.firstKill, Story.armed, '第一把武器', '捡起武器，在背包里穿上它'),
];
