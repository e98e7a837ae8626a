import { existsSync, openSync, readFileSync, readSync, renameSync, writeFileSync } from 'node:fs';
import vm from 'node:vm';
import { afterAll } from 'vitest';

/**
 * Most test files load the whole client, more than two thousand modules, each in a process of its own. When all of them
 * were asked of the main process and compiled each time, that process could hardly serve two at once. So the test files
 * of a run share a pack: the code of the modules, and what the engine has compiled of it. `MODULE_PACK` names its file,
 * which belongs to one run: sources don't change meanwhile. Whoever has loaded many others writes it anew.
 */

/** What the main process answers: the code lies in the file `tmp`, with its source map. */
interface Module {
  id: string;
  url: string;
  file: string | null;
  tmp: string;
  invalidate: boolean;
  cached?: true;
  code?: string;
}

/** The parts of the test runner's state that are used here. */
interface Worker {
  rpc: { fetch(address: string, ...rest: unknown[]): Promise<Module> };
  evaluatedModules: {
    getModuleById(id: string): { meta?: Partial<Module> } | undefined;
    getModuleSourceMapById(id: string): unknown;
  };
}

interface Entry {
  /** What importers ask for. */
  address: string;
  module: Module;
  /** Place and length of its code in the pack; the compiled code follows. */
  at: number;
  length: number;
  compiled: number;
}

/** As many modules are worth a new pack. */
const MANY = 200;
const MAP = '\n//# sourceMappingSource=';
/** The runner puts each module into a function. */
const FUNCTION_END = '\n}}';

const withoutMap = (code: string): string => {
  const end = code.lastIndexOf(MAP);
  return end < 0 ? code : code.slice(0, end);
};

/** The entries of a pack and a way to read their bytes. The first eight bytes say how long the list is. */
function openPack(path: string): { entries: readonly Entry[]; read(at: number, length: number): Buffer } {
  if (!existsSync(path)) return { entries: [], read: () => Buffer.alloc(0) };
  const file = openSync(path, 'r');
  const read = (at: number, length: number) => {
    const bytes = Buffer.allocUnsafe(length);
    readSync(file, bytes, 0, length, at);
    return bytes;
  };
  const length = Number(read(0, 8).readBigUInt64LE());
  const start = 8 + length;
  return { entries: JSON.parse(read(8, length).toString()), read: (at, size) => read(start + at, size) };
}

type Rpc = Worker['rpc'];

declare global {
  /** Lets a test file's process take modules from the pack; each of its test files begins with another `rpc`. */
  var throughPack: ((rpc: Rpc) => Rpc) | undefined;
}

function sharePack(path: string, modules: Worker['evaluatedModules']): (rpc: Rpc) => Rpc {
  const { entries, read } = openPack(path);
  const packed = new Map(entries.map((entry) => [entry.address, entry]));
  const compiled = new Map<string, Buffer>();
  const added = new Map<string, Module>();

  const fetch = async (rpc: Rpc, address: string, ...rest: unknown[]): Promise<Module> => {
    const entry = packed.get(address);
    if (entry) {
      const bytes = read(entry.at, entry.length + entry.compiled);
      compiled.set(entry.module.id, bytes.subarray(entry.length));
      return { ...entry.module, code: bytes.toString('utf8', 0, entry.length) };
    }
    const module = await rpc.fetch(address, ...rest);
    // What other addresses mean depends on the importer.
    if (module.cached && /^(\/|file:)/.test(address)) added.set(address, module);
    return module;
  };

  // Only errors ask for source maps, which the pack doesn't hold.
  const mapOf = modules.getModuleSourceMapById.bind(modules);
  modules.getModuleSourceMapById = (id) => {
    const meta = modules.getModuleById(id)?.meta;
    if (meta?.tmp && !meta.cached) Object.assign(meta, { code: readFileSync(meta.tmp, 'utf8'), cached: true });
    return mapOf(id);
  };

  const scripts = new Map<string, vm.Script>();
  const run = vm.runInThisContext;
  const runModule: typeof run = (code, options) => {
    const id = typeof options === 'object' ? options.filename : undefined;
    if (!id || !code.endsWith(FUNCTION_END)) return run(code, options);
    let script = scripts.get(id);
    if (!script) {
      const source = code.includes(MAP) ? withoutMap(code) + FUNCTION_END : code;
      script = new vm.Script(source, { ...(options as vm.ScriptOptions), cachedData: compiled.get(id) });
      compiled.delete(id);
      scripts.set(id, script);
    }
    return script.runInThisContext();
  };
  Object.assign(vm, { runInThisContext: runModule });

  afterAll(() => {
    if (added.size < MANY) return;
    const parts: Buffer[] = [];
    let end = 0;
    const add = (address: string, module: Module, code: Buffer, data: Buffer): Entry => {
      const at = end;
      parts.push(code, data);
      end += code.length + data.length;
      return { address, module, at, length: code.length, compiled: data.length };
    };
    const all = entries.map(({ address, module, at, length, compiled }) =>
      add(address, module, read(at, length), read(at + length, compiled)),
    );
    for (const [address, { cached: _, ...found }] of added) {
      // Whoever asks for a new module is told to forget an older one: under a second address it would run twice.
      const module = { ...found, invalidate: false };
      const data = scripts.get(module.id)?.createCachedData();
      if (data) all.push(add(address, module, Buffer.from(withoutMap(readFileSync(module.tmp, 'utf8'))), data));
    }
    const list = Buffer.from(JSON.stringify(all));
    const length = Buffer.alloc(8);
    length.writeBigUInt64LE(BigInt(list.length));
    // Others may be reading the old one.
    const next = `${path}.${process.pid}`;
    writeFileSync(next, Buffer.concat([length, list, ...parts]));
    renameSync(next, path);
  });

  return (rpc) =>
    new Proxy(rpc, {
      get: (target, name) =>
        name === 'fetch' ? (...args: Parameters<Rpc['fetch']>) => fetch(rpc, ...args) : Reflect.get(target, name),
    });
}

if (process.env.MODULE_PACK) {
  const worker = (globalThis as unknown as { __vitest_worker__: Worker }).__vitest_worker__;
  globalThis.throughPack ??= sharePack(process.env.MODULE_PACK, worker.evaluatedModules);
  worker.rpc = globalThis.throughPack(worker.rpc);
}
