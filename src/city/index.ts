import { type Provided, provide } from '@/core/registry';
import { NewMainCity } from './hub/NewMainCity';
import { NewMainCityData } from './hub/NewMainCityData';
import { MainPopUpMgr } from './popups/MainPopUpMgr';
import { ZhuxianPanel } from './ZhuxianPanel';
import './OfflineWindow';
import './SimplePanel';

const classes = provide({ MainPopUpMgr, NewMainCity, NewMainCityData, ZhuxianPanel });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}

import './JudgeRedPoint_Win';
