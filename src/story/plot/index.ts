/*
 * Registers `JuqingWindow` with the core registry and adds its type there.
 */
import { type Provided, provide } from '@/core/registry';
import { JuqingWindow } from './JuqingWindow';

const classes = provide({ JuqingWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
