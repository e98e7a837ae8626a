import type { Texture } from 'pixi.js';
import { Unreachable } from './download';
import { decodePicture, letGoOfPicture } from './pictures';
import type { ResItem, ResourceManager, ResProcessor } from './res';
import { type SheetData, SpriteSheet } from './SpriteSheet';
import { Sound } from './sound';

/** Gives a sound a length where nothing can decode it; music of no length would start again on every frame. */
const SOUND_BYTES_PER_SECOND = 8000;

/** A processor that turns the bytes of one file into a value. */
function fromBytes<T>(
  res: ResourceManager,
  convert: (bytes: Uint8Array, item: ResItem) => T | Promise<T>,
  free?: (value: T) => void,
): ResProcessor {
  return {
    load(item, address, done) {
      res
        .download(address)
        .then((bytes) => convert(bytes, item))
        .catch((error) => {
          console.warn(`${address} didn't load: ${error}`);
          return error instanceof Unreachable ? error : null;
        })
        .then(done);
    },
    free: free as ResProcessor['free'],
  };
}

const utf8 = new TextDecoder();

/** The kinds of files that the resource manager reads by itself. */
export function standardProcessors(res: ResourceManager): Readonly<Record<string, ResProcessor>> {
  async function sheet(bytes: Uint8Array, item: ResItem): Promise<SpriteSheet> {
    const data = JSON.parse(utf8.decode(bytes)) as SheetData;
    const picture = item.url.slice(0, item.url.lastIndexOf('/') + 1) + data.file;
    return new SpriteSheet(await decodePicture(await res.download(res.mapUrl(picture))), data);
  }
  return {
    image: fromBytes<Texture>(res, decodePicture, letGoOfPicture),
    json: fromBytes(res, (bytes) => JSON.parse(utf8.decode(bytes)) as unknown),
    text: fromBytes(res, (bytes) => utf8.decode(bytes)),
    bin: fromBytes(res, (bytes) => bytes),
    sound: fromBytes(
      res,
      async (bytes, item) => {
        const sound = new Sound(item.url, bytes.slice().buffer, bytes.length / SOUND_BYTES_PER_SECOND);
        return (await sound.ready) ? sound : null;
      },
      (sound) => sound?.dispose(),
    ),
    sheet: {
      ...fromBytes(res, sheet, (value) => letGoOfPicture(value.picture)),
      part: (value, key) => (value as SpriteSheet).getTexture(key),
    },
  };
}
