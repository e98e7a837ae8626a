import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join, posix } from 'node:path';
import { hashOf } from './cache';
import { ROOT } from './paths';

const ALIASES = { '@/': 'src/', '#content/': 'content/', '#server/': 'server/', '#test/': 'test/' };
/** Imports and re-exports that exist at run time: `import type` changes no result. */
const IMPORT = /^(?:import|export)\b(?! type\b)[^'";]*?\bfrom '([^']+)'|^import '([^']+)'|\bimport\('([^']+)'\)/gm;
const PACKAGE = /^(?:@[^/]+\/)?[^/]+/;

interface Source {
  data: Buffer;
  hash: string;
  imports: string[];
}

/**
 * Source files as they are at one moment, and hashes of them together with all that they import; of a package its
 * version counts. Paths count from the root; each file is read once.
 */
export class Sources {
  private readonly read = new Map<string, Source>();

  constructor(private readonly root = ROOT) {}

  /** `paths` are files or folders. Files in `without` are left out, with what only they import. */
  hash(paths: readonly string[], without: readonly string[] = []): string {
    const found = this.closure(paths, without);
    return hashOf([...found].map((file) => `${file} ${this.source(file).hash}`).join('\n'));
  }

  /** The files and folders with all that they import, sorted. */
  closure(paths: readonly string[], without: readonly string[] = []): string[] {
    const found = new Set(paths.flatMap((path) => this.filesIn(path)).filter((file) => !without.includes(file)));
    for (const file of found) {
      for (const imported of this.source(file).imports) if (!without.includes(imported)) found.add(imported);
    }
    return [...found].sort();
  }

  data(file: string): Buffer {
    return this.source(file).data;
  }

  private filesIn(path: string): string[] {
    const at = join(this.root, path);
    if (!existsSync(at) || path.endsWith('.test.ts')) return [];
    return statSync(at).isFile() ? [path] : readdirSync(at).flatMap((name) => this.filesIn(`${path}/${name}`));
  }

  private source(file: string): Source {
    let source = this.read.get(file);
    if (!source) {
      const data = readFileSync(join(this.root, file));
      const names = file.endsWith('.ts') ? [...String(data).matchAll(IMPORT)].map((m) => m[1] ?? m[2] ?? m[3]!) : [];
      source = { data, hash: hashOf(data), imports: names.flatMap((name) => this.resolve(file, name) ?? []) };
      this.read.set(file, source);
    }
    return source;
  }

  /** Undefined for what belongs to Node.js. */
  private resolve(from: string, name: string): string | undefined {
    const alias = Object.entries(ALIASES).find(([prefix]) => name.startsWith(prefix));
    const isPackage = !alias && !name.startsWith('.');
    const path = alias ? name.replace(...alias) : posix.join(posix.dirname(from), name);
    const files = isPackage
      ? [`node_modules/${PACKAGE.exec(name)}/package.json`]
      : [`${path}.ts`, `${path}/index.ts`, path];
    return files.find(
      (file) => this.read.has(file) || statSync(join(this.root, file), { throwIfNoEntry: false })?.isFile(),
    );
  }
}
