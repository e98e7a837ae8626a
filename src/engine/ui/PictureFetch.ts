import type { Texture } from 'pixi.js';
import { res } from '../res';
import type { PictureSource } from './Picture';
import { UIPackage } from './UIPackage';

/** What fetches and frees the pictures of external addresses; the game replaces the default one. */
export interface LoaderBackend {
  /** Answers once with the texture, or nothing when it can't be had. */
  load(address: string, done: (texture: Texture | null, address: string) => void): void;
  /** Called once for each texture that was answered: it is no longer shown, or never was. */
  free(texture: Texture, address: string): void;
}

/** Takes pictures from the resource manager, by name or address. */
const resources: LoaderBackend = {
  load(address, done) {
    const answer = (texture: Texture | null) => {
      if (texture) res.retain(texture);
      done(texture, address);
    };
    if (res.hasRes(address)) res.getResAsync(address, answer as never);
    else res.getResByUrl(address, answer as never, null, 'image');
  },
  free: (texture) => res.release(texture),
};

/** One picture at a time by its address: late answers for a former address are let go. */
export class PictureFetch {
  static backend = resources;
  address = '';
  private held: Texture | null = null;
  private order = 0;

  constructor(private readonly show: (source: PictureSource | null) => void) {}

  /** Shows the picture of that address, at once where it is there; nothing when it can't be had. */
  load(address: string): void {
    if (address === this.address) return;
    this.address = address;
    const order = ++this.order;
    if (!address || address.startsWith('ui://')) {
      const source = address ? UIPackage.getPicture(address) : null;
      this.letGo();
      this.show(source);
      return;
    }
    PictureFetch.backend.load(address, (texture) => {
      if (order !== this.order) {
        if (texture) PictureFetch.backend.free(texture, address);
        return;
      }
      this.letGo();
      this.held = texture;
      this.show(texture && { texture });
    });
  }

  /** Forgets the address, and any answer that is still to come. */
  free(): void {
    this.order++;
    this.letGo();
    this.address = '';
  }

  private letGo(): void {
    const { held } = this;
    this.held = null;
    if (held) PictureFetch.backend.free(held, this.address);
  }
}
