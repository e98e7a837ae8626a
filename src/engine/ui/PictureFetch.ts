import type { Texture } from 'pixi.js';
import { res } from '../res';
import type { PictureSource } from './Picture';
import { UIPackage } from './UIPackage';

/** Gets a picture from outside of the packages: answers once, with the texture held, or with null. */
export type PictureLoad = (address: string, done: (texture: Texture | null) => void) => void;

/** Takes pictures from the resource manager, by name or address. */
export const loadPicture: PictureLoad = (address, done) => {
  const answer = (texture: Texture | null) => {
    if (texture) res.retain(texture);
    done(texture);
  };
  if (res.hasRes(address)) res.getResAsync(address, answer as never);
  else res.awaitResByUrl(address, answer as never, null, 'image');
};

/** One picture at a time by its address: late answers for a former address are let go. */
export class PictureFetch {
  address = '';
  /** The picture is on its way. */
  isLoading = false;
  private held: Texture | null = null;
  private order = 0;

  constructor(
    private readonly show: (source: PictureSource | null) => void,
    private readonly fetch = loadPicture,
  ) {}

  /** Shows the picture of that address, at once where it is there; stays empty when it can't be had. */
  load(address: string): void {
    if (address === this.address) return;
    this.address = address;
    const order = ++this.order;
    if (!address || address.startsWith('ui://')) {
      const source = address ? UIPackage.getPicture(address) : null;
      this.isLoading = false;
      this.letGo();
      this.show(source);
      return;
    }
    this.isLoading = true;
    this.fetch(address, (texture) => {
      if (order !== this.order) {
        if (texture) res.release(texture);
        return;
      }
      this.isLoading = false;
      this.letGo();
      this.held = texture;
      this.show(texture && { texture });
    });
  }

  /** Forgets the address, and any answer that is still to come. */
  free(): void {
    this.order++;
    this.isLoading = false;
    this.letGo();
    this.address = '';
  }

  private letGo(): void {
    const { held } = this;
    this.held = null;
    if (held) res.release(held);
  }
}
