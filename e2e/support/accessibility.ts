import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';
import type { ThemeColors } from '../../src/shared/components/theme/palettes';

declare const axe: { run(options: RunOptions): Promise<AxeResults> };

/** Accepted low-contrast text colours of the app's given palette, listed by background colour. */
const weakTexts = {
  defaultBackground: ['buttonBlue', 'gray', 'lightBlue', 'lightGray', 'lightGreen', 'redSoft', 'textLink'],
  cardHeader: ['buttonBlue'],
  buttonBlue: ['white'],
  lightGreen: ['white'],
  blue: ['white'],
  // The build's version, for testers.
  statusBarBackground: ['gray'],
} as const;

export function withoutAccepted(findings: readonly string[], colors: ThemeColors): string[] {
  const accepted = Object.entries(weakTexts).flatMap(([ground, texts]) =>
    texts.map((text) => `${colors[text]} on ${colors[ground as keyof typeof weakTexts]}`.toLowerCase()),
  );
  return findings.filter((finding) => !accepted.includes(finding));
}

/** What the accessibility check calls serious in the part of the page that is in sight. */
export async function seriousFindings(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in globalThis))) {
    await page.addScriptTag({ path: require.resolve('axe-core') });
  }
  const { violations } = await page.evaluate(() => {
    // It can't judge texts above the invisible edges of small controls.
    for (const control of document.querySelectorAll('[data-toucharea]'))
      control.removeAttribute('data-toucharea');
    return axe.run({ resultTypes: ['violations'], iframes: false });
  });
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ any, html }) => {
        const { fgColor, bgColor } = any[0]?.data ?? {};
        return id === 'color-contrast' ? `${fgColor} on ${bgColor}` : `${id}: ${html}`;
      }),
    );
}
