import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';

/** The drawing area alone, without the launch page and the login screen. */
await stage.init({ canvas: document.body.appendChild(document.createElement('canvas')) });
clock.start();
