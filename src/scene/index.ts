/*
 * Hands seven scene modules to the core registry under their own names and merges the resulting
 * type into its `Registry` interface, so that a lookup such as `use('GameSceneManager')` is typed.
 */
import { type Provided, provide } from '@/core/registry';
import { _SceneService } from './_SceneService';
import { GameSceneManager } from './GameSceneManager';
import { VtyAstar } from './map/VtyAstar';
import { viewPortCtrl } from './map/viewPortCtrl';
import { monsterMove } from './move/monsterMove';
import { DropItemEvent } from './world/DropItemEvent';
import { DropItemFake } from './world/DropItemFake';

const classes = provide({
  _SceneService,
  DropItemEvent,
  DropItemFake,
  GameSceneManager,
  monsterMove,
  viewPortCtrl,
  VtyAstar,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
