/*
 * Plays random steps on three simulated phones that share a test server, and compares the outcome
 * with a separate account of what was written. `play` brings the phones to rest, runs the steps,
 * brings them to rest again and checks both owners. An edit works on the phone and is booked with
 * its owner's model or diary, while `noteArrival` sees the calls that reach the server and marks
 * what their order leaves open. The `steps` counter decides when held calls go on, and `calls`
 * gives arrivals an order. A successful check restarts the books from the agreed state, so the
 * next round is judged from there.
 */
import { isDeepStrictEqual } from 'node:util';
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { sync } from '@/core/server/sync';
import { hasUnsentData } from '@/modules/Auth/hasUnsentData';
import { keepDiary } from '@/modules/Auth/keepDiary';
import { logout } from '@/modules/Auth/logout';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { updateMyProfile } from '@/modules/Profile/serverActions';
import type { DiaryRecord } from '@/modules/Records/model';
import { indexFields } from '@/modules/Sync/entryValues';
import { recordToLocal } from '@/modules/Sync/recordFormat';
import { ownValues, syncFully, viewOf } from '../server/diaryUser';
import type { HeldCall, SentCall } from '../server/Network';
import { TestPhone } from '../server/TestPhone';
import { type TestAccount, TestServer } from '../server/TestServer';
import { settle } from '../server/twoPhones';
import { type Change, Diary, nameOf } from './Diary';
import { Dice } from './Dice';
import { edits, unversionedEdits } from './edits';
import { factFaults, writeFacts } from './facts';
import { shownEntry, shownOn, valueLists } from './labels';
import { addsAnew, type Facts, Model, type Write } from './Model';
import { loadNewerBuild } from './newerBuild';
import { Races } from './Races';
import { type Held, heldBy, restoreFaults } from './restores';
import type { Edit, Writer } from './Writer';

interface Owner {
  readonly account: TestAccount;
  readonly model: Model;
  readonly diary: Diary;
  readonly races: Races;
}

/**
 * A hold is armed first and catches a call later, if at all. Until then `call` and `seat` are
 * unset, which is how the rest of the code tells an armed hold from a waiting one.
 */
interface Hold extends HeldCall {
  call?: SentCall;
  /** As they were when the call began: by the time it goes on, its phone may have another user. */
  seat?: Pick<Seat, 'owner' | 'fetched'>;
  /** The step at which it goes on. */
  until: number;
}

/** A phone with what is going on around it. */
interface Seat {
  readonly number: number;
  readonly phone: TestPhone;
  /** What its user may do. */
  readonly edits: typeof edits;
  holds: Hold[];
  /** How many calls had reached the server by its last fetch. */
  fetched: number;
  /**
   * The account of the latest log-in, which stays set after a logout so that calls arriving late
   * can still be booked. Who is logged in now is told by `ownerOf`.
   */
  owner?: Owner;
  /** What it held at the latest restore since all phones last agreed. */
  held?: Held;
}

const isEdit = ({ name }: SentCall) => Boolean(name?.startsWith('syncEdit'));
const isAboutCondition = ({ name }: SentCall) => Boolean(name?.includes('Condition'));
const isAdd = ({ name }: SentCall) => Boolean(name?.startsWith('syncAdd'));

/** The entries that a call changes. */
function namedIn({ name, body }: SentCall): string[] {
  if (!name || !/^sync(Create|Update|Delete)Records?Post$/.test(name)) return [];
  // The body holds either `params`, with one record or a list, or the fields of a single record.
  // Wrapping and flattening turns both into a plain list: [[a, b]] becomes [a, b], and [r] stays
  // [r].
  const { params, ...record } = JSON.parse(body);
  const index = indexFields(getDefaultFields());
  return [params ?? record]
    .flat()
    .filter(({ record_type }) => record_type === 'pain_record')
    .map((each) => nameOf(recordToLocal(each, index) as DiaryRecord));
}

const newerBuild = loadNewerBuild();

