import type { GlTextureSystem } from 'pixi.js';
import { quiet } from '#test/kit/direct';
import { lastingLeftovers, OFTEN_OPENED } from '#test/kit/leaks';
import { moduleParams } from '#test/kit/moduleParams';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { UIPackage } from '@/engine/ui/UIPackage';
import { ResManager } from '@/res/pools/ResManager';
import { LoadModuleManager } from '@/ui/loader';
import { packagesOf } from '@/ui/loader/ModuleTable';

/** A handful of module windows open and close; time passes as fast as the page can keep up, and stands still for files. */
const loader = LoadModuleManager.getInstance();
const params = moduleParams(clock.wall());
let pace = 33;

/** One frame of so many is drawn: that takes much longer than all else. */
const DRAWN = 5;

export function start(): void {
  clock.stop();
  clock.offFrame(stage.render, stage);
  let frames = 0;
  clock.onFrame(() => void (frames++ % DRAWN || stage.render()), null, 1000);
  setInterval(() => res.stats.loading || clock.tick(clock.now + pace), 0);
}

const pass = (ms: number) => new Promise<void>((done) => void clock.once(ms, () => done()));

export async function round(long: boolean): Promise<void> {
  for (const key of OFTEN_OPENED) {
    loader.loadModuleRes(key, params[key]);
    while (loader.curLoading()) await pass(pace);
    await pass(200);
  }
  loader.closeAllWindow();
  loader.closeSimple();
  loader.hideCreatRole();
  // After a minute the next close lets the resources go; in the other rounds they are used again.
  pace = long ? 500 : 33;
  await pass(long ? 61_000 : 200);
  pace = 33;
}

export async function held(): Promise<Record<string, number>> {
  await quiet();
  // Free what nobody uses now: it happens every 1000 frames, and the counts would depend on when that was.
  ResManager.instance.loopRelease();
  const packages = OFTEN_OPENED.flatMap((key) => packagesOf(loader.getWinConfig(key)?.bindui));
  const { managedTextures } = stage.renderer!.texture as GlTextureSystem;
  return {
    ...(await lastingLeftovers([...new Set(['common', ...packages])])),
    packages: packages.filter((name) => UIPackage.get(name)).length,
    pixels: managedTextures.reduce((sum, source) => sum + (source ? source.pixelWidth * source.pixelHeight : 0), 0),
  };
}
