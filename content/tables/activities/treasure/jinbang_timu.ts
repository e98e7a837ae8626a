/*
 * Takes the first eight shared questions; jinbang_timu2 starts at index 8, so the two don't
 * overlap.
 */
import { QUESTIONS } from '#content/tables/kit/quiz';
import { table } from '#content/tables/kit/table';

export default table('mGift.parseTopic', QUESTIONS.slice(0, 8));
