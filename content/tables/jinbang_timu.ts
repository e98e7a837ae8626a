/*
 * Takes the first eight questions; jinbang_timu2 starts where this ends.
 */
import { QUESTIONS } from './kit/quiz';
import { table } from './kit/table';

export default table('mGift.parseTopic', QUESTIONS.slice(0, 8));
