import type { ModuleRow } from '@/ui/ModuleRow';

/** The window of one pet, and the list of all. */
export default [
  { groupName: 'chongwuxt', module: 'PetSystemWindow', bindui: 'chongwuxitong' },
  { groupName: 'chongwuxt2', module: 'PetSystem2Window', bindui: 'chongwuxitong2' },
] satisfies ModuleRow[];

export const examples = () => ({ chongwuxt: 0, chongwuxt2: 0 });
