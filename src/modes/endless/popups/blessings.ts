import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { StringUtil } from '@/core/text/StringUtil';
import type { BuffEntry } from '../../shared/buffCell';

const entry = (buff: Cell, name: string, explain: string): BuffEntry => ({
  buff,
  name: StringUtil.replaceAll(name),
  explain: StringUtil.replaceAll(explain),
});

/** A blessing is the id of a blessing row, or a text whose part after ";" is a buff id. */
export function readBlessing(blessing: Cell): BuffEntry | null {
  if (!blessing) return null;
  const [id = '', buffId] = String(blessing).split(';');
  if (buffId !== undefined) {
    const buff = LocalConfig.buff[buffId];
    return buff ? entry(buffId, buff.buff_name, buff.explain) : null;
  }
  const row = LocalConfig.mEndless.getWujinCifuById(id);
  return row ? entry(row.buff, row.name, row.explain1) : null;
}
