import type { Page } from 'playwright-core';
import type { RouteName } from '../../src/core/navigation/screens';
import type { Dice } from '../../src/testing/soak/Dice';
import { touchable } from '../support/app';
import { networkOf, server } from '../support/server';
import { type Control, findControls } from './controls';
import { oddTexts, places, placesOfAccount, usefulTexts } from './inputs';

/** How long, in ms, a screen may be blank or offer nothing to press. The machine may be busy. */
export const patience = 60_000;
const startScreens = ['main', 'results', 'painGuideHome', 'reports', 'introFirstScene', 'wizardFirstStep'];
/** No user gets these, and some of them break the app on purpose. */
const developerRows =
  /Open Components|network error|reminders debug|bundle|update info|an update|Wipe intro/i;

/** Uses the app at random, and prefers what it has not pressed yet. */
export class Monkey {
  readonly steps: string[] = [];
  readonly screens = new Set<string>();
  presses = 0;
  private screen = '';
  private controls: Control[] = [];
  private readonly timesPressed = new Map<string, number>();

  constructor(
    private readonly page: Page,
    private readonly dice: Dice,
  ) {}

  async step(): Promise<void> {
    await this.look();
    const move = this.dice.weigh<() => Promise<unknown>>([
      [150, () => this.press(this.choose(this.controls))],
      [24, () => this.scroll()],
      [8, () => this.drag()],
      [4, () => this.escape()],
      [2, () => this.browserBack()],
      [networkOf(this.page.context()).isOffline ? 20 : 3, () => this.switchNetwork()],
      [1, () => this.open(new URL(this.page.url()).pathname)],
      [1, () => this.loseToken()],
    ]);
    await move();
  }

  /** Fails in a dead end, from which neither Back nor any control leads to a screen that the app starts on. */
  async findWayOut(): Promise<void> {
    for (let tries = 0; tries < 80; tries++) {
      await this.look();
      if (startScreens.includes(this.screen)) return;
      if (this.dice.chance(0.4)) await this.escape();
      else await this.press(this.dice.chance(0.5) ? this.controls[0]! : this.choose(this.controls));
    }
    throw new Error(`No way leads out of ${this.screen}`);
  }

  /** Chance alone seldom gets far from the home screen. */
  async jump(): Promise<void> {
    const isSignedIn = await this.page.evaluate(() => brelvio.store.getState().auth.user !== null);
    const place = this.dice.pick(isSignedIn && this.dice.chance(0.6) ? placesOfAccount : places)!;
    if (place.startsWith('/')) return this.open(place);
    this.note(`go to ${place}`);
    const screen = place as RouteName<'common'>;
    await this.page.evaluate((screen) => brelvio.navigation.navigate('common', { screen }), screen);
  }

  /** Waits until there is something to press. */
  async look(): Promise<void> {
    for (const end = Date.now() + patience; Date.now() < end; await this.page.waitForTimeout(100)) {
      // The browser's back button can leave the app, or load it anew while we look.
      if (!this.page.url().startsWith(process.env.APP_ADDRESS!)) await this.open('/');
      if (await this.readScreen().catch(() => false)) return;
    }
    const text = await this.page.locator('body').innerText();
    throw new Error(`Nothing can be pressed. The screen shows: ${JSON.stringify(text.slice(0, 200))}`);
  }

  private async readScreen(): Promise<boolean> {
    await touchable(this.page);
    this.controls = (await this.page.evaluate(findControls)).filter(({ name }) => !developerRows.test(name));
    this.screen = await this.page.evaluate(() => {
      // Switched off, the reports would hide what we are looking for.
      const { getState, dispatch } = brelvio.store;
      if (!getState().settings.report_crash) dispatch({ type: 'SETTINGS_SWITCH_REPORT_CRASH' });
      return brelvio.getCurrentScreen() ?? 'start';
    });
    this.screens.add(this.screen);
    return this.controls.length > 0;
  }

  private choose(controls: readonly Control[]): Control {
    const keyOf = ({ name }: Control) => `${this.screen} ${name.replace(/\d+/g, '')}`;
    const timesOf = (control: Control) => this.timesPressed.get(keyOf(control)) ?? 0;
    const weightOf = (control: Control) => {
      // A frame holds many controls, and the first control mostly leads back.
      if (control.kind === 'frame') return 40;
      return control === this.controls[0] ? 1 : Math.ceil(20 / (1 + timesOf(control)) ** 2);
    };
    const chosen = this.dice.weigh(controls.map((control) => [weightOf(control), control]));
    this.timesPressed.set(keyOf(chosen), timesOf(chosen) + 1);
    return chosen;
  }

