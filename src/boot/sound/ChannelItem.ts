import { clock } from '@/engine/clock';
import { type Callback, Ev, listen, unlisten } from '@/engine/events';
import type { SoundChannel, SoundKind } from '@/engine/sound';
import type { GameASound } from './GameASound';

/** Plays one sound at a time. */
export class ChannelItem {
  private _channel: SoundChannel | null = null;
  private _sound_id = '';
  /** Of the request whose sound plays. */
  private callback: Callback | null = null;
  private receiver: object | null = null;
  private args: readonly unknown[] = [];
  /** The timer that ends the sound early. */
  private _s = 0;

  /**
   * `stopped` is called whenever a sound has ended, for whatever reason. Without it the channel keeps an ended sound.
   */
  constructor(
    private readonly kind: SoundKind,
    private readonly stopped: ((channel: ChannelItem) => void) | null = null,
    private readonly owner: object | null = null,
  ) {}

  /** The id of the sound that plays. */
  get soundId(): string {
    return this._sound_id;
  }

  get isPlaying(): boolean {
    return this._channel !== null;
  }

  /** The sound is still running, also where the channel doesn't look after its end. */
  get isHeard(): boolean {
    return this._channel?.playing === true;
  }

  play(sound: GameASound, times = 0, volume = 1, stopAfter = 0): SoundChannel | null {
    this._stop();
    // Stop again: the callback of the former sound's end may have started another one here.
    this.forget();
    const channel = sound.sound?.play(this.kind, times) ?? null;
    if (!channel) return null;
    channel.volume = volume;
    if (this.stopped) listen(channel, Ev.SOUND_COMPLETE, this._stop, this);
    this._channel = channel;
    this._sound_id = sound.id;
    if (stopAfter > 0) this._s = clock.once(stopAfter, this._stop, this);
    return channel;
  }

  _stop(): void {
    if (!this._channel) return;
    const { callback, receiver, args } = this;
    this.forget();
    this.stopped?.call(this.owner, this);
    callback?.apply(receiver, args as unknown[]);
  }

  setVolume(volume: number): void {
    if (this._channel) this._channel.volume = volume;
  }

  /** Called once, when the sound that is played next or now has ended. */
  setCallback(callback: Callback | null, receiver: object | null, args: readonly unknown[] | null): void {
    this.callback = callback;
    this.receiver = receiver;
    this.args = args ?? [];
  }

  private forget(): void {
    clock.clear(this._s);
    this._s = 0;
    if (this._channel) {
      unlisten(this._channel, Ev.SOUND_COMPLETE, this._stop, this);
      this._channel.stop();
      this.setCallback(null, null, null);
    }
    this._channel = null;
    this._sound_id = '';
  }
}
