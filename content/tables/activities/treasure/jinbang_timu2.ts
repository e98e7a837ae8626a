/*
 * Takes the shared questions from the ninth on, so reordering QUESTIONS moves them between the two
 * tables.
 */
import { QUESTIONS } from '#content/tables/kit/quiz';
import { table } from '#content/tables/kit/table';

export default table('mGift.parseJinBangTimu2Data', QUESTIONS.slice(8));
