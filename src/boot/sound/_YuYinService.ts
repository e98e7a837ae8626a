/*
 * Takes in the answers to the voice messages. A request to play or stop a sound goes straight to
 * the sound manager, while other answers are kept by command id, so that they can be read later,
 * and passed on through `notify`.
 */
import { GConst } from '@/core/const/GConst';
import { type PlaySound, voiceMessages } from './voiceMessages';
import '@/core/net/messages';
import { type Provided, provide, use } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { SoundIds } from './SoundIds';

const PLAY = 1648;
const STOP = -999;

/** Sounds that the server asks for, and whether the greeting has been heard. */
export class _YuYinService extends serviceWith(voiceMessages) {
  private answers: Record<number, unknown> = {};

  /** The last answer of a command id. */
  getMusiccState(cmd: number): unknown {
    return this.answers[cmd];
  }

  override parseData(cmd: number, _type: number, data: object): void {
    if (cmd === PLAY) {
      playForServer(data as PlaySound);
      return;
    }
    this.answers[cmd] = data;
    this.notify(`get${cmd}`, cmd, data);
  }
}

function playForServer({ sound_id, time }: PlaySound): void {
  const id = String(sound_id);
  const ms = Number(time);
  if (ms === STOP) use('GameSoundManager').I.stopEffectById(id);
  // -999 is below 0 as well, so a stop ends here, as does a time that isn't a number. The ban is
  // looked up by what precedes the first underscore: "12_3" is checked as "12".
  if (!(ms >= 0) || (GConst.BAN_JS_VOICE && use('LocalConfig').mGameSet.isBeBan(id.split('_', 1)[0]!))) return;
  use('GameSoundManager').I.playSND(id, SoundIds.SOUND_TYPE_EFFECT, 0, null, null, null, null, null, ms);
}

const classes = provide({ _YuYinService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
