/*
 * Draws the pictures of the kit's controls once, as the module loads, and registers them under
 * fixed names. The exported constants hold the references that `sharedPicture` returns, grouped by
 * look, height or state, so that components pick a picture by key and not by a string. Importing
 * the module is enough to register the whole set, including `shade`, whose reference is not kept
 * here.
 */
import * as controls from '#content/art/controls';
import { BLEED, type ButtonLook, button, type PanelLook, panel } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { draw, rect } from '#content/art/svg';
import { sharedPicture } from './picture';

/** The shared pictures of the kit by name; each lies in the package "common". */

function all<K extends string, V>(keys: readonly K[], make: (key: K) => V): Readonly<Record<K, V>> {
  // `make` runs once for each key, and its side effect of registering counts as much as its
  // result. The cast hides gaps from the compiler: a look that is added to the type but not to the
  // list would pass as a string and be undefined.
  return Object.fromEntries(keys.map((key) => [key, make(key)])) as Record<K, V>;
}

export { BLEED };

export const BUTTON_LOOKS = ['gold', 'blue', 'green', 'red', 'dark'] as const satisfies readonly ButtonLook[];
export const BUTTON_HEIGHTS = [72, 60, 48] as const;
export const BAR_LOOKS = ['hp', 'mp', 'exp', 'stamina', 'boss'] as const satisfies readonly controls.BarLook[];

export const panels = all<PanelLook, string>(
  ['ink', 'paper', 'plain', 'note', 'inset', 'paperInset', 'tooltip'],
  (look) => sharedPicture(`panel_${look}`, panel(look)),
);
/**
 * Read as `buttons[look][height]`. The ending of a name such as `btn_gold_72_bg` sets the picture
 * apart from the component `btn_gold_72`, which lies in the same package.
 */
export const buttons = all(BUTTON_LOOKS, (look) =>
  Object.fromEntries(
    BUTTON_HEIGHTS.map((height) => [height, sharedPicture(`btn_${look}_${height}_bg`, button(look, height))]),
  ),
) as Readonly<Record<ButtonLook, Readonly<Record<(typeof BUTTON_HEIGHTS)[number], string>>>>;
export const signs = all(['close', 'back', 'plus', 'minus', 'next', 'previous', 'help'] as const, (sign) =>
  sharedPicture(`sign_${sign}`, controls.roundButton(sign, 60, sign === 'close' ? RAMPS.ruby : RAMPS.ink)),
);
/**
 * Fills are 20 high and the track is 24, which gives the rim of 2 pixels that `bar` in `./shared`
 * leaves around them.
 */
export const barFills = all(BAR_LOOKS, (look) => sharedPicture(`bar_${look}`, controls.barFill(look, 20)));
export const barTrack = sharedPicture('bar_track', controls.barTrack(24));
/**
 * In the names 0 stands for off and 1 for on; `toggle` and `tab` take such pairs in that order.
 */
export const tabs = {
  side: sharedPicture('tab_side_0', controls.tab('side', false)),
  sideOn: sharedPicture('tab_side_1', controls.tab('side', true)),
  top: sharedPicture('tab_top_0', controls.tab('top', false)),
  topOn: sharedPicture('tab_top_1', controls.tab('top', true)),
};
export const checks = {
  box: sharedPicture('check_0', controls.checkBox(false, false)),
  boxOn: sharedPicture('check_1', controls.checkBox(false, true)),
  round: sharedPicture('radio_0', controls.checkBox(true, false)),
  roundOn: sharedPicture('radio_1', controls.checkBox(true, true)),
};
export const marks = {
  badge: sharedPicture('badge', controls.badge()),
  star: sharedPicture('star_1', controls.star(true)),
  starOff: sharedPicture('star_0', controls.star(false)),
  lock: sharedPicture('lock', controls.mark('padlock', 32, RAMPS.gold)),
  chosen: sharedPicture('chosen', controls.chosen()),
  arrow: sharedPicture('arrow', controls.arrow()),
  spinner: sharedPicture('spinner', controls.spinner()),
};
export const grip = sharedPicture('grip', controls.grip());
export const ribbon = sharedPicture('ribbon', controls.ribbon());
export const divider = sharedPicture('divider', controls.divider(320));
export const band = sharedPicture('band', controls.band(480, 56));
export const topBar = sharedPicture('top_bar', controls.topBar());
export const socket = sharedPicture('socket', controls.itemFrame(0));
/** Darkens what lies behind a dialog. */
sharedPicture(
  'shade',
  draw(8, 8, (d) => d.add(rect(0, 0, 8, 8, 0, { fill: '#04060f', opacity: 0.72 }))),
);
