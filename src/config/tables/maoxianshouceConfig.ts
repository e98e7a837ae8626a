/** Chapters and tasks of the adventure handbook. */
export class maoxianshouceConfig {}
