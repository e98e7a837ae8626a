import { clock } from '@/engine/clock';
import { localStore } from '@/engine/storage';

/** The side of a fog cell in map pixels. */
export const STEP_PIXEL = 5;
/** Map pixels from which a position is ignored. */
export const FOG_LIMIT = 10_000;

const MESSAGE_KEY = 'FogTileMsg';
const DATA_KEY = 'FogTileData';

/** Keeps the revealed cells of one map in local storage. Used only while `FogTile.USE_FOG_TILE` is on. */
export class FogTileStore {
  static readonly FogTileZip = 0;
  static readonly FogTileVer = `${FogTileStore.FogTileZip}v01`;
  /** A cell's character by its value; 0 is unrevealed. */
  static readonly MAPPED = [...'0123456789ABCDEF'];
  static readonly MAPPED_B = Object.fromEntries(FogTileStore.MAPPED.map((character, value) => [character, value]));
  static readonly FOG_SAVE_NUM = 20;
  static readonly FOG_SAVE_TIME = 10_000;
  private static made: FogTileStore | null = null;

  /** "map_columns_rows_version"; empty while no map is held. */
  private message = localStore.get(MESSAGE_KEY);
  private cells = [...localStore.get(DATA_KEY)].map((character) => FogTileStore.MAPPED_B[character] ?? 0);
  private columns = 0;
  private unsaved = 0;
  private lastSave = 0;

  constructor() {
    if (!(Number.parseInt(this.message, 10) && this.cells.length)) this.cleanFog();
  }

  static get I(): FogTileStore {
    return (FogTileStore.made ??= new FogTileStore());
  }

  static KEY_DOT_MARK(cx: number, cy: number): string {
    return `_${FOG_LIMIT * cx + cy}`;
  }

  /** Keeps what is stored when it belongs to this map; otherwise starts it unrevealed. */
  initPlaceFog(mapId: number, width: number, height: number): void {
    const rows = Math.ceil(height / STEP_PIXEL);
    this.columns = Math.ceil(width / STEP_PIXEL);
    const message = [mapId, this.columns, rows, FogTileStore.FogTileVer].join('_');
    if (message === this.message && this.cells.length === this.columns * rows) return;
    this.message = message;
    this.cells = new Array<number>(this.columns * rows).fill(0);
    this.save();
  }

  markFog(cx: number, cy: number): void {
    const index = cy * this.columns + cx;
    if (cx >= this.columns || index >= this.cells.length) return;
    this.cells[index] = 1;
    const isDue = clock.now - this.lastSave >= FogTileStore.FOG_SAVE_TIME;
    if (++this.unsaved >= FogTileStore.FOG_SAVE_NUM && isDue) this.save();
  }

  cleanFog(): void {
    this.message = '';
    this.cells = [];
    localStore.remove(MESSAGE_KEY);
    localStore.remove(DATA_KEY);
  }

  /** Stored reveals are not applied: every visit of a map starts covered. */
  useSaveFog(fog: { groupName: string }): void {
    console.log('= > [FogTileStore] useSaveFog', fog.groupName, this.message);
  }

  private save(): void {
    this.unsaved = 0;
    this.lastSave = clock.now;
    localStore.set(MESSAGE_KEY, this.message);
    localStore.set(DATA_KEY, this.cells.map((value) => FogTileStore.MAPPED[value]).join(''));
  }
}
