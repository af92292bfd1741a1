import type { KotlinFake } from '../Phone';
import { RuntimePermission } from '../RuntimePermission';
import { files } from './fileSystem';
import { cropper } from './settings';

export const camera = () => ({
  exists: true,
  permission: new RuntimePermission(true),
  /** What the camera needs too, up to Android 9. */
  storage: new RuntimePermission(true),
});

/** Whether the cropper can read the picture that the user chooses next. */
export const gallery = () => ({ isReadable: true });

/** Stands for the encoded picture: the mark of a JPEG, then the size of the bitmap that was saved. */
export const encoded = (width: number, height: number) =>
  Buffer.concat([Buffer.from('ffd8ff', 'hex'), Buffer.from(`${width}x${height}`)]).toString('base64');

interface Size {
  readonly width: number;
  readonly height: number;
}

const cropped = { uri: 'file:///cache/ImagePicker/cropped.jpeg', width: 1201, height: 1200 };

/** As in Kotlin, each step changes the context itself. */
function manipulate(stored: Set<string>) {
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
      const saveAsync = async ({ base64 = false } = {}) => {
        const uri = 'file:///cache/ImageManipulator/saved.jpg';
        stored.add(uri);
        return { uri, width, height, base64: base64 ? encoded(width, height) : null };
      };
      return { width, height, saveAsync };
    },
  };
  return context;
}

const failure = (code: string) => Object.assign(new Error('The camera was not opened'), { code });

export const fake: KotlinFake = (phone) => {
  const stored = phone.memory(files);
  const { permission, storage } = phone.memory(camera);

  async function crop(name: string, options: object) {
    phone.calls.push([name, options]);
    if (phone.memory(gallery).isReadable) {
      stored.add(cropped.uri);
      return { canceled: false, assets: [cropped] };
    }
    // The activity has turned the cropper's failure into a cancel, or the app would have ended here.
    phone.memory(cropper).hasFailed = true;
    return { canceled: true, assets: null };
  }

  return {
    ExponentImagePicker: {
      getCameraPermissionsAsync: async () => permission.get(),
      requestCameraPermissionsAsync: async () => permission.request(),
      getMediaLibraryPermissionsAsync: async () => storage.get(),
      async launchCameraAsync(options: object) {
        if (!phone.memory(camera).exists) throw failure('ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT');
        if (!storage.request().granted) throw failure('ERR_USER_REJECTED_PERMISSIONS');
        return crop('launchCamera', options);
      },
      launchImageLibraryAsync: (options: object) => crop('launchImageLibrary', options),
    },
    ExpoImageManipulator: { manipulate: () => manipulate(stored) },
  };
};
