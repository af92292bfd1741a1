import type { Fetch } from '@/core/server/client';
import { type OperationName, operations } from '@/core/server/operations';

/** A request on its way. Pages and pictures have no name. */
export interface SentCall {
  readonly name: OperationName | undefined;
  readonly body: string;
}

/** The calls that a fault is meant for. */
export type Calls = OperationName | ((call: SentCall) => boolean);

export const anyCall: Calls = () => true;

interface Fault {
  readonly calls: Calls;
  readonly happen: (send: () => Promise<Response>) => Promise<Response>;
  times: number;
}

export interface HeldCall {
  /** Resolves once the call is being held. */
  readonly reached: Promise<void>;
  readonly release: () => void;
}

const names = Object.keys(operations) as OperationName[];

function lost(): Promise<never> {
  return Promise.reject(new TypeError('Network request failed'));
}

function signal() {
  let give!: () => void;
  const given = new Promise<void>((resolve) => (give = resolve));
  return { given, give };
}

/** The way to a server, with faults on order. Each hits the next call that it is meant for, or the next `times`. */
export class Network {
  /** Every request so far, also the lost ones. Tests may empty it. */
  readonly calls: SentCall[] = [];
  isOffline = false;
  /** How many bytes pass in a second, each way. Needs fake timers that go on. */
  speed = Infinity;
  /** Told of each call when the server gets it. */
  onArrival?: (call: SentCall) => void;
  private faults: Fault[] = [];

  constructor(private readonly send: Fetch) {}

  readonly fetch = async (url: string, init: RequestInit = {}): Promise<Response> => {
    const { pathname } = new URL(url);
    const name = names.find((candidate) => pathname.endsWith(operations[candidate].path));
    const call = { name, body: typeof init.body === 'string' ? init.body : '' };
    this.calls.push(call);
    if (this.isOffline) return lost();
    const send = async () => {
      await this.carry(call.body);
      this.onArrival?.(call);
      const answer = await this.send(url, init);
      await this.carry(this.speed === Infinity ? '' : await answer.clone().text());
      return answer;
    };
    const fault = this.faults.find(({ calls }) => (typeof calls === 'string' ? calls === name : calls(call)));
    if (!fault) return send();
    if (--fault.times <= 0) this.faults.splice(this.faults.indexOf(fault), 1);
    return fault.happen(send);
  };

  private carry(text: string): Promise<void> | undefined {
    const milliseconds = (Buffer.byteLength(text) / this.speed) * 1000;
    return milliseconds > 0 ? new Promise((resolve) => setTimeout(resolve, milliseconds)) : undefined;
  }

  /** The call is refused with a result code, and not applied. */
  refuse(calls: Calls, code: number | string, times = 1): void {
    const body = { result_code: code, result_msg: `Refused with ${code}` };
    this.faults.push({ calls, times, happen: async () => Response.json(body, { status: 400 }) });
  }

  loseRequest(calls: Calls, times = 1): void {
    this.faults.push({ calls, times, happen: lost });
  }

  /** The server applies the call, but its sender never learns that. */
  loseAnswer(calls: Calls, times = 1): void {
    this.faults.push({ calls, times, happen: (send) => send().then(lost) });
  }

  /** Holds a call before the server has seen it, or after it was applied. */
  hold(calls: Calls, part: 'request' | 'answer' = 'request'): HeldCall {
    const [reached, released] = [signal(), signal()];
    async function happen(send: () => Promise<Response>) {
      const answer = part === 'answer' ? await send() : undefined;
      reached.give();
      await released.given;
      return answer ?? send();
    }
    this.faults.push({ calls, times: 1, happen });
    return { reached: reached.given, release: released.give };
  }

  /** Forgets the faults that haven't happened yet. */
  mend(): void {
    this.faults = [];
    this.isOffline = false;
  }
}
