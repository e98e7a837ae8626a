/*
 * Registers the street's classes under their own names when this module is loaded, and declares
 * the same names in the Registry interface, so that lookups by name are typed. A class added to
 * one list needs its entry in the other.
 */
import { provide } from '@/core/registry';
import { HouseWin_Build } from './HouseWin_Build';
import { HouseWin_SetRole } from './HouseWin_SetRole';
import { HouseWin_SetRole_Select } from './HouseWin_SetRole_Select';
import { Streel_splace } from './Streel_splace';
import { StreelMgr } from './StreelMgr';
import { StreelRole } from './StreelRole';

// Declared by name: the types of some are made from the registry.
provide({ HouseWin_Build, HouseWin_SetRole, HouseWin_SetRole_Select, StreelMgr, StreelRole, Streel_splace });
declare module '@/core/registry' {
  interface Registry {
    HouseWin_Build: typeof HouseWin_Build;
    HouseWin_SetRole: typeof HouseWin_SetRole;
    HouseWin_SetRole_Select: typeof HouseWin_SetRole_Select;
    StreelMgr: typeof StreelMgr;
    StreelRole: typeof StreelRole;
    Streel_splace: typeof Streel_splace;
  }
}
