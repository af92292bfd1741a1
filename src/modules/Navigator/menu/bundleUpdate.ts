import * as v from 'valibot';
import { buildInfo } from '@/core/config/buildValues';
import { getConfig } from '@/core/config/getConfig';
import { downloadBundle } from '@/platform/developerBundle';

/** `android` is the text "false" when no bundle was built for it. */
const description = v.object({ commit: v.string(), branch: v.string(), android: v.optional(v.unknown()) });

export type UpdateInfo = v.InferOutput<typeof description> & { readonly update: boolean };

function addressOf(key: 'BRV_BUNDLE_CONFIG_URL' | 'BRV_BUNDLE_ANDROID_URL'): string {
  const address = getConfig(key);
  if (!address) throw new Error(`This build has no ${key}`);
  return address;
}

/** What the build server says of its newest bundle, and whether that is another than the one that runs. */
export async function checkBundleUpdate(): Promise<UpdateInfo> {
  const response = await fetch(addressOf('BRV_BUNDLE_CONFIG_URL'), { cache: 'no-store' });
  if (!response.ok) throw new Error(`The build server answered ${response.status}`);
  const newest = v.parse(description, await response.json());
  return { ...newest, update: newest.commit !== buildInfo.commit };
}

export async function updateBundle(onProgress: (percent: number) => void): Promise<void> {
  await downloadBundle(addressOf('BRV_BUNDLE_ANDROID_URL'), onProgress);
}
