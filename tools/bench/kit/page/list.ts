/*
 * Scrolls a virtual list of the engine's UI and, beside it, a small pool of rows built by hand
 * from PixiJS objects. Both take their texts from the same functions and move by the same distance
 * a frame. Each side keeps its own scroll position from round to round, so a round goes on where
 * the last one stopped. The package has to be added before the view can be created from it.
 */
import { autoDetectRenderer, Container, Graphics, type Renderer, Sprite, Text, Texture } from 'pixi.js';
import { stage } from '@/engine';
import { type UIComponent, type UIList, UIPackage, UIText } from '@/engine/ui';
import { component, definePackage, image, list, text } from '@/engine/ui/author';

export const title = '20 frames of a thrown list of 5,000 rows, beside the bare drawing package';
export const limit = 1.5;

const ROWS = 5000;
const FRAMES = 20;
const HEIGHT = 60;
const VIEW = 600;
/** Pixels a frame: a quick throw of the finger. */
const STEP = 170;

const words = ['勇者', '魔王', '黑雾', '幽谷', '回廊', '传说'];
/**
 * The index at the end makes each name different, so a row that comes into view needs a new text.
 */
const nameOf = (index: number): string => `${words[index % 6]}${words[(index * 7) % 6]}${index}`;
const pointsOf = (index: number): string => `${index * 37}分`;

const pack = definePackage(
  'bench',
  {
    row: component([400, HEIGHT], {
      back: image([0, 0, 400, 56], 'white', { color: '#302a44' }),
      icon: image([6, 6, 44, 44], 'white', { color: '#aa8844' }),
      title: text([60, 0, 200, 56], '', { size: 20, valign: 'middle' }),
      extra: text([260, 0, 130, 56], '', { size: 20, valign: 'middle', align: 'right' }),
    }),
    view: component([400, VIEW], { rows: list([0, 0, 400, VIEW], { item: 'row' }) }),
  },
  { pictures: { white: { file: 'white', size: [1, 1] } } },
);

/** Waits for the picture: drawing goes on after the call that asked for it. */
function finish(renderer: Renderer): void {
  const { gl } = renderer as unknown as { gl: WebGLRenderingContext };
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

// A small picture: the work of the list counts here, not that of a graphics card which isn't there.
await stage.init({ width: 640, height: 360 });
UIPackage.add(pack, () => Texture.WHITE);
const view = UIPackage.createObject('bench', 'view') as UIComponent;
stage.root.addChild(view);
const rows = view.getChild<UIList>('rows')!;
// Comes before the number of items, so that the 5,000 rows meet a list that is already virtual and
// has its renderer.
rows.setVirtual();
rows.setRenderer((index, item: UIComponent) => {
  item.getChild('title')!.text = nameOf(index);
  item.getChild('extra')!.text = pointsOf(index);
});
rows.numItems = ROWS;

const renderer = await autoDetectRenderer({
  preference: 'webgl',
  width: 1280,
  height: 720,
  resolution: 0.5,
});
const scene = new Container();
// Cuts the pool off at the edges of the view, since the first and last rows stick out of it.
scene.mask = scene.addChild(new Graphics().rect(0, 0, 400, VIEW).fill(0xffffff));
const style = { fontFamily: UIText.font, fontSize: 20, fill: '#ffffff' };
/**
 * Ten rows of 60 fill the 600 pixels, and between two rows an eleventh shows in part.
 */
const pool = Array.from({ length: Math.ceil(VIEW / HEIGHT) + 1 }, () => {
  const row = scene.addChild(new Container());
  row.addChild(new Sprite({ texture: Texture.WHITE, width: 400, height: 56, tint: 0x302a44 }));
  row.addChild(new Sprite({ texture: Texture.WHITE, x: 6, y: 6, width: 44, height: 44, tint: 0xaa8844 }));
  const title = row.addChild(new Text({ text: '', style, x: 60, y: 28, anchor: { x: 0, y: 0.5 } }));
  const extra = row.addChild(new Text({ text: '', style, x: 390, y: 28, anchor: { x: 1, y: 0.5 } }));
  // No row has the index -1, so the first frame fills in all the texts.
  return { row, title, extra, index: -1 };
});

let seen = 0;
let seenBare = 0;
/**
 * The furthest scroll position, 5,000 * 60 - 600 = 299,400; past it both sides start again from
 * the top.
 */
const end = ROWS * HEIGHT - VIEW;

export function ours(): void {
  for (let frame = 0; frame < FRAMES; frame++) {
    seen = (seen + STEP) % end;
    rows.scrollPane!.posY = seen;
    stage.render();
  }
  finish(stage.renderer!);
}

export function bare(): void {
  for (let frame = 0; frame < FRAMES; frame++) {
    seenBare = (seenBare + STEP) % end;
    const first = Math.floor(seenBare / HEIGHT);
    for (let index = first; index < first + pool.length; index++) {
      // A row keeps its place in the pool while it is in view. At 170 the rows 2 to 12 show, with
      // row 11 in place 0; at 340 it is rows 5 to 15, and only 13, 14 and 15 take over a place.
      const one = pool[index % pool.length]!;
      one.row.y = index * HEIGHT - seenBare;
      // The position changes with every frame, but a text is set only when the place gets another
      // row, since drawing text anew is the costly part.
      if (one.index === index) continue;
      one.index = index;
      one.title.text = nameOf(index);
      one.extra.text = pointsOf(index);
    }
    renderer.render(scene);
  }
  finish(renderer);
}
