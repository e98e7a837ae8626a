/*
 * Takes an actor through all steps to its skeleton, atlas description and picture. Scale and
 * offset are worked into the actor first, so that drawing, packing and bone data share one set of
 * coordinates. The same cutouts then feed both the atlas and the skeleton, which keeps their names
 * and sizes in step.
 */
import type { Actor, Motion, Pose, Turn } from '#content/skeletons/kit/rig';
import { toBinary } from './binary';
import { type Cutout, cutOut, pack } from './picture';
import { toEditorData } from './skeleton';

export interface SkeletonFiles {
  ske: Uint8Array;
  tex: object;
  png: Uint8Array;
}

/** Draws the parts of an actor into one atlas and writes its bones and motions. */
export async function buildSkeleton(source: Actor): Promise<SkeletonFiles> {
  const actor = inItsSize(source);
  const cutouts = new Map<string, Cutout>();
  const drawings = actor.parts.flatMap((part) => Object.entries(part.art));
  // Rendered side by side, kept in their order.
  const cut = drawings.map(([name, art]) => (art ? cutOut(name, art, actor.density) : null));
  // Empty art and drawings with nothing to see give null and get no place in the atlas; the
  // skeleton still lists their names.
  for (const cutout of await Promise.all(cut)) if (cutout) cutouts.set(cutout.name, cutout);
  const { width, height, png, at } = await pack([...cutouts.values()]);
  const tex = {
    name: actor.name,
    imagePath: `${actor.name}_tex.png`,
    width,
    height,
    scale: actor.density,
    SubTexture: [...cutouts.values()].map((cutout) => {
      const [x, y] = at.get(cutout.name)!;
      return { name: cutout.name, x, y, width: cutout.width, height: cutout.height };
    }),
  };
  return { ske: toBinary(toEditorData(actor, cutouts), actor.also), tex, png };
}

/** Drawings, joints and ways brought to the size and place that the actor has on the stage. */
function inItsSize(actor: Actor): Actor {
  const { scale = 1, offset: [left, top] = [0, 0] } = actor;
  if (scale === 1 && !left && !top) return actor;
  // With scale 2 and offset [10, 5], the point [3, 4] moves to [16, 13].
  const point = (at: readonly [number, number]) => [at[0] * scale + left, at[1] * scale + top] as const;
  // A bare number stays as it is. Otherwise x and y are scaled but not shifted, and an absent one
  // becomes 0.
  const turn = (one: Turn): Turn =>
    typeof one === 'number' ? one : { ...one, x: (one.x ?? 0) * scale, y: (one.y ?? 0) * scale };
  const motion = (one: Motion): Motion => ({
    ...one,
    pose: (t, frame): Pose => map(one.pose(t, frame), turn),
  });
  // Scale and offset are reset along with the change, so a second pass would return the actor
  // untouched.
  return {
    ...actor,
    scale: 1,
    offset: [0, 0],
    bones: map(actor.bones, (bone) => ({ ...bone, at: point(bone.at), ...(bone.tip && { tip: point(bone.tip) }) })),
    parts: actor.parts.map((part) => ({
      ...part,
      art: map(part.art, (art) => art && `<g transform="translate(${left} ${top}) scale(${scale})">${art}</g>`),
    })),
    motions: map(actor.motions, motion),
  };
}

function map<T, R>(record: Readonly<Record<string, T>>, change: (value: T) => R): Record<string, R> {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));
}
