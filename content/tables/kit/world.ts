/** The places of the sample game. Maps, dungeons, monsters and the pictures of scenes go by them. */

/** Scenes by id: their picture, their size in cells of 8 pixels, and the cells where one arrives and where they end. */
export const SCENES = {
  2: { theme: 'city', name: '自由之城洛瑟', rows: 180, columns: 480, start: [245, 135], end: [462, 108] },
  1001: { theme: 'valley', name: '幽谷', rows: 192, columns: 512, start: [52, 100], end: [481, 60] },
  1002: { theme: 'cave', name: '矿洞', rows: 192, columns: 512, start: [47, 112], end: [455, 84] },
  1003: { theme: 'frost', name: '冰原', rows: 192, columns: 512, start: [57, 125], end: [431, 75] },
  1004: { theme: 'desert', name: '荒漠遗迹', rows: 192, columns: 512, start: [52, 95], end: [462, 57] },
  1005: { theme: 'dream', name: '梦境', rows: 192, columns: 480, start: [52, 102], end: [410, 62] },
  1006: { theme: 'fire', name: '熔岩', rows: 192, columns: 480, start: [50, 125], end: [398, 112] },
  2001: { theme: 'abyss', name: '深渊殿堂', rows: 192, columns: 512, start: [45, 100], end: [412, 102] },
} as const;

export type SceneId = keyof typeof SCENES;

/** A chapter of the dungeon. */
export interface Chapter {
  no: number;
  name: string;
  scene: SceneId;
  text: string;
}

export const CHAPTERS: readonly Chapter[] = (
  [
    ['黑雾幽谷', 1001, '晨雾从不散去的山谷，失踪的商队都在这里留下过脚印。'],
    ['恸哭回廊', 1002, '石壁会重复你说过的最后一句话，直到有人回答它。'],
    ['锈铁矿坑', 1002, '矿工离开后，机器自己又挖了三十年。'],
    ['沉睡湖底', 1003, '湖水退去的夜晚，能看见一座点着灯的村庄。'],
    ['枯骨荒原', 1004, '巨兽迁徙到此为止，没有一头走得出去。'],
    ['雷鸣高塔', 2001, '塔顶的雷每天落下七次，从不失手。'],
    ['菌光森林', 1001, '跟着发光的蘑菇走会迷路，不跟着也会。'],
    ['熔岩王座', 1006, '王座是空的，但它一直是热的。'],
    ['霜月冰原', 1003, '月亮在这里离地面只有一箭之遥。'],
    ['无声圣堂', 2001, '祈祷声在推门的瞬间全部停下。'],
    ['倒悬之城', 1005, '抬头就能看见街道和正在看你的人。'],
    ['魔王城', 2001, '门没有锁。他一直在等你。'],
  ] as const
).map(([name, scene, text], i) => ({ no: i + 1, name, scene, text }));

/** Maps by what they are for; those of a dungeon's three floors count up by chapter. */
export const MAPS = {
  city: 2,
  dungeon: 1000,
  secondFloor: 1100,
  boss: 2000,
  tutorial: 9012,
  tutorialEnd: 9013,
} as const;
