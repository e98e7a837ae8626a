/*
 * Puts the guide classes into the registry under their own names, so that other code can reach
 * them through use() without importing them. Importing this module is what registers them. The
 * provide call works at run time and the interface below serves the type checker, so a new entry
 * belongs in both.
 */
import { provide } from '@/core/registry';
import { _NewerGuildService } from './_NewerGuildService';
import { maoxianshouce_Win } from './handbook/maoxianshouce_Win';
import { ZhixianGuildInfo } from './handbook/ZhixianGuildInfo';
import { ZhixianGuildWindow } from './handbook/ZhixianGuildWindow';
import { FingerTips } from './hints/FingerTips';
import { GuideWin } from './hints/GuideWin';
import { NewFingerTips } from './hints/NewFingerTips';
import { SevenHundredTip } from './hints/SevenHundredTip';
import { NewerManager } from './older/NewerManager';
import { NGManager } from './page/NGManager';
import { NewerGuildConfig } from './step/NewerGuildConfig';

// biome-ignore format: one list
provide({
  _NewerGuildService, maoxianshouce_Win, ZhixianGuildInfo, ZhixianGuildWindow, FingerTips, GuideWin, NewerManager, NGManager,
  NewerGuildConfig, NewFingerTips, SevenHundredTip,
});

// Declared by name: the table and service registries take their types from here, so `Provided` would be circular.
declare module '@/core/registry' {
  // Merged into the registry's own interface. The typeof entries describe the exported values
  // themselves, not instances, which is why a caller goes on to a static member, as in
  // use('NGManager').I.
  interface Registry {
    _NewerGuildService: typeof _NewerGuildService;
    maoxianshouce_Win: typeof maoxianshouce_Win;
    ZhixianGuildInfo: typeof ZhixianGuildInfo;
    ZhixianGuildWindow: typeof ZhixianGuildWindow;
    FingerTips: typeof FingerTips;
    GuideWin: typeof GuideWin;
    NewerManager: typeof NewerManager;
    NewFingerTips: typeof NewFingerTips;
    SevenHundredTip: typeof SevenHundredTip;
    NGManager: typeof NGManager;
    NewerGuildConfig: typeof NewerGuildConfig;
  }
}
