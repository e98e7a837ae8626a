import type { ModuleRow } from '@/ui/ModuleRow';

/** The festival boxes. Some of their dialogs lie in the package of another one. */
export default [
  { groupName: 'chunjiehuodong', module: 'ChunJieBoxWindow_BGA', bindui: 'chunjiehuodong|yuandanhuodong' },
  { groupName: 'huodongbox', module: 'HuoDongBoxWindow', bindui: 'huanghunbaoxiang|yuandanhuodong' },
  { groupName: 'yuandanhuodong', module: 'HuoDongBoxWindow_BGA', bindui: 'yuandanhuodong|chunjiehuodong' },
  { groupName: 'huodongzailin', module: 'HuoDongZaiLinWin', bindui: 'huodongzailin' },
] satisfies ModuleRow[];

/** The tab to begin with. */
export const examples = () => ({ chunjiehuodong: 0, huodongbox: 0, yuandanhuodong: 0, huodongzailin: 0 });
