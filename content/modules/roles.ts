import type { ModuleRow } from '@/ui/ModuleRow';

/** The roster, and the window of one character. */
export default [
  { groupName: 'jueseentry', module: 'JueseEntryWindow', bindui: 'jueseentry' },
  { groupName: 'juese', module: 'JueseWindow', bindui: 'juese' },
] satisfies ModuleRow[];

export const examples = () => ({ jueseentry: null, juese: { tab1: 0, tab2: 12 } });
