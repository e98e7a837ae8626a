import { ImageSource, Texture, type TextureSource } from 'pixi.js';

/** Holds on the pictures that the resource manager has loaded. */
const holds = new Map<TextureSource, number>();

/** A picture file as a texture, held once. */
export async function decodePicture(bytes: Uint8Array): Promise<Texture> {
  const resource = await createImageBitmap(new Blob([bytes as BlobPart]));
  // What hasn't been drawn for a minute leaves the graphics memory and comes back when it is drawn again.
  const source = new ImageSource({ resource, autoGarbageCollect: true });
  holds.set(source, 1);
  return new Texture({ source });
}

export function holdPicture(texture: Texture): void {
  const count = holds.get(texture.source);
  if (count !== undefined) holds.set(texture.source, count + 1);
}

/**
 * With the last hold the picture leaves the graphics memory and nothing here refers to it any more. It isn't destroyed:
 * a display object that shows it without a hold brings it back, and the last one takes it along.
 */
export function letGoOfPicture(texture: Texture): void {
  const source = texture.source;
  const count = holds.get(source);
  if (count === undefined) return;
  if (count > 1) {
    holds.set(source, count - 1);
    return;
  }
  holds.delete(source);
  source.unload();
}

/** Pictures that somebody holds. */
export function heldPictures(): number {
  return holds.size;
}
