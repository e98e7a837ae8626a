import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join, posix } from 'node:path';
import { hashOf } from './cache';
import { ROOT } from './paths';

const ALIASES = { '@/': 'src/', '#content/': 'content/', '#server/': 'server/', '#test/': 'test/' };
/** Imports and re-exports that exist at run time: `import type` changes no result. */
const IMPORT = /^(?:import|export)\b(?! type\b)[^'";]*?\bfrom '([^']+)'|^import '([^']+)'|\bimport\('([^']+)'\)/gm;

interface Source {
  hash: string;
  imports: string[];
}

/** Hashes of source files together with all that they import. Paths count from the root; each file is read once. */
export class Sources {
  private readonly read = new Map<string, Source>();

  constructor(private readonly root = ROOT) {}

  /** `paths` are files or folders. Files in `without` are left out, with what only they import. */
  hash(paths: readonly string[], without: readonly string[] = []): string {
    const found = new Set(paths.flatMap((path) => this.filesIn(path)));
    for (const file of found) {
      for (const imported of this.source(file).imports) if (!without.includes(imported)) found.add(imported);
    }
    return hashOf(
      [...found]
        .sort()
        .map((file) => `${file} ${this.source(file).hash}`)
        .join('\n'),
    );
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
      source = { hash: hashOf(data), imports: names.flatMap((name) => this.resolve(file, name) ?? []) };
      this.read.set(file, source);
    }
    return source;
  }

  /** Undefined for packages. */
  private resolve(from: string, name: string): string | undefined {
    const alias = Object.entries(ALIASES).find(([prefix]) => name.startsWith(prefix));
    if (!alias && !name.startsWith('.')) return undefined;
    const path = alias ? name.replace(...alias) : posix.join(posix.dirname(from), name);
    return [`${path}.ts`, `${path}/index.ts`, path].find(
      (file) => this.read.has(file) || statSync(join(this.root, file), { throwIfNoEntry: false })?.isFile(),
    );
  }
}
