/*
 * Registers the classes of the dispatch feature with the core registry, and merges their types
 * into `Registry` so that the registry knows them by name.
 */
import { type Provided, provide } from '@/core/registry';
import { _PaiQianService } from './_PaiQianService';
import { jiayuan_pq_js } from './jiayuan_pq_js';
import { jiayuan_pq_rw } from './jiayuan_pq_rw';
import { jiayuan_pq_zh } from './jiayuan_pq_zh';
import { jiayuan_pqWin } from './jiayuan_pqWin';
import { jiayuan_pq_cg, jiayuan_pq_sb } from './MissionOutcome';
import { PaiQianData } from './PaiQianData';
import { PaiQianTest } from './PaiQianTest';
import { jiayuan_pq_hsrx, jiayuan_pq_qbrx } from './TraitWindows';

const classes = provide({
  _PaiQianService,
  PaiQianData,
  PaiQianTest,
  jiayuan_pqWin,
  jiayuan_pq_cg,
  jiayuan_pq_hsrx,
  jiayuan_pq_js,
  jiayuan_pq_qbrx,
  jiayuan_pq_rw,
  jiayuan_pq_sb,
  jiayuan_pq_zh,
});
/**
 * The types follow `classes` by `typeof`, so a class added to `provide` above needs no second
 * entry here.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
