/*
 * Sends 100,000 prepared messages through the game's socket to a listener, beside parsing the same
 * data as plain JSON. A link without a network takes the place of the real one: `ours` hands it
 * texts of 50 framed messages and ticks a clock driven by hand. Messages, texts and the connection
 * are made once, as the module loads, so their cost stays outside the rounds.
 */
import { CSSocket } from '@/core/net/CSSocket';
import { frameAnswer } from '@/core/net/codec';
import { ManualClock, setClock } from '@/engine/clock';
import { Socket } from '@/engine/Socket';
import type { Bench } from '../bench';

/** What a busy fight sends: moves, hits, skills, objects that come into view, and now and then the player's record. */
function message(i: number): [cmd: number, data: object] {
  const id = 400_000 + (i % 60);
  // The rarer kinds are tested first, since a multiple of 50 is also one of 10 and of 5. Of the
  // first 100 messages, 2 are 1401, 8 are 1501, 10 are 1630, 27 are 1621 and 53 are 1503.
  if (i % 50 === 0) {
    return [
      1401,
      {
        name: '米拉·晨星',
        level: 68,
        exp: 120_000 + i,
        hp: 52_300 - i,
        maxhp: 61_000,
        gold: 1_000_000 + i,
        dxc_tili: 41,
      },
    ];
  }
  if (i % 10 === 0) {
    return [
      1501,
      {
        id,
        type: 2,
        name: '荒原狼',
        x: i % 90,
        y: i % 60,
        hp: 900,
        maxhp: 1200,
        clothtid: 80_002,
        speed: 20,
        buff: [],
      },
    ];
  }
  if (i % 5 === 0) return [1630, { id, skillid: 1203, x: i % 90, y: i % 60, list: [[id + 1, 20, 21]] }];
  if (i % 3 === 0)
    return [1621, { id, curhp: 880, maxhp: 1200, value: -20, flag: 1, targetid: 1, skillid: 0, gank: 0, extra: 0 }];
  return [1503, { id, x: i % 90, y: i % 60, type: 1 }];
}

const COUNT = 100_000;
const PACKED = 50;
const messages = Array.from({ length: COUNT }, (_, i) => message(i));
const payloads = messages.map(([cmdid, data]) => JSON.stringify({ cmdid, data }));
const texts: string[] = [];
// Joins the messages by fifties, which gives 2,000 texts.
for (let i = 0; i < COUNT; i += PACKED) {
  texts.push(
    messages
      .slice(i, i + PACKED)
      .map(([cmd, data]) => frameAnswer(cmd, data))
      .join(''),
  );
}

let heard = 0;
const listener = (_cmd: number, _type: number, data: unknown) => {
  if (data) heard++;
};

const clock = setClock(new ManualClock());
const link = { onmessage: (_: { data: string }) => {}, onopen: () => {}, close() {}, send() {} };
// Set before `connect`, so that the socket gets this link. `ours` relies on the socket putting its
// own `onmessage` there.
Socket.factory = () => link as never;
const { log } = console;
// Mutes the console while the socket is made and connected; the original function comes back right
// after.
console.log = () => {};
const socket = CSSocket.getInstance();
socket.connect('bench', 1);
console.log = log;
for (const cmd of [1401, 1501, 1503, 1621, 1630]) socket.regist(String(cmd), listener);

function ours(): void {
  // Set the clock again: another benchmark may have replaced it.
  setClock(clock);
  heard = 0;
  for (const data of texts) {
    link.onmessage({ data });
    // The test for 0 is needed because 0 % 50 is 0 as well: without it the loop would not wait for
    // the first text.
    while (heard % PACKED !== 0 || heard === 0) clock.tick(clock.now);
    clock.tick(clock.now);
  }
  // Lost messages would otherwise pass for speed.
  if (heard !== COUNT) throw new Error(`${heard} of ${COUNT} messages were heard`);
}

const list: Bench[] = [
  {
    title: '100,000 messages from the text of the game link to the listener, beside JSON.parse alone',
    ours,
    bare: () => {
      for (const payload of payloads) JSON.parse(payload);
    },
    limit: 1.5,
  },
];
export default list;
