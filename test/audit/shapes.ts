import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { stage } from '@/engine/stage';

/** The width of a notch as shells report it. */
export const NOTCH = 44;

/** Screens on which the game has to look right, beside the one that it is designed for. */
const SHAPES = {
  'with a notch': { width: 1280, height: 720, screenTop: NOTCH },
  'on a long screen': { width: 2400, height: 1080, screenTop: 0 },
  'on a long screen with a notch': { width: 2400, height: 1080, screenTop: NOTCH },
  'at 4:3': { width: 1024, height: 768, screenTop: 0 },
};

export type Shape = keyof typeof SHAPES;

/** Lays out anew what shows, and what comes. */
export function takeShape(shape: Shape | null): void {
  const { width, height, screenTop } = shape ? SHAPES[shape] : { width: 1280, height: 720, screenTop: 0 };
  WebParamInfo.getInfo().screenTop = screenTop;
  stage.scaleMode = shape ? 'fixedNarrow' : 'showAll';
  stage.resize(width, height);
}

export function* eachShape(): Generator<Shape> {
  try {
    for (const shape of Object.keys(SHAPES) as Shape[]) {
      takeShape(shape);
      yield shape;
    }
  } finally {
    takeShape(null);
  }
}
