/*
 * Prepares the stage on the page's canvas, then starts the clock.
 */
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';

await stage.init({ canvas: document.querySelector('canvas')! });
clock.start();
