/*
 * Registers the scene object classes under their own names, so that code elsewhere can get them
 * from the registry without importing them.
 */
import { type Provided, provide } from '@/core/registry';
import { DragonAction } from './DragonAction';
import { DragonBoneMgr } from './DragonBoneMgr';
import { DragonEvent } from './DragonEvent';
import { DragonMonster } from './DragonMonster';
import { DragonPlayer } from './DragonPlayer';
import { SceneMonster } from './SceneMonster';
import { SceneMovie } from './SceneMovie';
import { SceneMovieMult } from './SceneMovieMult';
import { SceneNpc } from './SceneNpc';
import { ScenePlayer } from './ScenePlayer';
import { ScenePortal } from './ScenePortal';

// biome-ignore format: one list
const classes = provide({
  DragonAction, DragonBoneMgr, DragonEvent, DragonMonster, DragonPlayer,
  SceneMonster, SceneMovie, SceneMovieMult, SceneNpc, ScenePlayer, ScenePortal,
});
/**
 * Adds the same names to the registry's type, derived from the list above, so a class added there
 * is typed here as well.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
