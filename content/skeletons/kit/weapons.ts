/*
 * Draws a weapon as three separate SVG strings: the weapon itself, the arc of its stroke and the
 * aura of a spell. drawWeapon builds the first one shape by shape around the grip, then picks an
 * arrow for a bow or a crescent for any other kind, and adds a circle of light in each case. Later
 * shapes cover earlier ones, so the order of the ink calls decides which joints are hidden. The
 * arc and aura use fixed coordinates and do not follow GRIP when it moves.
 */
import { Ink, lock, mix, outline, oval, tone } from './ink';

export interface Weapon {
  kind: 'sword' | 'axe' | 'dagger' | 'spear' | 'staff' | 'bow';
  /** Blade or string, its trim, and the light it throws. */
  blade: string;
  /**
   * On a bow, blade colours the limbs and trim the handle; the string is mixed from light.
   */
  trim: string;
  /**
   * Colours the gem as well as the trail or arrow and the aura, so one value ties a weapon to its
   * effects.
   */
  light: string;
}

/** The hand holds at this point; the weapon points up from there. */
export const GRIP = [-15, -55] as const;

/** The weapon itself, the trail of its stroke and the circle of light of a spell. */
export function drawWeapon(weapon: Weapon, pen = 1): { weapon: string; arc: string; aura: string } {
  // The pen reaches only the weapon; the arc and aura make an Ink of their own with default
  // settings.
  const ink = new Ink(1, pen);
  // All shapes below are offsets from the grip, with smaller y nearer the tip. The hand is at y =
  // -55, so y - 70 is a point at -125.
  const [x, y] = GRIP;
  const blade = tone(weapon.blade, { light: '#ffffff' });
  const trim = tone(weapon.trim, { light: '#fff3c4' });
  const grip = tone('#6a4030');
  const gem = tone(weapon.light);
  switch (weapon.kind) {
    case 'sword':
    case 'dagger': {
      // The tip lies at y - long - 8, which is -125 for a sword and -97 for a dagger. The sides
      // start to narrow at 0.8 of long.
      const long = weapon.kind === 'sword' ? 62 : 34;
      const wide = weapon.kind === 'sword' ? 5.4 : 4;
      ink.shape(
        outline([
          [x - 2, y - 7, 0.5],
          [x + 2, y - 7, 0.5],
          [x + 2, y + 9, 0.5],
          [x - 2, y + 9, 0.5],
        ]),
        grip,
        { shade: 1 },
      );
      // The dark half inside overshoots the blade by 2 at the side and the tip, so that no bright
      // strip is left along the edge. The thin line in the gem's colour stops at 0.86 of long,
      // short of the point.
      ink.shape(
        outline([
          [x - wide, y - 8, 0.6],
          [x + wide, y - 8, 0.6],
          [x + wide * 0.8, y - long * 0.8],
          [x, y - long - 8, 1],
          [x - wide * 0.8, y - long * 0.8],
        ]),
        blade,
        {
          shade: 2,
          inside: `<path d="M${x} ${y - 8}L${x + wide + 2} ${y - 8}V${y - long - 10}H${x}Z" fill="${blade.deep}" opacity=".32"/><path d="M${x - 0.8} ${y - 10}V${y - long * 0.86}" stroke="${gem.base}" stroke-width="1.5" opacity=".8"/>`,
        },
      );
      // Drawn after the blade and the handle because it hides where they meet, around y - 8.
      ink.shape(
        outline([
          [x - wide - 7, y - 12, 0.4],
          [x, y - 8.6],
          [x + wide + 7, y - 12, 0.4],
          [x + wide + 4, y - 5.4],
          [x, y - 4.4],
          [x - wide - 4, y - 5.4],
        ]),
        trim,
        { shade: 1.4 },
      );
      ink.shape(oval(x, y - 7.6, 2.5, 3), gem, { shade: 0.8, width: 0.9 });
      // The pommel sits at y + 10 to cover the lower end of the handle at y + 9.
      ink.shape(oval(x, y + 10, 2.8), trim, { shade: 0.9, width: 1 });
      break;
    }
    case 'axe':
      ink.shape(
        outline([
          [x - 1.9, y - 50, 0.5],
          [x + 1.9, y - 50, 0.5],
          [x + 2.1, y + 14, 0.5],
          [x - 2.1, y + 14, 0.5],
        ]),
        grip,
        { shade: 1 },
      );
      // The cutting edge faces right. The line inside is an open outline, hence the false, and
      // follows the edge as a bevel.
      ink.shape(
        outline([
          [x + 1, y - 48],
          [x + 14, y - 59, 0.7],
          [x + 21, y - 42],
          [x + 15, y - 24, 0.7],
          [x + 1, y - 34],
        ]),
        blade,
        {
          shade: 3,
          inside: `<path d="${outline(
            [
              [x + 13, y - 62],
              [x + 18, y - 42],
              [x + 13, y - 22],
            ],
            false,
          )}" fill="none" stroke="${blade.deep}" stroke-width="1.4" opacity=".6"/>`,
        },
      );
      ink.shape(
        outline([
          [x - 1, y - 47],
          [x - 12, y - 41, 0.9],
          [x - 1, y - 35],
        ]),
        blade,
        { shade: 2 },
      );
      // This collar reaches from y - 48 to y - 34, just the height of the inner edges of the head
      // and the back spike, so it covers the seam between them. It has to come after both.
      ink.shape(oval(x, y - 41, 4.6, 7), trim, { shade: 1.4 });
      ink.shape(oval(x, y - 41, 2.2, 3), gem, { shade: 0.8, width: 0.9 });
      break;
    case 'spear':
      // The shaft runs 46 below the hand and 54 above it, 100 in all, and the point reaches up to
      // y - 88.
      ink.shape(
        outline([
          [x - 1.6, y - 54, 0.5],
          [x + 1.6, y - 54, 0.5],
          [x + 1.8, y + 46, 0.5],
          [x - 1.8, y + 46, 0.5],
        ]),
        grip,
        { shade: 1 },
      );
      ink.shape(
        outline([
          [x - 3, y - 52, 0.5],
          [x + 3, y - 52, 0.5],
          [x + 7, y - 62],
          [x, y - 88, 1],
          [x - 7, y - 62],
        ]),
        blade,
        {
          shade: 2.4,
          inside: `<path d="M${x} ${y - 90}V${y - 50}H${x + 9}V${y - 90}Z" fill="${blade.deep}" opacity=".32"/>`,
        },
      );
      // Covers the top of the shaft at y - 54 and the foot of the blade at y - 52, so it must
      // follow both.
      ink.shape(
        outline([
          [x - 6, y - 55, 0.5],
          [x + 6, y - 55, 0.5],
          [x + 3.4, y - 48, 0.5],
          [x - 3.4, y - 48, 0.5],
        ]),
        trim,
        { shade: 1.2 },
      );
      // Starts at the lower rim of the collar, y - 48, and hangs to the left of the shaft.
      ink.fill(lock(x - 2, y - 48, x - 9, y - 32, 4.4, 1), gem.base);
      break;
    case 'staff':
      ink.shape(
        outline([
          [x - 1.8, y - 42, 0.5],
          [x + 1.8, y - 42, 0.5],
          [x + 2, y + 46, 0.5],
          [x - 2, y + 46, 0.5],
        ]),
        grip,
        { shade: 1 },
      );
      // The two prongs rise to y - 70 and leave a gap around y - 59 for the orb.
      ink.shape(
        outline([
          [x - 3, y - 40, 0.4],
          [x - 12, y - 52],
          [x - 8, y - 70, 0.9],
          [x - 6.6, y - 54],
          [x, y - 47],
          [x + 6.6, y - 54],
          [x + 8, y - 70, 0.9],
          [x + 12, y - 52],
          [x + 3, y - 40, 0.4],
        ]),
        trim,
        { shade: 2 },
      );
      // The haze goes in before the orb, which stays crisp on top, but after the prongs, which are
      // lit by it. Its radius of 15 against the orb's 6 leaves a halo.
      ink.raw(ink.haze(x, y - 59, 15, 15, weapon.light, 0.75));
      ink.shape(oval(x, y - 59, 6), gem, {
        shade: 2,
        inside: `<ellipse cx="${x + 2}" cy="${y - 61.4}" rx="1.9" ry="1.5" fill="#fff"/>`,
      });
      break;
    case 'bow':
      // The string comes first so that the limb ends, at y - 43 and y + 43, lie over its ends at
      // 41.
      ink.raw(
        `<path d="M${x - 9} ${y - 41}L${x - 9} ${y + 41}" stroke="${mix(weapon.light, '#ffffff', 0.6)}" stroke-width=".9"/>`,
      );
      ink.shape(
        outline([
          [x - 10, y - 43, 0.8],
          [x + 3, y - 27],
          [x + 3.4, y - 8],
          [x + 1.4, y],
          [x + 3.4, y + 8],
          [x + 3, y + 27],
          [x - 10, y + 43, 0.8],
          [x - 0.8, y + 25],
          [x - 1.2, y + 8],
          [x - 2.4, y],
          [x - 1.2, y - 8],
          [x - 0.8, y - 25],
        ]),
        tone(weapon.blade),
        { shade: 1.4 },
      );
      ink.shape(
        outline([
          [x - 2.6, y - 6.4, 0.4],
          [x + 4, y - 6.4, 0.4],
          [x + 3, y + 6.4, 0.4],
          [x - 2.6, y + 6.4, 0.4],
        ]),
        trim,
        { shade: 1 },
      );
      break;
  }
  // A bow throws no crescent, so its arc holds the flying arrow instead and callers can treat all
  // kinds alike.
  const arc = weapon.kind === 'bow' ? arrow(weapon) : trail(weapon.light);
  return { weapon: ink.toString(), arc, aura: circle(weapon.light) };
}

