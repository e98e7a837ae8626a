/*
 * Turns a motion into the local turn, shift and scale of each bone for each frame. A frame starts
 * from its pose, from which `place` works out where the bones are; then `reach` bends the limbs
 * towards their goals, and `swing` lets chains trail behind. Both change the locals and bring the
 * worlds up to date for whatever comes next. The particles live on from frame to frame, so frames
 * have to be played in order. An actor must list parents before their children, since `place`
 * looks up the parent's world as it goes.
 */
import type { Actor, Chain, Limb, Motion, Turn } from '#content/skeletons/kit/rig';

/** What one bone does in one frame, relative to its rest. */
export interface Local {
  r: number;
  x: number;
  y: number;
  sx: number;
  sy: number;
}

/**
 * A matrix and an origin: a point x, y of the bone lies at a·x + c·y + x of the origin, and b·x +
 * d·y + y of the origin.
 */
interface World {
  a: number;
  b: number;
  c: number;
  d: number;
  x: number;
  y: number;
  /** Radians, without scale. */
  turn: number;
}

const RAD = Math.PI / 180;
const STEPS = 3;

/**
 * Speed isn't stored: it is the way from the previous position to the present one.
 */
interface Particle {
  x: number;
  y: number;
  fromX: number;
  fromY: number;
}

/** Plays a motion frame by frame: joints, limbs that reach for their goals, and all that swings after them. */
export function bake(actor: Actor, motion: Motion): Record<string, Local>[] {
  const names = Object.keys(actor.bones);
  const particles = new Map<string, Particle>();
  const frames: Record<string, Local>[] = [];
  // What swings has to settle first: loops until they repeat themselves, others in their first pose.
  const warmUp = motion.loop ? motion.frames * 3 : 45;
  for (let i = -warmUp; i <= motion.frames; i++) {
    // The second remainder keeps negative frames in range: in a loop of 20, frame -1 plays as 19.
    // Other motions hold frame 0 until the warm-up is over.
    const frame = motion.loop ? ((i % motion.frames) + motion.frames) % motion.frames : Math.max(0, i);
    const locals = poseOf(actor, motion, frame);
    const worlds = place(actor, names, locals);
    for (const limb of Object.entries(actor.limbs ?? {})) reach(actor, names, locals, worlds, limb, motion, frame);
    for (const chain of actor.chains ?? []) swing(actor, names, locals, worlds, chain, particles);
    if (i >= 0) frames.push(locals);
  }
  // The particles may still differ a little after a full round, so the last frame is replaced by
  // the first to close the loop without a jump.
  if (motion.loop) frames[motion.frames] = frames[0]!;
  return frames;
}

function turnOf(turn: Turn | undefined): Local {
  const given = typeof turn === 'number' ? { r: turn } : (turn ?? {});
  return { r: 0, x: 0, y: 0, sx: 1, sy: 1, ...given };
}

function poseOf(actor: Actor, motion: Motion, frame: number): Record<string, Local> {
  const pose = motion.pose(frame / motion.frames, frame);
  // A pose may name limbs as well as bones, as goals for `reach`. Any other name throws, so that a
  // typing error doesn't go unnoticed.
  for (const name of Object.keys(pose)) {
    if (!(name in actor.bones) && !(name in (actor.limbs ?? {})))
      throw new Error(`${actor.name} has no bone "${name}"`);
  }
  return Object.fromEntries(Object.keys(actor.bones).map((name) => [name, turnOf(pose[name])]));
}

function place(actor: Actor, names: readonly string[], locals: Readonly<Record<string, Local>>): Map<string, World> {
  const worlds = new Map<string, World>();
  for (const name of names) worlds.set(name, worldOf(actor, name, locals[name]!, worlds));
  return worlds;
}

function worldOf(actor: Actor, name: string, local: Local, worlds: ReadonlyMap<string, World>): World {
  const bone = actor.bones[name]!;
  const parent = bone.parent ? worlds.get(bone.parent)! : { a: 1, b: 0, c: 0, d: 1, x: 0, y: 0, turn: 0 };
  const origin = bone.parent ? actor.bones[bone.parent]!.at : [0, 0];
  // Bones give their rest position in the actor's space, hence the difference from the parent's.
  // With a parent at 0, 0 turned by 90°, a child resting at 10, 0 gets to 0, 10.
  const x = bone.at[0] - origin[0]! + local.x;
  const y = bone.at[1] - origin[1]! + local.y;
  const [cos, sin] = [Math.cos(local.r * RAD), Math.sin(local.r * RAD)];
  return {
    a: (parent.a * cos + parent.c * sin) * local.sx,
    b: (parent.b * cos + parent.d * sin) * local.sx,
    c: (parent.c * cos - parent.a * sin) * local.sy,
    d: (parent.d * cos - parent.b * sin) * local.sy,
    x: parent.a * x + parent.c * y + parent.x,
    y: parent.b * x + parent.d * y + parent.y,
    turn: parent.turn + local.r * RAD,
  };
}

