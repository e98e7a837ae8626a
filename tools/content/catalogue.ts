import { existsSync, readFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import type { ContentFiles } from '#server/content';
import { EXAMPLE, hasExample, modulePaths, modulesIn } from '#server/modules';
import { bundleWorker } from './bundle';
import { cacheFile, hashOf, prune, store } from './cache';
import { makeNow } from './makeNow';
import { CACHE, ROOT } from './paths';
import { Sources } from './sources';
import type { BuildStep, PlainStep } from './step';
import { type Answer, DISK_FULL, type Job, type Listed, type Origin } from './worker';
import { Workers } from './workers';

const STEPS = 'tools/content/steps';

/** What is listed at once: all that a step makes, or what it makes of one module. */
interface Unit {
  origin: Origin;
  /** Where its sources begin, for messages. */
  source: string;
}

/** Files that are made together, with the names of their data in the cache. */
interface Item {
  unit: Unit;
  /** Its place in the unit's list. */
  index: number;
  files: readonly string[];
  readonly names: readonly string[];
}

const namesFor = (files: readonly string[], key: string): string[] =>
  files.map((file, i) => `${key}-${i}${extname(file)}`);

const examplesOf = (inputs: readonly string[]): string[] =>
  inputs.map((input) => `${EXAMPLE}/${input}`).filter((path) => existsSync(join(ROOT, path)));

/** Folders whose modules a step asks for. */
const foldersOf = (step: BuildStep): string[] =>
  'folder' in step ? [step.folder] : step.inputs.filter((path) => path.startsWith('content/') && !extname(path));

/**
 * All files that the client can load, known before any is made. What is asked for is made at once; what has been made
 * before, by whichever process, comes from the cache.
 */
export class Catalogue implements ContentFiles {
  private readonly items = new Map<string, Item>();
  /** What is being made because somebody waits for it, and what can't be made. */
  private readonly asked = new Map<Item, Promise<boolean>>();
  private readonly sources = new Sources();
  /** Names of the lists in the cache. */
  private readonly lists = new Set<string>();
  private workers: Promise<Workers> | null = null;
  private folders: readonly string[] = [];
  /** That is said once, not for each file. */
  private isDiskFull = false;

  /** A gentle one makes content with what the game leaves of the machine. */
  private constructor(private readonly isGentle: boolean) {}

  static async of(isGentle = false): Promise<Catalogue> {
    const catalogue = new Catalogue(isGentle);
    const files = await modulesIn<{ default: BuildStep | readonly BuildStep[] }>(STEPS);
    await catalogue.list(
      Object.entries(files).flatMap(([name, file]) =>
        [file.default].flat().map((step, part) => ({ name, part, step: step as BuildStep })),
      ),
    );
    return catalogue;
  }

  /** Everything is known from the start. */
  async open(): Promise<void> {}

  paths(): Iterable<string> {
    return this.items.keys();
  }

  has(path: string): boolean {
    return this.items.has(path);
  }

  /** Changes whenever the file may have changed. */
  version(path: string): string | undefined {
    const item = this.items.get(path);
    return item?.names[item.files.indexOf(path)];
  }

  /** Where the data of each file lies or will lie. */
  places(): Record<string, string> {
    return Object.fromEntries([...this.items.keys()].map((path) => [path, cacheFile(this.version(path)!)]));
  }

  /** Where the file's data lies, which is made first if need be; null for what there isn't or can't be made. */
  async locate(path: string): Promise<string | null> {
    const item = this.items.get(path);
    return this.find(path) ?? (item && (await this.make(item)) ? this.find(path) : null);
  }

  read(path: string): Buffer | Promise<Buffer | null> {
    const file = this.find(path);
    return file ? readFileSync(file) : this.locate(path).then((made) => (made ? readFileSync(made) : null));
  }

  readNow(path: string): Buffer | null {
    return this.has(path) ? readFileSync(this.find(path) ?? makeNow(path)) : null;
  }

  /** Makes all that is missing, behind what is asked for, and prunes the cache. Answers how many items can't be made. */
  async makeAll(progress: (made: number, total: number) => void): Promise<number> {
    const all = [...new Set(this.items.values())];
    const missing = all.filter(({ names }) => !names.every((name) => existsSync(cacheFile(name))));
    let made = all.length - missing.length;
    let failed = 0;
    if (missing.length) progress(made, all.length);
    const fill = async ({ unit, index, files, names }: Item) => {
      const answer = await this.do(unit.source, { origin: unit.origin, make: index, file: files[0]!, names }, true);
      if ('error' in answer) failed++;
      progress(++made, all.length);
    };
    await Promise.all(missing.map(fill));
    prune(CACHE, undefined, new Set([...this.lists, ...all.flatMap(({ names }) => names)]));
    return failed;
  }

  /** Writes a file that has been made as players get it, with its pictures compressed. Answers whether that worked. */
  async copy(path: string, to: string): Promise<boolean> {
    return !('error' in (await this.do(path, { copy: this.version(path)!, to }, true)));
  }

  async close(): Promise<void> {
    (await this.workers)?.stop();
  }

  private find(path: string): string | null {
    const name = this.version(path);
    return name && existsSync(cacheFile(name)) ? cacheFile(name) : null;
  }

  private async list(steps: readonly { name: string; part: number; step: BuildStep }[]): Promise<void> {
    this.folders = [...new Set(steps.flatMap(({ step }) => foldersOf(step)))].sort();
    const { sources } = this;
    const plain: (() => void)[] = [];
    const listing = steps.map(async ({ name, part, step }) => {
      const code = () =>
        sources.hash([`${STEPS}/${name}.ts`], 'without' in step ? step.without : []) + (step.key ?? '');
      const origin = { step: name, part, paths: [] };
      if ('files' in step) {
        plain.push(() => this.addPlain({ origin, source: step.inputs[0] ?? `${STEPS}/${name}.ts` }, step, code));
      } else if ('folder' in step) {
        const modules = Object.entries(modulePaths(step.folder));
        await Promise.all(
          modules.map(([module, path]) =>
            this.addListed({ origin: { ...origin, name: module }, source: path }, code(), sources.hash([path]), []),
          ),
        );
      } else {
        await this.addListed(
          { origin, source: step.inputs[0]! },
          code(),
          sources.hash(step.inputs),
          step.without ?? [],
        );
      }
    });
    await Promise.all(listing);
    for (const add of plain) add();
  }

  /** Its key takes a while to compute, and is computed when it is needed. */
  private addPlain(unit: Unit, step: PlainStep, code: () => string): void {
    const paths = (step.after ?? []).flatMap((name) =>
      [...this.items].flatMap(([path, item]) => (item.unit.origin.step === name ? [path] : [])),
    );
    let names: string[] | undefined;
    const inputs = hasExample ? [...step.inputs, ...examplesOf(step.inputs)] : step.inputs;
    const key = () => hashOf([code(), this.sources.hash(inputs), ...paths].join());
    this.add({
      unit: { ...unit, origin: { ...unit.origin, paths } },
      index: 0,
      files: step.files,
      get names() {
        return (names ??= namesFor(step.files, key()));
      },
    });
  }

  private async addListed(unit: Unit, code: string, own: string, without: readonly string[]): Promise<void> {
    const name = `${hashOf(code + own + unit.origin.name)}.list.json`;
    this.lists.add(name);
    let list: readonly Listed[];
    if (existsSync(cacheFile(name))) {
      list = JSON.parse(readFileSync(cacheFile(name), 'utf8'));
    } else {
      const answer = await this.do(unit.source, { origin: unit.origin });
      // The fault has been reported. Go on without the files of this list.
      if (!('list' in answer && answer.list)) return;
      list = answer.list;
      store(name, JSON.stringify(list));
    }
    for (const [index, { files, key, sources }] of list.entries()) {
      const hash = hashOf(code + key + (sources ? this.sources.hash(sources, without) : ''));
      this.add({ unit, index, files, names: namesFor(files, hash) });
    }
  }

  private add(item: Item): void {
    for (const path of item.files) this.items.set(path, item);
  }

  private make(item: Item): Promise<boolean> {
    let running = this.asked.get(item);
    if (!running) {
      const { unit, index, files, names } = item;
      running = this.do(unit.source, { origin: unit.origin, make: index, file: files[0]!, names }).then((answer) => {
        const isMade = !('error' in answer);
        // Keep a failure, since another try would fail, too, but not that of a process that was killed.
        if (isMade || answer.isLost) this.asked.delete(item);
        return isMade;
      });
      this.asked.set(item, running);
    }
    return running;
  }

  /** `source` names it in messages. */
  private async do(source: string, job: Job, isBehind = false): Promise<Answer> {
    this.workers ??= bundleWorker(this.sources, this.folders).then((script) => new Workers(script, this.isGentle));
    const answer = await (await this.workers).do(job, isBehind);
    if (!('error' in answer)) return answer;
    if (answer.error !== DISK_FULL || !this.isDiskFull) console.error(`✗ ${source}: ${answer.error}`);
    this.isDiskFull ||= answer.error === DISK_FULL;
    return answer;
  }
}
