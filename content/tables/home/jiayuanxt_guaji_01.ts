/*
 * Holds one row for idle gains, with wood and star coins written as id;amount.
 */
import { GameIds } from '@/core/const/GameIds';
import { table } from '../kit/table';

/**
 * The ranges in xianshi join end to end: 100, 4000, 9000, 10000.
 */
const { COIN_WOOD, COIN_STAR } = GameIds;

/** The idle wood pile. */
export default table('HouseConfig.parse_jiayuanxt_guaji_01', [
  {
    id: 1,
    time: 600,
    xiaolv: `${COIN_WOOD};60|${COIN_STAR};2`,
    xltime: 600,
    jiacheng: '50;0;100;0',
    xianshi: '100;4000;wood_1;10411|4000;9000;wood_2;10412|9000;10000;wood_3;10413',
  },
]);
