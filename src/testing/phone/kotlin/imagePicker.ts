import type { KotlinFake } from '../Phone';

export const camera = () => ({ exists: true, granted: true, canAskAgain: true });

/** What the camera needs too, up to Android 9. */
export const cameraStorage = () => ({ granted: true, canAskAgain: true });

/** Stands for the encoded picture: the mark of a JPEG, then the size of the bitmap that was saved. */
export const encoded = (width: number, height: number) =>
  Buffer.concat([Buffer.from('ffd8ff', 'hex'), Buffer.from(`${width}x${height}`)]).toString('base64');

interface Size {
  readonly width: number;
  readonly height: number;
}

const cropped = { uri: 'file:///cache/ImagePicker/cropped.jpeg', width: 1201, height: 1200 };

/** As in Kotlin, each step changes the context itself. */
function manipulate() {
  let size: Size = cropped;
  const context = {
    crop(rect: Size & { originX: number; originY: number }) {
      const fits = rect.originX + rect.width <= size.width && rect.originY + rect.height <= size.height;
      if (!fits) throw new Error('Invalid crop options');
      return context.resize(rect);
    },
    resize({ width, height }: Size) {
      size = { width, height };
      return context;
    },
    async renderAsync() {
      const { width, height } = size;
      const saveAsync = async ({ base64 = false } = {}) => ({
        uri: 'file:///cache/ImageManipulator/saved.jpg',
        width,
        height,
        base64: base64 ? encoded(width, height) : null,
      });
      return { width, height, saveAsync };
    },
  };
  return context;
}

function answer({ granted, canAskAgain }: ReturnType<typeof cameraStorage>) {
  return { status: granted ? 'granted' : 'denied', granted, canAskAgain, expires: 'never' };
}

const failure = (code: string) => Object.assign(new Error('The camera was not opened'), { code });

export const fake: KotlinFake = (phone) => {
  const picked = { canceled: false, assets: [cropped] };
  return {
    ExponentImagePicker: {
      requestCameraPermissionsAsync: async () => answer(phone.memory(camera)),
      getMediaLibraryPermissionsAsync: async () => answer(phone.memory(cameraStorage)),
      async launchCameraAsync(options: object) {
        if (!phone.memory(camera).exists) throw failure('ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT');
        if (!phone.memory(cameraStorage).granted) throw failure('ERR_USER_REJECTED_PERMISSIONS');
        return phone.noting('launchCamera', picked)(options);
      },
      launchImageLibraryAsync: phone.noting('launchImageLibrary', picked),
    },
    ExpoImageManipulator: { manipulate },
  };
};
