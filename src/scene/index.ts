import { type Provided, provide } from '@/core/registry';
import { _SceneService } from './_SceneService';
import { GameSceneManager } from './GameSceneManager';
import { VtyAstar } from './map/VtyAstar';
import { viewPortCtrl } from './map/viewPortCtrl';
import { monsterMove } from './move/monsterMove';

const classes = provide({ _SceneService, GameSceneManager, monsterMove, viewPortCtrl, VtyAstar });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
