/*
 * Runs the step for UI packages and the sheet layout on small made-up input, and the real packages
 * of `content/ui` through the checks. The made-up packages are built with the same author
 * functions as real ones, so the step reads them as it would a file. The tests on real packages
 * gather faults as text and expect an empty list, so a failure names the place to mend. No sheet
 * is painted here: only the JSON item is made, and the layout is judged by its numbers.
 */
import { expect, test } from 'vitest';
import { draw, rect } from '#content/art/svg';
import { modulesIn } from '#server/modules';
import { component, definePackage, image, nest } from '@/engine/ui/author';
import type { PackageDef } from '@/engine/ui/schema';
import { layOut } from '../sheets';
import ui, { faultsOf, type PackageFile } from './ui';

const square = (side: number, color = 'red') =>
  draw(side, side, (d) => d.add(rect(0, 0, side, side, 0, { fill: color })));

/**
 * `button` names `face` and `mark` without an address, `mark` names `dot` with one, so copying has
 * to follow both forms and go two levels deep. Nothing reaches `unused` and `other`, so they must
 * stay out of the copy.
 */
const common = {
  default: definePackage('common', {
    button: component([10, 10], { face: image([0, 0, 10, 10], 'face'), mark: nest([0, 0, 5, 5], 'mark') }),
    mark: component([5, 5], { dot: image([0, 0, 5, 5], 'ui://common/dot') }),
    unused: component([5, 5], {}),
  }),
  pictures: { face: square(10), dot: square(5), other: square(7) },
};

test('a package that stands alone carries copies of what it uses of "common"', async () => {
  const login = {
    default: definePackage('login', { main: component([10, 10], { go: nest([0, 0, 10, 10], 'ui://common/button') }) }),
    standalone: common,
  };
  // The second argument has to equal the name inside the package, or `list` throws.
  const items = await ui.list(login, 'login', '');
  const path = 'resource/ui/login.json';
  const { [path]: built } = (await items.find(({ files }) => files[0] === path)!.make()) as Record<string, PackageDef>;
  expect(Object.keys(built!.components).sort()).toEqual(['button', 'main', 'mark']);
  expect(Object.keys(built!.pictures!).sort()).toEqual(['dot', 'face']);
  expect(JSON.stringify(built)).not.toContain('ui://common');
});

test('names that nobody defines are found with their place', () => {
  // The order of the expected lines matters: pictures and components that are missing come first,
  // then controllers and groups child by child. The picture of `c` exists, so `c` is reported only
  // for the other two. Its group `a` is a child of `main`, but not one of the kind "group".
  const bad = {
    default: definePackage('bad', {
      main: component([10, 10], {
        a: image([0, 0, 1, 1], 'missing'),
        b: nest([0, 0, 1, 1], 'ui://common/nothing'),
        c: image([0, 0, 1, 1], 'ui://common/face', {}, { pages: { turn: [0] }, group: 'a' }),
      }),
    }),
  };
  expect(faultsOf([common, bad])).toEqual([
    "bad/main.a names missing, which isn't there",
    "bad/main.b names ui://common/nothing, which isn't there",
    "bad/main.c follows the controller turn, which isn't there",
    "bad/main.c is in the group a, which isn't there",
  ]);
});

test('the UI packages of the game have no such faults', async () => {
  // All packages go in together, so addresses that lead from one package to another are resolved
  // too, which `list` leaves out when it checks a single package.
  const files = await modulesIn<PackageFile>('content/ui');
  expect(faultsOf(Object.values(files))).toEqual([]);
});

/** Between plaques that are nearer, the jewels at their ends meet. */
const APART = 14;

test('plaques side by side keep apart', async () => {
  const files = await modulesIn<PackageFile>('content/ui');
  const meetings = Object.values(files).flatMap(({ default: { name, components } }) =>
    Object.entries(components).flatMap(([part, { children }]) => {
      // Sorted by left edge, so each pair is looked at once and the first of it is the left one.
      const plaques = Object.entries(children)
        .filter(([, { component }]) => /^ui:\/\/common\/btn_[a-z]+_\d+$/.test(component ?? ''))
        .sort(([, a], [, b]) => a.rect[0] - b.rect[0]);
      return plaques.flatMap(([left, { rect: a }], i) =>
        plaques
          .slice(i + 1)
          .filter(([, { rect: b }]) => {
            // A plaque at x 10, 100 wide, and one at x 120 leave 120 - 10 - 100 = 10, which is too
            // near. Overlapping ones have a negative gap and pass, and tops 20 or more apart count
            // as separate rows.
            const gap = b[0] - a[0] - a[2];
            return Math.abs(a[1] - b[1]) < 20 && gap >= 0 && gap < APART;
          })
          .map(([right, { rect: b }]) => `${name}/${part}: ${left} and ${right} (${b[0] - a[0] - a[2]})`),
      );
    }),
  );
  expect(meetings).toEqual([]);
});

test('packed pictures keep apart and inside of their sheets', () => {
  // Sides of 20, 109, 198, 287, 46 and so on, mixed in order but the same on every run.
  const sizes = Array.from({ length: 60 }, (_, i) => 20 + ((i * 89) % 330));
  const sheets = layOut(Object.fromEntries(sizes.map((side, i) => [`p${i}`, square(side)])));
  // Counted first, because a picture that the layout dropped would go unnoticed in the loops
  // below.
  expect(sheets.flatMap(({ pictures }) => pictures)).toHaveLength(60);
  for (const { width, height, pictures } of sheets) {
    for (const one of pictures) {
      const side = one.art.size[0];
      expect(one.x + side).toBeLessThanOrEqual(width);
      expect(one.y + side).toBeLessThanOrEqual(height);
      // The comparisons are strict, so shared edges are allowed: a side of 20 at x 0 doesn't touch
      // a neighbour at x 20. The pictures are square, so one side serves for width and height.
      const touching = pictures.filter(
        (other) =>
          other !== one &&
          other.x < one.x + side &&
          one.x < other.x + other.art.size[0] &&
          other.y < one.y + side &&
          one.y < other.y + other.art.size[0],
      );
      expect(touching).toEqual([]);
    }
  }
});