/** Three phones, one of them of a newer build, two accounts and a server, on which random things happen. Needs jest's fake timers. */
export class World {
  /** What has happened since all phones last agreed. */
  log: string[] = [];
  private readonly dice: Dice;
  private readonly server = new TestServer();
  private readonly owners: Owner[] = [];
  private readonly seats: Seat[] = [];
  private steps = 0;
  /**
   * Counts arrivals from all phones together, so that `fetched` and the numbers in `changed` can
   * be compared.
   */
  private calls = 0;
  /** Takes the server back to the latest backup since all phones last agreed. */
  private restoreServer?: () => void;
  /**
   * Makes `check` judge by what the phones held at the restore instead of by the models' history.
   */
  private isRestored = false;
  /** The last call about each entry, by its name. */
  private readonly changed = new Map<string, { readonly seat: Seat; readonly call: number }>();

  private constructor(seed: number) {
    this.dice = new Dice(seed);
  }

  static async create(seed: number): Promise<World> {
    const world = new World(seed);
    for (const email of ['ann@example.org', 'bob@example.org']) {
      const model = new Model();
      const account = await world.server.createAccount(email);
      world.owners.push({ account, model, diary: new Diary(model), races: new Races() });
    }
    const today = { TestPhone, edits };
    for (const [number, build] of [today, today, newerBuild].entries()) {
      const phone = await build.TestPhone.start(world.server);
      const seat: Seat = { number, phone, edits: build.edits, holds: [], fetched: 0 };
      seat.phone.network.onArrival = (call) => world.noteArrival(seat, call);
      world.seats.push(seat);
      world.setClock(seat);
    }
    return world;
  }

  close(): void {
    this.server.close();
  }

  /** Random steps, on all phones or on one alone. Then all sync, and must show what the model says. */
  async play(steps: number): Promise<void> {
    const { dice } = this;
    // Also logs in the seats that have no user, so the steps begin with phones that have nothing
    // left to send.
    await this.rest();
    const alone = dice.chance(0.4) ? dice.pick(this.seats) : undefined;
    for (let step = 0; step < steps; step += 1) {
      await this.step(alone ?? dice.pick(this.seats)!, Boolean(alone));
      await settle(dice.pick([100, 500, 2100]));
      // Counted before the release: a call caught at step 10 with `until` 12 goes on at the end of
      // the following step, when the counter reaches 12.
      this.steps += 1;
      for (const seat of this.seats) await this.release(seat, ({ until }) => until <= this.steps);
      this.seats.forEach((seat) => this.watch(seat));
    }
    await this.rest();
    for (const owner of this.owners) await this.check(owner);
    // Cleared after both owners are checked, because `check` gathers the held things of all seats.
    for (const seat of this.seats) seat.held = undefined;
    // An older backup would bring back a state whose writes the restarted models no longer know.
    this.restoreServer = undefined;
    this.isRestored = false;
    this.log = [];
  }

  /**
   * Reads the phone's own state, since a logout takes effect there and not in `seat.owner`. Gives
   * undefined while nobody is logged in.
   */
  private ownerOf({ phone }: Seat): Owner | undefined {
    return this.owners.find(({ account }) => account.user_id === phone.state.auth.user?.user_id);
  }

  /**
   * Returns the model's own write objects, not copies: callers set flags such as `mayBeLost` on
   * them directly.
   */
  private unsentOn(seat: Seat): Write[] {
    const writes = this.ownerOf(seat)?.model.writes() ?? [];
    return writes.filter(({ phone, isUnsent }) => isUnsent && phone === seat.number);
  }

  private unsentEntriesOn(seat: Seat): Change[] {
    const changes = this.ownerOf(seat)?.diary.changes() ?? [];
    return changes.filter(({ phone, isUnsent }) => isUnsent && phone === seat.number);
  }

  private say({ number }: Seat, text: string): void {
    this.log.push(`${this.steps} phone ${number}: ${text}`);
  }

