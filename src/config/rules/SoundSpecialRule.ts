import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type Provided, provide, use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { type Cell, toInt } from '../archive/cells';

/** A sound that the server has scripted. */
interface Clip {
  id: string;
  /** Plays left; 0 stops it, a negative one repeats until its stop condition. */
  type: number;
  /** Pause between two plays in milliseconds. */
  time: number;
  /** Which other channels fall silent, see `play`. */
  shield: number;
  timeOutKey: number;
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    ENABLE_SOUND_SPECIAL: [id?: Cell, type?: Cell, time?: Cell, shield?: Cell];
  }
}

/** Plays the sounds that the server scripts in battles and cut-scenes, alone on a channel if it wants so. */
export class SoundSpecialRule {
  private static made: SoundSpecialRule | null = null;

  static get I(): SoundSpecialRule {
    return (SoundSpecialRule.made ??= new SoundSpecialRule());
  }

  private readonly _curClips = new Map<string, Clip>();
  private isLeaveDxc = false;
  private isLeaveCur = false;

  constructor() {
    GEvent.event.regist(GEvent.ENABLE_SOUND_SPECIAL, this.PlaySound, this);
  }

  SetIsLeaveDxc(leaving: boolean): void {
    this.isLeaveDxc = leaving;
  }

  SetIsLeaveCur(leaving: boolean): void {
    this.isLeaveCur = leaving;
  }

  PlaySound(id?: Cell, type?: Cell, time?: Cell, shield?: Cell): void {
    const key = String(id);
    const clip = this._curClips.get(key) ?? { id: key, type: 0, time: 0, shield: 0, timeOutKey: -1 };
    Object.assign(clip, { type: toInt(type) || 0, time: toInt(time) || 0, shield: toInt(shield) || 0 });
    this._curClips.set(key, clip);
    this.playByCd1(key);
  }

  /** One turn of a clip: plays it, and comes back after the pause. */
  private playByCd1(id: string): void {
    const clip = this._curClips.get(id);
    if (!clip) return;
    clock.clear(clip.timeOutKey);
    if (clip.type === 0) {
      this.stop(clip);
      this._curClips.delete(id);
      return;
    }
    const sound = use('GameSoundLoader').I.getSound(id);
    if (sound.state !== use('GameASound').STATE_COMPLETE) return;
    if (isAllowed()) play(clip);
    clip.timeOutKey = clock.once(clip.time + 1000 * sound.sound!.length, this.playByCd1, this, id);
    if (clip.type > 0) clip.type--;
    else if (this.isOver(clip.type)) this.stop(clip);
  }

  private isOver(type: number): boolean {
    return (type === -2 && this.isLeaveDxc) || (type === -3 && this.isLeaveCur) || (type === -4 && !GConst.isAutoFight);
  }

  private stop(clip: Clip): void {
    const manager = use('GameSoundManager').I;
    manager.stopEffectById(clip.id);
    manager.changeEffect();
    manager.changeBG();
    manager.changeRole();
    manager.changeRoles();
    manager.changeWalk();
    clock.clear(clip.timeOutKey);
  }
}

/** Clips are silent while something else fills the screen. */
const isAllowed = (): boolean => !GConst.loadSceneIng && !GConst.IS_LOADING && !GConst.IS_JUQING && !GConst.IS_JUQINGCG;

/** 1 only plays; -1 is the only effect, -2 the only music, -3 the only voice, -4 all that is heard. */
function play({ id, shield }: Clip): void {
  const manager = use('GameSoundManager').I;
  if (shield !== 1 && !(shield <= -1 && shield >= -4)) return;
  if (shield === -1 || shield === -4) {
    manager.stopAllEffect();
    manager.closeWalkSound();
    manager.changeEffect(id);
    manager.changeWalk(id);
  }
  if (shield === -2 || shield === -4) {
    manager.closeMusic();
    manager.changeBG(id);
  }
  if (shield === -3 || shield === -4) {
    manager.cleanNpcSound();
    manager.cleanPlayersSound();
    manager.changeRole(id);
    manager.changeRoles(id);
  }
  manager.playSND(id);
}

const classes = provide({ SoundSpecialRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
