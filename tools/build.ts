import { cpSync } from 'node:fs';
import { buildClient } from './bundles';
import { buildContent, OUT } from './content/build';

await buildContent();
await buildClient('dist');
cpSync(OUT, 'dist', { recursive: true });
console.log('The client lies in dist/; dist/settings.js names its servers.');