  private async step(seat: Seat, isAlone: boolean): Promise<void> {
    const { phone } = seat;
    const owner = this.ownerOf(seat);
    if (!owner) return this.logIn(seat);
    const isWaiting = seat.holds.some(({ call }) => call);
    // A lost add may leave a second copy, which is taken for something else where names are used again.
    const isAdding = seat.holds.some(({ call }) => call && isAdd(call));
    const isQuiet = this.seats.every((each) => !each.phone.state.sync.sync_in_progress);
    // The weights are relative, and 0 rules a choice out. With several phones active, this one
    // online, nothing held, all quiet and no backup, they add up to 104, so an edit comes up 50
    // times in 104. Choices with an empty text log their own details.
    const [text, act] = this.dice.weigh<[string, () => unknown]>([
      [50, ['', () => this.edit(seat, owner, isAlone)]],
      [16, ['syncs', () => void phone.dispatch(sync())]],
      [14, ['', () => this.hold(seat)]],
      [5, ['', () => this.loseAnswer(seat, isAlone)]],
      [isAlone ? 0 : 4, ['', () => this.editUnanswered(seat, owner)]],
      [2, ['', () => phone.network.loseRequest(this.someCall(seat, 'loses'))]],
      [
        phone.network.isOffline ? 12 : 3,
        ['goes off or on line', () => (phone.network.isOffline = !phone.network.isOffline)],
      ],
      [2, ['loads the profile', () => void Promise.allSettled([phone.dispatch(updateMyProfile())])]],
      [1, ['has its token expired', () => phone.expireToken()]],
      [1, ['has its clock set', () => this.setClock(seat)]],
      [1, ['lets a day pass', () => this.letDayPass()]],
      [isAlone && isAdding ? 0 : 2, ['restarts', () => this.restart(seat)]],
      [isQuiet ? 1 : 0, ['sees the server backed up', () => (this.restoreServer = this.server.backUp())]],
      [this.restoreServer ? 3 : 0, ['sees the server restored', () => this.restore()]],
      [
        isAlone && !isAdding ? 2 : 0,
        ['keeps the diary without its account', () => this.leaveAndReturn(seat, owner)],
      ],
      [isAlone ? 0 : 1, ['logs out', () => this.logOut(seat, false)]],
      [isAlone ? 0 : isWaiting ? 6 : 1, ['logs out by force', () => this.logOut(seat, true)]],
    ]);
    if (text) this.say(seat, text);
    // Syncs are started with `void`, so this doesn't wait for them, and later steps can fall into
    // the middle of one.
    await act();
  }

  /** No answer outlasts that, nor does the token of a later log-in. */
  private async restore(): Promise<void> {
    for (const seat of this.seats) await this.release(seat);
    await settle(1000);
    this.restoreServer?.();
    this.isRestored = true;
    for (const seat of this.seats) {
      const owner = this.ownerOf(seat);
      // Read before the phone signs in again, so that it tells what the phone held at the restore
      // and not afterwards.
      seat.held = owner && heldBy(seat.phone, owner.model);
      if (owner) await seat.phone.signIn(owner.account);
    }
  }

  private async leaveAndReturn(seat: Seat, owner: Owner): Promise<void> {
    seat.phone.dispatch(keepDiary());
    await this.release(seat);
    // From none to five edits, booked with the owner that was passed in, since the phone returns
    // to that same account.
    for (let edits = this.dice.below(6); edits > 0; edits -= 1) this.edit(seat, owner, true);
    await seat.phone.restart();
    this.say(seat, 'returns to its account');
    await seat.phone.signIn(owner.account);
  }

  private letDayPass(): void {
    jest.setSystemTime(Date.now() + MILLISECONDS_IN_DAY);
    for (const { diary } of this.owners) diary.isForgotten = true;
  }

  /**
   * Hands the chosen edit the phone along with callbacks. Apart from `say`, which just logs, each
   * callback logs a change and books it under this seat's number, so an edit must report what it
   * does for the later check to expect it. Unless one is given, the edit is drawn from those of
   * the seat's own build.
   */
  private edit(
    seat: Seat,
    { model, diary }: Owner,
    isAlone: boolean,
    edit: Edit = this.dice.weigh(seat.edits),
  ): void {
    const { dice } = this;
    const { phone } = seat;
    const write = (seen: string | undefined, change: Partial<Write>) => {
      const links = change.links?.map(({ writes }) => writes.at(-1)?.label).join('; ');
      this.say(seat, `${seen ?? 'new'} -> ${change.label ?? 'deleted'}${links ? ` [${links}]` : ''}`);
      // The number comes last in the spread, so it wins over any `phone` in the change.
      return model.write(seen, { ...change, phone: seat.number });
    };
    const show = (label: string, shows: boolean) => {
      this.say(seat, `${shows ? 'shows' : 'hides'} ${label}`);
      model.switch(label, shows, seat.number);
    };
    const writeOnlyFacts = (label: string, before: Facts, after: Facts) => {
      this.say(seat, `${label}: ${JSON.stringify(after)}`);
      writeFacts(model, label, before, after, seat.number);
    };
    const tell: Writer['tell'] = (name, changed, labels, seen) => {
      const answers = Object.entries(changed).map(([question, value]) => `${question} ${value}`);
      this.say(seat, `${name} -> ${[...answers, ...labels].join('; ')}`);
      // The diary gets things instead of labels, so that a later rename still leads to the same
      // value. A label never written in this account throws here.
      const things = labels.map((label) => model.find(label).thing);
      diary.save(name, changed, things, seen, seat.number);
    };
    const paint: Writer['paint'] = (entry, label, colour) => {
      this.say(seat, `${entry.name}: ${label} in ${colour}`);
      diary.paint(entry, label, colour, seat.number);
    };
    const remove: Writer['remove'] = (entry) => {
      this.say(seat, `${entry.name} -> deleted`);
      diary.remove(entry, seat.number);
    };
    const say = (text: string) => this.say(seat, text);
    const writeAbout = { write, writeFacts: writeOnlyFacts, show, tell, paint, remove, say };
    edit({ phone, model, diary, dice, isAlone, ...writeAbout });
    if (dice.chance(0.4)) void phone.dispatch(sync());
  }

