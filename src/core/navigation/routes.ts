import type { ParamListBase } from '@react-navigation/native';

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace -- the navigation library reads its routes from here
  namespace ReactNavigation {
    /** Route names are plain texts: each feature names the screens of the others by them. */
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends ParamListBase {}
  }
}
