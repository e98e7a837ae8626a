import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { ResEv, res } from '@/engine/res';
import { SystemAlert } from '../dialogs/SystemAlert';
import type { ModuleRow } from '../ModuleRow';

const NAME = 'viewModule_json';
const ON = '= > [LoadModuleManager] ';
/** Packages that several modules share on purpose. */
const SHARED = ['BOSSdaohang2_sg', 'huodong_new', 'jiazai', 'juqing'];

declare module '@/core/events/GEvent' {
  interface BusEvents {
    VIEWMODULE_JSON_LOAD_COMPLETE: [];
  }
}

/** The rows of the module table by module key. */
export class ModuleTable {
  private rows: Readonly<Record<string, ModuleRow>> | null = null;
  private reading = false;

  constructor() {
    if (res.hasRes(NAME)) this.read();
    else res.on(ResEv.CONFIG_COMPLETE, this.configured, this);
  }

  /** Undefined while the table isn't there. */
  find(key: string): ModuleRow | undefined {
    return this.rows?.[key];
  }

  /** The table is there and has no such row. */
  lacks(key: string): boolean {
    return !!this.rows && !this.rows[key];
  }

  get keys(): string[] {
    return Object.keys(this.rows ?? {});
  }

  /** Asks again for a table that didn't load. */
  retry(): void {
    if (!this.rows && !this.reading) this.read();
  }

  /** The loader may be made before the game's own resources are known. */
  private configured(): void {
    if (!res.hasRes(NAME)) return;
    res.off(ResEv.CONFIG_COMPLETE, this.configured, this);
    this.read();
  }

  private read(): void {
    this.reading = true;
    res.getResAsync(NAME, this.take, this);
  }

  private take(table: readonly ModuleRow[] | null): void {
    this.reading = false;
    if (!table) {
      SystemAlert.getInstance().showTip('viewModule_json，没有该文件');
      return;
    }
    const rows: Record<string, ModuleRow> = Object.create(null);
    for (const [index, row] of table.entries()) {
      if (!row?.groupName) {
        console.error(`${ON}模块表第${index}行没有 groupName`);
        continue;
      }
      if (rows[row.groupName]) console.error(`${ON}模块重复 ${row.groupName}`);
      rows[row.groupName] = row;
    }
    this.rows = rows;
    if (!GConst.IsHttps) reportTwins(Object.values(rows));
    res.destroyRes(NAME);
    GEvent.event.notifyEvent(GEvent.VIEWMODULE_JSON_LOAD_COMPLETE);
  }
}

function reportTwins(rows: readonly ModuleRow[]): void {
  const seen = new Set<string>();
  for (const { bindui, groupName } of rows) {
    if (!bindui) continue;
    if (seen.has(bindui)) console[SHARED.includes(bindui) ? 'warn' : 'error'](`${ON}bindui重复 ${groupName} ${bindui}`);
    seen.add(bindui);
  }
}

/** The UI packages of a row. */
export const packagesOf = (bindui: string | undefined): string[] => (bindui ?? '').split('|').filter(Boolean);
