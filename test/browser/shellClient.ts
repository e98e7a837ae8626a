import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { tryUse, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { TimeAtlas } from '@/core/time/TimeAtlas';
import { clock } from '@/engine/clock';
import { Ev, listen } from '@/engine/events';
import { stage } from '@/engine/stage';
import { ResExtra } from '@/res/packs/ResExtra';
import { ResExtraSDK } from '@/res/packs/ResExtraSDK';
import { ResExtraSet } from '@/res/packs/ResExtraSet';

/** What the test of the app shells asks of the running client. */

const pass = () => new Promise((done) => setTimeout(done, 100));

export const account = (): string => WebParamInfo.getInfo().uid;
export const ingots = (): number => Number(GameService.myDetail.myDetail.ingot);

/** The pack queue takes one step a frame and none in a long one, and drawing the city in software makes frames long. */
export const stopDrawing = (): void => void clock.offFrame(stage.render, stage);

const CITY = 2;
/** Goes to the city, once the game has begun. */
export async function toCity(): Promise<void> {
  while (!tryUse('_MyDetailService') || !GameService.myDetail.myDetail.guid) await pass();
  GameService.scene.reqMySceneInfo(CITY);
  while (!use('OtherUtil').isMainCity()) await pass();
}
export const buy = (payId: number): void => void use('PayUtil').callPays(payId);

const sdk = ResExtraSDK.createrIns();
const SOUND = ResExtraSet.TYPE_ZIP_snd;

/**
 * Waits until the game's pack queue is empty and keeps it from starting again. The bridge has one handler for each kind
 * of reply, so the queue and the calls below would take each other's answers.
 */
export async function holdQueue(): Promise<void> {
  while (TimeAtlas.I.haveLogic(ResExtra.KEY_ResExtra)) await pass();
  TimeAtlas.I.markUpdate(() => {}, sdk, ResExtra.KEY_ResExtra);
}

/** The queue starts with the next pack that is asked for. */
export const releaseQueue = (): void => void TimeAtlas.I.removeUpdate(ResExtra.KEY_ResExtra);

/** What the shell says about a pack. */
export const packState = (pack: string): Promise<unknown> =>
  new Promise((done) => sdk.has_zip(ResExtraSet.cdnZip_snd(pack)!, done, null));

/** Has a pack of sounds downloaded; answers what went wrong. */
export async function download(pack: string): Promise<string> {
  const ended = new Promise<string>((done) => {
    const path = ResExtraSet.cdnZip_snd(pack);
    sdk.reg_callJs('zipCompleted', (reply) => reply.cdnPacket === path && done(reply.zipFailed), null);
  });
  sdk.download_zip(pack, SOUND);
  return ended;
}

/** Waits until the shell has removed a pack. It is asked for the pack first; another question would take that answer. */
export async function remove(pack: string): Promise<void> {
  sdk.del_zip(pack, SOUND);
  while (localStorage.getItem('shell_packs')!.includes(pack)) await pass();
}

/** Plays a sound and answers where it came from and how long it is. */
export async function play(id: string): Promise<{ url: string; seconds: number }> {
  use('GameSoundManager').I.playSND(id);
  for (;;) {
    const sound = use('GameSoundLoader').I.soundState(id);
    if (sound?.sound) return { url: sound.url, seconds: sound.sound.length };
    await pass();
  }
}

const events: string[] = [];
listen(stage, Ev.DEACTIVATE, () => events.push('page hidden'));
GEvent.event.regist(GEvent.LIFE_CYCLE_PAUSE, () => events.push('pause'), null);
GEvent.event.regist(GEvent.LIFE_CYCLE_RESUME, () => events.push('resume'), null);
export const lifeCycle = (): readonly string[] => events;
