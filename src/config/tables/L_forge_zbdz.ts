import { L_forge } from './L_forge';

/** A level of forging a slot. */
export class L_forge_zbdz extends L_forge {}
