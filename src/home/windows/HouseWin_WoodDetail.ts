/*
 * Lists the residents known to HouseData, with their favour and what each adds to the efficiency
 * and the time limit of idle gathering. It draws at once from the data already held and asks for
 * 12480, whose answer draws the list again. The figures come from favourOf and bonusOf and are
 * just formatted here.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';
import { HouseData } from '../HouseData';
import { homePicture, otherPicture } from './homePictures';
import { bonusOf, favourOf } from './residents';

const VIEW = view('jiayuanxitong2', 'qtank_jiac');
const ROW = view('jiayuanxitong2', 'residentBonus');
const GOOD = '#00cc33';

/** Latin letters want a space before the number. */
const favourWord = (): string => gettext('好感度').replace(/\w$/, '$& ');

/** What each resident adds to the idle wood. */
export class HouseWin_WoodDetail extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly residents: BoundList<number, ShownBy<typeof ROW>>;

  constructor() {
    super(VIEW);
    const comp = this.viewComp();
    comp.m_bg.url = homePicture('dk1');
    this.residents = new BoundList<number, ShownBy<typeof ROW>>(comp.m_residents, ROW, this, { draw: this.draw });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[12480], () => this.setData(), GameService.smallGame);
    this.eL.addClick(this._viewComp.m_btn_close, () => HouseCom.I.close_houseWin_WoodDetail());
    GameService.smallGame.req_12480();
    this.setData();
  }

  setData(_given: unknown = null): void {
    this.residents.show(HouseData.I._12480_js());
  }

  private draw(id: number, row: ShownBy<typeof ROW>): void {
    const role = LocalConfig.mRole.getRoleById(id);
    const favour = favourOf(id);
    // A missing or zero favour is logged with the role's record, but the row is drawn all the
    // same.
    if (!favour) console.error('= > [HouseWin_WoodDetail] ', GameService.role.getAllRole()?.[id]);
    const { efficiency, time } = bonusOf(id);
    const skins = use('RoleSkin');
    // Without a role, or when the skin lookup gives null or undefined, the resident's id completes
    // the picture name, as in renwut12.
    row.m_head.url = otherPicture('kaizhanxitong', `renwut${(role && skins.JudgeRoleSkinUrl(role, skins.FXTX)) ?? id}`);
    row.m_name.text = role?.name ?? '';
    // 好感度 is joined directly to the number, while a translation ending in a Latin letter gets a
    // space first, as in "Favour 12".
    row.m_favour.text = favourWord() + favour;
    row.m_efficiency.text = gettext('挂机效率：{0}', [ColorConst.addUBBColor(`+${efficiency}%`, GOOD)]);
    row.m_time.text = gettext('挂机效率时间上线：{0}', [ColorConst.addUBBColor(`+${time}%`, GOOD)]);
  }
}
