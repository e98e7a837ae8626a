import type { ModuleRow } from '@/ui/ModuleRow';

export default [{ groupName: 'titles', module: 'TitleWindow', bindui: 'titles' }] satisfies ModuleRow[];

/** Parameters with which the window is looked at and tested. */
export const examples = () => ({ titles: { kind: 1 } });
