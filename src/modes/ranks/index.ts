/*
 * Hands the rank constants and window to the registry, with their types.
 */
import { type Provided, provide } from '@/core/registry';
import { Rank_Const } from './Rank_Const';
import { Rank_Sub } from './Rank_Sub';

const classes = provide({ Rank_Const, Rank_Sub });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
