/*
 * Lists four windows, merges their keys into Modules, and gives samples for three of them.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** What a new server and its new players have. */
const rows = [
  { groupName: 'newActive', module: 'OpenServerWin', bindui: 'xinshouhuodong' },
  { groupName: 'residentActive', module: 'ResidentWin', bindui: 'changzhuhuodong' },
  { groupName: 'threeday', module: 'ThreeDayWindow', bindui: 'sanrihuodong_sg' },
  { groupName: 'threedaydetail', module: 'ThreeDayDetailWindow', bindui: 'sanrihuodongUI_2_sg' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * The detail window takes an object with two numbers, here 0 and 3, while the first two take a
 * bare 0; threeday has no sample.
 */
export const examples = () => ({ newActive: 0, residentActive: 0, threedaydetail: { type_0: 0, type_1: 3 } });
