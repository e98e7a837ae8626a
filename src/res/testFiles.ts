import { Texture, TextureSource } from 'pixi.js';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { res } from '@/engine/res';

/** For tests: files by the end of their address instead of a server; what isn't there fails. */
export function serveFiles(files: Record<string, unknown> = {}) {
  const asked: string[] = [];
  WebParamInfo.getInfo().assetsUrl = 'app/resource/';
  res.registerProcessor('image', {
    load(_item, address, done) {
      asked.push(address);
      const known = Object.keys(files).some((name) => address.endsWith(name));
      queueMicrotask(() => done(known ? new Texture({ source: new TextureSource({ width: 64, height: 64 }) }) : null));
    },
  });
  res.fetch = async (address) => {
    asked.push(address);
    const name = Object.keys(files).find((one) => address.endsWith(one));
    if (name === undefined) throw new Error('not there');
    const data = files[name];
    return data instanceof Uint8Array ? data : new TextEncoder().encode(JSON.stringify(data));
  };
  /** Lets everything that is under way arrive. */
  const arrive = async () => {
    for (let i = 0; i < 5; i++) await new Promise((done) => setImmediate(done));
  };
  return { asked, files, arrive };
}
