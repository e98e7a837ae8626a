import { type ResItem, type ResProcessor, res } from '@/engine/res';
import { stage } from '@/engine/stage';

interface CompressedItem extends ResItem {
  /** The picture's transparency in a file of its own. */
  alphaUrl?: string;
}

/** Compressed textures that the graphics device reads. */
interface Support {
  pvrtc: boolean;
  etc1: boolean;
}

const SUFFIXES = ['.png', '.jpg', '.jpeg'];

function replaceSuffix(address: string, ending: string): string {
  const suffix = SUFFIXES.find((one) => address.includes(one));
  return suffix ? address.replace(suffix, ending) : address;
}

/** What is loaded in place of a picture; null where the device reads no compressed textures. */
export function compressed({ url }: ResItem, { pvrtc, etc1 }: Support, packed = false): CompressedItem | null {
  const make = (type: string, ending: string) => {
    const address = replaceSuffix(url, ending);
    return { name: address, url: address, type };
  };
  if (pvrtc) return make('pvrtc.ktx', '.pvr.ktx');
  if (!etc1) return null;
  const item = packed ? make('pack.etc1.ktx', '.pack.etc1.ktx') : make('etc1.ktx', '.ktx');
  return url.includes('.png') ? { ...item, alphaUrl: replaceSuffix(url, '_alpha.ktx') } : item;
}

function deviceSupport(): Support {
  const { gl } = (stage.renderer ?? {}) as { gl?: WebGLRenderingContext };
  const has = (name: string) => Boolean(gl?.getExtension(name) ?? gl?.getExtension(`WEBKIT_${name}`));
  return { pvrtc: has('WEBGL_compressed_texture_pvrtc'), etc1: has('WEBGL_compressed_texture_etc1') };
}

/** Only map tiles and the first sheets of UI packages have compressed copies. */
export const hasNoCompressedCopy = ({ name }: ResItem): boolean =>
  !name.includes('/scene3') && !name.includes('atlas0_png');

/**
 * Loads pictures as compressed textures where the device reads them and a processor for their type is registered, and
 * the others with the processor that was there before.
 */
export class CompressTextureProcessor implements ResProcessor {
  private readonly converted = new Map<string, CompressedItem>();
  private support: Support | null = null;

  constructor(
    private readonly leavesAlone: (item: ResItem) => boolean,
    private readonly packed: boolean,
    private readonly previous: ResProcessor,
  ) {}

  load(item: ResItem, address: string, done: (value: unknown) => void): void {
    const other = this.leavesAlone(item) ? null : compressed(item, (this.support ??= deviceSupport()), this.packed);
    const processor = other && res.getProcessor(other.type);
    if (!processor) {
      this.previous.load(item, address, done);
      return;
    }
    this.converted.set(item.url, other);
    processor.load(other, res.mapUrl(other.url), done);
  }

  free(value: unknown, item: ResItem): void {
    const other = this.converted.get(item.url);
    this.converted.delete(item.url);
    if (other) {
      res.getProcessor(other.type)?.free?.(value, other);
      return;
    }
    console.log(`CompressTextureProcessor: onRemoveStart = ${item.name}`);
    this.previous.free?.(value, item);
  }
}
