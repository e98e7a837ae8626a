import type { ModuleRow } from '@/ui/ModuleRow';

/** The line-up before a fight. */
export default [{ groupName: 'kzzb', module: 'PrepareForBattle', bindui: 'kaizhanxitong' }] satisfies ModuleRow[];

export const examples = () => ({ kzzb: { copYtype: 1, canshu: { id: 7, index: 2, tiao: 2 } } });
