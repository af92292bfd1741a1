/*
 * Offers three radio buttons, and a text field for a word of one's own under the last of them.
 * Options and own word share one fact in the profile, so what is selected has to be worked out
 * from the stored text and from whether the user is typing.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { setProfileGender } from '@/modules/Profile/actions';
import { selectFacts } from '@/modules/Profile/selectors';
import { Profile } from '@/modules/Profile/texts';
import { FloatingInput, Text, TouchableNative, useThemeContext } from '@/shared/components';
import { useTyping } from './useTyping';

const options = ['m', 'f', 'o'] as const;

/** The profile holds one of the options, or the user's own word, which counts as "other". */
export function GenderChoice() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // Grows with the letters, so that large text wraps the options onto further rows.
  const flexBasis = 70 * useWindowDimensions().fontScale;
  const gender = useAppSelector(selectFacts).gender ?? '';
  const option = options.find((id) => id === gender);
  // An option's id is never offered as the own word: for a stored "o" the text field opens empty.
  const ownWord = useTyping(option ? '' : gender, (typed) => dispatch(setProfileGender(typed)));
  // Typing comes first, because "fluid" is stored as "f" after one key and would otherwise select
  // that option and remove the field. Once the field is left empty, nothing is selected.
  const selected = ownWord.isTyping || ownWord.value ? 'o' : option;
  const label = Profile.text('about_me_gender_label');

  const press = (id: string) => {
    // Ends the typing before the new choice, or the typed word would keep "other" selected.
    ownWord.end();
    dispatch(setProfileGender(id === selected ? null : id));
  };
  return (
    <>
      <Text medium gray>
        {label}
      </Text>
      <View role="radiogroup" aria-label={label} style={styles.options}>
        {options.map((id) => (
          <TouchableNative
            key={id}
            role="radio"
            aria-checked={id === selected}
            onPress={() => press(id)}
            style={[
              styles.option,
              { flexBasis, borderColor: colors.buttonBlue },
              id === selected && { backgroundColor: colors.buttonBlue },
            ]}
          >
            <Text medium center blue={id !== selected} white={id === selected}>
              {Profile.text(`about_me_gender_${id}`)}
            </Text>
          </TouchableNative>
        ))}
      </View>
      {selected === 'o' && (
        <FloatingInput
          label={Profile.text('about_me_gender_other_label')}
          value={ownWord.value}
          onChangeText={ownWord.change}
          onBlur={ownWord.end}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6, marginBottom: 22 },
  option: { flexGrow: 1, minHeight: 48, justifyContent: 'center', borderWidth: 1, borderRadius: 4 },
});
