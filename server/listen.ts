import { once } from 'node:events';
import { createServer, type IncomingMessage, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { SEPARATOR } from '@/core/net/codec';
import { Allowance } from './Allowance';
import { contentFile } from './content';
import { deliver } from './deliver';
import type { GameServer, HttpRequest } from './GameServer';
import type { LinkKind } from './Session';

/** The most bytes of a message on a game line, and of the body of an HTTP request. */
const [LONGEST_MESSAGE, LONGEST_BODY] = [1 << 20, 1 << 14];
/** Milliseconds that a client has to close a line that the server has ended. */
const GOODBYE = 2000;
/** Bytes that a client may leave unread. */
const MOST_UNREAD = 1 << 24;
/**
 * Limits beyond which a connection is cut, far above what a hasty player sends: messages at once, milliseconds until
 * one more is allowed, and characters that count as a further message. Each request in a message counts.
 */
const [MOST_MESSAGES, NEXT_MESSAGE, MESSAGE] = [1000, 5, 1000];

const weightOf = (text: string): number => Math.max(1, text.split(SEPARATOR).length - 1) + text.length / MESSAGE;

/** Opens a port; when it is taken, the next free one. 0 means any. */
async function openPort(server: Server, port: number, host: string): Promise<number> {
  for (let next = port; ; next++) {
    try {
      await once(server.listen(next, host), 'listening');
      return (server.address() as AddressInfo).port;
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE' || next >= port + 50) throw error;
    }
  }
}

async function body(message: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of message) {
    size += (chunk as Buffer).length;
    if (size > LONGEST_BODY) throw new Error('The body is too long');
    chunks.push(chunk as Buffer);
  }
  return Buffer.concat(chunks).toString('utf8');
}

/** Query and body of a request as fields; a body is a form or a flat JSON object. */
export function toRequest(method: string, url: string, text: string, peer = ''): HttpRequest {
  const { pathname, searchParams } = new URL(url, 'http://localhost');
  const fields: Record<string, string> = Object.fromEntries(searchParams);
  if (text.startsWith('{')) {
    for (const [name, value] of Object.entries(JSON.parse(text))) fields[name] = String(value);
  } else {
    Object.assign(fields, Object.fromEntries(new URLSearchParams(text)));
  }
  return { method, path: decodeURIComponent(pathname).replace(/^\/+/, ''), fields, body: text, peer };
}

/** Pages and scripts by path and complete address; null for any other path. */
export type Pages = (path: string, url: string) => string | Uint8Array | null;

/** The client's pages, content files, then operator services. */
const answer =
  (server: GameServer, pages: Pages): RequestListener =>
  async (message, response) => {
    // The client's page may come from elsewhere.
    response.setHeader('access-control-allow-origin', '*');
    try {
      const { method = 'GET', url = '/', socket } = message;
      const request = toRequest(method, url, await body(message), socket.remoteAddress);
      const file = pages(request.path, url) ?? contentFile(request.path);
      if (file !== null) {
        await deliver(response, request.path || 'index.html', file);
        return;
      }
      const reply = await server.http(request);
      response.writeHead(reply.status, { 'content-type': 'text/plain; charset=utf-8' });
      response.end(reply.body);
    } catch {
      response.writeHead(400).end();
    }
  };

function links(http: Server, server: GameServer, kind: LinkKind): void {
  const options = { server: http, maxPayload: LONGEST_MESSAGE, closeTimeout: GOODBYE };
  new WebSocketServer(options).on('connection', (socket, request) => {
    const allowance = new Allowance(MOST_MESSAGES, NEXT_MESSAGE);
    const session = server.connect(
      kind,
      (text) => {
        if (socket.bufferedAmount < MOST_UNREAD) socket.send(text);
        else socket.terminate();
      },
      () => socket.close(),
      request.socket.remoteAddress,
      request.url,
    );
    socket.on('message', (data) => {
      const text = data.toString();
      if (allowance.take(weightOf(text))) session.receive(text);
      else socket.terminate();
    });
    socket.on('close', () => session.close());
    socket.on('error', () => session.close());
  });
}

export interface Ports {
  /** Operator services and content; the game connection is on the same port. */
  game: number;
  chat: number;
}

export interface Listening extends Ports {
  close(): Promise<void>;
}

/**
 * Puts a server on the network: pages, services, content and game connection on one port, the chat connection on another.
 */
export async function listen(
  server: GameServer,
  ports: Ports,
  host = '127.0.0.1',
  pages: Pages = () => null,
): Promise<Listening> {
  const game = createServer(answer(server, pages));
  const chat = createServer((_, response) => response.writeHead(426).end());
  const gamePort = await openPort(game, ports.game, host);
  const chatPort = await openPort(chat, ports.chat, host);
  // Attach the connections last: they would take a port that isn't free for a failure of their own.
  links(game, server, 'game');
  links(chat, server, 'chat');
  Object.assign(server.addresses, { gamePort, chatPort });
  return {
    game: gamePort,
    chat: chatPort,
    async close() {
      server.stop();
      for (const one of [game, chat]) {
        one.closeAllConnections();
        await new Promise((resolve) => one.close(resolve));
      }
    },
  };
}
