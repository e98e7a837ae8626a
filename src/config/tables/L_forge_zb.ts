import { L_forge } from './L_forge';

/** A level of refining a slot. */
export class L_forge_zb extends L_forge {}
