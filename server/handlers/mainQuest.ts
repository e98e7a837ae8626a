import { FIRST_QUEST, QUESTS } from '#content/tables/kit/quests';
import { on } from '../api';

const DUNGEON_KILLS = 101;

// TODO(city): the main line stands still at its first quest in the dungeon.
on(1801, () => ({ task_id: FIRST_QUEST + QUESTS.findIndex(([kind]) => kind === DUNGEON_KILLS), task_value: 4 }));
