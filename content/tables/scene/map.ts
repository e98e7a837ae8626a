import { SCENES, type SceneId } from '../../maps/scenes';
import { ENDLESS_MAP, ENDLESS_SCENES } from '../kit/endless';
import { OLD_VALLEY } from '../kit/oldTutorial';
import { table } from '../kit/table';
import { CHAPTERS, CITY_NAME, MAPS } from '../kit/world';

const CITY = 6;
/** Arriving on a map of chapter 1 reopens the saved window; on any other, the windows close. */
const HOME_CHAPTER = 1;
const FIGHT_CHAPTER = 2;

const map = (id: number, name: string, sceneid: SceneId, type: number, title = 0) => ({
  id,
  name,
  sceneid,
  type,
  chapter: type === CITY ? HOME_CHAPTER : FIGHT_CHAPTER,
  copy: type === CITY ? 0 : 1,
  cross: 0,
  dtmz: title ? `mz_${title}` : '',
  bgm: type === CITY ? 'xs_zhuchengjiemian' : `ditu_${SCENES[sceneid].tune}`,
  walk_music: SCENES[sceneid].tune === 'frost' ? '2' : '1',
  miniMap: `1;mini_${sceneid}`,
});

/** Every map by what it is for; the numbers of `type` are those of the map rules. */
export default table('mBaseMaps', [
  map(MAPS.city, CITY_NAME, 2, CITY),
  ...CHAPTERS.map((one) => map(MAPS.dungeon + one.no, one.name, one.scene, 8, one.no)),
  ...CHAPTERS.map((one) => map(MAPS.secondFloor + one.no, one.name, one.scene, 8, one.no)),
  ...CHAPTERS.map((one) => map(MAPS.boss + one.no, `${one.name}·深处`, one.scene, 9, one.no)),
  map(3001, '无光深渊', 2001, 10),
  map(3002, '无光深渊·门扉', 2001, 11),
  map(4001, '月神梦境', 1005, 13),
  ...ENDLESS_SCENES.map((scene, i) => map(ENDLESS_MAP + i, '无尽噩梦', scene, 15)),
  map(6001, '旅途的开始', 1001, 16),
  map(6002, '燃烧的村庄', 1006, 12),
  map(OLD_VALLEY.map, '旅途的开始', 1001, 12),
  map(MAPS.tutorial, '旅途的开始', 1001, 16),
  map(MAPS.tutorialEnd, '余烬王座', 1006, 16),
  map(7001, '猩红魔庭', 2001, 17),
  map(7002, '命运棋盘', 1005, 18),
  map(7003, '迷雾前岛', 1003, 19),
  map(7004, '破败领域', 1004, 20),
  map(7005, '灵剑战场', 1004, 21),
]);
