/*
 * Checks which colour and outline reach Pixi's text objects, for a run of markup and for a plain
 * field. Every case sets up a field and reads it through `drawn`, which runs the render hook by
 * hand before it looks at the child pieces, so a changed property needs another call to be seen.
 */
import { Text } from 'pixi.js';
import { expect, test } from 'vitest';
import { UIRichText } from './UIRichText';
import { UIText } from './UIText';

const [ON_INK, ON_PAPER, NOTE_ON_PAPER] = ['#e9edfa', '#434340', '#8a6a44'];

/** The colour and the outline that the only piece of a text is drawn with. */
function drawn(field: UIText): [color: unknown, outline: unknown] {
  field.onRender?.(null as never);
  const pieces = field.children.flatMap((child) => [child, ...child.children]);
  const { style, tint } = pieces.find((piece) => piece instanceof Text)!;
  const outline = (style.stroke as { color: string } | undefined)?.color;
  // With an outline the colour is read from the fill, without one from the tint. Padding restores
  // the zeros that `toString(16)` drops: 0x008800 gives only `8800`.
  return [outline ? style.fill : `#${tint.toString(16).padStart(6, '0')}`, outline];
}

// `#b7240b` just counts as deep: green is 36/255 = 0.14, red 183/255 = 0.72. Lifted, its red
// becomes 183 + 72 × 0.42 = 213, which is `d5`.
test.each([
  ['#ff0000', ON_INK, '#ff6b6b', '#3a1c08'],
  ['#b400ff', ON_INK, '#d46bff', '#3a1c08'],
  ['#ff0000', ON_PAPER, '#ff0000', undefined],
  ['#ff7200', ON_INK, '#ff7200', undefined],
  ['#d80909', NOTE_ON_PAPER, '#d80909', undefined],
  ['#b7240b', ON_INK, '#d58071', '#3a1c08'],
  ['#ff7200', ON_PAPER, '#c05600', undefined],
  ['#00ff00', NOTE_ON_PAPER, '#008800', undefined],
  ['#2145a1', ON_PAPER, '#2145a1', undefined],
  ['#068d16', ON_PAPER, '#068d16', undefined],
  ['#068d16', ON_INK, '#08b61c', undefined],
  ['#666666', ON_INK, '#666666', undefined],
])('%s in a text of %s is drawn in %s with the outline %s', (color, own, shown, outline) => {
  const field = new UIRichText();
  field.setSize(200, 30);
  field.color = own;
  field.text = `[color=${color}]Epic[/color]`;
  expect(drawn(field)).toEqual([shown, outline]);
});

test('a deep colour is drawn lighter in an outline that was laid out dark, and as it is in a light one', () => {
  const field = new UIText();
  field.setSize(200, 30);
  Object.assign(field, { text: 'Epic', stroke: '#141022', strokeWidth: 4, color: '#f600ff' });
  expect(drawn(field)).toEqual(['#fa6bff', '#141022']);
  field.stroke = '#fff4e6';
  expect(drawn(field)).toEqual(['#f600ff', '#fff4e6']);
  // Pure green has a luminance of 0.72 and stays, while `#068d16` with about 0.19 falls below 0.21
  // and is toned up.
  Object.assign(field, { stroke: '#141022', color: '#00ff00' });
  expect(drawn(field)).toEqual(['#00ff00', '#141022']);
  field.color = '#068d16';
  expect(drawn(field)).toEqual(['#08b61c', '#141022']);
});
