import { ImageManipulator, type ImageManipulatorContext, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { takeCropperFailure } from './systemSettings';
import { discardTemporaryFile } from './temporaryFile';

export type ImageSource = 'camera' | 'gallery';

export type PickOutcome =
  /** A square JPEG. */
  | { readonly status: 'picked'; readonly base64: string }
  /** "blocked": a permission is refused for good. "unavailable": the device has nothing to pick with. */
  | { readonly status: 'cancelled' | 'blocked' | 'unavailable' | 'unreadable' };

/** The library's types for the browser describe its class, though it exports an instance there too. */
const manipulator = ImageManipulator as unknown as { manipulate(uri: string): ImageManipulatorContext };

const options: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: true,
  aspect: [1, 1],
  shape: 'oval',
  cameraType: CameraType.front,
};

/** Lets the user take or choose a picture and crop it. The system's gallery needs no permission. */
export async function pickSquareImage(source: ImageSource, side: number): Promise<PickOutcome> {
  let picked: ImagePickerAsset | undefined;
  let isBlocked = false;
  try {
    if (source === 'camera') {
      isBlocked = await isCameraBlocked();
      const { granted } = await requestCameraPermissionsAsync();
      if (!granted) return refusal(isBlocked);
    }
    // One that an earlier pick has left, because the system ended it.
    await takeCropperFailure();
    const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
    picked = (await launch(options)).assets?.[0];
    if (picked) return { status: 'picked', base64: await reencode(picked.uri, side) };
    return { status: (await takeCropperFailure()) ? 'unreadable' : 'cancelled' };
  } catch (error) {
    if (picked) return { status: 'unreadable' };
    const { code } = error as { code?: string };
    if (code === 'ERR_USER_REJECTED_PERMISSIONS') return refusal(isBlocked);
    return { status: code === 'ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT' ? 'unavailable' : 'cancelled' };
  } finally {
    if (picked) discardTemporaryFile(picked.uri);
  }
}

/**
 * Only what was blocked before the question and still is: the library also calls it a block when the user has closed
 * the question with "back", and the next question can then be refused for the first time.
 */
async function refusal(wasBlocked: boolean): Promise<PickOutcome> {
  return { status: wasBlocked && (await isCameraBlocked()) ? 'blocked' : 'cancelled' };
}

/** Up to Android 9 the library opens the camera only if it may write to the storage too, and asks for that. */
async function isCameraBlocked(): Promise<boolean> {
  const writeOnly = true;
  const known = [await getCameraPermissionsAsync(), await getMediaLibraryPermissionsAsync(writeOnly)];
  return known.some(({ canAskAgain }) => !canAskAgain);
}

/**
 * Makes a new file from the pixels alone: the cropper's own keeps the photo's metadata, with the place where
 * it was taken. A browser has no cropper, so the middle of the picture is used.
 */
async function reencode(uri: string, side: number): Promise<string> {
  const context = manipulator.manipulate(uri);
  const { width, height } = await context.renderAsync();
  const edge = Math.min(width, height);
  const origin = (length: number) => Math.floor((length - edge) / 2);
  context.crop({ originX: origin(width), originY: origin(height), width: edge, height: edge });
  context.resize({ width: side, height: side });
  const image = await context.renderAsync();
  const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.85, base64: true });
  discardTemporaryFile(saved.uri);
  return saved.base64!;
}
