import type { ModuleRow } from '@/ui/ModuleRow';

export default [{ groupName: 'zhanling', module: 'ZhanlingWindow', bindui: 'zhanling' }] satisfies ModuleRow[];
