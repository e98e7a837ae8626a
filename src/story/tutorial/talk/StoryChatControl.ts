import { LocalConfig } from '@/config/archive/LocalConfig';
import type { StoryLineRow } from '@/config/tables/MapStoryConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { partyId } from '../objects/party';
import { StoryItemStore } from '../objects/StoryItemStore';
import { num, runRow, str } from '../script/storyRows';
import { StoryChat } from './StoryChat';

const LOG = '= > [StoryChatControl]';
const CHECK_STEP = 60;
/** As a line of the player or the party, this text is a pause. */
const SILENCE = '0';

interface Talk {
  /** The id of a trigger object, or else of a scene actor. */
  readonly speaker: string;
  readonly isNpc: boolean;
  readonly waiting: StoryLineRow[];
  line: StoryChat | null;
  /** The row that runs after the last line. */
  after: string;
}

/** Lets trigger objects, the player and the party speak in bubbles, each at its own pace. */
export class StoryChatControl {
  private static made: StoryChatControl | null = null;
  private readonly talks = new Set<Talk>();

  static get I(): StoryChatControl {
    return (StoryChatControl.made ??= new StoryChatControl());
  }

  makeChat_npc(objectId: string, firstLine: number, after: string): void {
    this.startTalk(objectId, true, firstLine, after);
  }

  /** Member 0 is the player. */
  makeChat_Queue(member: number, firstLine: number, after: string): void {
    const id = member === 0 ? GameService.myDetail.myDetail.roleid : partyId(member);
    if (id === undefined) console.warn(`${LOG} there is no party member`, member);
    else this.startTalk(String(id), false, firstLine, after);
  }

  cleanAllChat(): void {
    for (const { line } of this.talks) line?.remove();
    this.talks.clear();
    TimeBattle.I.removeUpdate(TimeBattle.XINSHOU_TALK);
  }

  /** A speaker who is still talking goes on to the waiting lines at once; only the new after-event runs. */
  private startTalk(speaker: string, isNpc: boolean, firstLine: number, after: string): void {
    const going = [...this.talks].find((one) => one.speaker === speaker && one.isNpc === isNpc);
    const talk = going ?? { speaker, isNpc, waiting: [], line: null, after };
    this.talks.add(talk);
    initChatList(talk.waiting, firstLine);
    talk.line = nextLine(talk);
    talk.after = after;
    this.checkTalk();
    if (this.talks.size > 0) TimeBattle.I.cycleCall(this.checkTalk, this, TimeBattle.XINSHOU_TALK, CHECK_STEP);
  }

  private checkTalk(): void {
    const partyFirst = [...this.talks].sort((a, b) => Number(a.isNpc) - Number(b.isNpc));
    for (const talk of partyFirst) {
      // Skip a talk that has ended: the row after another talk may have run this check, too.
      if (!this.talks.has(talk) || (talk.line && talk.line.time_next > clock.now)) continue;
      talk.line?.remove();
      talk.line = nextLine(talk);
      if (talk.line) continue;
      this.talks.delete(talk);
      runRow(talk.after);
    }
    if (this.talks.size === 0) TimeBattle.I.removeUpdate(TimeBattle.XINSHOU_TALK);
  }
}

/** Appends a chain of lines, up to one that is missing or waiting already. */
function initChatList(waiting: StoryLineRow[], firstLine: number): void {
  for (let id = firstLine; id !== 0; ) {
    const row = LocalConfig.mMapStory.getStoryChat(id);
    if (!row) {
      console.warn(`${LOG} there is no line`, id);
      return;
    }
    if (waiting.includes(row)) {
      projUtils.showTip(gettext('新手06表有循环, 在{0}', id));
      return;
    }
    waiting.push(row);
    id = num(row.next);
  }
}

/** Starts the speaker's next line; without a figure it only takes its time. */
function nextLine({ speaker, isNpc, waiting }: Talk): StoryChat | null {
  const row = waiting.shift();
  if (!row) return null;
  const text = str(row.wenan);
  const line = new StoryChat(isNpc ? str(row.id) : speaker, !isNpc && text === SILENCE ? '' : text, num(row.time));
  const figure = isNpc ? StoryItemStore.I.getStoryItemView(speaker) : GameSceneManager.getMonster(speaker);
  if (figure) line.showChat(figure);
  else console.log(`${LOG} speaker ${speaker} has no figure`);
  return line;
}
