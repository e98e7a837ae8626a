import { table } from '../kit/table';

/** How often the residents talk: bubble time, pauses, chance and the pause between taps. */
export default table('HouseConfig.parse_jiayuanxt_role_02', [
  { id: 1, qpcxtime: 3000, wenanjg: '6000;18000', wenangl: 5000, djjiange: 1500 },
]);
