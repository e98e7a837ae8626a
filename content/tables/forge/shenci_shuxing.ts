/*
 * Makes one row of name, text and colour for each element after the first entry of ELEMENTS.
 */
import { ELEMENTS } from '../kit/cast';
import { table } from '../kit/table';

/**
 * The blank first entry keeps the indexes level with ELEMENTS, whose entry 0 is skipped.
 */
const COLOURS = ['', '#ff6a3a', '#4ab0ff', '#ffe04a', '#8affd8', '#e8b04a', '#7ad05a', '#fff0a0', '#c05aff'];

/** Attributes that heaven gives to a piece. */
export default table(
  'mStove.parseShenCi2',
  ELEMENTS.slice(1).map((element, i) => ({
    id: i + 1,
    name: `${element}之恩赐`,
    des_eff: `${element}属性伤害提高12%`,
    colour: COLOURS[i + 1]!,
  })),
);