/** A crescent that a blade leaves in the air, in front of the fighter. */
function trail(color: string): string {
  const ink = new Ink();
  // Here out pushes the outer edge away and cut moves the inner edge back, so both widen the
  // crescent. At y = -78 it spans 50 to 72, or 22, with (0, 0), and 44 to 78, or 34, with (6, 6).
  const shape = (out: number, cut: number) =>
    outline([
      [-6, -146 - out, 1],
      [44 + out, -128],
      [72 + out, -78],
      [58 + out, -26],
      [22, -2 + out * 0.4, 1],
      [44 - cut, -36],
      [50 - cut, -78],
      [30 - cut, -118],
    ]);
  // Runs from clear at the upper end to nearly solid white at the lower end, so the stroke seems
  // to fade where the blade passed first.
  const paint = ink.linear(
    -6,
    -146,
    50,
    0,
    [0, color, 0],
    [0.3, color, 0.5],
    [0.75, mix(color, '#ffffff', 0.5), 0.95],
    [1, '#ffffff', 0.9],
  );
  return ink
    .raw(
      `<path d="${shape(6, 6)}" fill="${paint}" opacity=".5" filter="${ink.blur(3)}"/>`,
      `<path d="${shape(0, 0)}" fill="${paint}"/>`,
    )
    .raw(
      `<path d="${outline(
        '40 -122, 68 -78, 55 -28, 24 -4',
        false,
      )}" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" opacity=".9"/>`,
    )
    .toString();
}

