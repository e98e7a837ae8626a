/*
 * Hands the exports of both board modules to the registry and adds their types to it.
 */
import { type Provided, provide } from '@/core/registry';
import * as boards from './boards';
import * as anniversary from './HuoDongBox_Anniversary';

const classes = provide({ ...boards, ...anniversary });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
