/*
 * Lays pictures out in a captioned grid, up to nine on a sheet, and writes each sheet as a PNG
 * file.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';

const WIDTH = 640;
const CAPTION = 22;
const GAP = 4;
const PER_SHEET = 9;

/** Puts the pictures on sheets, at half size and with their names; returns the files of the sheets. */
export async function writeContactSheets(files: readonly string[], name: string): Promise<string[]> {
  const sheets: string[] = [];
  for (let first = 0; first < files.length; first += PER_SHEET) {
    const some = files.slice(first, first + PER_SHEET);
    const pictures = await Promise.all(some.map((file) => loadImage(readFileSync(file))));
    // The first picture sets the height for its whole sheet: 1280 × 720 gives 360. Others of a
    // different shape are stretched to it.
    const height = Math.round((WIDTH * pictures[0]!.height) / pictures[0]!.width);
    // Four pictures make two rows of two; five make two rows of three with a gap.
    const columns = some.length > 4 ? 3 : 2;
    const canvas = createCanvas(columns * (WIDTH + GAP), Math.ceil(some.length / columns) * (height + CAPTION));
    const context = canvas.getContext('2d');
    // Fills with the canvas's default black, so it has to come before the white for the captions
    // is set.
    context.fillRect(0, 0, canvas.width, canvas.height);
    Object.assign(context, { fillStyle: '#fff', font: '15px sans-serif', imageSmoothingQuality: 'high' });
    for (const [i, picture] of pictures.entries()) {
      const x = (i % columns) * (WIDTH + GAP);
      const y = Math.floor(i / columns) * (height + CAPTION);
      context.fillText(some[i]!, x + GAP, y + CAPTION - 6);
      context.drawImage(picture, x, y + CAPTION, WIDTH, height);
    }
    // The first sheet has no number: `name.png`, then `name2.png`, `name3.png`.
    sheets.push(`${name}${sheets.length ? sheets.length + 1 : ''}.png`);
    writeFileSync(sheets.at(-1)!, await canvas.encode('png'));
  }
  return sheets;
}
