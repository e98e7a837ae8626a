/*
 * Fills one table from address to art for the home's street when the module loads: fixed editor
 * marks, numbered dormitories, one house or statue for each home row, and the numbered background
 * tiles.
 */
import { bodyOf, CHARACTERS, ELEMENT_TONES } from '#content/tables/kit/cast';
import { HOME_ROWS } from '#content/tables/kit/items';
import { wantedIcons } from '../icons';
import { RAMPS } from '../palette';
import { STREET_PIECES, type StreetPiece } from '../street';
import { dormitory } from '../street/houses';
import { farTile, guideLine, nearTile, square } from '../street/landscape';
import { statue } from '../street/statue';
import type { Art } from '../svg';

const HOME = 'module_korvanil/jiayuanxitong_2';
/**
 * Added to a character's id, this gives the id of the home row that holds the statue: character 1
 * would match row 291201.
 */
const STATUES = 291200;

/** What the home's street loads: the tiles of its background, the buildings, and the marks of the layout editor. */
const all: Record<string, Art> = {
  [`${HOME}/block_green.png`]: square('#5ff08a', '#3fd070'),
  [`${HOME}/block_red.png`]: square('#ff6a6a', '#e83838'),
  [`${HOME}/blockLine.png`]: guideLine,
};
for (const stage of [1, 2, 3, 4, 5] as const) all[`${HOME}/${1000 + stage}.png`] = dormitory(stage);
for (const { id, icon } of HOME_ROWS) {
  // A row that is not a statue needs a wanted icon with a piece, or the access below throws while
  // the module loads.
  const design = wantedIcons.get(Number(icon))!;
  const hero = CHARACTERS.find((one) => STATUES + one.id === id);
  all[`${HOME}/house_${icon}.png`] = hero
    ? statue(String(bodyOf(hero)), RAMPS[ELEMENT_TONES[hero.element]])
    : STREET_PIECES[(design as { piece: StreetPiece }).piece];
}
for (let place = 1; place <= 18; place++) all[`${HOME}/cloud_1_${place}.jpg`] = farTile(place);
// Three bands of 22 places make 66 tiles.
for (let place = 1; place <= 22; place++) {
  // Only the upper band lets the sky through.
  for (const [band, type] of [
    [1, 'jpg'],
    [2, 'jpg'],
    [3, 'png'],
  ] as const)
    all[`${HOME}/road_${band}_${place}.${type}`] = nearTile(band, place);
}

export default all;
