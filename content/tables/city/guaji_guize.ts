import { table } from '../kit/table';

/** The idle chest shows a badge after 8 hours and is full after 12; its gold is shown for 12 hours. */
export default table('huodongInfo.parseOnHookRule', [{ id: 1, hdtime: 8, ljtime: 12, sxtime: 43_200 }]);
