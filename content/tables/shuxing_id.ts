import { EXTRA_ATTRIBUTES } from './kit/attributes';
import { table } from './kit/table';

/** How attributes are shown, by id; X stands for the value, and "%" for hundredths of a percent. */
export default table('mStove.parseAttrId', [
  ...EXTRA_ATTRIBUTES.map(({ id, name, field }, i) => ({
    id,
    name: `${name}增加X%`,
    shuxing_type: field,
    attributesort: 1 + (i % 7),
  })),
  { id: 137, name: '复活时间缩短X秒', shuxing_type: 'fuhuo_time', attributesort: 0 },
  { id: 149, name: '冲刺冷却缩短X秒', shuxing_type: 'chongci_time', attributesort: 0 },
]);
