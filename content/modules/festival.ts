import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The festival boxes. Some of their dialogs lie in the package of another one. */
const rows = [
  { groupName: 'chunjiehuodong', module: 'ChunJieBoxWindow_BGA', bindui: 'chunjiehuodong|yuandanhuodong' },
  { groupName: 'huodongbox', module: 'HuoDongBoxWindow', bindui: 'huanghunbaoxiang|yuandanhuodong' },
  { groupName: 'yuandanhuodong', module: 'HuoDongBoxWindow_BGA', bindui: 'yuandanhuodong|chunjiehuodong' },
  { groupName: 'huodongzailin', module: 'HuoDongZaiLinWin', bindui: 'huodongzailin' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/** The tab to begin with. */
export const examples = () => ({ chunjiehuodong: 0, huodongbox: 0, yuandanhuodong: 0, huodongzailin: 0 });