  /** Picks one of the next calls, and more often one that changes something. */
  private someCall(seat: Seat, text: string, onCall?: (call: SentCall) => void) {
    // Draws anew for each call it is asked about, and on a hit it logs and runs `onCall`. Because
    // of these effects it must be asked last, after any other condition on the call.
    return (call: SentCall) => {
      if (!this.dice.chance(call.name === 'syncGetAllRecordsPost' ? 0.1 : 0.6)) return false;
      this.say(seat, `${text} ${call.name}`);
      onCall?.(call);
      return true;
    };
  }

  /** Where names are used again, what a lost add leaves behind could be taken for something else. */
  private loseAnswer(seat: Seat, sparesAdds: boolean): void {
    const isHit = this.someCall(seat, 'loses the answer to', (call) => this.noteLostAnswer(seat, call));
    // `isHit` stands last: asked earlier, it would note a lost answer for an add that is then
    // spared.
    seat.phone.network.loseAnswer((call) => !(sparesAdds && isAdd(call)) && isHit(call));
  }

  /** An edit loses its answer, and before its phone tries again, another one fetches it and goes on from there. */
  private async editUnanswered(seat: Seat, owner: Owner): Promise<void> {
    // With no other phone on this account the list is empty, and `pick` gives undefined.
    const next = this.dice.pick(this.seats.filter((each) => each !== seat && this.ownerOf(each) === owner));
    if (!next) return;
    const isHit = this.someCall(seat, 'loses the answer to', (call) => this.noteLostAnswer(seat, call));
    seat.phone.network.loseAnswer((call) => (isEdit(call) || isAboutCondition(call)) && isHit(call));
    const edit = this.dice.pick(unversionedEdits)!;
    for (const each of [seat, next]) {
      for (let edits = 0; edits < 3 && this.ownerOf(each); edits += 1) this.edit(each, owner, false, edit);
      // The order is: `seat` edits and syncs, `next` syncs to fetch the result, then `next` edits
      // and syncs. Both use the same kind of edit, so that they are likelier to meet on the same
      // thing.
      for (const syncing of each === seat ? [seat, next] : [next]) {
        this.say(syncing, 'syncs');
        void syncing.phone.dispatch(sync());
        await settle();
        await settle(2100);
      }
    }
  }

  private noteLostAnswer(seat: Seat, call: SentCall): void {
    namedIn(call).forEach((entry) => seat.owner?.diary.doubt(entry));
    for (const write of this.unsentOn(seat)) {
      // Goes on with adds, and with edits of something that another phone has deleted unseen,
      // which are adds to the server as well.
      if (!isAdd(call) && !(isEdit(call) && addsAnew(write))) continue;
      const { label } = write;
      if (!label) continue;
      // A label with the numbers 12 and 50 gives the name 12 and the dosage 50. They are searched
      // for in the body with their quotes, so 12 isn't found inside "112".
      const [name, dosage] = label.match(/\d+/g) ?? [];
      const isSent = (text?: string) => call.body.includes(`"${text}"`);
      if (!isSent(name)) continue;
      // Conditions have a mark of their own, which lets them come back after another phone's
      // removal. Other things get `lostItsAdd`, which exempts them from the model's checks once a
      // later write follows. If there is a dosage, it must be in the call too, or another version
      // was sent.
      if (label.startsWith('condition')) write.isUnansweredAdd = true;
      else if (!dosage || isSent(dosage)) write.lostItsAdd = true;
    }
  }

