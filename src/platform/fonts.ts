/** Loads font files under the family names that styles use; the first value tells when they are there. */
export { useFonts } from 'expo-font';
