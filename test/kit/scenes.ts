import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { UILoader, UIRoot, type UIWindow } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { quiet } from './direct';

const FRAME = 100;
const HURRY = 300;

/** Shows something on the stage. What it answers, if anything, takes it away again. */
export type Scene = () => unknown;

/** Each file of `test/shots` has scenes by their names as its default export. */
const files = import.meta.glob<Readonly<Record<string, Scene>>>('../shots/*.ts', { import: 'default' });

const scenesOf = (feature: string) => files[`../shots/${feature}.ts`]!();

export const sceneNames = async (feature: string): Promise<string[]> => Object.keys(await scenesOf(feature));

/** The text in the language of the picture. */
export const inLanguage = (simplified: string, english: string, traditional = simplified): string =>
  ({ _en: english, _cht: traditional })[GetTextUtil.suffix] ?? simplified;

let ending: unknown = null;
/** Milliseconds that pass with each frame; 0 until this module drives the clock. */
let pace = 0;

/** Time passes with what is drawn: a busy machine takes the same pictures. */
function drive(): void {
  if (pace) return;
  pace = FRAME;
  clock.stop();
  const step = () => {
    requestAnimationFrame(step);
    clock.tick(clock.now + pace);
  };
  requestAnimationFrame(step);
}

/** Clears the stage, shows the scene and waits until all its files are there. */
export async function play(feature: string, name: string): Promise<void> {
  drive();
  await clear();
  const scenes = await scenesOf(feature);
  ending = await scenes[name]!();
  // The sample server answers in real time.
  await new Promise((done) => setTimeout(done, 200));
  await quiet();
}

/** For scenes that show what comes later. */
export async function pass(ms: number): Promise<void> {
  pace = HURRY;
  await new Promise<void>((done) => void clock.once(ms, () => done()));
  pace = FRAME;
}

async function clear(): Promise<void> {
  const root = UIRoot.inst;
  if (typeof ending === 'function') ending();
  for (const window of [...root.windows] as (UIWindow & { stopEvent?(): void })[]) {
    window.stopEvent?.();
    window.hide();
  }
  // What goes by itself is hurried along.
  pace = HURRY;
  for (let i = 0; i < 100 && root.numChildren > 1; i++) await new Promise(requestAnimationFrame);
  pace = FRAME;
  if (root.numChildren > 0) return;
  const ground = new UILoader();
  ground.fit = 'scaleNoBorder';
  ground.url = UrlManager.getMView_Skin('common', 'windowA_bg.png');
  root.addChild(ground);
  ground.makeFullScreen();
}
