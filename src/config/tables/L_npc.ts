import { type Cell, toNumber, toParts } from '../archive/cells';

/** A person of the maps, and what a tap on him opens. */
export class L_npc {
  id = 0;
  name = '';
  /** Where it stands: map, cell, and offsets of its figure and name in pixels. */
  map = 0;
  pos_x = 0;
  pos_y = 0;
  py_x = 0;
  py_y = 0;
  py_title = 0;
  avatarid = 0;
  /** Picture over its head. */
  png: Cell = '';
  touxiang = 0;
  /** Tasks for which a tap opens the task dialog: id|id */
  action1: Cell = '';
  /** type;window;parameter|line;line|portal;portal */
  action = '';
  /** How a tap is answered, 1 to 4; 0 while the action isn't read. */
  type = 0;
  viewtIitle = '';
  viewParam: Cell = -1;
  descList: readonly string[] = [];
  portList: readonly string[] = [];

  parseAction(): void {
    const [tap, lines, portals] = toParts(this.action, '|');
    const [type, window = '', parameter] = toParts(tap);
    this.type = toNumber(type ?? 0);
    this.viewtIitle = window;
    if (parameter !== undefined) this.viewParam = parameter;
    if (lines !== undefined) this.descList = toParts(lines);
    if (portals !== undefined) this.portList = toParts(portals);
  }
}