  /** Calls may pass each other: then an entry is changed by a phone that hasn't seen its latest version. */
  private noteArrival(seat: Seat, call: SentCall): void {
    this.calls += 1;
    // A call that was held counts with the owner and the fetch from when it was caught; any other
    // counts with the seat as it is now.
    const { owner, fetched } = seat.holds.find((hold) => hold.call === call)?.seat ?? seat;
    owner?.races.note(
      seat.number,
      call,
      this.unsentOn(seat),
      seat.holds.some((hold) => hold.call),
    );
    if (call.name === 'syncGetAllRecordsPost') seat.fetched = this.calls;
    for (const entry of namedIn(call)) {
      const last = this.changed.get(entry);
      // If this phone last fetched at call 10 and another changed the entry at 12, a change
      // arriving now rests on an old version, and the entry is in doubt. Had it fetched at 13, it
      // would have seen that change.
      if (last && last.seat !== seat && last.call > fetched) owner?.diary.doubt(entry);
      this.changed.set(entry, { seat, call: this.calls });
    }
  }

  private hold(seat: Seat): void {
    const part = this.dice.pick(['request', 'answer'] as const)!;
    // The callback fills in `hold`, which is declared below it, so it must not run before that
    // assignment.
    const calls = this.someCall(seat, `waits with the ${part} of`, (call) => {
      // The shallow copy keeps the present `owner` and `fetched` when the seat gets new ones. The
      // call waits for 2 to 13 steps on the counter.
      Object.assign(hold, { call, seat: { ...seat }, until: this.steps + 2 + this.dice.below(12) });
    });
    // With Infinity, a hold that has caught nothing is never due by step count. A `release`
    // without a condition still takes it away.
    const hold: Hold = { ...seat.phone.network.hold(calls, part), until: Infinity };
    seat.holds.push(hold);
  }

  private async release(seat: Seat, isDue: (hold: Hold) => boolean = () => true): Promise<void> {
    const due = seat.holds.filter(isDue);
    for (const { call, release } of due) {
      if (call) this.say(seat, `goes on with ${call.name}`);
      release();
    }
    if (due.length > 0) await settle();
    // Compares with `due` instead of asking `isDue` again, so that a hold added during the wait
    // stays.
    seat.holds = seat.holds.filter((hold) => !due.includes(hold));
  }

  private async restart(seat: Seat): Promise<void> {
    // The restarted phone won't hear the answers to calls still held, so they are noted as lost
    // while the writes are still marked unsent.
    seat.holds.forEach(({ call }) => call && this.noteLostAnswer(seat, call));
    const before = viewOf(seat.phone);
    await seat.phone.restart();
    // Whatever a sync has left passes the checks of what is stored.
    expect([seat.phone.reports, viewOf(seat.phone)]).toEqual([[], before]);
    await this.release(seat);
  }

  /** Clocks differ in their last digits too: two entries of one millisecond would be one entry. */
  private setClock({ phone, number }: Seat): void {
    // Gives -3 to 3 whole days plus 20 milliseconds per seat number: phone 2 with a draw of 0 is
    // three days behind, less 40 milliseconds.
    phone.clockOffset = (this.dice.below(7) - 3) * MILLISECONDS_IN_DAY + number * 20;
  }

  /** Sometimes with a diary that was begun without an account. */
  private async logIn(seat: Seat): Promise<void> {
    // The uneven odds bring the phones together on the first account more often, where their
    // changes can collide.
    const owner = this.owners[this.dice.chance(0.7) ? 0 : 1]!;
    const { account } = owner;
    seat.owner = owner;
    const offlineEdits = this.dice.chance(0.3) ? 15 : 0;
    // Made before signing in but already booked with the coming owner, whose account is to receive
    // them.
    for (let edit = 0; edit < offlineEdits; edit += 1) this.edit(seat, owner, false);
    this.say(seat, `logs in as ${account.email}`);
    await seat.phone.signIn(account);
    void seat.phone.dispatch(sync());
  }

