import { table } from './kit/table';

export default table('mZhanYi.parse_npc', [
  { id: 1, bl: 'sailin', coordinate: '60;100' },
  { id: 2, bl: 'bulunuo', coordinate: '72;104' },
  { id: 3, bl: 'shangren', coordinate: '180;90' },
]);
