/*
 * Checks `ByteArray` by reading written values back through a second instance, and the DEFLATE
 * helpers against Node's own zlib.
 */
import { inflateRawSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { ByteArray, deflateRaw, inflateRaw } from './ByteArray';

test.each([
  [true, [0xfe, 0xff, 0x04, 0x03, 0x02, 0x01]],
  [false, [0xff, 0xfe, 0x01, 0x02, 0x03, 0x04]],
])('numbers lie in the chosen byte order (little %s)', (littleEndian, bytes) => {
  const written = new ByteArray();
  written.littleEndian = littleEndian;
  written.writeShort(-2);
  written.writeInt(0x01020304);
  // Compares the raw bytes, because a wrong order used for both writing and reading would cancel
  // out.
  expect([...written.bytes]).toEqual(bytes);
  written.writeDouble(0.1);
  written.writeByte(200);
  written.writeUnsignedInt(4_000_000_000);
  const read = new ByteArray(written.bytes);
  read.littleEndian = littleEndian;
  expect([read.readUnsignedShort(), read.readInt(), read.readDouble()]).toEqual([0xfffe, 0x01020304, 0.1]);
  // The byte 200 is read as signed: 200 - 256 = -56.
  expect([read.readByte(), read.readUnsignedInt(), read.bytesAvailable]).toEqual([-56, 4_000_000_000, 0]);
  expect(() => read.readByte()).toThrow(RangeError);
});

test('texts carry their length in bytes and are read within a larger buffer', () => {
  const data = new ByteArray();
  for (const text of ['剑', '', 'a'.repeat(300)]) data.writeUTF(text);
  // The two leading bytes give the view an offset, so a reader that ignored it would begin at the
  // nines.
  const read = new ByteArray(new Uint8Array([9, 9, ...data.bytes]).subarray(2));
  expect([read.readUTF(), read.readUTF(), read.readUTF().length]).toEqual(['剑', '', 300]);
  // 30,000 characters of 3 bytes are 90,000 bytes, above the limit of 65,535.
  expect(() => data.writeUTF('剑'.repeat(30_000))).toThrow(RangeError);
  data.position = 0;
  // Overwrites the first length with 60,000, far more than the 309 bytes there are.
  data.writeShort(60_000);
  data.position = 0;
  expect(() => data.readUTF()).toThrow(RangeError);
});

test('DEFLATE is raw, and broken data throws', () => {
  const data = new TextEncoder().encode('abc'.repeat(1000));
  const packed = deflateRaw(data);
  expect(inflateRawSync(packed)).toEqual(Buffer.from(data));
  expect(inflateRaw(packed)).toEqual(data);
  expect(() => inflateRaw(packed.subarray(0, 10))).toThrow();
});
