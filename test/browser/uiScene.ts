import { Graphics, Sprite, Texture } from 'pixi.js';
import { clock, DrawTexture, Ev, greyFilter, type StageOptions, stage } from '@/engine';
import {
  type UIComponent,
  type UIInput,
  type UIList,
  type UIObject,
  UIPackage,
  UIRoot,
  UIText,
  UIWindow,
} from '@/engine/ui';
import { component, definePackage, graph, image, input, list, text } from '@/engine/ui/author';

const row = component([200, 50], { back: graph([0, 0, 200, 50], { shape: 'rect' }) });
const pack = definePackage(
  'scene',
  {
    row,
    view: component([1280, 720], {
      frame: image([0, 0, 100, 100], 'frame'),
      tiles: image([100, 0, 100, 100], 'tiles'),
      part: image([200, 0, 100, 100], 'tiles', { fill: 'radial360', fillAmount: 0.25 }),
      rows: list([400, 0, 200, 130], { item: 'row' }),
      name: input([700, 300, 200, 40], { maxLength: 4 }, { size: 30, color: '#ffffff' }),
      words: text([700, 400, 200, 40], '国国国国国国国国国国国国', { size: 30, color: '#ffffff' }),
    }),
  },
  {
    pictures: {
      frame: { file: 'frame', size: [30, 30], slice: [10, 10, 10, 10] },
      tiles: { file: 'tiles', size: [20, 20], tile: true },
    },
  },
);

/** What the scene has heard: changes of the input, taps on rows. */
export const heard: string[] = [];
let view: UIComponent;

function draw(size: number, red: [x: number, y: number, width: number, height: number]): Texture {
  const texture = new DrawTexture(size, size);
  texture.draw(
    new Graphics()
      .rect(0, 0, size, size)
      .fill(0x00ff00)
      .rect(...red)
      .fill(0xff0000),
  );
  return texture.texture;
}

/** One sample of what only a browser can tell about the UI runtime. */
export async function openView(options: StageOptions): Promise<void> {
  await stage.init({ background: 0x0000ff, ...options });
  document.body.append(stage.canvas!);
  clock.start();
  const files: Record<string, Texture> = { frame: draw(30, [10, 10, 10, 10]), tiles: draw(20, [0, 0, 10, 10]) };
  UIPackage.add(pack, (file) => files[file] ?? null);
  view = UIPackage.createObject('scene', 'view') as UIComponent;
  const window = new UIWindow();
  window.contentPane = view;
  window.show();
  const name = view.getChild<UIInput>('name')!;
  name.on(Ev.CHANGE, () => heard.push(name.text));
  const rows = view.getChild<UIList>('rows')!;
  rows.setVirtual();
  rows.setRenderer((index, item: UIComponent) => {
    item.getChild<UIObject & { color: string }>('back')!.color = index % 2 ? '#ff0000' : '#ffffff';
  });
  rows.numItems = 100;
  rows.onClickItem((item: UIObject) => heard.push(`row ${rows.indexOfView(item)}`));
}

/** A text, and more pictures than the drawing package has forgotten by itself. */
export async function openPictures(): Promise<void> {
  await stage.init({});
  document.body.append(stage.canvas!);
  clock.start();
  for (let i = 0; i < 32; i++) {
    const canvas = document.createElement('canvas');
    const context = canvas.getContext('2d')!;
    context.fillStyle = `hsl(${i * 11} 80% 50%)`;
    context.fillRect(0, 0, 100, 100);
    stage.root.addChild(new Sprite({ texture: Texture.from(canvas), x: (i % 8) * 150, y: Math.floor(i / 8) * 150 }));
  }
  const text = new UIText();
  text.text = '第一行';
  stage.root.addChild(text);
}

/** The system takes the graphics card away, and gives it back. Meanwhile the screen may be greyed for the first time. */
export async function loseGraphics(greys = false): Promise<void> {
  const { gl } = stage.renderer as unknown as { gl: WebGLRenderingContext };
  const card = gl.getExtension('WEBGL_lose_context')!;
  const lost = new Promise((done) => stage.once(Ev.GRAPHICS_LOST, done));
  card.loseContext();
  await lost;
  // It can't be given back before everybody has heard of the loss.
  await new Promise((done) => setTimeout(done));
  if (greys) stage.root.filters = [greyFilter()];
  stage.render();
  const back = new Promise((done) => stage.once(Ev.GRAPHICS_BACK, done));
  card.restoreContext();
  await back;
  stage.render();
}

export function scroll(): { at: number; moving: boolean } {
  const { posY, down } = view.getChild<UIList>('rows')!.scrollPane!;
  return { at: posY, moving: down.moving };
}

/** Where a point of the view lies on the page. */
export function pagePoint(x: number, y: number): { x: number; y: number } {
  const point = stage.pageMatrix.apply(UIRoot.inst.toGlobal({ x, y }));
  return { x: point.x, y: point.y };
}
