/** Tells whether this is the only running Brelvio of the device, as it always is on a phone. */
export async function becomeOnlyWriter(): Promise<boolean> {
  return true;
}
