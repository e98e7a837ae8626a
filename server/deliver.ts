import type { ServerResponse } from 'node:http';
import { extname } from 'node:path';
import type { contentFile } from './content';

const TYPES: Readonly<Record<string, string>> = {
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.xml': 'text/xml; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
};

/** What every file of a kind begins with. */
const BEGINNINGS: Readonly<Record<string, Buffer>> = {
  '.png': Buffer.from('89504e470d0a1a0a0000000d49484452', 'hex'),
  '.jpg': Buffer.from('ffd8ffe000104a464946', 'hex'),
};
/** Milliseconds; the client gives up after ten seconds without a byte. */
const PULSE = 5000;

/**
 * Answers with a content file. While it is being made, the answer begins already, byte by byte, so that the client doesn't
 * take it for lost.
 */
export async function deliver(
  response: ServerResponse,
  path: string,
  file: NonNullable<ReturnType<typeof contentFile>>,
): Promise<void> {
  const kind = extname(path);
  const begin = () => response.writeHead(200, { 'content-type': TYPES[kind] ?? 'application/octet-stream' });
  const beginning = BEGINNINGS[kind] ?? Buffer.alloc(0);
  let sent = 0;
  const pulse = setInterval(() => {
    if (!response.headersSent) begin().flushHeaders();
    else if (sent < beginning.length) response.write(beginning.subarray(sent, ++sent));
  }, PULSE);
  response.on('close', () => clearInterval(pulse));
  const data = await file;
  clearInterval(pulse);
  if (!response.headersSent) {
    if (data === null) response.writeHead(500).end();
    else begin().end(data);
  } else if (data === null || (sent && !beginning.subarray(0, sent).equals(Buffer.from(data).subarray(0, sent)))) {
    // Break the connection off, so that the client asks again.
    response.destroy();
  } else response.end(data.slice(sent));
}
