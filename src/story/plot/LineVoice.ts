import { use } from '@/core/registry';

/** Plays the voice clips of a line one after the other. */
export class LineVoice {
  /** The clips that are left of the line that is being spoken. */
  private clips: string[] | null = null;

  /** `onDone` doesn't come when the voice is muted or a clip fails to load. */
  play(clips: readonly string[], onDone: () => void): void {
    this.stop();
    const left = (this.clips = [...clips]);
    const playNext = () => {
      if (this.clips !== left) return;
      const sounds = use('GameSoundManager');
      const clip = left.shift();
      if (clip) {
        sounds.I.playSND(clip, sounds.SOUND_TYPE_RENWU, null, null, playNext, this);
        return;
      }
      this.clips = null;
      onDone();
    };
    playNext();
  }

  stop(): void {
    if (!this.clips) return;
    this.clips = null;
    use('GameSoundManager').I.cleanNpcSound();
  }
}
