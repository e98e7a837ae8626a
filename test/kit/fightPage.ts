import { SCENES } from '#content/maps/scenes';
import { MAPS } from '#content/tables/kit/world';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { frameAnswer } from '@/core/net/codec';
import { use } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { res } from '@/engine/res';
import { Socket } from '@/engine/Socket';
import { stage } from '@/engine/stage';
import { type BusyFight, FIGHTER, type Message } from './busyFight';
import { loadDirectly } from './direct';

/** For benchmarks: the whole client on a map in this page, with a connection that only receives. */

export const FRAME_MS = 33;
const HEARTBEAT: Message = [1401, { time: 0 }];

// What the graphics card would do is the same for all, and here the processor would have to play it.
WebGL2RenderingContext.prototype.drawElements = () => {};
WebGL2RenderingContext.prototype.clear = () => {};
console.log = () => {};

const clock = setClock(new ManualClock());
const link = { readyState: 1, onmessage: (_: { data: string }) => {}, onopen: () => {}, close() {}, send() {} };
const textOf = (messages: readonly Message[]) => messages.map(([cmd, data]) => frameAnswer(cmd, data)).join('');

function runFrame(text: string): void {
  if (text) link.onmessage({ data: text });
  clock.tick(clock.now + FRAME_MS);
}

/** Hands the messages over and runs until their files have loaded. */
export async function receive(messages: readonly Message[]): Promise<void> {
  runFrame(textOf(messages));
  for (let calm = 0; calm < 15; calm = res.stats.loading ? 0 : calm + 1) {
    runFrame(textOf([HEARTBEAT]));
    await new Promise((done) => setTimeout(done, 1));
  }
}

/** Milliseconds from the texts of that many frames to their pictures. */
export function timeFrames(fight: BusyFight, count: number): number {
  const texts = Array.from({ length: count }, () => textOf(fight.frame()));
  const start = performance.now();
  for (const text of texts) runFrame(text);
  waitForPicture(stage.renderer!);
  return performance.now() - start;
}

/** Drawing goes on after the call that asked for it. */
export function waitForPicture(renderer: object): void {
  const { gl } = renderer as { gl: WebGLRenderingContext };
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

/** Brings a fight on stage and runs it until its pools are filled. */
export async function warmUp(fight: BusyFight): Promise<void> {
  await receive(fight.begin());
  for (let round = 0; round < 2; round++) {
    timeFrames(fight, 30);
    if (!round) await receive([]);
  }
}

await stage.init({ width: 1280, height: 720 });
await loadDirectly();
WebParamInfo.set_VERTYPE_XINSHOU(0);
Socket.factory = () => link as never;
CSSocket.getInstance().connect('bench', 1);
use('SpaceTimeMgrCom').onInit();
use('GameSceneManager').getInstance();
use('BattleManager').getInstance();
const [x, y] = SCENES[1001].start;
const mapid = MAPS.dungeon + 1;
await receive([[1505, { result: 0, mapid, x, y }]]);
await receive([[1500, { roleid: 1, sceneid: mapid, x, y, hp: 1, maxhp: 1, clothtid: FIGHTER.clothtid }]]);
