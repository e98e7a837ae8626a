/*
 * Checks how picture requests are turned into compressed ones and how JSON files without content
 * are treated. The picture tests compare the rewritten resource item and use mock processors to
 * see which one gets the work. The JSON test runs real groups through `res` with a fake file
 * server.
 */
import { expect, it, vi } from 'vitest';
import { ResEv, type ResProcessor, res } from '@/engine/res';
import { serveFiles } from '../testFiles';
import { CompressTextureProcessor, compressed, hasNoCompressedCopy } from './CompressTextureProcessor';
import { JsnProcessor } from './JsnProcessor';

const picture = (url: string) => ({ name: url, url, type: 'image' });

// With both formats supported, PVRTC wins. For ETC1 the atlas gets a second file for its
// transparency, while the `.jpg` tile needs none.
it.each([
  ['scene3/7/2_3.jpg', { pvrtc: true, etc1: true }, 'pvrtc.ktx', 'scene3/7/2_3.pvr.ktx', undefined],
  ['juese_atlas0.png', { pvrtc: false, etc1: true }, 'etc1.ktx', 'juese_atlas0.ktx', 'juese_atlas0_alpha.ktx'],
  ['scene3/7/2_3.jpg', { pvrtc: false, etc1: true }, 'etc1.ktx', 'scene3/7/2_3.ktx', undefined],
])('%s with %j', (url, support, type, address, alphaUrl) => {
  expect(compressed(picture(url), support)).toEqual({
    name: address,
    url: address,
    type,
    ...(alphaUrl && { alphaUrl }),
  });
  expect(compressed(picture(url), { pvrtc: false, etc1: false })).toBeNull();
});

it('pictures without a compressed copy, and devices that read none, load as before', () => {
  const previous = { load: vi.fn(), free: vi.fn() } satisfies ResProcessor;
  const ktx = { load: vi.fn(), free: vi.fn() } satisfies ResProcessor;
  res.registerProcessor('etc1.ktx', ktx);
  const processor = new CompressTextureProcessor(hasNoCompressedCopy, false, previous);
  const tile = picture('assets/scene3/7/2_3.jpg');
  processor.load(tile, tile.url, vi.fn());
  expect(previous.load).toHaveBeenCalledTimes(1);
  // Overrides the detected support, so that the result does not depend on the machine that runs
  // the test.
  Object.assign(processor, { support: { pvrtc: false, etc1: true } });
  processor.load(picture('icon.png'), 'icon.png', vi.fn());
  expect(previous.load).toHaveBeenCalledTimes(2);
  processor.load(tile, tile.url, vi.fn());
  // The item is a scene tile, so its address is rewritten; `icon.png` above went to the previous
  // processor in spite of the support.
  expect(ktx.load.mock.calls[0]![1]).toBe('assets/scene3/7/2_3.ktx');
  // What the compressed processor loaded must also be freed by it, not by the previous one.
  processor.free(1, tile);
  expect([ktx.free.mock.calls.length, previous.free.mock.calls.length]).toEqual([1, 0]);
});

it('a file without JSON in it is empty; its group is whole', async () => {
  const { arrive, files } = serveFiles({ 'ok.json': { a: 1 } });
  files['empty.json'] = new Uint8Array(0);
  // Cut off in the middle, so `JSON.parse` throws and the processor answers with `EMPTY_FILE`.
  files['broken.json'] = new TextEncoder().encode('{"a":');
  res.registerProcessor('jsn', new JsnProcessor());
  const names = ['ok', 'empty', 'broken'];
  const groups = [
    { name: 'texts', keys: names.join() },
    { name: 'more', keys: 'missing' },
  ];
  res.addConfig(
    { resources: [...names, 'missing'].map((name) => ({ name, url: `${name}.json`, type: 'jsn' })), groups },
    '',
  );
  const told: string[] = [];
  for (const type of [ResEv.GROUP_COMPLETE, ResEv.GROUP_ERROR])
    res.on(type, (event) => told.push(type, event.groupName));
  for (const { name } of groups) res.loadGroup(name);
  await arrive();
  // An empty file also reads as null, so only the group event tells it from a failed one.
  expect(names.map((name) => res.getRes(name))).toEqual([{ a: 1 }, null, null]);
  // `missing` is not on the server at all, which is a real failure and ends its group with an
  // error.
  expect(told).toEqual([ResEv.GROUP_COMPLETE, 'texts', ResEv.GROUP_ERROR, 'more']);
});
