/*
 * Builds the rows of the base maps through two helpers. `map` derives chapter, music and other
 * fields from type and scene, while `floor` works out id and scene for the maps that repeat with
 * every chapter. Three runs over CHAPTERS use `floor`; the other maps are written out singly,
 * except the endless ones, which are numbered from ENDLESS_MAP on.
 */
import { SCENES, type SceneId, sceneOfFloor } from '../../maps/scenes';
import { ENDLESS_MAP, ENDLESS_SCENES } from '../kit/endless';
import { OLD_VALLEY } from '../kit/oldTutorial';
import { table } from '../kit/table';
import { CHAPTERS, CITY_NAME, MAPS } from '../kit/world';

/**
 * The type that decides chapter, `copy` and music below; in this list only the city has it.
 */
const CITY = 6;
/** Arriving on a map of chapter 1 reopens the saved window; on any other, the windows close. */
const HOME_CHAPTER = 1;
/**
 * Shared by all maps but the city, whatever chapter of the dungeon they belong to.
 */
const FIGHT_CHAPTER = 2;

/**
 * A title of 0 leaves `dtmz` empty. The tune of the scene picks the walking sound everywhere, but
 * the music only outside the city.
 */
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

/**
 * `first` is the base of a number range: with a base of 1000, chapter 3 would get map 1003 and the
 * title `mz_3`. The scene is looked up by that same map number.
 */
const floor = (first: number, chapter: number, name: string, type: number) =>
  map(first + chapter, name, sceneOfFloor(first + chapter, chapter), type, chapter);

/** Every map by what it is for; the numbers of `type` are those of the map rules. */
export default table('mBaseMaps', [
  map(MAPS.city, CITY_NAME, 2, CITY),
  ...CHAPTERS.map(({ no, name }) => floor(MAPS.dungeon, no, name, 8)),
  ...CHAPTERS.map(({ no, name }) => floor(MAPS.secondFloor, no, name, 8)),
  ...CHAPTERS.map(({ no, name }) => floor(MAPS.boss, no, `${name}·深处`, 9)),
  map(3001, '无光深渊', 3001, 10),
  map(3002, '无光深渊·门扉', 3002, 11),
  map(4001, '月神梦境', 4001, 13),
  ...ENDLESS_SCENES.map((scene, i) => map(ENDLESS_MAP + i, '无尽噩梦', scene, 15)),
  map(6001, '旅途的开始', 9012, 16),
  map(6002, '燃烧的村庄', 6002, 12),
  map(OLD_VALLEY.map, '旅途的开始', 9012, 12),
  map(MAPS.tutorial, '旅途的开始', 9012, 16),
  map(MAPS.tutorialEnd, '余烬王座', 9013, 16),
  map(7001, '冥滩', 7001, 17),
  map(7002, '命运棋盘', 7002, 18),
  map(7003, '迷雾前岛', 7003, 19),
  map(7004, '破败灵域', 7004, 20),
  map(7005, '古战场', 7005, 21),
  map(7011, '鹿台', 7011, 21),
  map(7012, '莲池', 7012, 21),
  map(7006, '时沙棋盘', 7006, 18),
  map(7013, '迷雾深岛', 7013, 19),
  map(7014, '灵域深处', 7014, 20),
  map(7023, '迷雾中岛', 7023, 19),
  map(7024, '灵域腹地', 7024, 20),
]);
