import { sync } from '@/core/server/sync';
import type { FieldType } from '@/modules/Fields/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { liveValues, syncFully, viewOf } from './diaryUser';
import type { Calls } from './Network';
import { TestPhone } from './TestPhone';
import { TestServer } from './TestServer';

/** Time stands still, while the server in this process goes on answering. */
export function stopTheClock(): void {
  jest.useFakeTimers({
    now: Date.parse('2024-03-14T15:00Z'),
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'],
  });
}

/** Lets every call that isn't held come to its end. */
export async function settle(milliseconds = 0): Promise<void> {
  jest.advanceTimersByTime(milliseconds);
  for (let turn = 0; turn < 3; turn += 1) await new Promise((resolve) => setImmediate(resolve));
}

/** The stage for a story: two phones of one account, both in step with the server. */
export async function twoPhones() {
  const server = new TestServer();
  const account = await server.createAccount();
  const one = await TestPhone.start(server, account);
  const other = await TestPhone.start(server, account);
  // Two entries of one millisecond would be one entry.
  other.clockOffset = 500;

  /** Both sync, `one` first. Checks that they and a new phone show the same, and tells what. */
  async function agree() {
    const newPhone = await TestPhone.start(server, account);
    for (const phone of [one, other, one, newPhone]) await syncFully(phone);
    expect(viewOf(one)).toEqual(viewOf(newPhone));
    expect(viewOf(other)).toEqual(viewOf(newPhone));
    for (const phone of [one, other]) phone.network.calls.length = 0;
    return viewOf(newPhone);
  }
  await agree();
  return { server, account, one, other, agree };
}

/** Runs a sync, and lets something happen while the answer to one of its calls is on its way. */
export async function syncAround(phone: TestPhone, calls: Calls, meanwhile: () => unknown): Promise<void> {
  const held = phone.network.hold(calls, 'answer');
  const run = phone.dispatch(sync());
  await held.reached;
  await meanwhile();
  held.release();
  await run;
  jest.advanceTimersByTime(2000);
}

/** Whatever happens in `changes` stays on the phone, although some actions start a sync. */
export async function offline(phone: TestPhone, changes: () => unknown): Promise<void> {
  phone.network.isOffline = true;
  await changes();
  await settle();
  phone.network.isOffline = false;
  phone.network.calls.length = 0;
}

/** What a phone has sent, apart from its fetches. */
export function uploadsOf(phone: TestPhone) {
  return phone.network.calls.map(({ name }) => name).filter((name) => !name?.startsWith('syncGet'));
}

export function idOf(phone: TestPhone, type: FieldType, name: string): number {
  return liveValues(phone, type).find((item) => item.name === name)!.id;
}

export function medicationOn(phone: TestPhone, place = 0) {
  return selectMedications(phone.state)[place]!;
}

export function conditionOn(phone: TestPhone, place = 0) {
  return selectPainConditions(phone.state)[place]!;
}

export function entryOn(phone: TestPhone, note: string) {
  return phone.state.records.list.find((entry) => entry.note === note)!;
}
