/*
 * Draws the weapon beside a portrait as the one piece called 'arms'. Sword, staff, spear and axe
 * are drawn here at full size; the last three share a pole, which is laid down first so that the
 * head covers its top. Bow and dagger reuse the small figure's drawing, scaled up. Shapes painted
 * later lie over earlier ones, so the order of calls in each function matters.
 */
import { type Ink, lock, mix, move, outline, oval, type Tone, tone } from '../ink';
import { drawWeapon } from '../weapons';
import type { Draw, Portrait } from './kit';

/** The near hand holds at this point. */
const X = -181;

/** The weapon at the character's side: long ones stand on the ground, short ones hang from the hand. */
export function drawArms({ weapon, leather }: Portrait, part: Draw): void {
  const trim = tone(weapon.trim, { light: '#fff3c4' });
  // Blade and trim name their own highlight, while the light below keeps what `tone` gives by
  // default.
  const blade = tone(weapon.blade, { light: '#ffffff' });
  const light = tone(weapon.light);
  part('arms', (ink) => {
    switch (weapon.kind) {
      case 'sword':
        return greatSword(ink, blade, trim, light, tone(leather));
      case 'staff':
        pole(ink, trim);
        return staffHead(ink, trim, light);
      case 'spear':
        pole(ink, trim);
        return spearHead(ink, blade, trim, light);
      case 'axe':
        pole(ink, trim);
        return axeHead(ink, blade, trim, light);
      default:
        // The small figure's own, grown: a bow stands upright, a dagger points down.
        return ink.raw(
          `<g transform="translate(${X} -614) scale(${weapon.kind === 'bow' ? '5.6' : '5 -5'}) translate(15 55)">`,
          drawWeapon(weapon, 0.5).weapon,
          '</g>',
        );
    }
  });
}

/**
 * Blade, grip, guard and stone go on in this order, so the guard hides the seam where blade and
 * grip meet, between -524 and -520. Blade and grip are written in final coordinates around -181;
 * guard and stone are placed through `X`. To move the sword, change both.
 */
function greatSword(ink: Ink, blade: Tone, trim: Tone, light: Tone, grip: Tone): void {
  ink.shape(outline('-216 -520 .6, -146 -520 .6, -152 -90, -181 -6 1, -210 -90'), blade, {
    shade: 7,
    inside:
      `<path d="M-181-530H-130V0H-181Z" fill="${blade.deep}" opacity=".34"/>` +
      `<path d="M-181-506V-110" stroke="${light.base}" stroke-width="13" opacity=".75"/>` +
      '<path d="M-181-500V-116" stroke="#fff" stroke-width="4" opacity=".8"/>',
  });
  ink.shape(outline('-192 -634 .5, -170 -634 .5, -168 -524 .5, -194 -524 .5'), grip, { shade: 3 });
  const guard = '-87 -566 .7, -55 -548, 0 -542, 55 -548, 87 -566 .7, 73 -522, 37 -504, 0 -500, -37 -504, -73 -522';
  ink.shape(outline(move(X, guard)), trim, { shade: 4 });
  ink.shape(oval(X, -524, 17, 20), light, {
    shade: 3,
    inside: '<ellipse cx="-175" cy="-532" rx="6" ry="5" fill="#fff" opacity=".8"/>',
  });
}

function pole(ink: Ink, trim: Tone): void {
  ink.shape(outline(move(X, '-9 -900 .5, 9 -900 .5, 11 -6 .5, -11 -6 .5')), '#7a5040', { shade: 3 });
  // Three bands, two around the height of the hand and one near the foot.
  for (const y of [-640, -560, -140]) ink.shape(outline(ring(y)), trim, { shade: 2 });
}

/**
 * A band 30 wide and 20 high, wider than the pole on both sides. For y -640 it spans x -196 to
 * -166 and ends at -620.
 */
const ring = (y: number): string =>
  `${X - 15} ${y} .5, ${X + 15} ${y} .5, ${X + 15} ${y + 20} .5, ${X - 15} ${y + 20} .5`;

function staffHead(ink: Ink, trim: Tone, light: Tone): void {
  // The claws are one outline, written around 0 and moved to the pole. Their inner edges stand 31
  // to 41 from the middle, which leaves room for the ball of radius 38.
  const claws =
    '-9 -890 .4, -71 -950, -65 -1046, -25 -1096 .9, -41 -1030, -31 -966, 0 -930, 31 -966, 41 -1030, 25 -1096 .9, 65 -1046, 71 -950, 9 -890 .4';
  ink.shape(outline(move(X, claws)), trim, { shade: 6 });
  // The glow comes after the claws and before the ball, so it tints the claws and leaves the ball
  // clear.
  ink.raw(ink.haze(X, -1010, 90, 90, light.base, 0.8));
  ink.shape(oval(X, -1010, 38), light, {
    shade: 8,
    inside:
      '<ellipse cx="-168" cy="-1026" rx="12" ry="9" fill="#fff" opacity=".95"/>' +
      '<ellipse cx="-194" cy="-992" rx="6" ry="5" fill="#fff" opacity=".6"/>',
  });
  // The same two feathers on either side: they start 12 from the middle, at x -193 and -169, and
  // the longer one reaches out to 96.
  for (const side of [-1, 1]) {
    const from = X + side * 12;
    const feathers = [lock(from, -900, X + side * 96, -936, 22), lock(from, -890, X + side * 84, -904, 20)];
    ink.mass(feathers, '#ffffff', { shade: 3 });
  }
}

/**
 * A ribbon in the colour of the light goes on first, then the blade and two barbs. The collar has
 * to follow them, since it covers the ends of all three, and the stone sits on top of it.
 */
function spearHead(ink: Ink, blade: Tone, trim: Tone, light: Tone): void {
  ink.shape(lock(X - 8, -872, X - 66, -770, 26, 4), light, { shade: 3 });
  ink.shape(outline(move(X, '-16 -890 .5, 16 -890 .5, 44 -950, 0 -1120 1, -44 -950')), blade, {
    shade: 8,
    inside: `<path d="M${X}-1130V-880H${X + 60}V-1130Z" fill="${blade.deep}" opacity=".34"/>`,
  });
  for (const side of [-1, 1])
    ink.shape(lock(X + side * 10, -892, X + side * 74, -960, 24, side * -6), blade, { shade: 3 });
  ink.shape(outline(move(X, '-34 -906 .5, 34 -906 .5, 20 -866 .5, -20 -866 .5')), trim, { shade: 4 });
  ink.shape(oval(X, -888, 13, 15), light, { shade: 2.4 });
}

function axeHead(ink: Ink, blade: Tone, trim: Tone, light: Tone): void {
  // The broad edge faces right and a short spike faces left. The line inside repeats the curve of
  // the edge as an open path, hence the `false`.
  ink.shape(outline(move(X, '8 -1000, 74 -1052 .7, 112 -960, 78 -850 .7, 8 -900')), blade, {
    shade: 9,
    inside: `<path d="${outline(move(X, '72 -1060, 98 -960, 70 -846'), false)}" fill="none" stroke="${mix(blade.deep, '#ffffff', 0.2)}" stroke-width="7" opacity=".6"/>`,
  });
  ink.shape(outline(move(X, '-6 -996, -64 -960 .9, -6 -908')), blade, { shade: 5 });
  // The oval reaches 24 to each side and so covers the inner ends of both blades, at 8 and -6.
  ink.shape(oval(X, -950, 24, 44), trim, { shade: 5 });
  ink.shape(oval(X, -950, 11, 17), light, { shade: 2.4 });
  ink.shape(lock(X, -988, X, -1064, 20), blade, { shade: 3 });
}
