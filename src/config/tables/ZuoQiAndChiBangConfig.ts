/** Modifications of equipment, read by equipment tips. */
export class ZuoQiAndChiBangConfig {}
