import {
  BatcherPipe,
  type DefaultBatchableMeshElement,
  type DefaultBatchableQuadElement,
  extensions,
  type InstructionSet,
} from 'pixi.js';

type BatchableElement = DefaultBatchableMeshElement | DefaultBatchableQuadElement;

/** Pixels from which a picture gets a batch of its own: a shader that knows one texture saves more than a draw costs. */
const LARGE = 60_000;
/** Of a shape that is measured; the pictures of larger ones are small parts of characters. */
const MOST_CORNERS = 8;

function areaOf(element: BatchableElement): number {
  let [left, top, right, bottom] = [0, 0, 0, 0];
  if (element.packAsQuad) ({ minX: left, minY: top, maxX: right, maxY: bottom } = element.bounds);
  else if (element.attributeSize <= MOST_CORNERS) {
    const { positions, attributeOffset, attributeSize } = element;
    [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
    for (let at = attributeOffset * 2; at < (attributeOffset + attributeSize) * 2; at += 2) {
      left = Math.min(left, positions[at]!);
      right = Math.max(right, positions[at]!);
      top = Math.min(top, positions[at + 1]!);
      bottom = Math.max(bottom, positions[at + 1]!);
    }
  }
  const { a, b, c, d } = element.transform;
  return (right - left) * (bottom - top) * Math.abs(a * d - b * c);
}

class BatchBreaks extends BatcherPipe {
  static override readonly extension = BatcherPipe.extension;

  override addToBatch(element: BatchableElement, instructions: InstructionSet): void {
    const isLarge = areaOf(element) > LARGE;
    if (isLarge) this.break(instructions);
    super.addToBatch(element, instructions);
    if (isLarge) this.break(instructions);
  }
}

extensions.remove(BatcherPipe);
extensions.add(BatchBreaks);
