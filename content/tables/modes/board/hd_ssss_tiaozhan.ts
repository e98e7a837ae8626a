/*
 * The time is in milliseconds: 180,000 matches the text's 3 minutes, so change both together.
 */
import { table } from '#content/tables/kit/table';

export default table('SandsData.tiaozhan', [
  { id: 1, title: '神灵考验', text: '在3分钟内击败终极首领，结算时获得额外奖励', time: 180_000 },
]);
