/*
 * Provides the city's classes and its town loader to the shared registry, and extends the
 * registry's type from the same list, so that other modules can fetch them by key through `use`.
 */
import { type Provided, provide } from '@/core/registry';
import { NewMainCity } from './hub/NewMainCity';
import { NewMainCityData } from './hub/NewMainCityData';
import { fetchTown } from './hub/town/TownArt';
import { HomeBulletinWin } from './popups/HomeBulletinWin';
import { LiBaoTuiSongWin } from './popups/LiBaoTuiSongWin';
import { MainPopUpMgr } from './popups/MainPopUpMgr';
import { ZhuxianPanel } from './ZhuxianPanel';

const classes = provide({
  fetchTown,
  HomeBulletinWin,
  LiBaoTuiSongWin,
  MainPopUpMgr,
  NewMainCity,
  NewMainCityData,
  ZhuxianPanel,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
