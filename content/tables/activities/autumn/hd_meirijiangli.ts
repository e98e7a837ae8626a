import { table } from '#content/tables/kit/table';

/** The gift of the day is the one of the activity window. */
export default table('GqbbData._xls_hd_meirijiangli', [{ id: 1, reward: 960003 }]);
