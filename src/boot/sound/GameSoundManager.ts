import { GEvent } from '@/core/events/GEvent';
import { type Provided, provide } from '@/core/registry';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { UIButton } from '@/engine/ui/UIButton';
import { ChannelItem } from './ChannelItem';
import { ChannelTable } from './ChannelTable';
import { GameASound } from './GameASound';
import { GameSoundLoader } from './GameSoundLoader';
import { SoundIds } from './SoundIds';
import { AUDIBLE, savedVolume, VolumeSetting } from './savedVolume';

const { SOUND_TYPE_BG, SOUND_TYPE_EFFECT, SOUND_TYPE_RENWU, SOUND_TYPE_RENWUS, SOUND_TYPE_WALK } = SoundIds;

const MUSIC_PAUSE = 500;
/** Between the sounds of two taps. */
const BUSY = 50;
/** Ids that tables write where nothing is to be heard. */
const NONE = ['空', 'noPlay'];
const MAIN_MUSIC: Readonly<Record<number, string>> = {
  1: SoundIds.XH_CITY_BGM,
  2: SoundIds.DFW_CITY_BGM,
  3: SoundIds.DFW_LOGIN_BGM,
};

/** What a request wants beside its sound. */
interface Wish {
  callback: Callback | null;
  owner: object | null;
  args: readonly unknown[] | null;
  stopAfter: number;
}

/** Plays every sound of the game by id and kind. */
export class GameSoundManager extends SoundIds {
  static readonly NUM_MAX_CHANNEL = 10;
  private static made: GameSoundManager | null = null;

  static get I(): GameSoundManager {
    return (GameSoundManager.made ??= new GameSoundManager());
  }

  private bgVolume = savedVolume(VolumeSetting.music);
  private yxVolume = savedVolume(VolumeSetting.effects);
  private yyVolume = savedVolume(VolumeSetting.voices);
  /** Sound may start; false while the game lies in the background. */
  private _blIsBehindOver = true;
  private life_cycle_pause = false;
  private reg_life_cycle = false;

  private _curBgID = '';
  private mOldBgID = '';
  private _curNpcID = '';
  private _curPlayersID = '';
  private _curWalkID = '';
  /** Music that is about to start. */
  private waitingMusic = '';
  /** By kind: the only sound that may start. */
  private readonly shields = new Map<string, string>();
  private play_effect_time = -BUSY;
  private _mainMusicType = -1;
  private musicTimer = 0;
  /** The last effect that was started. */
  private sound1: GameASound | null = null;

  private readonly effects = new ChannelTable(GameSoundManager.NUM_MAX_CHANNEL);
  private readonly music = new ChannelItem('music', this.onBgSoundComplete, this);
  private readonly npc = new ChannelItem('voice', ignore);
  private readonly players = new ChannelItem('voice', ignore);
  private readonly walk = new ChannelItem('voice');

  get curBgID(): string {
    return this._curBgID;
  }

  set mainMusicType(type: number) {
    this._mainMusicType = type;
  }

  /** The third, fourth and eighth argument are without effect. The callback comes when the sound ends. */
  playSND(
    id: string,
    kind: string = SOUND_TYPE_EFFECT,
    _third?: unknown,
    _fourth?: unknown,
    callback: Callback | null = null,
    owner: object | null = null,
    args: readonly unknown[] | null = null,
    _eighth?: unknown,
    stopAfter = 0,
  ): void {
    if (id === undefined || id === null || NONE.includes(id)) {
      console.warn('= > [GameSoundManager] 没有声音 ', id);
      return;
    }
    if (!this._blIsBehindOver || this.life_cycle_pause || id === '') return;
    if (String(id) === '0') {
      console.error('= > [GameSoundManager] 播放异常 , 有个key为0的声音');
      return;
    }
    this.request(String(id), kind || SOUND_TYPE_EFFECT, { callback, owner, args, stopAfter });
  }

  /** For taps: at most one in 50 ms. */
  playByNoBusy(id: string, kind?: string): void {
    if (clock.now - this.play_effect_time < BUSY) return;
    this.play_effect_time = clock.now;
    this.playSND(id, kind);
  }

  /** The loader has what was asked for earlier. */
  playLoaded(sound: GameASound): void {
    const { id, type, stopAfter, handler } = sound;
    const [callback, owner] = [handler?.cacheFun(), handler?.cacheObj()];
    const args = handler?.cacheArgs() as readonly unknown[] | undefined;
    sound.replaceLoadDoneCall();
    // What comes late is heard only while it is still wanted, but for effects.
    const wanted = {
      [SOUND_TYPE_BG]: this._curBgID,
      [SOUND_TYPE_RENWU]: this._curNpcID,
      [SOUND_TYPE_RENWUS]: this._curPlayersID,
      [SOUND_TYPE_WALK]: this._curWalkID,
    }[type];
    if (wanted !== undefined && id !== wanted) return;
    this.playSND(id, type, 0, null, callback, owner, args, null, stopAfter);
  }

