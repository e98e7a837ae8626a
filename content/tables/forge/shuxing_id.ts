/*
 * Lists every attribute of the kit, with field and group under other column names.
 */
import { ATTRIBUTES } from '../kit/attributes';
import { table } from '../kit/table';

export default table(
  'mStove.parseAttrId',
  ATTRIBUTES.map(({ id, name, field, group }) => ({ id, name, shuxing_type: field, attributesort: group })),
);
