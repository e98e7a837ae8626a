/** The places of the sample game. Maps, dungeons and monsters go by them. */

export const CITY_NAME = '自由之城洛瑟';

/** A chapter of the dungeon. */
export interface Chapter {
  no: number;
  name: string;
  text: string;
}

export const CHAPTERS: readonly Chapter[] = (
  [
    ['黑雾幽谷', '晨雾从不散去的山谷，失踪的商队都在这里留下过脚印。'],
    ['锈铁矿坑', '矿工离开后，机器自己又挖了三十年。'],
    ['恸哭回廊', '石壁会重复你说过的最后一句话，直到有人回答它。'],
    ['沉睡湖底', '湖水退去的夜晚，能看见一座点着灯的村庄。'],
    ['雷鸣高塔', '塔顶的雷每天落下七次，从不失手。'],
    ['亡骸乐土', '巨兽迁徙到此为止，没有一头走得出去。'],
    ['菌光森林', '跟着发光的蘑菇走会迷路，不跟着也会。'],
    ['熔岩王座', '王座是空的，但它一直是热的。'],
    ['霜月冰原', '月亮在这里离地面只有一箭之遥。'],
    ['无言圣所', '祈祷声在推门的瞬间全部停下。'],
    ['倒悬之城', '抬头就能看见街道和正在看你的人。'],
    ['魔王城', '门没有锁。他一直在等你。'],
  ] as const
).map(([name, text], i) => ({ no: i + 1, name, text }));

/** Maps by what they are for; those of a dungeon's three floors count up by chapter. */
export const MAPS = {
  city: 2,
  dungeon: 1000,
  secondFloor: 1100,
  boss: 2000,
  tutorial: 9012,
  tutorialEnd: 9013,
} as const;
