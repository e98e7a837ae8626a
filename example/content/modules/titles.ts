import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

const rows = [
  { groupName: 'titles', module: 'TitleWindow', bindui: 'titles' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/** Parameters with which the window is looked at and tested. */
export const examples = () => ({ titles: { kind: 1 } });
