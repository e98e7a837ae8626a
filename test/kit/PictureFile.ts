import { Image } from '@napi-rs/canvas';

const PNG = 0x89504e47;
const JPEG = 0xffd8;
/** Markers of a JPEG file that begin with the size of the picture: C0 to CF, but for three that are tables. */
const isFrame = (marker: number): boolean => marker >> 4 === 0xc && ![0xc4, 0xc8, 0xcc].includes(marker);

/** A picture that knows its size from the head of its file. Few tests draw pictures, so only that decodes one. */
export class PictureFile {
  readonly width: number;
  readonly height: number;

  static isPicture(bytes: Uint8Array): boolean {
    return (bytes[0] === 0x89 && bytes[1] === 0x50) || (bytes[0] === 0xff && bytes[1] === 0xd8);
  }

  constructor(private readonly bytes: Uint8Array) {
    const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
    if (data.getUint32(0) === PNG) {
      [this.width, this.height] = [data.getUint32(16), data.getUint32(20)];
    } else if (data.getUint16(0) === JPEG) {
      let at = 2;
      while (!isFrame(data.getUint8(at + 1))) at += 2 + data.getUint16(at + 2);
      [this.width, this.height] = [data.getUint16(at + 7), data.getUint16(at + 5)];
    } else {
      throw new Error('Neither a PNG nor a JPEG file');
    }
  }

  decode(): Image {
    const image = new Image();
    image.src = this.bytes;
    return image;
  }
}
