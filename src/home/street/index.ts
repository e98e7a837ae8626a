import { type Provided, provide } from '@/core/registry';
import { Streel_splace } from './Streel_splace';
import { StreelMgr } from './StreelMgr';
import { StreelRole } from './StreelRole';

const classes = provide({ StreelMgr, StreelRole, Streel_splace });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
