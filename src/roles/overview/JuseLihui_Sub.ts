/*
 * Shows the current character's model over a background picture, draws it again through get12332
 * as its detail is followed, and plays 'win' once on a tap.
 */
import { view } from '@/engine/ui';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ShownBy } from '@/ui/windows/createView';
import { CharacterPage } from '../window/CharacterPage';

const PAGE = view('juese', '6_lihui');
const FIRST_BODY = 70_000;

/** A page with the character's model; no tab list has it at present. */
export class JuseLihui_Sub extends CharacterPage<ShownBy<typeof PAGE>> {
  private model: ModelHolder | null = null;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_com_role, () => this.model?.playOnce('win'));
    this.followDetail(this.get12332);
  }

  get12332(): void {
    this.playLights(0);
    // The body number is the character id plus 70000, so character 38 shows body 70038.
    this.model?.show(FIRST_BODY + this.id, { x: 650, y: 620, scale: 2.8 });
  }

  override destroy(): void {
    // Optional because the model stays null until initComp has run.
    this.model?.release();
    super.destroy();
  }

  protected initComp({ m_n0: background, m_com_role }: ShownBy<typeof PAGE>): void {
    background.url = this.picture('img_37.png');
    this.model = new ModelHolder(m_com_role);
  }
}
