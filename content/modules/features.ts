/*
 * Lists five separate windows and merges their keys into Modules.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/**
 * The satisfies clause checks each row without widening its literals; yugao alone sets noClose.
 */
const rows = [
  { groupName: 'mail', module: 'NewMailWindow', bindui: 'youxiang_sg' },
  { groupName: 'gonggao', module: 'GongGao_Win', bindui: 'gonggao' },
  { groupName: 'yugao', module: 'YugaoWindow', bindui: 'yugao', noClose: 1 },
  { groupName: 'chengjiu', module: 'Chengjiu_MWin', bindui: 'chengjiu' },
  { groupName: 'tujian', module: 'CollectionManual', bindui: 'tujian' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * Of the five keys, gonggao alone has a sample value.
 */
export const examples = () => ({ gonggao: 0 });
