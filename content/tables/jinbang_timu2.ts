/*
 * Takes the questions from the ninth on, so both slices must change together.
 */
import { QUESTIONS } from './kit/quiz';
import { table } from './kit/table';

export default table('mGift.parseJinBangTimu2Data', QUESTIONS.slice(8));
