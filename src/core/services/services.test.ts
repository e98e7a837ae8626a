import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { CSSocket } from '../net/CSSocket';
import { int } from '../net/kinds';
import { is } from '../net/messages';
import { provide, type Registry } from '../registry';
import { BaseInfo } from './BaseInfo';
import { BaseService } from './BaseService';
import { GameService } from './GameService';
import { serviceWith } from './requests';

const clock = setClock(new ManualClock());
const socket = CSSocket.getInstance();
const receive = (cmd: number, data: unknown) => socket.notifyEvent(cmd, cmd, 1, data, 0);

/**
 * Having an `answer` makes the service listen for the id from construction on. The parameter names
 * of `request` become the members sent, and a null `request` sends null instead of an object.
 */
class Mail extends serviceWith({
  reqMail: { id: 1412, request: (id = int, type = int) => ({ id, type }), answer: is() },
  reqNone: { id: 1430, request: null, answer: is() },
}) {}

let calls: unknown[][];
/**
 * Entries start with the label, so one list shows both who was told and in which order.
 */
const note =
  (name: string) =>
  (...args: unknown[]) =>
    void calls.push([name, ...args]);

beforeEach(() => {
  calls = [];
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});

test('a message reaches every service of its id, then windows by method name, then callbacks', () => {
  const [first, second] = [new Mail(), new Mail()];
  const window = { get1412: note('window') };
  // One callback is registered under two ids here, with the window as its owner; 1413 is used
  // further down.
  first.registCommand(1412, note('callback'), window, 1413);
  first.registInstance(window);
  second.registCommand(1412, note('second'), null);
  receive(1412, 'data');
  // The window is told first although the callback was registered before it, and the first service
  // finishes before the second starts.
  expect(calls).toEqual([
    ['window', 'data'],
    ['callback', 'data'],
    ['second', 'data'],
  ]);
  // The two routes are independent: an empty method name reaches only the callback of 1413, and id
  // 0 has no callback, so only the window's method runs.
  first.notify('', 1413, 1);
  first.notify('get1412', 0, 2);
  expect(calls.slice(3)).toEqual([
    ['callback', 1],
    ['window', 2],
  ]);
  first.destory();
  second.destory();
  receive(1412, 'nobody');
  // Still the five entries from before: three from the message and two from `notify`.
  expect(calls).toHaveLength(5);
});

test('a callback is removed for every owner, and a window that an earlier one took out is not told', () => {
  const service = new Mail();
  const callback = note('callback');
  for (const owner of [{}, {}]) service.registCommand(1412, callback, owner);
  const late = { get1412: note('late') };
  // The removal happens while the message is being delivered, so `late` was still registered when
  // delivery began.
  service.registInstance({ get1412: () => service.removeInstance(late) });
  service.registInstance(late);
  // The owner passed is a third, new object, yet the callback goes for both owners it was
  // registered with.
  service.removeRegist(1412, callback, {});
  receive(1412, 0);
  expect(calls).toEqual([]);
  expect(() => service.registCommand(1401, callback, null)).toThrow('Mail不处理ID为 1401 的协议，请重新核对后再注册！');
  service.destory();
});

test('a service without a parser of its own says so, and the next service is still told', () => {
  const [broken, fine] = [new BaseService(), new Mail()];
  broken.listenSocketCmd(1430);
  // Mail has listened since its construction, before `broken` did. Leaving and joining again puts
  // it behind `broken`, so the test shows that delivery goes on after the failure.
  fine.removeSocketCmd(1430);
  fine.listenSocketCmd(1430);
  fine.registCommand(1430, note('fine'), null);
  receive(1430, 1);
  expect(calls).toEqual([['fine', 1]]);
  expect(String(vi.mocked(console.error).mock.calls[0]![0])).toContain('的继承类必须覆写这个处理 parseData');
});

