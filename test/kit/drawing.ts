import { createCanvas, Image, ImageData } from '@napi-rs/canvas';
import { measureText } from './measureText';
import { PictureFile } from './PictureFile';

/**
 * Lets the drawing package run in Node: no renderer, but display tree, text measures, hit tests and taps work. It must
 * run before anything imports pixi.js.
 */
const scope = globalThis as Record<string, unknown>;
if (!scope.navigator) scope.navigator = { userAgent: 'node', platform: 'node', language: 'zh-CN' };

const { DOMAdapter } = await import('pixi.js');
await import('pixi.js/events');

DOMAdapter.set({
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
  createImage: () => new Image() as never,
  getCanvasRenderingContext2D: () => createCanvas(1, 1).getContext('2d').constructor as never,
  getWebGLRenderingContext: () => class {} as never,
  getNavigator: () => ({ userAgent: 'node', gpu: null }) as never,
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null as never,
  fetch: (url, options) => fetch(url, options),
  parseXML: () => {
    throw new Error('No XML in Node');
  },
});
scope.ImageData ??= ImageData;

const context = Object.getPrototypeOf(createCanvas(1, 1).getContext('2d'));
const { drawImage } = context;
context.drawImage = function (picture: object, ...place: unknown[]) {
  return Reflect.apply(drawImage, this, [picture instanceof PictureFile ? picture.decode() : picture, ...place]);
};

context.measureText = measureText;

/** What pictures consist of. A test reads thousands, and copying them into a blob and out of it took long. */
const pictures = new WeakMap<Blob, Uint8Array>();
const bytesOf = async (file: Blob) => pictures.get(file) ?? new Uint8Array(await file.arrayBuffer());
scope.Blob = new Proxy(Blob, {
  construct(Native, [parts, options]: ConstructorParameters<typeof Blob>) {
    const bytes: unknown = parts?.length === 1 && parts[0];
    if (!(bytes instanceof Uint8Array && PictureFile.isPicture(bytes))) return new Native(parts, options);
    const blob = new Native([], options);
    pictures.set(blob, bytes);
    return blob;
  },
});

/** Pictures arrive in the order of their requests, so that every run is the same. */
const nextTurn = setImmediate;
const turn = () => new Promise((done) => nextTurn(done));
let lastPicture: Promise<unknown> = Promise.resolve();
let decoding = 0;
scope.createImageBitmap ??= (file: Blob) => {
  decoding++;
  const decoded = bytesOf(file).then((bytes) => new PictureFile(bytes));
  lastPicture = Promise.allSettled([lastPicture, decoded]).then(turn);
  return lastPicture.then(() => decoded).finally(() => decoding--);
};

declare global {
  /** Waits for the pictures that are being decoded and for those that they lead to. Global, to outlast module resets. */
  var picturesDecoded: () => Promise<void>;
}
globalThis.picturesDecoded = async () => {
  while (decoding) await lastPicture.then(turn);
};
