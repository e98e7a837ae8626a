/*
 * Holds two short story texts, each with two numbers ahead of the words in one `;`-separated
 * string.
 */
import { table } from '../kit/table';

export default table('mNewcomerGuild.parseNewerGushi', [
  { id: 1, name: '旅途的开始', text: '5000;150;你在火光里醒来。村庄在燃烧，而剑就在手边。' },
  { id: 2, name: '没有退路', text: '5000;150;桥断了。前面有歌声，后面有脚步声。' },
]);
