import { Texture } from 'pixi.js';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide } from '@/core/registry';
import { res } from '@/engine/res';
import { type PictureLoad, UILoader } from '@/engine/ui';

/** The address that the resource manager reports for a picture: that of its compressed copy, where there is one. */
const loadedAs = (address: string): string =>
  WebParamInfo.VER_KTX ? address.replace(/\.([pj])(?:ng|pg)/, '_$1.ktx') : address;

/** The loader of all UI packages: it takes no picture but the one it asked for. */
export class MyGLoader extends UILoader {
  protected override loadExternal(address: string, done: Parameters<PictureLoad>[1]): void {
    if (res.hasRes(address)) {
      super.loadExternal(address, done);
      return;
    }
    const arrived = (picture: unknown, reported: string) => {
      if (picture instanceof Texture && reported === loadedAs(address)) {
        res.retain(picture);
        done(picture);
        return;
      }
      console.log(`= > [MyGLoader] 额外加载失败 ${WebParamInfo.VER_KTX} | ${reported} | ${address}`);
      done(null);
    };
    // Priority 1, so that pictures in view come before those that are loaded ahead.
    res.awaitResByUrl(address, arrived as never, null, 'image', 1);
  }
}

const classes = provide({ MyGLoader });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
