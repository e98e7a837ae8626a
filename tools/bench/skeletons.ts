/*
 * Lets 200 actors ask the skeleton loader for 20 styles at once, and compares that with getting
 * the 60 files straight from the resource manager. One skeleton is built as the module loads, and
 * `serve` answers every request with its bytes or with a blank picture. Each run waits for its
 * last callback and then destroys the resources, so that the next one fetches again.
 */
import { Texture, TextureSource } from 'pixi.js';
import heroes from '#content/skeletons/heroes';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { res } from '@/engine';
import { DragonLoader } from '@/res/loaders/DragonLoader';
import type { Bench } from '../bench';
import { buildSkeleton } from '../content/skeletons/build';

const { ske, tex } = await buildSkeleton(heroes[0]!);
const STYLES = 20;
const WANTED = 200;
/**
 * Positions in the list of endings in `addressOf` and the list of types in `fetchFiles`; position
 * 0 is a filler in both.
 */
const files = [1, 2, 3];
const picture = new Texture({ source: new TextureSource({ width: 1024, height: 1024 }) });
const atlas = new TextEncoder().encode(JSON.stringify(tex));
let fetched = 0;

/** Real files without a network, and pictures that need no decoding. */
function serve(): void {
  // Has to agree with the start of the addresses in `addressOf`, by which `forget` destroys the
  // files.
  WebParamInfo.getInfo().assetsUrl = 'bench/';
  res.fetch = async (address) => {
    fetched++;
    return address.endsWith('.json') ? atlas : ske;
  };
  res.registerProcessor('image', {
    // Pictures go through `res.fetch` too, so that they are counted, though the bytes are dropped.
    load: (_item, address, done) => void res.fetch(address).then(() => done(picture)),
  });
}
const addressOf = (style: number, file: number) =>
  `bench/assets/kvl_dragonbone/${style}${['', '_ske.dbbin', '_tex.json', '_tex.png'][file]}`;
const styles = Array.from({ length: STYLES }, (_, i) => 90000 + i);
const forget = () => {
  for (const style of styles) for (const file of files) res.destroyRes(addressOf(style, file));
};

async function askActors(): Promise<void> {
  serve();
  fetched = 0;
  await new Promise<void>((done) => {
    let left = WANTED;
    for (let i = 0; i < WANTED; i++) {
      const loader = DragonLoader.create();
      const loaded = () => {
        DragonLoader.recycle(loader);
        if (--left === 0) done();
      };
      // Actor 0, 20, 40 and so on ask for the same style, so each style is wanted by ten actors.
      loader.loadLonggu(styles[i % STYLES]!, loaded, loader);
    }
  });
  // Sharing makes 20 * 3 = 60 fetches; 200 actors on their own would make 600. Fewer than 60 would
  // mean that files were left from an earlier run.
  if (fetched !== STYLES * files.length) throw new Error(`${fetched} fetches for ${STYLES} styles`);
  forget();
}

async function fetchFiles(): Promise<void> {
  serve();
  await new Promise<void>((done) => {
    let left = STYLES * files.length;
    const loaded = () => {
      if (--left === 0) done();
    };
    for (const style of styles) {
      for (const file of files)
        res.getResByUrl(addressOf(style, file), loaded, null, ['', 'bin', 'json', 'image'][file]);
    }
  });
  forget();
}

/** One round is too short to measure. */
const rounds = (run: () => Promise<void>) => async (): Promise<void> => {
  for (let i = 0; i < 30; i++) await run();
};

export default [
  {
    title: `${WANTED} actors of ${STYLES} styles asked for at once, 30 times, beside fetching their ${STYLES * 3} files`,
    ours: rounds(askActors),
    bare: rounds(fetchFiles),
    limit: 8,
  },
] satisfies Bench[];
