/**
 * How much room the letters from " " to "~" take, in thousandths of their size, as in the Chinese font of most phones;
 * others are square.
 */
const PLAIN =
  '223 321 471 552 552 915 676 276 336 336 464 552 276 345 276 390 552 552 552 552 552 552 552 552 552 552 276 276 ' +
  '552 552 552 471 940 604 653 634 684 585 549 685 724 291 532 642 540 807 719 738 629 738 631 592 595 717 572 873 ' +
  '570 528 599 336 390 336 552 556 602 560 614 507 616 551 323 561 603 273 273 549 282 920 606 602 616 616 386 465 ' +
  '375 603 518 797 495 518 472 336 268 336 552';
const BOLD =
  '226 368 571 586 586 957 736 323 376 376 504 586 323 368 323 385 586 586 586 586 586 586 586 586 586 586 323 323 ' +
  '586 586 586 511 1001 637 677 652 710 611 581 713 752 328 565 682 575 848 745 765 663 765 678 620 621 744 615 ' +
  '910 623 577 609 376 385 376 586 564 622 587 640 524 640 578 370 593 636 302 304 600 313 958 637 622 640 640 433 ' +
  '492 418 633 573 858 559 571 508 376 294 376 586';
const [plain, bold] = [PLAIN, BOLD].map((widths) => widths.split(' ').map(Number)) as [number[], number[]];

/** Measures for a canvas: texts break and fit alike on every machine, whatever fonts it has. */
export function measureText(this: { font: string }, text: string): Partial<TextMetrics> {
  const [, look, size] = /^(.*?)([\d.]+)px/.exec(this.font)!;
  const widths = look!.includes('bold') ? bold : plain;
  const em = Number(size) / 1000;
  let width = 0;
  for (const letter of text) width += (widths[letter === '\u00a0' ? 0 : letter.charCodeAt(0) - 32] ?? 1000) * em;
  return {
    width,
    actualBoundingBoxLeft: 0,
    actualBoundingBoxRight: width,
    actualBoundingBoxAscent: 984 * em,
    actualBoundingBoxDescent: 281 * em,
  };
}
