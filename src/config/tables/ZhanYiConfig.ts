/** Stages, NPCs, scripts and events of the campaign. */
export class ZhanYiConfig {}
