import { startGame, type TestGame } from '#test/kit';
import { MainLayer } from '@/ui/loader/MainLayer';
import type { Bench } from '../bench';

const CHANGES = 300;
/** Costs of skills and pets, experience items, and coins: all of them run red-point rules. */
const ITEMS = [196101, 196102, 100103, 100111, 171001, 210001];

let started: Promise<TestGame> | undefined;

/** Milliseconds that the client takes to handle the burst, once the server has sent it. */
async function burst(withHub: boolean): Promise<number> {
  const { log } = console;
  console.log = () => {};
  const game = await (started ??= startGame({ content: true }));
  const hub = MainLayer.getInstance().getMainUI()!;
  if (withHub) hub.show();
  else hub.hide();
  await game.advance(2000);
  const [player] = game.server.players.values();
  for (let i = 0; i < CHANGES / 2; i++) {
    const one = [[ITEMS[i % ITEMS.length]!, 1]] as const;
    player!.gain(one);
    player!.spend(one);
  }
  const start = performance.now();
  await game.advance(200);
  const time = performance.now() - start;
  console.log = log;
  return time;
}

export default [
  {
    title: '300 item changes with the hub open, beside the hub closed',
    ours: () => burst(true),
    bare: () => burst(false),
    limit: 2,
    unit: 'ms',
  },
] satisfies Bench[];
