import { THINGS } from '#content/tables/kit/cast';
import { table } from '#content/tables/kit/table';

/** What dungeon events look like; some kinds have sub-kinds. */
const EVENTS: readonly (readonly [kind: number, type2: string, style: number, icon: string])[] = [
  [0, '', THINGS.portal, 'menhu'],
  [1, '', THINGS.chest, 'baoxiang'],
  [4, '', THINGS.statue, 'jitan'],
  [5, '', THINGS.oracle, 'yuyan'],
  // Routine rooms by their type; the spring has three kinds.
  [6, '3;0', THINGS.bell, 'zhong'],
  [6, '4;0', THINGS.tomb, 'mubei'],
  [6, '4;2', THINGS.tomb, 'mubei'],
  [6, '5;0', THINGS.egg, 'dan'],
  [6, '6;1', THINGS.lifeSpring, 'quanshui'],
  [6, '6;2', THINGS.energySpring, 'quanshui'],
  [6, '6;3', THINGS.fateSpring, 'quanshui'],
  [6, '7;0', THINGS.pact, 'heishi'],
  [6, '8;0', THINGS.purse, 'qiandai'],
  // Choice events and ancient altars have their figures in tables of their own; these give their minimap pictures.
  [9, '', THINGS.trader, 'shangren'],
  [10, '', THINGS.greenAltar, 'jitan'],
  // So have the events of the campaign.
  [101, '', THINGS.statue, 'jitan'],
  [102, '', THINGS.bell, 'zhong'],
  [105, '', THINGS.lifeSpring, 'quanshui'],
  [109, '', THINGS.purse, 'qiandai'],
  [110, '10;0', THINGS.redAltar, 'menhu'],
  [111, '', THINGS.chest, 'baoxiang'],
];

export default table(
  'parseDxcsjData',
  EVENTS.map(([sjId, type2, clothid, icon], i) => ({
    id: i + 1,
    sjId,
    type2,
    clothid,
    clothid2: `${icon}_1`,
    clothid3: `${icon}_2`,
  })),
);
