import { Info_ScenePlayer } from '../records/Info_ScenePlayer';
import type { SceneEntry } from './sceneMessages';

const DEFAULT_SPEED = 20;
// biome-ignore format: one block
const NUMBERS = [
  'x', 'y', 'clothtid', 'swordid', 'wingid', 'csid', 'hp', 'maxhp', 'state', 'buff', 'sceneid', 'color', 'gonghui_id',
  'horseid', 'team', 'lost_conn_rejoin', 'maxmp', 'mp', 'zhenying', 'wf_zhiye',
] as const;

/** A field as a number; 0 when it is absent. */
export const num = (value: unknown): number => Number(value) || 0;

/** The own player's record from the scene-entry answer. Its `type` is left to the scene manager. */
export function readOwnRecord(data: SceneEntry): Info_ScenePlayer {
  const record = new Info_ScenePlayer();
  for (const field of NUMBERS) record[field] = num(data[field]);
  record.id = num(data.roleid);
  record.r_title = num(data.titleid);
  record.Name = String(data.name ?? '');
  record.gonghui_name = String(data.gonghui_name ?? '');
  record.speed = num(data.speed) > 0 ? num(data.speed) : DEFAULT_SPEED;
  for (const field of ['js_id', 'js_pos'] as const) {
    if (num(data[field]) > 0) record[field] = num(data[field]);
  }
  return record;
}
