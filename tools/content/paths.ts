import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('../..', import.meta.url));
/** Results by the hash of their inputs. Several checkouts may share the folder, and it may be deleted at any time. */
export const CACHE = join(ROOT, '.cache/content');
