import 'pixi.js/events';
import 'pixi.js/filters';
import 'pixi.js/unsafe-eval';
import './batch/BatchAdaptor';
import './batch/BatchBreaks';
import './batch/BatchLimits';
import './batch/BatchPipe';
import { type Container, Matrix, Texture, WebGLRenderer } from 'pixi.js';
import { clock } from './clock';
import { type Callback, Dispatcher, Ev, listen, unlisten } from './events';
import { hitTest } from './hitTest';
import { stageRoot } from './onStage';
import { TouchPipeline } from './touch';

export { isOnStage } from './onStage';
export type { TouchInfo, WheelInfo } from './touch';

export type ScaleMode = 'showAll' | 'fixedNarrow';

export interface StageOptions {
  canvas?: HTMLCanvasElement;
  /** Size of the page's area in CSS pixels; the browser window's without it. */
  width?: number;
  height?: number;
  scaleMode?: ScaleMode;
  /** "landscape" turns the picture by 90° on a page that stands upright. */
  orientation?: 'auto' | 'landscape';
  /** Fingers that count at the same time. */
  maxTouches?: number;
  /** Without a renderer: for Node. */
  headless?: boolean;
  background?: number;
}

/** The size that screens are drawn for; the stage is larger where the device has another shape. */
export const DESIGN_WIDTH = 1280;
export const DESIGN_HEIGHT = 720;
/** More pixels than this for each stage pixel cost frames on a phone and can't be seen. */
const MAX_RESOLUTION = 2;

/**
 * The drawing area. The design size is 1280 × 720: "showAll" keeps exactly that, with bars beside it; "fixedNarrow"
 * keeps the narrower side and shows more of the other. Raises `Ev.RESIZE`, `Ev.ACTIVATE`, `Ev.DEACTIVATE`,
 * `Ev.GRAPHICS_LOST` and `Ev.GRAPHICS_BACK`, any event that the host raises on it, and the touch events that no object
 * stopped.
 */
export class Stage extends Dispatcher {
  /** Display objects are added here. Its own pixels are stage pixels. */
  readonly root: Container = stageRoot;
  /** Size in stage pixels, at least 1280 × 720 in "fixedNarrow". */
  stageWidth = DESIGN_WIDTH;
  stageHeight = DESIGN_HEIGHT;
  /** Whether nothing lies between the stage and the left and right edges of the page; else there are black bars. */
  reachesSides = true;
  renderer: WebGLRenderer | null = null;
  canvas: HTMLCanvasElement | null = null;
  /** From stage pixels to the page's CSS pixels, for elements that lie over the drawing area. */
  readonly pageMatrix = new Matrix();
  private readonly touches = new TouchPipeline(this);
  private mode: ScaleMode = 'showAll';
  private turns = false;
  private pageWidth = DESIGN_WIDTH;
  private pageHeight = DESIGN_HEIGHT;

  get scaleMode(): ScaleMode {
    return this.mode;
  }

  set scaleMode(mode: ScaleMode) {
    this.mode = mode;
    this.resize(this.pageWidth, this.pageHeight);
  }

  async init(options: StageOptions = {}): Promise<void> {
    this.mode = options.scaleMode ?? 'showAll';
    this.turns = options.orientation === 'landscape';
    this.touches.maxTouches = options.maxTouches ?? 2;
    if (!options.headless) {
      // Made here and with the parts named above: left to itself, the package would load more scripts, one by one.
      const renderer = new WebGLRenderer();
      await renderer.init({
        manageImports: false,
        canvas: options.canvas,
        background: options.background ?? 0,
      });
      this.renderer = renderer;
      this.canvas = renderer.canvas as HTMLCanvasElement;
      // Touches go through the stage's own pipeline.
      renderer.events?.setTargetElement(null as never);
      this.bind(this.canvas, options.width === undefined);
      this.watchGraphics(renderer, this.canvas);
      clock.onFrame(this.render, this, 1000);
    }
    const page = options.headless ? { innerWidth: DESIGN_WIDTH, innerHeight: DESIGN_HEIGHT } : window;
    this.resize(options.width ?? page.innerWidth, options.height ?? page.innerHeight);
  }

  /** Fits the drawing area into a page area of that many CSS pixels. */
  resize(width: number, height: number): void {
    this.pageWidth = width;
    this.pageHeight = height;
    const turned = this.turns && height > width;
    const [across, down] = turned ? [height, width] : [width, height];
    const scale = Math.min(across / DESIGN_WIDTH, down / DESIGN_HEIGHT) || 1;
    const narrow = this.mode === 'fixedNarrow';
    this.stageWidth = narrow ? Math.max(DESIGN_WIDTH, Math.round(across / scale)) : DESIGN_WIDTH;
    this.stageHeight = narrow ? Math.max(DESIGN_HEIGHT, Math.round(down / scale)) : DESIGN_HEIGHT;
    const left = Math.round((across - this.stageWidth * scale) / 2);
    const top = Math.round((down - this.stageHeight * scale) / 2);
    this.reachesSides = left <= 0;
    if (turned) this.pageMatrix.set(0, scale, -scale, 0, width - top, left);
    else this.pageMatrix.set(scale, 0, 0, scale, left, top);
    if (this.renderer && this.canvas) {
      const resolution = Math.min(MAX_RESOLUTION, scale * (window.devicePixelRatio || 1));
      this.renderer.resize(this.stageWidth, this.stageHeight, resolution);
      const { a, b, c, d, tx, ty } = this.pageMatrix;
      Object.assign(this.canvas.style, {
        position: 'absolute',
        left: '0',
        top: '0',
        width: `${this.stageWidth * scale}px`,
        height: `${this.stageHeight * scale}px`,
        transformOrigin: '0 0',
        transform: `matrix(${a / scale},${b / scale},${c / scale},${d / scale},${tx},${ty})`,
      });
    }
    this.emit(Ev.RESIZE);
  }

