import { type Provided, provide, use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import type { Sound } from '@/engine/sound';
import { ResExtraSet } from '@/res/packs/ResExtraSet';
import { packFirst } from '@/res/shared/packs';
import { UrlManager } from '@/res/urls/UrlManager';
import { ConfigUtil } from '../host/ConfigUtil';
import { GameASound } from './GameASound';
import { SoundIds } from './SoundIds';

/** Milliseconds without a request after which a sound is dropped, by kind. */
const TIME_CLEAR: Readonly<Record<string, number>> = {
  [SoundIds.SOUND_TYPE_BG]: 600_000,
  [SoundIds.SOUND_TYPE_EFFECT]: 300_000,
  [SoundIds.SOUND_TYPE_RENWU]: 180_000,
  [SoundIds.SOUND_TYPE_RENWUS]: 180_000,
  [SoundIds.SOUND_TYPE_WALK]: 180_000,
};

/** Loads sounds by id, one after the other, and drops those that nobody has asked for in a while. */
export class GameSoundLoader {
  static DEBUG_LOG = false;
  static readonly timeInterval = 60_000;
  private static made: GameSoundLoader | null = null;

  static get I(): GameSoundLoader {
    return (GameSoundLoader.made ??= new GameSoundLoader());
  }

  private readonly soundDict = new Map<string, GameASound>();
  private readonly arrLoadingList: GameASound[] = [];
  /** Sounds whose zip pack is still to come, by pack. */
  private readonly arrWaitingList = new Map<string, GameASound[]>();
  /** Cleared entries, to be used again. */
  private readonly mSoundList: GameASound[] = [];
  private current: GameASound | null = null;
  /** The sound that `getSound` is loading: if it is there at once, its caller sees that and needs no callback. */
  private asked: GameASound | null = null;

  constructor() {
    clock.every(GameSoundLoader.timeInterval, this.checkSoundTime, this);
  }

  /** The sound of an id; begins to load it when it isn't there. */
  getSound(id: string, kind: string = SoundIds.SOUND_TYPE_EFFECT, stopAfter = 0): GameASound {
    const known = this.soundDict.get(id);
    const sound = known ?? this.mSoundList.pop() ?? new GameASound();
    sound.time = clock.now;
    if (known) return sound;
    if (id === '0') console.error('= > [GameSoundLoader] 加载异常 , 有个key为0的声音');
    Object.assign(sound, { id, type: kind, stopAfter, state: GameASound.STATE_LOADING });
    this.soundDict.set(id, sound);
    this.asked = sound;
    this.toLoadSound(sound);
    this.asked = null;
    return sound;
  }

  soundState(id: string): GameASound | undefined {
    return this.soundDict.get(id);
  }

  bgmAddTime(id: string): void {
    const sound = this.soundDict.get(id);
    if (sound) sound.time = clock.now;
  }

  private toLoadSound(sound: GameASound): void {
    const pack = ResExtraSet.fn_zip_parse_snd(sound.id);
    const waiting = this.arrWaitingList.get(pack) ?? [];
    // Add the sound before asking for the pack, which may be answered at once.
    this.arrWaitingList.set(pack, waiting);
    waiting.push(sound);
    const files = () => [`sound_korvanil/${sound.id}.mp3`];
    if (packFirst('sound', sound.id, files, this.step_Ready, this)) return;
    waiting.pop();
    this.arrLoadingList.push(sound);
    this.loadSound();
  }

  /** A pack has landed, or won't: its sounds are loaded from wherever they are then. */
  private step_Ready(pack: string): void {
    const key = ResExtraSet.fn_zip_parse(pack);
    for (const sound of this.arrWaitingList.get(key) ?? []) {
      if (this.soundDict.get(sound.id) === sound) this.arrLoadingList.push(sound);
      else console.error('= > [GameSoundLoader] 声音已经不在了 ', key);
    }
    this.arrWaitingList.delete(key);
    this.loadSound();
  }

  private loadSound(): void {
    if (this.current) return;
    this.current = this.arrLoadingList.shift() ?? null;
    if (!this.current) return;
    const { id } = this.current;
    const packed = ConfigUtil.resExtra_start && ConfigUtil.sdk_canzip_snd;
    this.current.url = packed ? UrlManager.getSoundUrl(id) : ConfigUtil.getSoundUrl(id);
    if (GameSoundLoader.DEBUG_LOG) console.log('= > [GameSoundLoader] loadSound ', this.current.url);
    res.getResByUrl(this.current.url, this.arrived, this, 'sound');
  }

  private arrived(data: Sound | null): void {
    const sound = this.current!;
    this.current = null;
    // Nobody asks for music a second time: it comes once the server can be reached, and other sounds before it.
    if (!data && sound.type === SoundIds.SOUND_TYPE_BG) {
      res.awaitResByUrl(sound.url, (late: Sound | null) => this.take(sound, late), null, 'sound');
    } else this.take(sound, data);
    this.loadSound();
  }

  private take(sound: GameASound, data: Sound | null): void {
    if (data) this.onLoaded(sound, data);
    // Drop the sound, so that the next request tries again.
    else this.drop(sound);
  }

  private onLoaded(sound: GameASound, data: Sound): void {
    sound.sound = data;
    sound.state = GameASound.STATE_COMPLETE;
    if (sound !== this.asked) use('GameSoundManager').I.playLoaded(sound);
  }

  private checkSoundTime(): void {
    for (const sound of [...this.soundDict.values()]) {
      const idle = TIME_CLEAR[sound.type];
      if (idle === undefined) console.warn('= > [GameSoundLoader] 未知的声音类别 ', sound.type);
      else if (sound.state !== GameASound.STATE_LOADING && clock.now - sound.time > idle && !isPlaying(sound)) {
        this.drop(sound);
      }
    }
  }

  private drop(sound: GameASound): void {
    this.soundDict.delete(sound.id);
    sound.clear();
    this.mSoundList.push(sound);
  }
}

const isPlaying = ({ id, type }: GameASound): boolean => use('GameSoundManager').I.isPlaying(id, type);

const classes = provide({ GameSoundLoader });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
