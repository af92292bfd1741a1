import type { SentCall } from '../server/Network';
import type { Write } from './Model';

const isRead = ({ name }: SentCall) => Boolean(name?.startsWith('syncGet'));
const isUpload = ({ name, body }: SentCall) =>
  /^sync\w+(Medication|Condition|SectionFields)Post$/.test(name ?? '') || body.includes('user_preferences');

/**
 * Calls may pass each other. The server keeps no versions of values, medications and conditions, so a phone then
 * takes back what another has sent since it read the server's copies.
 */
export class Races {
  private calls = 0;
  /** When each phone has last read the server's copies, and before what it still has under way. */
  private readonly reads = new Map<number, { readonly last: number; readonly before: number }>();
  private uploads: { readonly phone: number; readonly call: number; readonly writes: readonly Write[] }[] =
    [];

  /** Notes a call that has reached the server, while its phone had these writes left to send. */
  note(phone: number, call: SentCall, unsent: readonly Write[], isOtherWaiting: boolean): void {
    this.calls += 1;
    const { last, before } = this.reads.get(phone) ?? { last: 0, before: 0 };
    // The last read may have been for a screen, or for the next user: then an upload still rests on one before it.
    if (isRead(call)) this.reads.set(phone, { last: this.calls, before: isOtherWaiting ? before : last });
    if (!isUpload(call)) return;
    for (const other of this.uploads) {
      if (other.phone === phone || other.call < before) continue;
      for (const write of other.writes) write.mayBeLost = true;
    }
    this.uploads.push({ phone, call: this.calls, writes: unsent });
  }

  /** Forgets what came before all phones agreed. */
  restart(): void {
    this.uploads = [];
  }
}
