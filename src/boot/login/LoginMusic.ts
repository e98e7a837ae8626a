/*
 * Loads the sound on the first touch or on a direct playMusic call, and keeps its channel and URL
 * so that stop can silence the one and free the other.
 */
import { Ev } from '@/engine/events';
import { res } from '@/engine/res';
import type { Sound, SoundChannel } from '@/engine/sound';
import { stage } from '@/engine/stage';
import { ConfigUtil } from '../host/ConfigUtil';
import { AUDIBLE, savedVolume, VolumeSetting } from '../sound/savedVolume';

/** The music of the login screen: begins with the first touch, since browsers are silent until then. */
export class LoginMusic {
  private channel: SoundChannel | null = null;
  private url = '';
  private volume = 1;

  constructor(private readonly name: string) {
    stage.capture(Ev.TOUCH_BEGIN, this.playMusic, this);
  }

  playMusic(): void {
    stage.uncapture(Ev.TOUCH_BEGIN, this.playMusic, this);
    this.volume = savedVolume(VolumeSetting.music);
    // A set url means loading has begun, so a touch and a direct call together start it once.
    if (this.url || this.volume < AUDIBLE) return;
    this.url = ConfigUtil.getSoundUrl(this.name);
    res.awaitResByUrl(this.url, this.arrived, this, 'sound');
  }

  stop(): void {
    stage.uncapture(Ev.TOUCH_BEGIN, this.playMusic, this);
    this.channel?.stop();
    this.channel = null;
    if (this.url) res.destroyRes(this.url);
    this.url = '';
  }

  private arrived(sound: Sound | null): void {
    // stop empties url, so a sound that arrives after it stays silent.
    if (!sound || !this.url) return;
    this.channel = sound.play('music', 0);
    this.channel.volume = this.volume;
  }
}
