/*
 * Checks the tutorial run through the requests a client sends and the messages it gets back. Each
 * test builds its own newcomer in the first map, so none relies on progress made by another.
 */
import { expect, test } from 'vitest';
import { Story } from '#content/tables/kit/tutorial';
import { testPlayer } from '../testPlayer';
import { beginTutorial, tutorialRun } from './modes/tutorial';

async function inValley() {
  const t = await testPlayer({}, 'newcomer');
  beginTutorial(t.player);
  t.ask(1500, { sceneid: 9012, continue: 0 });
  return { t, run: tutorialRun(t.player)! };
}

test('nobody leaves without a name, and a name counts as the naming even if its report is lost', async () => {
  const { t, run } = await inValley();
  expect([t.ask(1003, {}), run.settlement]).toEqual([{ ret: 0 }, null]);
  t.ask(1322, { newname: 'Robin', sex: 1 });
  // No story was reported here: `noviceSave` derives this entry from the player's name.
  expect([t.ask(12510, {})?.list?.[Story.named], run.party.leader.js_id]).toEqual([1, 1]);
  expect(t.ask(1003, {})).toEqual({ ret: 1 });
});

test('who has chosen the other hero is told the look again after a lost connection', async () => {
  const { t, run } = await inValley();
  t.ask(1322, { newname: 'Robin', sex: 1 });
  const look = t.last(1513);
  expect(look).toMatchObject({ id: t.player.id, clothtid: 70001 });
  // Emptied so that `last(1513)` can only find a look sent after the reconnect.
  t.messages.length = 0;
  t.comeBack('reconnect');
  const { x, y } = run.party.leader;
  t.ask(1503, { x, y, type: 0 });
  expect(t.last(1513)).toEqual(look);
});

test('the portal stays shut while the guardian lives', async () => {
  const { t, run } = await inValley();
  t.ask(1520, { portid: 0 });
  expect([t.last(1505)?.result, run.floor.index]).toEqual([1, 0]);
});

// A pick that its round lacks finds no blessing. The first report still sets the story to 1, so
// the second, with another pick, gives nothing.
test('the altar gives only what it offers, and only once', async () => {
  const { t, run } = await inValley();
  const { leader } = run.party;
  t.ask(12511, { id: Story.blessed, arg1: 4, arg2: 12 });
  t.ask(12511, { id: Story.blessed, arg1: 4, arg2: 7 });
  expect([leader.modifier('haste'), leader.modifier('attack')]).toEqual([0.1, 0]);
  expect(t.ask(12511, { id: 9999, arg1: 0, arg2: 0 })).toBeUndefined();
});
