/*
 * Registers `_PetService` under its own name and types the registry to match.
 */
import { type Provided, provide } from '@/core/registry';
import { _PetService } from './_PetService';

const classes = provide({ _PetService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
