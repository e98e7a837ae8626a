/*
 * Registers both time-stop classes and adds their types to the registry's interface.
 */
import { type Provided, provide } from '@/core/registry';
import { SpaceTimeMgr } from './SpaceTimeMgr';
import { SpaceTimeMgrCom } from './SpaceTimeMgrCom';

const classes = provide({ SpaceTimeMgr, SpaceTimeMgrCom });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
