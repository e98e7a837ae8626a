import type { ResSource } from '../../tools/content/steps/res';

const keys = [
  'common/guang',
  ...['bj_z', 'bj_y', 'tstj_db1', 'tx1', 'tx2', 'tx3'].map((name) => `dixiacheng_fuben/${name}`),
];

/** The pictures of the settlement, which come during the run. */
export default {
  resources: keys.map((name) => ({ name, url: `module_korvanil/${name}.png`, type: 'image' })),
  groups: [{ name: 'dungeonsEnd', keys }],
} satisfies ResSource;
