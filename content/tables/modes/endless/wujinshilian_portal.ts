/*
 * Two portal rows of the endless mode, both moving with the shared portal motions.
 */
import { PORTAL_MOTIONS } from '#content/tables/kit/cast';
import { table } from '#content/tables/kit/table';

export default table('mEndless.parseWujinPortal', [
  { id: 1, name: '下一夜', longgu: PORTAL_MOTIONS },
  { id: 2, name: '醒来', longgu: PORTAL_MOTIONS },
]);
