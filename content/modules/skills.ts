import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The equipment page, and the skill window in its present and its older form. */
const rows = [
  { groupName: 'new_role', module: 'NewRole_MWin', bindui: 'zhuangbeichuandai|kaizhanxitong' },
  { groupName: 'bdjn_re', module: 'SkillShowWindowRe', bindui: 'bdjn_re' },
  { groupName: 'skill', module: 'SkillShowWindow', bindui: 'bdjn' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

export const examples = () => ({ new_role: 0, bdjn_re: 0, skill: { tab1: 0, tab2: 0 } });
