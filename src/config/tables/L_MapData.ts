/** The grid of one scene. Its walk grid is there only while the scene holds it. */
export class L_MapData {
  id = 0;
  /** Rows and columns of cells. */
  row = 0;
  col = 0;
  data: number[][] | null = null;
  /** Pixels. */
  width = 0;
  height = 0;
}
