/*
 * Names two nights, each with a title and one line of text.
 */
import { table } from '../kit/table';

export default table('mNewcomerGuild.parserXinshouThree', [
  { id: 1, name: '第一夜', text: '火光熄灭之前' },
  { id: 2, name: '第二夜', text: '有人敲门' },
]);
