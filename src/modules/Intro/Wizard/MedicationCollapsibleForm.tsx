/*
 * Shows one medication as a card with a tick and a foldable body for brand, form and strengths.
 * The tick belongs to the store and arrives with the medication, while the fold is local state; a
 * card is open only if it is ticked, enabled and not collapsed. The header and the round checkbox
 * share one handler for ticking, which sets the fold along with it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import type { IntroMedication } from '@/modules/IntroState/model';
import { shownName } from '@/modules/Meds/names';
import { Icon, Text, Toast, TouchableNative, useThemeContext, useTouchPause } from '@/shared/components';
import { BrandChoice, FormChoice } from './medicationChoices';
import { OwnStrength } from './OwnStrength';
import { StrengthChips } from './StrengthChips';

interface Props {
  readonly medication: IntroMedication;
  /**
   * True while "None" is chosen; the card then shows as unticked and takes no presses.
   */
  readonly disabled: boolean;
  /** A medication that was added after this moment starts open. */
  readonly timeOfParentMounting: number;
  readonly toggleSelection: (id: number) => void;
}

/**
 * A brand gives the title only when it is a real choice. Default entries, an empty brand and the
 * brand 'Generic' fall back to the shown name; a non-default entry with brand 'Abc' is titled
 * "Abc".
 */
function titleOf(medication: IntroMedication): string {
  const { is_default, brand_name } = medication;
  return is_default || !brand_name || brand_name === 'Generic' ? shownName(medication) : brand_name;
}

/** A medication to tick. Ticking opens it, to choose its brand, form and strengths. */
export function MedicationCollapsibleForm(props: Props) {
  const { medication, disabled, timeOfParentMounting, toggleSelection } = props;
  const { colors } = useThemeContext();
  // With the parent mounted at 1000, a medication added at 900 starts closed and one added at 1200
  // starts open; equal moments also start open. This sets only the first value, and presses change
  // it from then on.
  const [collapsed, setCollapsed] = useState(timeOfParentMounting > medication.add_moment);
  // The stored tick is masked here and not changed.
  const isTicked = medication.checked && !disabled;
  const isOpen = isTicked && !collapsed;
  useTouchPause(isOpen);

  // Uses the tick as it was before the press: a ticked card is folded and unticked, an unticked
  // one is unfolded and ticked. So ticking again after an untick opens the card.
  const checkmarkPress = () => {
    setCollapsed(isTicked);
    toggleSelection(medication.id);
  };
  // On a ticked card the header only folds and unfolds, and cannot untick it. On an unticked one
  // it does the same as the checkbox.
  const pressTheHeader = () => (isTicked ? setCollapsed(!collapsed) : checkmarkPress());

  const title = titleOf(medication);
  // The strength field may sit in a folded card, so the card opens to show it. The title in the
  // message tells which of several medications is meant.
  const showRefusal = (reason: string) => {
    setCollapsed(false);
    Toast.show({ text: `${title}: ${reason}` });
  };
  // Disabled wins over the other looks. Otherwise a ticked card has a blue border, and only an
  // open one is filled with blue, which is why its text and icons turn white.
  const frame = disabled
    ? { borderColor: colors.whiteBackground, backgroundColor: colors.whiteBackground }
    : {
        borderColor: isTicked ? colors.buttonBlue : colors.cardBorder,
        backgroundColor: isOpen ? colors.buttonBlue : undefined,
      };
  // The body stays mounted for as long as the card is ticked, and folding merely hides it.
  // Unticking or disabling unmounts it, along with any state its fields hold themselves.
  return (
    <View style={[styles.card, frame]}>
      <View style={styles.header}>
        <TouchableNative
          disabled={disabled}
          aria-expanded={isOpen}
          onPress={pressTheHeader}
          style={styles.name}
        >
          <Text medium white={isOpen} gray={disabled} fontWeight={isOpen ? '500' : undefined}>
            {title}
          </Text>
        </TouchableNative>
        <TouchableNative
          role="checkbox"
          aria-checked={isTicked}
          aria-label={title}
          disabled={disabled}
          onPress={checkmarkPress}
          style={styles.circle}
        >
          <Icon
            name={isTicked ? 'checkbox-marked-circle' : 'checkbox-blank-circle-outline'}
            color={isOpen ? colors.white : isTicked ? colors.buttonBlue : colors.textSecondary}
          />
        </TouchableNative>
      </View>
      {isTicked && (
        // Closed, it keeps what stands in its fields.
        <View style={[styles.body, !isOpen && styles.closed]}>
          <BrandChoice medication={medication} />
          <FormChoice medication={medication} />
          <StrengthChips medication={medication} />
          <OwnStrength medication={medication} onRefused={showRefusal} />
          <TouchableNative
            aria-label={phrase('Close')}
            onPress={() => setCollapsed(true)}
            style={styles.close}
          >
            <Icon name="chevron-double-up" color={colors.white} />
          </TouchableNative>
        </View>
      )}
    </View>
  );
}

const { heights, paddings } = designConstants;

/**
 * The closed style has to come after body in the list. Its display of none takes the fields out of
 * the layout, so a folded card is only as high as its header.
 */
const styles = StyleSheet.create({
  card: { marginBottom: paddings.paddingBetweenElementsSmall, borderWidth: 1, borderRadius: 4 },
  header: { flexDirection: 'row', minHeight: heights.listItemMinHeightMedium },
  name: {
    flex: 1,
    justifyContent: 'center',
    paddingVertical: paddings.textFieldVerticalPadding,
    paddingLeft: paddings.textFieldHorizontalPadding,
  },
  circle: { width: 44, alignItems: 'center', justifyContent: 'center' },
  body: {
    gap: paddings.paddingBetweenElementsMedium,
    paddingHorizontal: paddings.textFieldHorizontalPadding,
  },
  closed: { display: 'none' },
  close: { height: 40, alignItems: 'center', justifyContent: 'center' },
});
