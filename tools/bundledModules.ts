import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { build, type Plugin } from 'vite';
import { leaveOut } from './bundles';
import { SCRIPTS } from './pages';

/** How tests bring a module into a page: "import('/test/kit/screen.ts')". */
const IMPORT = /\bimport\('\/([^'$]+\.ts)'\)/g;

const LAUNCH = 'src/boot/page/launch.ts';
const SHELL = 'content/shell/index.ts';

/** The modules that begin a page, and those that the files in `folder` import into one. */
function entries(folder: string): Record<string, string> {
  const paths = readdirSync(folder).flatMap((file) =>
    [...readFileSync(join(folder, file), 'utf8').matchAll(IMPORT)].map(([, path]) => path!),
  );
  const scripts = Object.values(SCRIPTS).map((path) => path.slice(1));
  return Object.fromEntries([LAUNCH, SHELL, ...scripts, ...paths].map((path) => [path, path]));
}

/**
 * Serves the sources in few files. One by one, the two thousand modules of a page cost the browser and the development
 * server more than all that the page does then.
 */
export async function bundledModules(folder: string): Promise<Plugin> {
  const result = await build({
    logLevel: 'error',
    mode: 'development',
    // Tests see whether the client really does without.
    plugins: [leaveOut],
    build: {
      write: false,
      minify: false,
      modulePreload: false,
      rollupOptions: {
        input: entries(folder),
        preserveEntrySignatures: 'allow-extension',
        output: {
          entryFileNames: '[name]',
          chunkFileNames: 'bundled/[name]-[hash].js',
          minifyInternalExports: false,
          strictExecutionOrder: true,
          codeSplitting: { groups: [{ name: 'modules' }] },
        },
      },
    },
  });
  const { output } = result as { output: { fileName: string; code: string }[] };
  const files = new Map(output.map(({ fileName, code }) => [`/${fileName}`, code]));
  return {
    name: 'bundled-modules',
    configureServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        const code = files.get(request.url!.split('?', 1)[0]!);
        if (code === undefined) next();
        else response.setHeader('content-type', 'text/javascript').end(code);
      });
    },
  };
}
