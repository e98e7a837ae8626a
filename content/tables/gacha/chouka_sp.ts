import { CHARACTERS, cardOf } from '../kit/cast';
import { table } from '../kit/table';

const OFFERED = CHARACTERS.filter(({ star }) => star === 5).slice(0, 6);

/** After so many draws the player may take a character of his choice. */
export default table('huodongInfo.parseChouKaSp', [
  {
    id: 1,
    ceiling: 300,
    gift: OFFERED.map(cardOf).join('|'),
    png: OFFERED.map(({ id }) => `sp_${id}`).join('|'),
    text: '命运的选择|累计300次常驻祈祷后，可以从她们中选择一位。',
  },
]);
