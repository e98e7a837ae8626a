import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { deflateRawSync } from 'node:zlib';
import { build, type Plugin, type UserConfig } from 'vite';
import { LAUNCH_SCRIPT, launchPage, pageNames, SCRIPTS, SHELL_SCRIPT } from './pages';

/**
 * The client as an operator gets it: the launch pages with their script, the engine bundle (plain and compressed) and the
 * game module. All are classic scripts, since apps open the page from a file, where modules don't load; and
 * either can be fetched from anywhere, from memory too.
 */

/** Where the scripts find what the others hand out. */
const SHARED = 'globalThis.clientScripts';

/**
 * Parts of the drawing package that it links to itself and the client does without: it draws with WebGL alone, touches go
 * through the stage's own pipeline, files through its resource manager, and no scripts come late.
 */
const UNUSED: Readonly<Record<string, string>> = {
  'events/EventSystem': "export class EventSystem { static defaultEventMode = 'passive'; }",
  'spritesheet/init': '',
  'scene/graphics/shared/svg/SVGParser': 'export const SVGParser = () => {};',
  'scene/graphics/shared/svg/parseSVGPath': 'export const parseSVGPath = () => {};',
  'scene/text/canvas/utils/measureTaggedText':
    'export const measureTaggedText = null, tokenizeTaggedRuns = null, wordWrapTaggedLines = null;',
  'rendering/renderers/canvas/utils/canvasUtils': 'export const canvasUtils = {};',
  'rendering/renderers/gpu/GpuUboSystem': 'export class GpuUboSystem {}',
  'rendering/renderers/gpu/shader/GpuProgram':
    'const none = { structsAndGroups: { groups: [] }, destroy() {} }; export const GpuProgram = { from: () => none };',
};

/** What the package would plug in for touches, videos and renderers other than WebGL's. */
const PLUGS = /\b(EventSystem|VideoSource|Gpu\w+|Canvas(?!Text|Source)\w+),?/g;

export const leaveOut: Plugin = {
  name: 'leave-out',
  transform(code, id) {
    const part = /pixi\.js\/lib\/(.+)\.mjs/.exec(id)?.[1] ?? '';
    const map = { mappings: '' } as const;
    if (part in UNUSED) return { code: UNUSED[part]!, map };
    if (part.endsWith('.wgsl')) return { code: "export default '';", map };
    if (part.endsWith('/init'))
      return { code: code.replace(/extensions\.add\([^)]*/g, (list) => list.replace(PLUGS, '')), map };
    if (/^environment-\w+\/\w+Ext$/.test(part)) return { code: code.replace(/await import\([^)]*\);/, ''), map };
    return null;
  },
};

const base: UserConfig = { logLevel: 'warn', publicDir: false };

const LICENSES = 'licenses.md';

/** The build lists the packages with their license files. This adds a notice that stands in a source, and the credits. */
function completeLicenses(file: string): void {
  const skeletons = '@cocos/dragonbones-js';
  const source = readFileSync(`node_modules/${skeletons}/out/dragonBones.js`, 'utf8');
  const notice = /The MIT License.+?(?=\s+\*\/)/s.exec(source)![0].replace(/^ \* ?/gm, '');
  const credits = readFileSync('README.md', 'utf8').split(/^## Credits$/m)[1]!;
  const packages = readFileSync(file, 'utf8').replace(new RegExp(`^## ${skeletons} .*`, 'm'), `$&\n\n${notice}`);
  writeFileSync(file, `${packages}\n## Pictures and letters${credits}`);
}

async function buildScripts(outDir: string, sourcemap: boolean): Promise<void> {
  const input = Object.entries(SCRIPTS).map(([name, source]) => [name.replace('.min.js', ''), source.slice(1)]);
  await build({
    ...base,
    plugins: [leaveOut],
    // Without its half for sounds that have a place in space.
    resolve: { alias: { howler: 'howler/dist/howler.core.min.js' } },
    build: {
      outDir,
      emptyOutDir: true,
      sourcemap,
      modulePreload: false,
      license: { fileName: LICENSES },
      chunkSizeWarningLimit: 10_000,
      rollupOptions: {
        input: Object.fromEntries(input),
        output: {
          format: 'cjs',
          entryFileNames: '[name].min.js',
          // A script may come newer than the other: they find each other's parts by name.
          minifyInternalExports: false,
          banner: ({ fileName }) =>
            `(()=>{const all=${SHARED}??={},exports=all[${JSON.stringify(`./${fileName}`)}]={},require=n=>all[n];`,
          footer: '})();',
        },
      },
    },
  });
}

/** A script that runs by itself, as text. */
async function scriptText(input: string, sourcemap: boolean): Promise<string> {
  const result = await build({
    ...base,
    build: { write: false, sourcemap: sourcemap && 'inline', rollupOptions: { input, output: { format: 'iife' } } },
  });
  return (result as { output: { code: string }[] }).output[0]!.code;
}

/** `forSample` adds source maps, and the stand-in for the shell of an app. */
export async function buildClient(outDir: string, forSample = false): Promise<void> {
  const [script, shell] = await Promise.all([
    scriptText('src/boot/page/launch.ts', forSample),
    forSample ? scriptText('content/shell/index.ts', true) : null,
    buildScripts(outDir, forSample),
  ]);
  writeFileSync(`${outDir}/${LAUNCH_SCRIPT}`, script);
  if (shell) writeFileSync(`${outDir}/${SHELL_SCRIPT}`, shell);
  const bundle = readFileSync(`${outDir}/merger.min.js`);
  writeFileSync(
    `${outDir}/merger.bin`,
    Buffer.concat([Buffer.from([0x78, 0xda]), deflateRawSync(bundle, { level: 9 })]),
  );
  for (const name of pageNames) {
    const page = launchPage(name)!.replace(/type="module" src="[^"]*"/, `src="${LAUNCH_SCRIPT}"`);
    writeFileSync(`${outDir}/${name}.html`, page.replace(' vite-ignore', ''));
  }
  copyFileSync('settings.js', `${outDir}/settings.js`);
  completeLicenses(`${outDir}/${LICENSES}`);
}
