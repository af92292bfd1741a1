import { readdirSync } from 'node:fs';
import path from 'node:path';
import type { KotlinFake, Phone } from '../../phone/Phone';
import { loadFont } from '../layout/fonts';

interface Options {
  readonly phone: Phone;
  /** Where the exported app lies. */
  readonly folder: string;
  readonly locale: string;
  readonly isTablet: boolean;
}

/** Every fake that the tests with jest take too. */
async function kotlinFakes(phone: Phone): Promise<ReturnType<KotlinFake>> {
  const names = readdirSync('src/testing/phone/kotlin').map((file) => path.parse(file).name);
  const files = await Promise.all(
    names.map((name): Promise<{ fake: KotlinFake }> => import(`../../phone/kotlin/${name}.ts`)),
  );
  return Object.assign({}, ...files.map(({ fake }) => fake(phone)));
}

/** The Kotlin of Expo's and the app's own modules, by its names. */
export async function expoModules({ phone, folder, locale, isTablet }: Options) {
  const fakes = await kotlinFakes(phone);
  const modules: Record<string, object | null> = {
    ...fakes,
    ExponentConstants: { executionEnvironment: 'bare' },
    // The exported app names each of its files after what it holds.
    ExpoAsset: { downloadAsync: async (_url: string, hash: string) => path.join(folder, 'assets', hash) },
    ExpoFontLoader: {
      ...fakes.ExpoFontLoader,
      loadAsync: async (name: string, file: string) => loadFont(name, file),
    },
    ExpoDevice: { ...fakes.ExpoDevice, deviceType: isTablet ? 2 : 1 },
    ExpoLocalization: {
      ...fakes.ExpoLocalization,
      getLocales: () => [{ languageTag: locale, languageRegionCode: new Intl.Locale(locale).region ?? null }],
    },
    ExpoSystemUI: { setBackgroundColorAsync: async () => {} },
    ExpoLinking: { getLinkingURL: () => null },
  };
  const silent = { addListener: () => ({ remove() {} }), removeListeners() {} };
  for (const module of Object.values(modules)) {
    if (module && !('addListener' in module)) Object.assign(module, silent);
  }
  return modules;
}
