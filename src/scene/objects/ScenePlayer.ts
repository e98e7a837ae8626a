/*
 * Shows a player and builds the rich text of the name. The camp comes before the guild and the
 * guild before the plain name, with colours that depend on the city's winner and on the scene.
 * Names pass through `escapeMarkup` on their way into the text, because brackets in them would
 * otherwise be read as tags.
 */
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { FioLang } from '@/core/text/FioLang';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { escapeMarkup, UIRichText, type UIText } from '@/engine/ui';
import type { Info_ScenePlayer } from '../records/Info_ScenePlayer';
import { SceneMonster } from './SceneMonster';

const GUILD_WAR_SCENE = 7201;
const COLORS = { winner: 0xffd700, guild: 0x00ff00, friend: 0x0033ff, foe: 0xff0000 };

const colored = (text: string, color: number) => `[color=#${FioLang.uintToString(color)}]${escapeMarkup(text)}[/color]`;

/** A player drawn from sprite sheets, whose name tells camp and guild. */
export class ScenePlayer extends SceneMonster {
  declare mInfo: Info_ScenePlayer | null;
  /** The player's own hero. */
  isMy = false;

  override setInfo(record: Info_ScenePlayer): void {
    // Set before the base method, so that whatever runs in there already sees a player.
    this.isPlayer = true;
    super.setInfo(record);
    if (record.horseid > 0) this.setHorse(record.horseid);
    // Has to follow `super.setInfo`: without a record or a name text it returns and changes
    // nothing.
    this.setFactionName();
    this.isMy = this.isLeadRole();
    if (this.isMy) this.eventMode = 'none';
  }

  override getInfo(): Info_ScenePlayer | null {
    return this.mInfo;
  }

  override setMonsterName(name: string | null = ''): void {
    // Takes the raw name; one that is already escaped would be escaped twice.
    super.setMonsterName(escapeMarkup(name ?? ''));
  }

  override updataNameColor(): void {
    // Guild names carry their colours as tags inside the text, so they are rebuilt instead of
    // recoloured.
    if (this.mInfo?.gonghui_name) this.setFactionName();
    else super.updataNameColor();
  }

  setFactionName(): void {
    const { mInfo: record, mNameText } = this;
    if (!record || !mNameText) return;
    if (record.zhenying > 0) mNameText.text = campName(record);
    else if (record.gonghui_name) mNameText.text = guildName(record);
    else this.setMonsterName(record.Name);
  }

  protected override createNameText(): UIText {
    return new UIRichText();
  }

  protected override shownName(name: string): string {
    return escapeMarkup(name);
  }
}

function campName({ zhenying: camp, wf_zhiye: job, Name }: Info_ScenePlayer): string {
  // A camp that is not in the table gives empty title marks in the default tint.
  const title = colored(`《${GConst.CAMP_ALL_TYPE[camp] ?? ''}》`, GConst.CAMP_COLOR[camp] ?? GConst.TINT_DEF);
  return title + escapeMarkup(Name ?? '') + (job > 0 ? `(${GConst.CAMP_ZHIYE[job] ?? ''})` : '');
}

function guildName({ gonghui_name, gonghui_id, Name }: Info_ScenePlayer): string {
  const { luoyangwin, myDetail } = GameService.myDetail;
  const guild = colored(`[${gonghui_name}] `, COLORS.guild);
  const name = Name ?? '';
  // Guild 0 is ruled out first, since an empty winner also turns into 0 and would match players
  // without a guild.
  if (gonghui_id !== 0 && Number(luoyangwin) === gonghui_id) {
    return colored(GetTextUtil.gettext('[洛阳] '), COLORS.winner) + guild + escapeMarkup(name);
  }
  if (GameService.scene.mySceneInfo?.sceneid !== GUILD_WAR_SCENE) return guild + escapeMarkup(name);
  // Reached only in the guild war scene and by guilds that don't hold the city: the viewer's own
  // guild gets the friend colour, others the foe colour.
  return guild + colored(name, Number(myDetail.gonghui_id) === gonghui_id ? COLORS.friend : COLORS.foe);
}
