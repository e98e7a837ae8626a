import { type Provided, provide } from '@/core/registry';
import { _SceneService } from './_SceneService';
import { GameSceneManager } from './GameSceneManager';
import { monsterMove } from './move/monsterMove';

const classes = provide({ _SceneService, GameSceneManager, monsterMove });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
