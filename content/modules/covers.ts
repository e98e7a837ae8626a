import type { ModuleRow } from '@/ui/ModuleRow';

/** Covers between two maps. */
export default [{ groupName: 'timeLoading', module: 'TimeLoading', bindui: 'jiazai' }] satisfies ModuleRow[];

export const examples = () => ({ timeLoading: 20_000 });
