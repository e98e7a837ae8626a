/** Bytes read and written in order, little- or big-endian. */
export declare class ByteArray {
  constructor(data?: ArrayBuffer | Uint8Array);
  littleEndian: boolean;
  position: number;
  readonly length: number;
  readonly bytesAvailable: number;
  /** The written bytes; shares memory with this object. */
  readonly bytes: Uint8Array;
  readByte(): number;
  readUnsignedByte(): number;
  readShort(): number;
  readUnsignedShort(): number;
  readInt(): number;
  readUnsignedInt(): number;
  readFloat(): number;
  readDouble(): number;
  readBoolean(): boolean;
  /** Text behind a 16-bit length in bytes. */
  readUTF(): string;
  readUTFBytes(length: number): string;
  readBytes(length: number): Uint8Array;
  writeByte(value: number): void;
  writeShort(value: number): void;
  writeInt(value: number): void;
  writeUnsignedInt(value: number): void;
  writeFloat(value: number): void;
  writeDouble(value: number): void;
  writeBoolean(value: boolean): void;
  writeUTF(value: string): void;
  writeUTFBytes(value: string): void;
  writeBytes(value: Uint8Array): void;
  clear(): void;
}

/** Raw DEFLATE. */
export declare function inflateRaw(data: Uint8Array): Uint8Array;
export declare function deflateRaw(data: Uint8Array): Uint8Array;
