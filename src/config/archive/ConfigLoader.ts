import { type Provided, provide, tryUse } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { ByteArray, clock, inflateRaw, res } from '@/engine';
import type { Bindings, ParsedTable } from './bindings';
import { TEXTS } from './cells';
import { LocalConfig } from './LocalConfig';
import type { FileMapEntry } from './TableRegistry';

/** One table cut out of the archive; its bytes are dropped once it is parsed. */
interface FileItem {
  name: string;
  bytes: ByteArray | null;
}

/** Texts in the language of the tables to the same ones in another. */
type Texts = Readonly<Record<string, string>>;
type Progress = (done: number, total: number) => void;

const RETRY = 5000;

/**
 * Fetches the configuration archive and hands its tables to the table registry, one a frame, the last one first. Beside
 * the archive lies a file of the same name that ends in ".json" and tells who takes which table.
 */
export class ConfigLoader {
  private url = '';
  private onComplete: (() => void) | null = null;
  private onProgress: Progress | null = null;
  private host: object | null = null;
  /** Both are undefined while they load and null when they failed. */
  private archive: Uint8Array | null | undefined;
  private bindings: Bindings | null | undefined;
  /** Translations; without them the texts stay as they are in the tables. */
  private texts: Texts | null | undefined;
  private pending: FileItem[] = [];
  private m_nMaxCout = 0;

  loadConfig(url: string, onComplete: () => void, onProgress: Progress | null, host: object | null): void {
    this.url = url;
    this.onComplete = onComplete;
    this.onProgress = onProgress;
    this.host = host;
    this.fetch();
  }

  private get bindingsUrl(): string {
    return this.url.replace(/\.cfg$/, '.json');
  }

  private get textsUrl(): string | null {
    const locale = GetTextUtil.getI18n()?.locale ?? 'zh-CN';
    return locale === 'zh-CN' ? null : this.url.replace(/\.cfg$/, `.${locale}.json`);
  }

  private fetch(): void {
    this.archive = undefined;
    this.bindings = undefined;
    this.texts = undefined;
    res.getResByUrl(this.url, this.onBinLoaded, this, 'cfg');
    res.getResByUrl(this.bindingsUrl, this.onBindingsLoaded, this, 'json');
    if (this.textsUrl) res.awaitResByUrl(this.textsUrl, this.onTextsLoaded, this, 'json');
    else this.onTextsLoaded(null);
  }

  private onBinLoaded(archive: Uint8Array | null): void {
    this.archive = archive;
    this.checkLoaded();
  }

  private onBindingsLoaded(bindings: Bindings | null): void {
    this.bindings = bindings;
    this.checkLoaded();
  }

  private onTextsLoaded(texts: Texts | null): void {
    this.texts = texts;
    this.checkLoaded();
  }

  private checkLoaded(): void {
    const { archive, bindings, texts } = this;
    if (archive === undefined || bindings === undefined || texts === undefined) return;
    try {
      if (!archive || !bindings) throw new Error('Not found');
      LocalConfig.bindings = bindings;
      this.cut(new ByteArray(inflateRaw(archive)));
    } catch (error) {
      this.retry(error);
      return;
    }
    this.archive = undefined;
    this.beginParse();
  }

  /** The game can't start without its tables: tells the player, and tries again. */
  private retry(reason: unknown): void {
    console.error('= > [ConfigLoader] 配置加载失败 : ', this.url, reason);
    tryUse('MainLoadingView')?.setLang(GetTextUtil.gettext('配置加载失败，{0}秒后重试', [RETRY / 1000]));
    res.destroyRes(this.url);
    res.destroyRes(this.bindingsUrl);
    clock.once(RETRY, this.fetch, this);
  }

