import { LocalConfig } from '@/config/archive/LocalConfig';
import { UIComponent, type UILoader, view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardNode } from '../boardMessages';
import type { MapNode, NodeGraph } from '../data/nodeGraph';

const MAP = view('dafuweng', 'boardMap');
const NODE = view('dafuweng', 'node');
type NodeView = ShownBy<typeof NODE>;

const GIFT = 7;
const DOUBLED = 1;
const SHOWN = 1;

/** Where the pictures come from. */
interface Pictures {
  getUIPng(name: string): string;
  getUI(file: string): string;
  loadMiddleIcon(icon: number | string): string;
}

/** The landscape of a board with its nodes, and the camera over it. */
export class BoardLand {
  /** What lies on the nodes, by their numbers; null until the board is set up. */
  nodes: Readonly<Record<number, BoardNode>> | null = null;
  graph: NodeGraph = {};

  constructor(
    readonly map: ShownBy<typeof MAP>,
    private readonly pictures: Pictures,
  ) {}

  /** Sets the board up, once. */
  build(graph: NodeGraph, nodes: Readonly<Record<number, BoardNode>>, ground: string): void {
    const { map } = this;
    this.graph = graph;
    this.nodes = nodes;
    map.m_bg_02.url = this.pictures.getUI(`${ground}.jpg`);
    // A group of its own isn't gone through again for each step of the piece.
    const layer = new UIComponent();
    layer.isRenderGroup = true;
    layer.touchable = false;
    const byNumber = Object.fromEntries(Object.values(graph).map((node) => [node.id, node]));
    for (const [number, node] of Object.entries(nodes)) {
      const cell = map.getChild(byNumber[number]?.self ?? '') as NodeView | null;
      if (!cell) continue;
      this.draw(node, cell);
      cell.visible = true;
      layer.addChild(cell);
    }
    map.addChild(layer);
  }

  /** Looks at a place as far as the edges allow. */
  lookAt({ x, y }: { x: number; y: number }): void {
    const { scrollPane: pane, width, height } = this.map;
    pane?.setPosX(Math.trunc(x - width / 2));
    pane?.setPosY(Math.trunc(y - height / 2));
  }

  /** What lies on a node. */
  at(node: MapNode | null): BoardNode | undefined {
    return node ? this.nodes?.[node.id] : undefined;
  }

  private draw({ id, type, gift, road }: BoardNode, cell: NodeView): void {
    const { pictures } = this;
    const isGift = Number(id) === GIFT;
    const isDoubled = !isGift && Number(type) === DOUBLED;
    cell.m_gz.url = pictures.getUIPng(`gz_${id}${isDoubled ? '_1' : ''}`);
    cell.m_n1.visible = isGift;
    const [item, count] = (isGift ? giftItems(gift)[0] : undefined)?.split(';') ?? [];
    if (!item) return;
    showItem(cell.m_n0, item, pictures);
    cell.m_n1.text = `×${Number(road) === SHOWN ? count : '???'}`;
  }
}

export function showItem(loader: UILoader, item: number | string, pictures: Pictures): void {
  const row = LocalConfig.getItemLInfo(item);
  loader.url = row ? pictures.loadMiddleIcon(row.displayid) : '';
}