  /** Touch listeners called before those of any object, on the way down. */
  capture(type: string, callback: Callback, owner?: object | null): void {
    listen(this.touches.capture, type, callback, owner);
  }

  uncapture(type: string, callback: Callback, owner?: object | null): void {
    unlisten(this.touches.capture, type, callback, owner);
  }

  /** Feeds a touch in, from the browser or from a test. A move without a begin is that of a mouse which hovers. */
  touch(type: 'begin' | 'move' | 'end' | 'cancel', touchId: number, stageX: number, stageY: number): void {
    this.touches[type](touchId, stageX, stageY);
  }

  wheel(stageX: number, stageY: number, deltaX: number, deltaY: number): void {
    this.touches.wheel(stageX, stageY, deltaX, deltaY);
  }

  /**
   * Takes a touch over, as a scroll pane does once a drag has begun: the object it began on and its parents get
   * `Ev.TOUCH_CANCEL`, and no tap follows; capture listeners still hear its moves and its end. The first claim of a touch
   * counts. Returns whether `owner` holds it.
   */
  claimTouch(touchId: number, owner: object): boolean {
    return this.touches.claim(touchId, owner);
  }

  /**
   * The object a touch there would hit, by the drawing package's own rules: `eventMode`, `hitArea`, `containsPoint`,
   * masks.
   */
  hitTest(stageX: number, stageY: number): Container | null {
    return hitTest(this.root, stageX, stageY);
  }

  /** There is a graphics card to draw with. A shader that is made while it's taken away would stay broken. */
  get canDraw(): boolean {
    return this.renderer !== null && !this.renderer.context.isLost;
  }

  /** Draws the current frame now. */
  render(): void {
    if (this.canDraw) this.renderer!.render(this.root);
  }

  private watchGraphics({ texture, limits }: WebGLRenderer, canvas: HTMLCanvasElement): void {
    canvas.addEventListener('webglcontextlost', () => this.emit(Ev.GRAPHICS_LOST));
    canvas.addEventListener('webglcontextrestored', () => {
      // Clears the texture units from 16 on: the drawing package believes that they still hold their textures.
      for (let unit = 16; unit < limits.maxTextures; unit++) texture.bind(Texture.EMPTY, unit);
      this.emit(Ev.GRAPHICS_BACK);
    });
  }

  private bind(canvas: HTMLCanvasElement, followWindow: boolean): void {
    Object.assign(canvas.style, { touchAction: 'none', userSelect: 'none', webkitUserSelect: 'none' });
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    const point = { x: 0, y: 0 };
    const at = (event: MouseEvent) => {
      const area = canvas.offsetParent?.getBoundingClientRect();
      point.x = event.clientX - (area?.left ?? 0);
      point.y = event.clientY - (area?.top ?? 0);
      return this.pageMatrix.applyInverse(point, point);
    };
    const feed = (type: 'begin' | 'move' | 'end' | 'cancel') => (event: PointerEvent) => {
      if (event.pointerType === 'mouse' && event.button > 0) return;
      // A finger that wasn't counted when it came down must not look like a mouse.
      if (type === 'move' && event.pointerType !== 'mouse' && !this.touches.has(event.pointerId)) return;
      if (type === 'begin') canvas.setPointerCapture(event.pointerId);
      const { x, y } = at(event);
      this.touch(type, event.pointerId, x, y);
    };
    canvas.addEventListener('pointerdown', feed('begin'));
    canvas.addEventListener('pointermove', feed('move'));
    canvas.addEventListener('pointerup', feed('end'));
    canvas.addEventListener('pointercancel', feed('cancel'));
    canvas.addEventListener('pointerleave', () => this.touches.leave());
    canvas.addEventListener(
      'wheel',
      (event) => {
        event.preventDefault();
        const { x, y } = at(event);
        // Browsers count in pixels, lines or pages.
        const unit = [1, 40, 400][event.deltaMode] ?? 1;
        this.wheel(x, y, event.deltaX * unit, event.deltaY * unit);
      },
      { passive: false },
    );
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.touches.cancelAll();
      this.emit(document.hidden ? Ev.DEACTIVATE : Ev.ACTIVATE);
    });
    if (!followWindow) return;
    const fit = () => {
      const { innerWidth, innerHeight } = window;
      const active = document.activeElement as HTMLElement | null;
      if (active?.matches('input, textarea')) {
        // The picture keeps its size while the keyboard takes height. Another width means a turned device: typing ends.
        if (innerWidth !== this.pageWidth) active.blur();
        return;
      }
      // Some browsers push the page up for the keyboard and leave it there.
      window.scrollTo(0, 0);
      if (innerWidth !== this.pageWidth || innerHeight !== this.pageHeight) this.resize(innerWidth, innerHeight);
    };
    window.addEventListener('resize', fit);
    // On the way down: a field that goes with its focus is out of the document by the time the event comes up.
    document.addEventListener('blur', () => clock.once(300, fit), true);
  }
}

export const stage = new Stage();
