import { deflateSync, inflateSync } from 'fflate';

const decoder = new TextDecoder();
const encoder = new TextEncoder();

/** Bytes read and written in order, little- or big-endian. Reading beyond the end throws a `RangeError`. */
export class ByteArray {
  littleEndian = false;
  position = 0;
  private data: Uint8Array;
  private view: DataView;
  private size: number;

  /** Works on the given bytes themselves, not on a copy, until writing makes them grow. */
  constructor(data: ArrayBuffer | Uint8Array = new Uint8Array(0)) {
    this.data = data instanceof Uint8Array ? data : new Uint8Array(data);
    this.view = viewOf(this.data);
    this.size = this.data.length;
  }

  get length(): number {
    return this.size;
  }

  get bytesAvailable(): number {
    return this.size - this.position;
  }

  /** The written bytes; shares memory with this object. */
  get bytes(): Uint8Array {
    return this.data.subarray(0, this.size);
  }

  readByte(): number {
    return this.view.getInt8(this.take(1));
  }

  readShort(): number {
    return this.view.getInt16(this.take(2), this.littleEndian);
  }

  readUnsignedShort(): number {
    return this.view.getUint16(this.take(2), this.littleEndian);
  }

  readInt(): number {
    return this.view.getInt32(this.take(4), this.littleEndian);
  }

  readUnsignedInt(): number {
    return this.view.getUint32(this.take(4), this.littleEndian);
  }

  readDouble(): number {
    return this.view.getFloat64(this.take(8), this.littleEndian);
  }

  /** Text behind a 16-bit length in bytes. */
  readUTF(): string {
    return this.readUTFBytes(this.readUnsignedShort());
  }

  readUTFBytes(length: number): string {
    const at = this.take(length);
    return decoder.decode(this.data.subarray(at, at + length));
  }

  /** A copy of the next bytes. */
  readBytes(length: number): Uint8Array {
    const at = this.take(length);
    return this.data.slice(at, at + length);
  }

  writeByte(value: number): void {
    this.grow(1).setInt8(this.position - 1, value);
  }

  writeShort(value: number): void {
    this.grow(2).setInt16(this.position - 2, value, this.littleEndian);
  }

  writeInt(value: number): void {
    this.grow(4).setInt32(this.position - 4, value, this.littleEndian);
  }

  writeUnsignedInt(value: number): void {
    this.grow(4).setUint32(this.position - 4, value, this.littleEndian);
  }

  writeDouble(value: number): void {
    this.grow(8).setFloat64(this.position - 8, value, this.littleEndian);
  }

  /** Text behind a 16-bit length in bytes; throws when it is longer than that can tell. */
  writeUTF(value: string): void {
    const bytes = encoder.encode(value);
    if (bytes.length > 0xffff) throw new RangeError(`Text of ${bytes.length} bytes is too long`);
    this.writeShort(bytes.length);
    this.writeBytes(bytes);
  }

  writeUTFBytes(value: string): void {
    this.writeBytes(encoder.encode(value));
  }

  writeBytes(value: Uint8Array): void {
    this.grow(value.length);
    this.data.set(value, this.position - value.length);
  }

  clear(): void {
    this.data = new Uint8Array(0);
    this.view = viewOf(this.data);
    this.size = 0;
    this.position = 0;
  }

  /** Moves on by that many bytes that are there to read; answers where they begin. */
  private take(count: number): number {
    const at = this.position;
    if (!(count >= 0 && at + count <= this.size))
      throw new RangeError(`Only ${this.size - at} of ${count} bytes are left`);
    this.position = at + count;
    return at;
  }

  /** Moves on by that many bytes that are about to be written. */
  private grow(count: number): DataView {
    const end = this.position + count;
    if (end > this.data.length) {
      const larger = new Uint8Array(Math.max(64, end, this.data.length * 2));
      larger.set(this.data);
      this.data = larger;
      this.view = viewOf(larger);
    }
    this.size = Math.max(this.size, end);
    this.position = end;
    return this.view;
  }
}

function viewOf(data: Uint8Array): DataView {
  return new DataView(data.buffer, data.byteOffset, data.byteLength);
}

/** Raw DEFLATE; throws when the data is broken or cut off. */
export function inflateRaw(data: Uint8Array): Uint8Array {
  return inflateSync(data);
}

export function deflateRaw(data: Uint8Array): Uint8Array {
  return deflateSync(data);
}
