import type { Actor } from '#content/skeletons/kit/rig';
import { buildSkeleton, type SkeletonFiles } from './build';

/** One actor to be built: the file of `content/skeletons` that has it, and its place in that file's list. */
export interface Order {
  file: string;
  index: number;
}

export default async function build({ file, index }: Order): Promise<SkeletonFiles> {
  const actors = (await import(`../../../content/skeletons/${file}.ts`)) as { default: readonly Actor[] };
  return buildSkeleton(actors.default[index]!);
}
