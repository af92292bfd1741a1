export { Image as RemoteImage } from 'react-native';
