/*
 * Registers the constants, data classes and windows of two stage events under the names by which
 * the rest of the program gets them. The same window classes serve both events: `of` wraps one in
 * a subclass whose constructor takes nothing and passes a fixed profile on.
 */
import { type Provided, provide } from '@/core/registry';
import { FogIslandConst, RuinedDomainConst } from './data/constants';
import { FogIslandData } from './data/FogIslandData';
import { RuinedDomainConfig } from './data/RuinedDomainConfig';
import { RuinedDomainData } from './data/RuinedDomainData';
import { StageMapWindow } from './map/StageMapWindow';
import { ChapterPicker } from './pickers/ChapterPicker';
import { CursePicker } from './pickers/CursePicker';
import { CurseTip } from './pickers/CurseTip';
import { FOG_ISLAND, RUINED_DOMAIN, type StageProfile } from './profiles';
import { FogIslandCom, RuinedDomainCom } from './StageCom';
import './stageMessages';

/** A window of one of the two events. */
const of = <W extends object>(Window: new (event: StageProfile) => W, event: StageProfile) =>
  class extends (Window as new (event: StageProfile) => object) {
    constructor() {
      // The binding gives each event a class object of its own, so a static that is set through
      // `this.constructor` stays with one event.
      super(event);
    }
  } as unknown as new () => W;

const classes = provide({
  FogIslandConst,
  FogIslandData,
  RuinedDomainConfig,
  RuinedDomainConst,
  RuinedDomainData,
  FogIslandCom,
  RuinedDomainCom,
  FogIslandMainWin: of(StageMapWindow, FOG_ISLAND),
  RuinedDomainMainWin: of(StageMapWindow, RUINED_DOMAIN),
  FI_buffSel: of(CursePicker, FOG_ISLAND),
  FI_buffSel_RDomain: of(CursePicker, RUINED_DOMAIN),
  FI_nanduSel: of(ChapterPicker, FOG_ISLAND),
  FI_nanduSel_RDomain: of(ChapterPicker, RUINED_DOMAIN),
  BuffTip_kzxt: of(CurseTip, FOG_ISLAND),
  BuffTip_kzxt_RDomain: of(CurseTip, RUINED_DOMAIN),
});
declare module '@/core/registry' {
  // Types the registry from the object above, so an added entry needs no second declaration.
  interface Registry extends Provided<typeof classes> {}
}
