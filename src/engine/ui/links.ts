import type { NodeDef } from './schema';
import type { UIObject } from './UIObject';
import type { UIPackage } from './UIPackage';

/**
 * What the basic classes need of those that derive from them, handed over when those are loaded: importing them here
 * would close a circle.
 */
export const links: {
  /** The object that windows lie on, or null while no window class is loaded. */
  root: () => UIObject | null;
  build: (node: NodeDef, owner: UIPackage) => UIObject;
} = {
  root: () => null,
  build: () => {
    throw new Error('No UI package is loaded');
  },
};
