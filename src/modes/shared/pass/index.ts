/*
 * Makes the passes of six modes available through the registry: importing it loads the message
 * definitions and provides the data classes, a window and a golden offer for each mode. Windows
 * and offers share their code and differ only in the profile they are built with.
 */
import { type Provided, provide } from '@/core/registry';
import { FuWengZhanlingData, LingJianZhanlingData, SandsZhanlingData, XingHongZhanlingData } from './data/eventPasses';
import { MiWuZhanlingData } from './data/MiWuZhanlingData';
import { GoldenOffer } from './GoldenOffer';
import type { ModePass } from './ModePass';
import { PassWindow } from './PassWindow';
import { DICE_PASS, FOG_ISLAND_PASS, LINGJIAN_PASS, RUINED_DOMAIN_PASS, SANDS_PASS, XINGHONG_PASS } from './profiles';
import './passMessages';

/**
 * The subclass binds the profile, so the window can be constructed without arguments.
 */
const windowOf = (pass: ModePass) =>
  class extends PassWindow {
    constructor() {
      super(pass);
    }
  };
const offerOf = (pass: ModePass) =>
  class extends GoldenOffer {
    constructor() {
      super(pass);
    }
  };

/**
 * The keys are the names used for lookup, so renaming one breaks callers that pass it as a string.
 */
const classes = provide({
  FuWengZhanlingData,
  LingJianZhanlingData,
  MiWuZhanlingData,
  SandsZhanlingData,
  XingHongZhanlingData,
  FuWengZhanling: windowOf(DICE_PASS),
  SandsZhanling: windowOf(SANDS_PASS),
  LingJianZhanling: windowOf(LINGJIAN_PASS),
  XingHongZhanling: windowOf(XINGHONG_PASS),
  MiWuZhanling: windowOf(FOG_ISLAND_PASS),
  RDomainZhanling: windowOf(RUINED_DOMAIN_PASS),
  FuWengZhanlingBuy: offerOf(DICE_PASS),
  SandsZhanlingBuy: offerOf(SANDS_PASS),
  LingJianZhanlingBuy: offerOf(LINGJIAN_PASS),
  XingHongZhanlingBuy: offerOf(XINGHONG_PASS),
  MiWuZhanlingBuy: offerOf(FOG_ISLAND_PASS),
  RDomainZhanlingBuy: offerOf(RUINED_DOMAIN_PASS),
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
