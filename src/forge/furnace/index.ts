/*
 * Puts RongLuData into the core registry and adds its type to Registry.
 */
import { type Provided, provide } from '@/core/registry';
import { RongLuData } from './RongLuData';

const classes = provide({ RongLuData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