  private cut(body: ByteArray): void {
    body.littleEndian = true;
    this.pending = [];
    const count = body.readInt();
    LocalConfig.init_fileMap();
    for (let i = 0; i < count; i++) {
      const start = body.position;
      const header = body.readShort();
      const name = body.readUTF();
      body.position = start + header;
      const next = body.readInt();
      const length = body.readInt();
      if (next < body.position + length) throw new RangeError(`The table "${name}" runs into the next one`);
      if (!LocalConfig.noCare(name)) this.pending.push({ name, bytes: new ByteArray(body.readBytes(length)) });
      else if (LocalConfig.DEBUG_LOG) console.log('= > [ConfigLoader] 跳过文件', name);
      body.position = next;
    }
  }

  private beginParse(): void {
    this.m_nMaxCout = this.pending.length;
    clock.onQuickFrame(this.onFrame, this);
  }

  private onFrame(): void {
    try {
      this.onProgress?.call(this.host, this.m_nMaxCout - this.pending.length, this.m_nMaxCout);
    } catch (error) {
      clock.report(error);
    }
    const item = this.pending.pop();
    if (item) {
      this.parseFile(item);
      return;
    }
    clock.offFrame(this.onFrame, this);
    console.log('stop tick configLoader');
    this.parseDone();
  }

  private parseFile(item: FileItem): void {
    if (!item.bytes) {
      console.error('= > [ConfigLoader] parseFile bytes is null : ', item.name);
      return;
    }
    try {
      LocalConfig.parseConfig(item.name, this.readFile(item.name, item.bytes));
    } catch (error) {
      // One bad table must not keep the game from starting.
      console.error('= > [ConfigLoader] 表格解析失败 : ', item.name, error);
    }
    item.bytes = null;
  }

  private readFile(name: string, bytes: ByteArray): ParsedTable {
    bytes.littleEndian = true;
    if (name === 'sound.xml') return bytes.readUTFBytes(bytes.length);
    const rows = flushConfig(bytes, LocalConfig.fileMap[name], this.texts);
    if (rows['-1']) {
      delete rows['-1'];
      if (LocalConfig.DEBUG_LOG) console.log('= > [ConfigLoader] 清理标记 -1', name);
    }
    return rows;
  }

  private parseDone(): void {
    LocalConfig.check_xlsParse();
    this.texts = null;
    res.destroyRes(this.bindingsUrl);
    if (this.textsUrl) res.destroyRes(this.textsUrl);
    if (!this.onComplete) {
      console.error('=> [ConfigLoader] parseDone is again ');
      return;
    }
    const { onComplete, host } = this;
    this.onComplete = this.onProgress = this.host = null;
    onComplete.call(host);
  }
}

/** The rows of a table under their key; without a key there is nowhere to put them. */
export function flushConfig(
  bytes: ByteArray,
  entry: FileMapEntry | undefined,
  texts?: Texts | null,
): Record<string, object> {
  const table: Record<string, object> = Object.create(null);
  if (!entry) return table;
  const rows = bytes.readInt();
  const columns = Array.from({ length: bytes.readInt() }, () => bytes.readUTF());
  for (let r = 0; r < rows && columns.length; r++) {
    const row = (entry.cls ? new entry.cls() : {}) as Record<string, unknown>;
    for (const column of columns) row[column] = readCell(bytes, texts);
    table[String(row[entry.key])] = row;
  }
  return table;
}

function readCell(bytes: ByteArray, texts?: Texts | null): unknown {
  switch (bytes.readByte()) {
    case 0:
      return bytes.readInt();
    case 1:
      return translate(bytes.readUTF(), texts);
    case 2:
      return parseJson(bytes.readUTF(), texts);
    case 3: {
      const value = new ByteArray(bytes.readBytes(bytes.readUnsignedInt()));
      value.littleEndian = true;
      return value;
    }
    default:
      console.error('不存在的属性类型');
      return undefined;
  }
}

/** Translates each text of a cell, which may hold other things, too. */
const translate = (cell: string, texts?: Texts | null): string =>
  texts ? cell.replace(TEXTS, (text) => texts[text] ?? text) : cell;

const parseJson = (cell: string, texts?: Texts | null): unknown =>
  texts
    ? JSON.parse(cell, (_, value) => (typeof value === 'string' ? translate(value, texts) : value))
    : JSON.parse(cell);

const classes = provide({ ConfigLoader });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
