/*
 * Defines two portals whose `longgu` strings differ only in the leading number.
 */
import { table } from './kit/table';

export default table('mEndless.parseWujinPortal', [
  { id: 1, name: '下一夜', longgu: '60201;chufa;dead;idle3;idle;open' },
  { id: 2, name: '醒来', longgu: '60202;chufa;dead;idle3;idle;open' },
]);
