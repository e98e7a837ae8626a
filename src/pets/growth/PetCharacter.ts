/*
 * Lets the player roll a personality and take it or leave it. `setData` draws the pet with an
 * empty candidate; a roll sends 1918, whose answer fills the candidate and enables accept.
 * Accepting sends the same command with the other type and closes without waiting for an answer. A
 * record of the same pet that comes through 1913 redraws everything and so drops the candidate.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { type UIObject, view } from '@/engine/ui';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetPopUp } from '../window/PetPopUp';
import { PACKAGE } from '../window/petViews';

const VIEW = view(PACKAGE, 'tanchuang11');
const ROLL_ITEM = 10300000;
/** The types of 1918. */
const [ROLL, ACCEPT] = [1, 2];

/** Writes a personality's name and its three bonuses, or question marks. */
function writePersonality(fields: readonly UIObject[], id: number): void {
  const row = LocalConfig.mPet.getXgById(id);
  const texts = [row?.xingge, row?.hp_att, row?.att_att, row?.def_att];
  for (const [i, field] of fields.entries()) field.text = String(texts[i] ?? '???');
}

/** Rolls another personality for a pet, which the player may accept. */
export class PetCharacter extends PetPopUp<ShownBy<typeof VIEW>> {
  private _currInfo: PetRecord | null = null;

  constructor() {
    super(VIEW);
    fillCell(this._viewComp.m_item, ROLL_ITEM);
    this.closeBy(this._viewComp.m_n0);
  }

  setData(pet: PetRecord): void {
    this._currInfo = pet;
    this.updateInfo(pet);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n41: accept, m_n42: roll } = this._viewComp;
    this.eL.addClick(roll, () => this.send(ROLL));
    this.eL.addClick(accept, this.accept);
    this.eL.addServicCommand(Cmd[1913], this.get1913, GameService.pet);
    this.eL.addServicCommand(Cmd.req1918, this.get1918, GameService.pet);
  }

  get1913(pet: PetRecord): void {
    // A record of another pet must not replace the one shown.
    if (pet.uid === this._currInfo?.uid) this.setData(pet);
  }

  get1918({ personality }: { personality?: number }): void {
    // An answer without a personality, or with 0, still refreshes the stock but leaves the
    // candidate alone.
    this.drawStock();
    if (personality) this.drawCandidate(Number(personality));
  }

  private updateInfo({ entry, personality }: PetRecord): void {
    const { m_n3, m_n14, m_n15, m_n16, m_portrait } = this._viewComp;
    m_portrait.url = this.picture(`icon_${entry}`);
    writePersonality([m_n3, m_n14, m_n15, m_n16], personality);
    this.drawStock();
    this.drawCandidate(0);
  }

  private drawCandidate(id: number): void {
    const { m_n25, m_n29, m_n30, m_n31, m_n41: accept } = this._viewComp;
    writePersonality([m_n25, m_n29, m_n30, m_n31], id);
    // Id 0 stands for no candidate, so accept stays off until a roll brings one.
    accept.enabled = id > 0;
    accept.grayed = !accept.enabled;
  }

  private drawStock(): void {
    const held = GameService.bag.getItemcountByBaseid(ROLL_ITEM);
    this._viewComp.m_n40.text = `${held}/1`;
    this._viewComp.m_n42.subject = held;
  }

  private accept(): void {
    this.send(ACCEPT);
    this.close();
  }

  private send(type: number): void {
    if (this._currInfo) GameService.pet.req1918(this._currInfo.uid, type);
  }
}
