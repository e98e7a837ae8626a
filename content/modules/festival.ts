import type { ModuleRow } from '@/ui/ModuleRow';

/** The festival boxes. */
export default [
  { groupName: 'chunjiehuodong', module: 'ChunJieBoxWindow_BGA', bindui: 'chunjiehuodong' },
  { groupName: 'huodongbox', module: 'HuoDongBoxWindow', bindui: 'huanghunbaoxiang' },
  { groupName: 'yuandanhuodong', module: 'HuoDongBoxWindow_BGA', bindui: 'yuandanhuodong|chunjiehuodong' },
] satisfies ModuleRow[];

/** The tab to begin with. */
export const examples = () => ({ chunjiehuodong: 0, huodongbox: 0, yuandanhuodong: 0 });