  private logOut(seat: Seat, force: boolean): void {
    if (seat.owner) seat.owner.diary.isForgotten = true;
    // It hasn't heard yet that the server has lost something.
    if (seat.held && seat.phone.state.sync.last_updated < seat.held.time) seat.held = undefined;
    // Must come before the logout is dispatched, because the unsent writes are found through the
    // phone's current user. A call under way may still arrive, so each write may be lost and may
    // also return. It stops being unsent, as this phone no longer has it to send. Without force
    // nothing is marked.
    for (const write of force ? [...this.unsentOn(seat), ...this.unsentEntriesOn(seat)] : []) {
      Object.assign(write, { mayBeLost: true, mayReturn: true, isUnsent: false });
    }
    void seat.phone.dispatch(logout(force));
  }

  /** After each step: nothing of another account shows, and what a phone has sent is noted. */
  private watch(seat: Seat): void {
    const { state } = seat.phone;
    const owner = this.ownerOf(seat);
    const shown = shownOn(seat.phone);
    if (!owner) return expect([shown, state.records.list]).toEqual([[], []]);
    // Called for its error: `find` throws for a label that was never written in this account.
    shown.forEach(({ label }) => owner.model.find(label));
    expect(state.records.list.map(nameOf).filter((name) => !owner.diary.knows(name))).toEqual([]);
    // The phone tells only whether anything is left, not what. While something is, all the writes
    // keep their mark, even those that have already gone out.
    if (hasUnsentData(state)) return;
    for (const write of [...this.unsentOn(seat), ...this.unsentEntriesOn(seat)]) write.isUnsent = false;
  }

  /** Every phone syncs until nothing more is sent. */
  private async rest(): Promise<void> {
    for (const seat of this.seats) {
      seat.phone.network.mend();
      await this.release(seat);
    }
    // Allows six rounds and throws at the start of a seventh. One is rarely enough: what the last
    // phone sends in a round reaches the others in the next.
    for (let round = 0, isQuiet = false; !isQuiet; round += 1) {
      if (round > 5) throw new Error('The phones never stop sending');
      // Emptied for each round, so that `isQuiet` judges this round's calls alone. It holds when
      // they were all plain fetches, or when there were none.
      this.server.network.calls.length = 0;
      for (const seat of this.seats) {
        await settle(2100);
        await syncFully(seat.phone);
        if (this.ownerOf(seat)) continue;
        await this.logIn(seat);
        await syncFully(seat.phone);
      }
      isQuiet = this.server.network.calls.every(({ name }) => name === 'syncGetAllRecordsPost');
    }
  }

  private async check(owner: Owner): Promise<void> {
    const { account, model, diary, races } = owner;
    // A phone that starts empty can show only what the server gives it, so it stands for the
    // server's state in the comparisons below.
    const newPhone = await TestPhone.start(this.server, account);
    await syncFully(newPhone);
    const shown = shownOn(newPhone);
    const entries = newPhone.state.records.list.map((entry) => shownEntry(newPhone, entry));
    // Taken from all seats, whichever account they hold; the owner is passed along to
    // `restoreFaults`.
    const held = this.seats.flatMap((seat) => seat.held ?? []);
    const faults = this.isRestored
      ? restoreFaults(held, owner, shown, entries)
      : [...model.faultsOf(shown), ...factFaults(model, shown), ...diary.faultsOf(entries)];
    expect(faults).toEqual([]);

    // Adds facts and list positions to the usual view. They are sorted, so the order in which a
    // phone lists them makes no difference.
    const agreed = (phone: TestPhone) => {
      const facts = shownOn(phone).flatMap((each) => (each.facts ? JSON.stringify(each) : []));
      const positions = valueLists.flatMap((type) =>
        ownValues(phone, type).map(({ name, position }) => `${type} ${name}: ${position}`),
      );
      return { ...viewOf(phone), facts: [...facts, ...positions].sort() };
    };
    for (const seat of this.seats.filter((each) => this.ownerOf(each) === owner)) {
      // Logged before the expectation fails, so that the log names the phone that differs.
      if (!isDeepStrictEqual(agreed(seat.phone), agreed(newPhone)))
        this.say(seat, 'differs from a new phone');
      expect(agreed(seat.phone)).toEqual(agreed(newPhone));
      expect(hasUnsentData(seat.phone.state)).toBe(false);
    }
    // The ticks are read before the diary restarts. They point to things with their old writes,
    // from which the model works out the orphaned labels before it drops that history.
    model.restartFrom(shown, diary.ticks());
    races.restart();
    diary.restartFrom(entries);
  }
}
