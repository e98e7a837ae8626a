import type { ModuleRow } from '@/ui/ModuleRow';

export default [{ groupName: 'chouka', module: 'Choukachi_MWin', bindui: 'chouka' }] satisfies ModuleRow[];

export const examples = () => ({ chouka: 4 });
