import type { KotlinFake } from '../Phone';

export const camera = () => ({ exists: true, granted: true, canAskAgain: true });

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

export const fake: KotlinFake = (phone) => {
  const picked = { canceled: false, assets: [cropped] };
  return {
    ExponentImagePicker: {
      async requestCameraPermissionsAsync() {
        const { granted, canAskAgain } = phone.memory(camera);
        return { status: granted ? 'granted' : 'denied', granted, canAskAgain, expires: 'never' };
      },
      async launchCameraAsync(options: object) {
        if (phone.memory(camera).exists) return phone.noting('launchCamera', picked)(options);
        throw Object.assign(new Error('No activity'), { code: 'ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT' });
      },
      launchImageLibraryAsync: phone.noting('launchImageLibrary', picked),
    },
    ExpoImageManipulator: { manipulate },
  };
};
