/** Tasks, NPCs and achievements. */
export class TaskConfig {}
