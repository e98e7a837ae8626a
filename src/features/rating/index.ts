/*
 * Registers the rating service, its shared state and its two windows, and merges their types into
 * `Registry` for typed lookups.
 */
import { type Provided, provide } from '@/core/registry';
import { _EvaluateService } from './_EvaluateService';
import { EvaluateData } from './EvaluateData';
import { EvaluateUI1 } from './EvaluateUI1';
import { EvaluateUI2 } from './EvaluateUI2';

const classes = provide({ _EvaluateService, EvaluateData, EvaluateUI1, EvaluateUI2 });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
