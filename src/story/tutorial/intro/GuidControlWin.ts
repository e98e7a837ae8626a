import { moduleLoader } from '@/core/openModule';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { NoviceWindow } from './NoviceWindow';

const VIEW = view('xinshou', 'xinshou_1');

/** Shows once how the joystick is used, while every touch goes through to it. */
export class GuidControlWin extends NoviceWindow<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.touchable = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { m_t2: demonstration } = this._viewComp;
    demonstration.play({ onEnd: () => moduleLoader().hideGuidControlPanel() });
    this.eL.atStop(() => demonstration.stop());
  }
}
