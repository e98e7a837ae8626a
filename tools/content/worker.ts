import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { cacheFile, hashOf, once, store } from './cache';
import type { BuildStep, Context, Item } from './step';

/** Runs in processes of its own, from a bundle of all steps and sources (see `bundle.ts`): lists and makes content. */

type Load = () => Promise<unknown>;

export interface Code {
  /** By name. */
  steps: Readonly<Record<string, Load>>;
  /** Modules by folder and name. */
  folders: Readonly<Record<string, Readonly<Record<string, { path: string; load: Load }>>>>;
}

/** Where items come from: a step, and for the step of a folder the name of a module. */
export interface Origin {
  step: string;
  /** The step's place in its file. */
  part: number;
  name?: string;
  paths: readonly string[];
}

/** What a list tells about an item. */
export interface Listed {
  files: readonly string[];
  key: string;
  sources?: readonly string[];
}

/** A list, an item with the names of its files in the cache, or a copy of a file for players. */
export type Job = { origin: Origin } | MakeJob | CopyJob;
export interface MakeJob {
  origin: Origin;
  /** Its place in the list, and its first file: the list may have changed since it was asked for. */
  make: number;
  file: string;
  names: readonly string[];
}
export interface CopyJob {
  copy: string;
  to: string;
}
/** An answer is lost when the process has ended before it. */
export type Answer = { list?: Listed[] } | { error: string; isLost?: true };
/** The error of whatever is made from then on. */
export const DISK_FULL = 'The disk is full';

/** Lists hold what they were made from, so only the last ones are kept. */
const MOST_LISTS = 4;

export function work({ steps, folders }: Code): void {
  const lists = new Map<string, Promise<readonly Item[]>>();

  async function list({ step, part, name, paths }: Origin): Promise<readonly Item[]> {
    const { default: given } = (await steps[step]!()) as { default: BuildStep | readonly BuildStep[] };
    const own = [given].flat()[part] as BuildStep;
    const context: Context = {
      paths,
      async modules<T>(folder: string) {
        const found: Record<string, T> = {};
        for (const [key, { load }] of Object.entries(folders[folder]!)) found[key] = (await load()) as T;
        return found;
      },
    };
    if ('files' in own) return [{ files: own.files, make: () => own.make(context) }];
    if (!('folder' in own)) return own.list(context);
    const { path, load } = folders[own.folder]![name!]!;
    return own.list(await load(), name!, path);
  }

  function itemsOf(origin: Origin): Promise<readonly Item[]> {
    const id = `${origin.step} ${origin.part} ${origin.name}`;
    const items = lists.get(id) ?? list(origin);
    lists.delete(id);
    lists.set(id, items);
    if (lists.size > MOST_LISTS) lists.delete(lists.keys().next().value!);
    return items;
  }

  async function make(item: Item, names: readonly string[]): Promise<void> {
    const isDone = () => names.every((name) => existsSync(cacheFile(name)));
    await once(names[0]!, isDone, async () => {
      const made = await item.make();
      for (const [i, path] of item.files.entries()) {
        const data = made[path];
        if (data === undefined) throw new Error(`${path} was announced, but not made`);
        store(names[i]!, typeof data === 'string' || data instanceof Uint8Array ? data : JSON.stringify(data));
      }
    });
  }

  async function copy({ copy: name, to }: CopyJob): Promise<void> {
    const data = readFileSync(cacheFile(name));
    mkdirSync(dirname(to), { recursive: true });
    writeFileSync(to, /\.(png|jpg)$/.test(name) ? await (await import('./compress')).compress(data) : data);
  }

  async function answer(job: Job): Promise<Answer> {
    try {
      if ('copy' in job) {
        await copy(job);
        return {};
      }
      const items = await itemsOf(job.origin);
      if (!('make' in job)) {
        return {
          list: items.map(({ files, key, sources }) => ({ files, key: hashOf(JSON.stringify(key ?? 0)), sources })),
        };
      }
      const isIt = (item: Item | undefined) => item?.files[0] === job.file;
      const item = isIt(items[job.make]) ? items[job.make] : items.find(isIt);
      if (!item) throw new Error(`${job.file} is no longer made`);
      await make(item, job.names);
      return {};
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOSPC') return { error: DISK_FULL };
      return { error: error instanceof Error ? (error.stack ?? error.message) : String(error) };
    }
  }

  // The program that has asked may have ended meanwhile: that is no error.
  process.on('message', async (job: Job) => process.send!(await answer(job), () => {}));
  // It ends with the program that has started it, also when the terminal interrupts both.
  process.on('disconnect', () => process.exit());
  process.on('SIGINT', () => {});
}
