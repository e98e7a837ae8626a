/*
 * Provides GongGao_Win to the registry and adds its type there.
 */
import { type Provided, provide } from '@/core/registry';
import { GongGao_Win } from './GongGao_Win';

const classes = provide({ GongGao_Win });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
