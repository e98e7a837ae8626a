import { copyFileSync } from 'node:fs';
import { build } from 'vite';
import { buildContent } from './content/build';

await buildContent();
await build({ logLevel: 'warn' });
copyFileSync('settings.js', 'dist/settings.js');
console.log('The client lies in dist/; dist/settings.js names its servers.');
