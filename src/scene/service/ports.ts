/** A way out of a map. */
export interface Info_Scene_Port {
  id: number;
  x: number;
  y: number;
  sceneID: number;
  /** The port, the scene and the cell where one arrives. */
  toPortid: number;
  toSceneid: number;
  tox: number;
  toy: number;
  Name: string;
  source: number;
}

/** A scene of the world map with its ways out. */
export interface Info_Scene_Transits {
  sceneID: number;
  sourceID: number;
  mapName: string;
  ports: Info_Scene_Port[];
}