  playMainBGM(): void {
    const chosen = MAIN_MUSIC[this._mainMusicType];
    if (!chosen) console.warn('= > [GameSoundManager] mainMusicType ', this._mainMusicType);
    this.playSND(chosen ?? SoundIds.MAIN_BGM, SOUND_TYPE_BG);
  }

  backToBeforeBgMusic(): void {
    this.closeMusic();
    this.playSND(this.mOldBgID, SOUND_TYPE_BG);
  }

  /** The music doesn't begin again once it has ended or was closed. */
  cleanBG(): void {
    this._curBgID = '';
  }

  /** Unless its id was cleaned before, the music begins again after a moment. */
  closeMusic(): void {
    this.music._stop();
    GameSoundLoader.I.bgmAddTime(this._curBgID);
  }

  /** Music and voices. */
  closeSound(): void {
    this.closeMusic();
    this.cleanNpcSound();
    this.cleanPlayersSound();
  }

  cleanNpcSound(): void {
    this._curNpcID = '';
    this.npc._stop();
  }

  /** A voice that is still on its way won't be heard; one that speaks ends by itself. */
  dropLateNpcSound(): void {
    if (!this.npc.isPlaying) this._curNpcID = '';
  }

  cleanPlayersSound(): void {
    this._curPlayersID = '';
    this.players._stop();
  }

  closeWalkSound(): void {
    this.walk._stop();
    this._curWalkID = '';
  }

  stopAllEffect(): void {
    this.effects.stopEffectAll();
  }

  stopEffectById(id: string): void {
    this.effects.stopEffectById(String(id));
  }

  // Lets only this sound of its kind start from now on; without an id, all of them again.
  changeEffect(id?: string | null): void {
    this.shield(SOUND_TYPE_EFFECT, id);
  }
  changeBG(id?: string | null): void {
    this.shield(SOUND_TYPE_BG, id);
  }
  changeRole(id?: string | null): void {
    this.shield(SOUND_TYPE_RENWU, id);
  }
  changeRoles(id?: string | null): void {
    this.shield(SOUND_TYPE_RENWUS, id);
  }
  changeWalk(id?: string | null): void {
    this.shield(SOUND_TYPE_WALK, id);
  }

  /** False when the game goes to the background: the music stops and nothing starts until it comes back. */
  setBG(on: boolean): void {
    this._blIsBehindOver = on;
    this.onBgSoundComplete();
  }

  setSound(on: boolean): void {
    if (on) this.onBgSoundComplete();
    else this.closeSound();
  }

  changeBgVolume(volume: number): void {
    if (!isVolume(volume)) return;
    this.bgVolume = volume;
    this.music.setVolume(volume);
    if (volume < AUDIBLE || this.music.isPlaying) return;
    this.playSND(this._curBgID, SOUND_TYPE_BG);
  }

  changeYxVolume(volume: number): void {
    if (!isVolume(volume)) return;
    this.yxVolume = volume;
    this.walk.setVolume(volume);
  }

  changeYyVolume(volume: number): void {
    if (!isVolume(volume)) return;
    this.yyVolume = volume;
    this.npc.setVolume(volume);
    this.players.setVolume(volume);
  }

  isPlaying(id: string, kind: string = SOUND_TYPE_EFFECT): boolean {
    if (kind === SOUND_TYPE_EFFECT) return this.effects.isCursourItem(id);
    const channel = this.channelOf(kind);
    if (!channel) console.warn('= > [GameSoundManager] isPlaying ', kind);
    return channel?.soundId === id;
  }

  /** Milliseconds of the last effect that was started. */
  getSoundLength(): number {
    return (this.sound1?.sound?.length ?? 0) * 1000;
  }

  /** Stops and resumes with the app from now on. */
  regLifeCycle(): void {
    if (this.reg_life_cycle) return;
    this.reg_life_cycle = true;
    GEvent.event.regist(GEvent.LIFE_CYCLE_PAUSE, this.pauseBGM, this);
    GEvent.event.regist(GEvent.LIFE_CYCLE_RESUME, this.resumeBGM, this);
  }

