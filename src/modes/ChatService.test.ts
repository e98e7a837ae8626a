/*
 * Feeds two partner messages to the service and checks its flags, the order of the calls and that
 * a second init keeps the object.
 */
import { expect, test } from 'vitest';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { ChatService } from './ChatService';

test('news of partners is remembered, told as a red point and handed on; a later chat login keeps it', () => {
  ChatService.init();
  const friends = ChatService.fris;
  const told: unknown[] = [];
  friends.registCommand(12959, (data) => told.push(data), {});
  GEvent.event.regist(GEvent.RED_POINT_CHANGE, (key) => told.push(key));
  for (const [cmd, res] of [
    [12959, 3],
    [12709, '2'],
  ] as const)
    friends.doMsg(cmd, { res });
  expect([friends.friMissRed, friends.newMsgRed]).toEqual([false, true]);
  // The red point precedes the data because parseData marks news before it notifies; kind 3 sets
  // no flag but still raises it.
  expect(told).toEqual([DefConst.XINGHONG_WIN, { res: 3 }, DefConst.XINGHONG_WIN]);
  ChatService.init();
  expect(ChatService.fris).toBe(friends);
});
