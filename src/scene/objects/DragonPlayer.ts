import { DragonMonster } from './DragonMonster';

/** The skeletal actor of a character: the hero, a follower or another player, and portraits in windows. */
export class DragonPlayer extends DragonMonster {}