test('requests carry their members in order; what is left out is 0', () => {
  // Stubbed at the last step, so the path from the generated method through the socket's `request`
  // still runs.
  const send = vi.spyOn(socket, 'sendData').mockImplementation(() => {});
  const service = new Mail();
  service.reqMail(5);
  service.reqNone();
  expect(send.mock.calls).toEqual([
    [1412, 1, { id: 5, type: 0 }],
    [1430, 1, null],
  ]);
  // The socket is shared by the whole file, so the stub must not outlive this test.
  send.mockRestore();
});

test('start-up requests go out in four waves, one second apart; closed activities are not asked for', () => {
  const asked: string[] = [];
  const recorder = (service: string) =>
    class {
      myDetail = { violent_per: 3999 };
      /**
       * Returning a proxy replaces the new instance: members that exist are read normally, and any
       * other name yields a function that logs the call. Arguments are joined by commas, as in
       * `req12380(1,1,1)`.
       */
      constructor() {
        // biome-ignore lint/correctness/noConstructorReturn: every request is written down
        return new Proxy(this, {
          get: (target, name) =>
            name in target
              ? target[name as 'myDetail']
              : (...args: unknown[]) => void asked.push(`${service}.${String(name)}(${args})`),
        }) as never;
      }
    };
  const names = [
    '_MyDetailService',
    '_FactionService',
    '_YuYinService',
    '_BattleService',
    '_RoleService',
    '_PetService',
  ];
  names.push('_BagService', '_ZhanYiService', '_CopyService', '_EndlessService', '_PartyService', '_NeweActive');
  names.push('_BgActivityService', '_TreasureSerivce', '_ActivityService', '_MailService');
  for (const name of names) provide({ [name]: recorder(name) } as Partial<Registry>);
  provide({
    huodongRule: { I: { isOpen_baoxiang: () => false } },
    BgActivityData: { I: { check2037_2byid: () => true } },
    OtherUtil: { calcOpenserverTime: () => 7 },
  } as unknown as Partial<Registry>);

  GameService.reqOther();
  // `splice(0)` hands over the wave and empties the list, so the next check sees only later
  // requests.
  const waves = [asked.splice(0)];
  for (let i = 0; i < 3; i++) {
    // Nothing may go out 990 ms after a wave, and the next must be there at 1000 ms.
    clock.advance(990);
    expect(asked).toEqual([]);
    clock.advance(10);
    waves.push(asked.splice(0));
  }
  // Each wave is reduced to its size, first and last request, so moving a request between waves or
  // to either end of one shows up here.
  expect(waves.map((wave) => [wave.length, wave[0], wave.at(-1)])).toEqual([
    [13, '_RoleService.req12331()', '_RoleService.req12471(0)'],
    [19, '_BagService.reqShopExchangeNum(4)', '_BattleService.req12321(4)'],
    [17, '_CopyService.req12380(1,1,1)', '_NeweActive.req12413(0)'],
    [7, '_TreasureSerivce.req3516(0)', '_PetService.req1910()'],
  ]);
  expect(waves.flat().filter((one) => /12546|12548|12205|reqJueXing/.test(one))).toEqual([]);
});

test('flags of a word', () => {
  // 0x80000005 has bits 0, 2 and 31 set. Asking for 40 flags still gives 32: shift counts wrap at
  // 32 in JavaScript, so a flag 32 would merely repeat bit 0.
  expect(GameService.uintToBooleanArray(0x80000005, 40)).toEqual(
    Array.from({ length: 32 }, (_, i) => i === 0 || i === 2 || i === 31),
  );
});

test('a record takes over its own fields, numbers as numbers', () => {
  class Skill extends BaseInfo {
    level = 0;
    name = '';
  }
  const skill = new Skill();
  // `level` holds a number, so "3" becomes 3; `name` holds a string, and the 7 is taken as it
  // comes. `other` is no field of the record, and `parse` is inherited rather than its own, so
  // both are ignored.
  skill.parse(JSON.parse('{"level":"3","name":7,"other":1,"parse":2}'));
  expect({ ...skill }).toEqual({ level: 3, name: 7 });
  expect(typeof skill.parse).toBe('function');
});