  private request(id: string, kind: string, wish: Wish): void {
    switch (kind) {
      case SOUND_TYPE_EFFECT:
        this.requestEffect(id, wish);
        break;
      case SOUND_TYPE_BG:
        this.requestMusic(id, wish);
        break;
      case SOUND_TYPE_RENWU:
        if (this.yyVolume < AUDIBLE) return;
        if (id !== this._curNpcID) this.npc._stop();
        this._curNpcID = id;
        this.start(this.npc, this.getLoaded(id, kind, wish), this.yyVolume, wish);
        break;
      case SOUND_TYPE_RENWUS:
        if (this.yyVolume < AUDIBLE) return;
        this._curPlayersID = id;
        this.start(this.players, this.getLoaded(id, kind, wish), this.yyVolume, wish);
        break;
      case SOUND_TYPE_WALK:
        this.requestWalk(id, wish);
        break;
      default:
        console.warn('= > [GameSoundManager] 未知的声音类别 ', kind);
    }
  }

  private requestEffect(id: string, wish: Wish): void {
    if (this.yxVolume < AUDIBLE) return;
    const sound = this.getLoaded(id, SOUND_TYPE_EFFECT, wish);
    if (!sound) return;
    this.start(this.effects.getCursourItem(), sound, this.yxVolume, wish);
    this.sound1 = sound;
  }

  private requestMusic(id: string, wish: Wish): void {
    if (id !== this._curBgID) {
      this.closeMusic();
      this.mOldBgID = this._curBgID;
      this._curBgID = id;
    }
    if (this.bgVolume < AUDIBLE) {
      // The music starts when it is turned on.
      this.closeMusic();
      return;
    }
    if (this.music.isPlaying) return;
    if (!this.getLoaded(id, SOUND_TYPE_BG, wish)) return;
    this.music.setCallback(wish.callback, wish.owner, wish.args);
    this.playBGM(id);
  }

  private requestWalk(id: string, wish: Wish): void {
    if (this.yyVolume < AUDIBLE || (id === this._curWalkID && this.walk.isHeard)) return;
    this.walk._stop();
    this._curWalkID = id;
    this.start(this.walk, this.getLoaded(id, SOUND_TYPE_WALK, wish), this.yyVolume, { ...wish, stopAfter: 0 });
  }

  /** The sound, if it is there and no other one of its kind is to be heard alone. */
  private getLoaded(id: string, kind: string, { callback, owner, args, stopAfter }: Wish): GameASound | null {
    const sound = GameSoundLoader.I.getSound(id, kind, stopAfter);
    if (sound.state !== GameASound.STATE_COMPLETE) {
      sound.replaceLoadDoneCall(callback, owner, args);
      return null;
    }
    const only = this.shields.get(kind);
    return only === undefined || only === id ? sound : null;
  }

  private start(channel: ChannelItem, sound: GameASound | null, volume: number, wish: Wish): void {
    if (sound && channel.play(sound, 1, volume, wish.stopAfter)) {
      channel.setCallback(wish.callback, wish.owner, wish.args);
    }
  }

  /** Begins the music after a moment, unless other music is asked for until then; asked for again, it starts no later. */
  private playBGM(id: string): void {
    if (this.life_cycle_pause) this.closeMusic();
    else if (this.waitingMusic !== id) {
      this.waitingMusic = id;
      clock.clear(this.musicTimer);
      this.musicTimer = clock.once(MUSIC_PAUSE, this._playBGM, this, id);
    }
  }

  private _playBGM(id: string): void {
    if (this.waitingMusic === id) this.waitingMusic = '';
    const sound = GameSoundLoader.I.soundState(id);
    if (this.life_cycle_pause || this.music.isPlaying || id !== this._curBgID || !sound?.sound) return;
    // Music was turned off during the pause.
    if (this.bgVolume < AUDIBLE) return;
    this.music.play(sound, 1, this.bgVolume);
  }

  /** The music has ended or was closed: it begins again. */
  private onBgSoundComplete(): void {
    this.closeMusic();
    this.playSND(this._curBgID, SOUND_TYPE_BG);
  }

  private pauseBGM(): void {
    this.life_cycle_pause = true;
    this.closeSound();
    this.stopAllEffect();
  }

  private resumeBGM(): void {
    this.life_cycle_pause = false;
    this.playSND(this._curBgID, SOUND_TYPE_BG);
  }

  private shield(kind: string, id: string | null | undefined): void {
    if (id) this.shields.set(kind, String(id));
    else this.shields.delete(kind);
  }

  private channelOf(kind: string): ChannelItem | undefined {
    const { music, npc, players, walk } = this;
    return new Map([
      [SOUND_TYPE_BG, music],
      [SOUND_TYPE_RENWU, npc],
      [SOUND_TYPE_RENWUS, players],
      [SOUND_TYPE_WALK, walk],
    ]).get(kind);
  }
}

const ignore = (): void => {};
const isVolume = (volume: number): boolean => volume >= 0 && volume <= 1;

UIButton.playSound = (id) => GameSoundManager.I.playByNoBusy(id);

const classes = provide({ GameSoundManager });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
