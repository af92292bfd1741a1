import Entypo from '@expo/vector-icons/Entypo';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { IconSet } from './IconSet';

/** The public icon fonts, by the names under which `Icon` knows them. */
export const publicFamilies = { Entypo, FontAwesome, Ionicons, MaterialCommunityIcons, MaterialIcons };

/** An icon is blank until its font is there, so the app fetches them all while it starts. */
export async function loadIconFonts(): Promise<void> {
  await Promise.all([IconSet, ...Object.values(publicFamilies)].map((set) => set.loadFont()));
}
