import { SourceMap } from 'node:module';
import { build } from 'vite';
import type { Pages } from '#server/listen';

/** The client with all its screens and the page's side of `npm run shot`, in a few files that load in a moment. */
export interface Studio {
  pages: Pages;
  /** A stack trace of the page with the places in the sources. */
  toSources(stack: string): string;
}

interface Output {
  fileName: string;
  code?: string;
  source?: string | Uint8Array;
}

export async function buildStudio(): Promise<Studio> {
  const built = await build({
    mode: 'development',
    logLevel: 'warn',
    publicDir: false,
    build: {
      write: false,
      minify: false,
      sourcemap: true,
      modulePreload: false,
      chunkSizeWarningLimit: 100_000,
      rollupOptions: {
        input: { studio: 'test/audit/studio.ts' },
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: '[name].js', chunkFileNames: '[name]-[hash].js' },
      },
    },
  });
  const files = new Map(
    (built as { output: Output[] }).output.map(({ fileName, code, source }) => [fileName, code ?? source!]),
  );
  return {
    pages: (path) => files.get(path) ?? null,
    toSources: (stack) =>
      stack.replace(/\(?http:\/\/[^)\s]*\/([\w-]+\.js):(\d+):(\d+)\)?/g, (place, file, line, column) => {
        const map = files.get(`${file}.map`);
        if (!map) return place;
        const found = new SourceMap(JSON.parse(String(map))).findEntry(Number(line) - 1, Number(column) - 1);
        return 'originalSource' in found
          ? `${found.originalSource.replace(/^[./]+/, '')}:${found.originalLine + 1}`
          : place;
      }),
  };
}