/** Turns both bones of a limb so that its end gets to the goal, as far as it can. */
function reach(
  actor: Actor,
  names: readonly string[],
  locals: Record<string, Local>,
  worlds: Map<string, World>,
  [name, limb]: readonly [string, Limb],
  motion: Motion,
  frame: number,
): void {
  const goal = motion.pose(frame / motion.frames, frame)[name];
  if (goal === undefined) return;
  const { x, y, r } = turnOf(goal);
  const [upper, lower, end] = limb.bones;
  const joint = (bone: string) => actor.bones[bone]!.at;
  const from = worlds.get(upper)!;
  // A goal's x and y are an offset from where the limb's end rests, not from where the pose has
  // put it.
  const [targetX, targetY] = [joint(end)[0] + x, joint(end)[1] + y];
  const length = (a: string, b: string) => Math.hypot(joint(b)[0] - joint(a)[0], joint(b)[1] - joint(a)[1]);
  const rest = (a: string, b: string) => Math.atan2(joint(b)[1] - joint(a)[1], joint(b)[0] - joint(a)[0]);
  const [one, two] = [length(upper, lower), length(lower, end)];
  // A goal out of reach is approached along the same line. Stopping just short of full length
  // keeps a slight bend: two bones of 50 reach 99.9.
  const distance = Math.min(Math.hypot(targetX - from.x, targetY - from.y), (one + two) * 0.999);
  const towards = Math.atan2(targetY - from.y, targetX - from.x);
  // The law of cosines gives the angle at the upper joint: bones of 50 and 50 with a goal 50 away
  // make 60°. For lengths 50 and 30 and a distance of 10 the fraction is 1.7, which without the
  // clamp would turn into NaN.
  const inner = Math.acos(
    Math.max(-1, Math.min(1, (one * one + distance * distance - two * two) / (2 * one * distance))),
  );
  const first = towards - limb.bend * inner;
  const middleX = from.x + Math.cos(first) * one;
  const middleY = from.y + Math.sin(first) * one;
  const reachX = from.x + Math.cos(towards) * distance;
  const reachY = from.y + Math.sin(towards) * distance;
  const second = Math.atan2(reachY - middleY, reachX - middleX);
  // The upper bone of a limb needs a parent, as its turn is stored relative to that.
  const parentTurn = worlds.get(actor.bones[upper]!.parent!)!.turn;
  const upperTurn = first - rest(upper, lower);
  const lowerTurn = second - rest(lower, end);
  // Turns in space become local ones by taking off the parent's: with 10° for the parent, 30° for
  // the upper bone and 75° for the lower, the locals are 20° and 45°. The end takes off the 75° as
  // well, so its own r holds however the limb bends.
  locals[upper]!.r = near((upperTurn - parentTurn) / RAD);
  locals[lower]!.r = near((lowerTurn - upperTurn) / RAD);
  locals[end]!.r = near(r - lowerTurn / RAD);
  for (const [key, world] of place(actor, names, locals)) worlds.set(key, world);
}

/** The same angle between -180 and 180. */
const near = (degrees: number): number => degrees - Math.round(degrees / 360) * 360;

function swing(
  actor: Actor,
  names: readonly string[],
  locals: Record<string, Local>,
  worlds: Map<string, World>,
  chain: Chain,
  particles: Map<string, Particle>,
): void {
  // Both values are spread over the steps so that together they have the strength given for a
  // frame: a pull of 0.488 becomes 0.2 a step, as 0.8 cubed leaves 0.512.
  const follow = chain.swing ** (1 / STEPS);
  const pull = 1 - (1 - chain.pull) ** (1 / STEPS);
  chain.bones.forEach((name, index) => {
    const bone = actor.bones[name]!;
    // A bone points at the next one in its chain; the last has none, so it must have a tip of its
    // own.
    const tip = actor.bones[chain.bones[index + 1] ?? '']?.at ?? bone.tip!;
    const world = worldOf(actor, name, locals[name]!, worlds);
    const rest = Math.atan2(tip[1] - bone.at[1], tip[0] - bone.at[0]);
    const length = Math.hypot(tip[0] - bone.at[0], tip[1] - bone.at[1]);
    // What hangs down follows its bone only in part: its weight holds it back.
    const wanted = rest + world.turn * (rest > 0.3 && rest < 2.8 ? 0.6 : 1);
    const [homeX, homeY] = [world.x + Math.cos(wanted) * length, world.y + Math.sin(wanted) * length];
    const particle = particles.get(name) ?? { x: homeX, y: homeY, fromX: homeX, fromY: homeY };
    particles.set(name, particle);
    for (let i = 0; i < STEPS; i++) {
      const [speedX, speedY] = [(particle.x - particle.fromX) * follow, (particle.y - particle.fromY) * follow];
      particle.fromX = particle.x;
      particle.fromY = particle.y;
      particle.x += speedX + (homeX - particle.x) * pull;
      particle.y += speedY + (homeY - particle.y) * pull;
      // The tip is put back at the bone's length, so the chain can't stretch. The 1 avoids
      // dividing by zero when the tip lies on the joint.
      const distance = Math.hypot(particle.x - world.x, particle.y - world.y) || 1;
      particle.x = world.x + ((particle.x - world.x) / distance) * length;
      particle.y = world.y + ((particle.y - world.y) / distance) * length;
    }
    const turn = Math.atan2(particle.y - world.y, particle.x - world.x) - rest - world.turn;
    const limit = chain.limit ?? 60;
    // The swing is added to the turn that the pose gave. The limit holds back the bone only, not
    // its particle, which may swing further.
    locals[name]!.r += Math.max(-limit, Math.min(limit, near(turn / RAD)));
    // The next bone of the chain hangs from this one, so its parent's world must be current before
    // its turn comes.
    worlds.set(name, worldOf(actor, name, locals[name]!, worlds));
  });
  for (const [key, world] of place(actor, names, locals)) worlds.set(key, world);
}
