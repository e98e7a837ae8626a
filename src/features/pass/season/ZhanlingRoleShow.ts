/*
 * Opens a character reveal for a claimed reward and can be used again for the next one. Each call
 * starts the events, hands over the character and then shows the window.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { view } from '@/engine/ui';
import { CharacterReveal } from '@/ui/reveal/CharacterReveal';
import { revealSkin } from '@/ui/reveal/RevealWindow';

export interface RoleReveal {
  id: number;
  role_id: number;
  index: number;
  isRole: boolean;
  isTrans: boolean;
}

const VIEW = view('zhanling', 'first');

/** Presents a character that was just claimed. */
export class ZhanlingRoleShow extends CharacterReveal {
  protected readonly guardMs = 0;
  protected override readonly backdropRuns = 0;

  constructor() {
    super(VIEW);
    // Hides the list of extra goods, which only draws bring.
    this._viewComp.m_goods.visible = false;
  }

  reveal({ id, isRole, isTrans }: RoleReveal, onClose: (() => void) | null = null): void {
    const role = LocalConfig.mRole.getRoleById(id);
    this.initEvent();
    // Counts as new only when the reward is a character and was not converted.
    this.present(role, { isNew: isRole && !isTrans, onClose });
    // Without a role the picture is cleared, so no name remains from an earlier reveal.
    this._viewComp.m_name.url = role ? revealSkin(`name${id}`) : '';
    this.show();
  }
}
