/*
 * Configures PactPage for two pacts whose rows are reached by player level. Both tracks read the
 * same configuration rows and differ in their name, payment id and reward column; requests,
 * drawing and claiming follow the flow of the base class.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { LEVEL_PANEL, PactPage, type PactPanel, type Track } from './PactPage';

/**
 * Read anew on each call, so a redraw sees a level gained while the tab is open.
 */
const level = () => Number(GameService.myDetail.myDetail.level);

const track = (name: string, payId: number, reward: 'reward1' | 'reward2'): Track => ({
  name,
  payId,
  rowPicture: ['changzhuhuodong', 'g2.png'],
  // A receive value of 30 makes a row that is reached at level 30. The order of the rows matters,
  // since PactPage finds their states by position.
  rows: () => LocalConfig.mXSHD.getTouziArr().map((row) => ({ threshold: Number(row.receive), gift: row[reward] })),
  progress: level,
});

/** The pacts that pay out by the player's level. */
export class Invest_Sub extends PactPage {
  constructor() {
    super({
      panel: LEVEL_PANEL,
      command: 12407,
      tracks: [
        track(gettext('角色契约'), GConst.PAY_CONTRACT_ROLE, 'reward1'),
        track(gettext('召唤兽契约'), GConst.PAY_CONTRACT_PET, 'reward2'),
      ],
      background: 'bg4.png',
      transition: 'm_t0',
      portrait: { id: 81003, layers: 2, x: 600, y: 560, scale: 0.55, opening: 'open' },
      comparesWithWorn: false,
      ask: () => GameService.xshd.req12407(),
      // The type is the track's index: 0 for the role pact, 1 for the pet pact.
      collect: (type) => GameService.xshd.req12408(type, 0),
      judge() {
        const { role, pet } = use('JudgeRedPoint_Win').getInstance().judgeTouzi();
        // Must keep the order of the tracks above, because the base class matches the points to
        // the buttons by index.
        return [role, pet];
      },
    });
  }

  protected override initComp(panel: PactPanel): void {
    super.initComp(panel);
    panel.m_n5.text = gettext('[color=#ff6d02d][LV.{0}][/color]', level());
  }

  protected drawHeader(_track: number, progress: number): void {
    // Both tracks advance by level, so the track makes no difference to the header.
    this.view.m_n5.text = `Lv.${progress}`;
  }
}
