/*
 * Registers the guide's classes in the core registry as a side effect of being imported, so a
 * lookup by name works only after that. The shorthand list makes each class name its key, and the
 * interface below repeats those keys for the type checker; a class that is added or renamed has to
 * change in both.
 */
import { provide } from '@/core/registry';
import { _NewerGuildService } from './_NewerGuildService';
import { maoxianshouce_Win } from './handbook/maoxianshouce_Win';
import { ZhixianGuildInfo } from './handbook/ZhixianGuildInfo';
import { ZhixianGuildWindow } from './handbook/ZhixianGuildWindow';
import { FingerTips } from './hints/FingerTips';
import { GuideWin } from './hints/GuideWin';
import { NewerManager } from './page/NewerManager';
import { NGManager } from './page/NGManager';
import { NewerGuildConfig } from './step/NewerGuildConfig';

// biome-ignore format: one list
provide({
  _NewerGuildService, maoxianshouce_Win, ZhixianGuildInfo, ZhixianGuildWindow, FingerTips, GuideWin, NewerManager, NGManager,
  NewerGuildConfig,
});

// Declared by name: the table and service registries take their types from here, so `Provided` would be circular.
declare module '@/core/registry' {
  // `typeof` registers the class itself, not an instance, so callers reach static members such as
  // `getInstance`.
  interface Registry {
    _NewerGuildService: typeof _NewerGuildService;
    maoxianshouce_Win: typeof maoxianshouce_Win;
    ZhixianGuildInfo: typeof ZhixianGuildInfo;
    ZhixianGuildWindow: typeof ZhixianGuildWindow;
    FingerTips: typeof FingerTips;
    GuideWin: typeof GuideWin;
    NewerManager: typeof NewerManager;
    NGManager: typeof NGManager;
    NewerGuildConfig: typeof NewerGuildConfig;
  }
}
