import { table } from '#content/tables/kit/table';

const everywhere = { kftp: '1;2', wxtp: 2, hwtp: 1, switch: 1, wxswitch: 1, hwkg: 1, iswitch: 1, Bswitch: 1 };

/** The customer-service pop-ups: after feedback, and for players of long standing. */
export default table('EvaluateData.parsePlhd02', [
  { id: 1, tctj: '1;0', time: 1, ...everywhere },
  { id: 2, tctj: '2;60', time: 2, ...everywhere },
]);
