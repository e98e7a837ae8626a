import { Rectangle, Texture } from 'pixi.js';

/** Where a frame lies in the picture, and where its trimmed part sits in the untrimmed frame. */
export interface FrameData {
  x: number;
  y: number;
  w: number;
  h: number;
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
}

export interface SheetData {
  /** Name of the picture, which lies beside the description. */
  file?: string;
  frames: Readonly<Record<string, FrameData>>;
}

/** One picture cut into named frames; the frames share its memory. */
export class SpriteSheet {
  /** Frames by name: whole-number names first and ascending, the others as described. */
  readonly textures: Readonly<Record<string, Texture>>;

  constructor(
    readonly picture: Texture,
    data: SheetData,
  ) {
    const textures: Record<string, Texture> = Object.create(null);
    for (const name of Object.keys(data.frames)) {
      const { x, y, w, h, offX = 0, offY = 0, sourceW = w, sourceH = h } = data.frames[name]!;
      const trimmed = offX !== 0 || offY !== 0 || sourceW !== w || sourceH !== h;
      textures[name] = new Texture({
        source: picture.source,
        label: name,
        frame: new Rectangle(x, y, w, h),
        orig: new Rectangle(0, 0, sourceW, sourceH),
        trim: trimmed ? new Rectangle(offX, offY, w, h) : undefined,
      });
    }
    this.textures = textures;
  }

  getTexture(name: string): Texture | null {
    return this.textures[name] ?? null;
  }
}