  private async press(control: Control): Promise<void> {
    const { name, kind, box } = control.kind === 'frame' ? await this.chooseWithin(control) : control;
    const [x, y] = this.pointIn(box);
    const isDouble = this.dice.chance(0.12);
    this.note(`${isDouble ? 'double tap' : 'tap'} ${JSON.stringify(name)}`);
    this.presses += 1;
    // Unlike a second `tap`, the second half of a double click doesn't wait for the touch shield.
    if (isDouble) await this.page.mouse.dblclick(x, y, { delay: this.dice.below(60) });
    else await this.page.touchscreen.tap(x, y);
    if (kind === 'field') await this.type();
  }

  /** A control of the frame's page, or the frame itself: a chart has none. */
  private async chooseWithin(control: Control): Promise<Control> {
    // It may be gone by now, and a locator would wait for it.
    const frame = (await this.page.locator('iframe').filter({ visible: true }).elementHandles()).at(-1);
    const content = await frame?.contentFrame();
    const origin = await frame?.boundingBox();
    const controls = (await content?.evaluate(findControls).catch(() => [])) ?? [];
    if (!origin || controls.length === 0) return control;
    const { box, ...chosen } = this.choose(controls);
    return { ...chosen, box: { ...box, x: box.x + origin.x, y: box.y + origin.y } };
  }

  private async type(): Promise<void> {
    const { keyboard } = this.page;
    const text = this.dice.pick(this.dice.chance(0.5) ? oddTexts : usefulTexts)!;
    const submits = this.dice.chance(0.3);
    this.note(`type ${JSON.stringify(text.slice(0, 40))}${submits ? ' and Enter' : ''}`);
    await keyboard.press('ControlOrMeta+a');
    await keyboard.press('Delete');
    await (text.length > 40 ? keyboard.insertText(text) : keyboard.type(text));
    if (submits) await keyboard.press('Enter');
    // A search begins after a pause.
    await this.page.waitForTimeout(700);
  }

  private async scroll(): Promise<void> {
    const distance = this.dice.pick([-600, 300, 500, 2000])!;
    this.note(`scroll ${distance}`);
    await this.page.mouse.move(...this.pointIn({ x: 0, y: 0, ...this.page.viewportSize()! }));
    await this.page.mouse.wheel(0, distance);
    await this.page.waitForTimeout(150);
  }

  private async drag(): Promise<void> {
    const { mouse } = this.page;
    const [from, to] = [this.dice.pick(this.controls)!, this.dice.pick(this.controls)!];
    this.note(`drag ${JSON.stringify(from.name)} to ${JSON.stringify(to.name)}`);
    await mouse.move(...this.pointIn(from.box));
    await mouse.down();
    await mouse.move(...this.pointIn(to.box), { steps: 4 });
    await mouse.up();
  }

  private escape(): Promise<void> {
    this.note('Back');
    return this.page.keyboard.press('Escape');
  }

  private async browserBack(): Promise<void> {
    await this.setOffline(false);
    this.note("the browser's Back");
    // The app may refuse to go.
    await this.page.goBack({ timeout: 2000 }).catch(() => undefined);
    await this.page.waitForTimeout(500);
  }

  private async open(path: string): Promise<void> {
    await this.setOffline(false);
    this.note(`load ${path}`);
    await this.page.goto(`${process.env.APP_ADDRESS}${path}`);
  }

  private switchNetwork(): Promise<void> {
    return this.setOffline(!networkOf(this.page.context()).isOffline);
  }

  private async setOffline(isOffline: boolean): Promise<void> {
    const device = this.page.context();
    if (networkOf(device).isOffline === isOffline) return;
    this.note(isOffline ? 'go offline' : 'go online');
    networkOf(device).isOffline = isOffline;
    await device.setOffline(isOffline);
  }

  private async loseToken(): Promise<void> {
    const token = await this.page.evaluate(() => brelvio.store.getState().auth.user?.token);
    const loss = this.dice.pick(['expireToken', 'revokeToken'] as const)!;
    if (!token) return;
    this.note(loss);
    server[loss](token);
  }

  private pointIn({ x, y, width, height }: Control['box']): [number, number] {
    const within = (length: number) => length * (0.2 + 0.6 * this.dice.random());
    return [x + within(width), y + within(height)];
  }

  private note(step: string): void {
    this.steps.push(`${this.screen}: ${step}`);
  }
}
