import { table } from '#content/tables/kit/table';

/** Each day: friends that can be helped, and throws that friends can give. */
export default table('GqbbData._xls_hd_bobing_cishu', [{ id: 1, share: 3, help: 3 }]);