/** An arrow in its light, at the height of the string. */
function arrow({ light, trim }: Weapon): string {
  const ink = new Ink();
  // Clear at the tail and brightest near the head, which gives the arrow its direction.
  const glow = ink.linear(-30, 0, 66, 0, [0, light, 0], [1, mix(light, '#ffffff', 0.5), 0.9]);
  return ink
    .raw(`<path d="M-34-77L60-81.5V-74.5Z" fill="${glow}" filter="${ink.blur(1.4)}"/>`)
    .raw(`<path d="M16-78H60" stroke="${mix(trim, '#ffffff', 0.4)}" stroke-width="1.8"/>`)
    .fill('M74-78L58-82.6L61-78L58-73.4Z', '#ffffff')
    .toString();
}

/** Rays and a ring of light around one who casts a spell. */
function circle(color: string): string {
  const ink = new Ink();
  const pale = mix(color, '#ffffff', 0.55);
  ink.raw(ink.haze(2, -60, 92, 92, color, 0.55));
  for (let i = 0; i < 12; i++) {
    // Twelve steps of 30 degrees close the circle around (2, -60). Rays start at radius 40, just
    // outside the inner ring of 38. Odd ones reach 84 and are wider, even ones stop at 66; ray 0
    // runs from x = 42 to x = 68.
    const angle = (i * 30 * Math.PI) / 180;
    const reach = i % 2 ? 84 : 66;
    ink.fill(
      lock(
        2 + Math.cos(angle) * 40,
        -60 + Math.sin(angle) * 40,
        2 + Math.cos(angle) * reach,
        -60 + Math.sin(angle) * reach,
        i % 2 ? 6 : 4,
      ),
      pale,
      0.5,
    );
  }
  for (const [r, w] of [
    [62, 1.6],
    [56, 0.8],
    [38, 1],
  ] as const) {
    ink.raw(`<circle cx="2" cy="-60" r="${r}" fill="none" stroke="${pale}" stroke-width="${w}" opacity=".85"/>`);
  }
  return ink.toString();
}
