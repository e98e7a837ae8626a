import { Howl, Howler } from 'howler';
import { clock } from './clock';
import { Dispatcher, Ev } from './events';

export type SoundKind = 'music' | 'effect' | 'voice';

const channels = new Set<SoundChannel>();

/** Browsers keep sound locked until the first touch. */
let unlocked = false;

function isUnlocked(): boolean {
  unlocked ||= Howler.ctx?.state === 'running';
  return unlocked;
}

function unlock(): void {
  unlocked = true;
  for (const channel of channels) channel.resound();
}

/**
 * One sound being played. Raises `Ev.SOUND_COMPLETE` when its last run ends by itself; where nothing can be heard the
 * engine clock tells when that is.
 */
export class SoundChannel extends Dispatcher {
  private ownVolume = 1;
  /** The player's id of what is heard; none while it runs in silence. */
  private heard: number | null = null;
  private silentEnd = 0;
  private runs = 0;
  /** Engine time at which its first run began, or would have begun. */
  private readonly began: number;

  constructor(
    readonly sound: Sound,
    readonly kind: SoundKind,
    private readonly loops: number,
    startAt: number,
  ) {
    super();
    this.began = clock.now - startAt * 1000;
    channels.add(this);
    if (isUnlocked() && sound.player) this.start(sound.player, startAt);
    else if (loops > 0) this.silentEnd = clock.once(sound.length * 1000 * loops - startAt * 1000, this.complete, this);
  }

  get url(): string {
    return this.sound.url;
  }

  /** 0..1. */
  get volume(): number {
    return this.ownVolume;
  }

  set volume(value: number) {
    this.ownVolume = Math.min(1, Math.max(0, value || 0));
    this.applyVolume();
  }

  /** Seconds. */
  get position(): number {
    if (!this.playing) return 0;
    if (this.heard !== null) return this.sound.player!.seek(this.heard);
    return this.length ? ((clock.now - this.began) / 1000) % this.length : 0;
  }

  get length(): number {
    return this.sound.length;
  }

  get playing(): boolean {
    return channels.has(this);
  }

  stop(): void {
    if (!channels.delete(this)) return;
    clock.clear(this.silentEnd);
    if (this.heard === null) return;
    this.sound.player?.off('end', this.runEnded, this.heard);
    this.sound.player?.stop(this.heard);
  }

  private applyVolume(): void {
    if (this.heard !== null) this.sound.player!.volume(this.ownVolume, this.heard);
  }

  /** Music that has begun in silence joins in once sound is unlocked; a late effect would only startle. */
  resound(): void {
    if (this.heard !== null || this.kind !== 'music' || !this.sound.player) return;
    clock.clear(this.silentEnd);
    this.start(this.sound.player, this.position);
  }

  private start(player: Howl, from: number): void {
    this.heard = player.play();
    this.applyVolume();
    if (from > 0) player.seek(from, this.heard);
    if (this.loops !== 1) player.loop(true, this.heard);
    player.on('end', this.runEnded, this.heard);
  }

  private readonly runEnded = (): void => {
    if (++this.runs === this.loops) this.complete();
  };

  private complete(): void {
    this.stop();
    this.emit(Ev.SOUND_COMPLETE, this);
  }
}

/** A loaded sound. */
export class Sound {
  /** None where there is no audio, as in Node. */
  readonly player: Howl | null = null;
  /** Whether the data is sound, once that is known. */
  readonly ready: Promise<boolean> = Promise.resolve(true);

  /** `silentLength` is its length in seconds where nothing can decode the data. */
  constructor(
    readonly url: string,
    data: ArrayBuffer | null,
    private readonly silentLength = 0,
  ) {
    if (!data || typeof AudioContext === 'undefined') return;
    const address = URL.createObjectURL(new Blob([data]));
    // The browser finds out the format by itself; the player only wants a name that every browser knows.
    const player = new Howl({ src: [address], format: ['wav'], onunlock: unlock });
    this.player = player;
    this.ready = new Promise<boolean>((done) => {
      player.once('load', () => done(true));
      player.once('loaderror', () => done(false));
    }).finally(() => URL.revokeObjectURL(address));
  }

  /** Seconds; 0 until known. */
  get length(): number {
    return this.player?.duration() || this.silentLength;
  }

  /** Always answers a channel, also while the browser still keeps sound locked. `loops` 0 is endless. */
  play(kind: SoundKind, loops = 1, startAt = 0): SoundChannel {
    return new SoundChannel(this, kind, loops, startAt);
  }

  dispose(): void {
    for (const channel of channels) if (channel.sound === this) channel.stop();
    this.player?.unload();
  }
}

/** Silences everything while the game lies in the background. */
export function setMuted(muted: boolean): void {
  if (typeof AudioContext !== 'undefined') Howler.mute(muted);
}
