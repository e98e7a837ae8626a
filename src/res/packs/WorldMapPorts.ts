import { type Registry, tryUse } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

type Scene = InstanceType<Registry['_SceneService']>;
type Transits = Scene['transits'][number];
type Port = Scene['ports'][number];
type Cell = number | string;

/** A way from one map to another, as the design table has it. */
export interface PortRow {
  id: Cell;
  entry: Cell;
  name: string;
  type: Cell;
  /** Where it stands. */
  screenid: Cell;
  repopx: Cell;
  repopy: Cell;
  /** Where it leads. */
  jentry: Cell;
  jscreenid: Cell;
  jrepopx: Cell;
  jrepopy: Cell;
}

/** A map of the world. */
export interface AreaRow {
  id: Cell;
  entry: Cell;
  area_name: string;
  /** The map that it is a copy of; 0 for none. */
  screenid: Cell;
}

/** Ports by "map_target map". */
export type PortMap = Record<string, Port>;

const makePort = (row: PortRow): Port => ({
  id: Number(row.entry),
  x: Number(row.repopx),
  y: Number(row.repopy),
  sceneID: Number(row.screenid),
  toPortid: Number(row.jentry),
  toSceneid: Number(row.jscreenid),
  tox: Number(row.jrepopx),
  toy: Number(row.jrepopy),
  Name: String(row.name),
  source: Number(row.type),
});

const makeTransits = ({ entry, screenid, area_name }: AreaRow): Transits => ({
  sceneID: Number(entry),
  sourceID: Number(screenid) || Number(entry),
  mapName: String(area_name),
  ports: [],
});

/** Hands the ports of all maps to the scene service, and returns them by the maps they join. */
export function joinMaps(ports: readonly PortRow[], areas: readonly AreaRow[]): PortMap {
  const found: PortMap = {};
  if (!tryUse('_SceneService')) return found;
  const { scene } = GameService;
  for (const area of areas) {
    // Captions aren't maps.
    if (!Number(area.entry)) continue;
    const transits = (scene.transits[Number(area.entry)] ??= makeTransits(area));
    for (const row of ports) {
      if (Number(row.screenid) !== transits.sceneID) continue;
      const port = makePort(row);
      scene.ports[port.id] = port;
      transits.ports.push(port);
      found[`${transits.sceneID}_${port.toSceneid}`] = port;
    }
  }
  return found;
}
