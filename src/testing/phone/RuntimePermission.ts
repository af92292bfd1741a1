/** What the user does when the system asks. */
type Answer = 'allow' | 'refuse' | 'back';

/** A permission as Android keeps it, and as Expo's Kotlin tells of it. */
export class RuntimePermission {
  answer: Answer = 'allow';
  private refusals = 0;
  private wasAsked = false;
  private isBlocked = false;

  constructor(public granted = false) {}

  /** After the second refusal Android no longer asks. */
  refuseForGood(): void {
    this.answer = 'refuse';
    this.granted = false;
    this.request();
    this.request();
  }

  get() {
    const status = this.granted ? 'granted' : this.wasAsked ? 'denied' : 'undetermined';
    return { status, granted: this.granted, canAskAgain: this.granted || !this.isBlocked, expires: 'never' };
  }

  request() {
    this.wasAsked = true;
    if (!this.granted && this.refusals < 2) {
      if (this.answer === 'allow') this.granted = true;
      if (this.answer === 'refuse') this.refusals++;
    }
    // Only after one refusal does Android want the app to give a reason; Expo takes all else for a block, also "back".
    this.isBlocked = !this.granted && this.refusals !== 1;
    return this.get();
  }
}
