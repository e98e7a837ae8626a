import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { holder, SLOTS } from '@/ui/roster/slots';

/** A member of the party as event modes show it. The names of its pictures are those of the line-up's skins. */
export interface Fighter {
  isPet: boolean;
  name: string;
  level: number;
  /** The head, and the one of a character in the skin that it wears. */
  head: string;
  wornHead: string;
  frame: string;
  element: string;
}

const GOLD_STARS = 5;
const BOSS_QUALITY = 2;
const frameOf = (isGold: boolean): string => (isGold ? 'zhiping_1' : 'zhiping_2');

export function character(id: number): Fighter[] {
  const row = LocalConfig.mRole.getRoleById(id);
  if (!row) return [];
  const skins = use('RoleSkin');
  return [
    {
      isPet: false,
      name: row.name,
      level: GameService.role.getRoleById(id)?.level ?? 1,
      head: `renwut${id}`,
      wornHead: `renwut${skins.JudgeRoleSkinUrl(row, skins.FXTX) ?? id}`,
      frame: frameOf(Number(row.star) === GOLD_STARS),
      element: `j${row.att}`,
    },
  ];
}

function pet(uid: number): Fighter[] {
  const record = GameService.pet.getPetInfoByEntry(uid);
  const row = record && LocalConfig.mPet.getPetConfigById(record.entry);
  if (!row) return [];
  const head = `zhst${record.entry}`;
  return [
    {
      isPet: true,
      name: row.name,
      level: record.level,
      head,
      wornHead: head,
      frame: frameOf(record.quality >= BOSS_QUALITY),
      element: `j${row.element}`,
    },
  ];
}

/** The line-up that the battle service knows: characters, then pets. */
export function fightingParty(): Fighter[] {
  const lineUp = GameService.battle.battleConfig;
  return [
    ...SLOTS.flatMap((slot) => character(holder(lineUp?.js ?? {}, slot))),
    ...SLOTS.flatMap((slot) => pet(holder(lineUp?.pet ?? {}, slot))),
  ];
}
