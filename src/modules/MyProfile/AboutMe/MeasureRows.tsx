/*
 * Lets height and weight be entered in the user's units, while the profile is given centimetres
 * and weights tied to the chosen unit. Each row turns the stored number into text, dispatches each
 * edit, and pairs the numbers with a choice of unit. A change of unit may reinterpret a number
 * instead of converting it, so both rows remember something about how the number was entered.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import {
  setProfileHeight,
  setProfileHeightUnits,
  setProfileWeight,
  setProfileWeightUnits,
} from '@/modules/Profile/actions';
import { selectFacts } from '@/modules/Profile/selectors';
import { Profile } from '@/modules/Profile/texts';
import { NumberField } from '@/shared/components';
import { ChoiceField } from './ChoiceField';
import {
  centimetresText,
  feetAndInches,
  heightInNewUnit,
  readCentimetres,
  readFeetAndInches,
  weightText,
} from './measures';
import { useTyping } from './useTyping';

const heightUnits = ['c', 'i'] as const;
const weightUnits = ['k', 'p', 's'] as const;

/**
 * The style stands after the props and replaces one that a caller passes.
 */
function MeasureField(props: ComponentProps<typeof NumberField>) {
  const flexBasis = 80 * useWindowDimensions().fontScale;
  return <NumberField {...props} style={[styles.number, { flexBasis }]} />;
}

export function HeightRow() {
  const dispatch = useAppDispatch();
  const { fontScale } = useWindowDimensions();
  const { height, height_units } = useAppSelector(selectFacts);
  // Everything but "i", a missing unit included, counts as centimetres.
  const unit = height_units === 'i' ? 'i' : 'c';
  // Whole centimetres are too coarse for tenths of an inch.
  const [wasTypedMetric, setTypedMetric] = useState(false);
  // Feet and inches are typed as one value, since either edit needs the other number for the
  // height. With 170 cm from the profile they show 5 and 6.9; after 170 was typed as centimetres,
  // 5 and 7.
  const imperial = useTyping(feetAndInches(height, wasTypedMetric ? 0 : 1), (typed) => {
    setTypedMetric(false);
    dispatch(setProfileHeight(readFeetAndInches(typed)));
  });

  return (
    <View style={styles.row}>
      {unit === 'c' ? (
        <MeasureField
          label={Profile.text('about_me_height_label')}
          number={centimetresText(height)}
          onChangeNumber={(typed) => {
            // Set with each metric edit and taken back by the first imperial one, so the inches
            // get their decimal again once they are typed.
            setTypedMetric(true);
            dispatch(setProfileHeight(readCentimetres(typed)));
          }}
        />
      ) : (
        <View style={[styles.pair, { flexBasis: 168 * fontScale }]}>
          {(['feet', 'inches'] as const).map((part) => (
            <MeasureField
              key={part}
              label={Profile.text(`about_me_${part}_label`)}
              number={imperial.value[part]}
              onChangeNumber={(typed) => imperial.change({ ...imperial.value, [part]: typed })}
              onBlur={imperial.end}
            />
          ))}
        </View>
      )}
      <ChoiceField
        label={Profile.text('about_me_height_units_label')}
        items={heightUnits.map((id) => ({ id, text: Profile.text(`about_me_height_units_${id}`) }))}
        selectedId={unit}
        onChoose={(id) => {
          // The typed pair lives in this row and outlasts its two fields. Unless it is dropped
          // here, it would come back in place of the stored height when feet are chosen again.
          imperial.end();
          dispatch(setProfileHeightUnits(id));
          // An empty height has nothing to reinterpret. Otherwise 165, typed as feet, becomes 165
          // cm, while 170 cm stays as it is.
          if (height) dispatch(setProfileHeight(heightInNewUnit(height, id)));
        }}
        style={[styles.unit, { flexBasis: 160 * fontScale }]}
      />
    </View>
  );
}

export function WeightRow() {
  const dispatch = useAppDispatch();
  const { fontScale } = useWindowDimensions();
  const { weight, weight_units } = useAppSelector(selectFacts);
  // A missing or unknown unit falls back to kilograms.
  const unit = weightUnits.find((id) => id === weight_units) ?? 'k';
  // Who types "150" and then chooses "pounds" weighs 150 pounds. A stored weight is only shown in another unit.
  const [typed, setTyped] = useState<string>();
  return (
    <View style={styles.row}>
      <MeasureField
        unit={unit}
        label={Profile.text('about_me_weight_label')}
        number={weightText(weight, unit)}
        onChangeNumber={(number) => {
          // The text is kept beside the stored weight, because a weight that was converted and
          // rounded no longer tells which number was typed.
          setTyped(number);
          dispatch(setProfileWeight(number));
        }}
      />
      <ChoiceField
        label={Profile.text('about_me_weight_units_label')}
        items={weightUnits.map((id) => ({ id, text: Profile.text(`about_me_weight_units_${id}`) }))}
        selectedId={unit}
        onChoose={(id) => {
          // The unit goes first: setProfileWeight is given a bare number, which has to be read in
          // the new unit. With "68" typed as pounds, the choice of kilograms then stores 68.
          dispatch(setProfileWeightUnits(id));
          // Undefined until the first edit, so a weight of 70 kg from the profile shows as 154
          // pounds and stays 70.
          if (typed !== undefined) dispatch(setProfileWeight(typed));
        }}
        style={[styles.unit, { flexBasis: 160 * fontScale }]}
      />
    </View>
  );
}

/**
 * At a font scale of 1, two number fields of 80 and this gap add up to 168, the basis of the pair;
 * change them together.
 */
const columnGap = 8;

const styles = StyleSheet.create({
  // On a narrow phone, or with large letters, the unit moves below the numbers; only there does it grow noticeably.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap },
  pair: { flexGrow: 100, flexDirection: 'row', columnGap },
  number: { flexGrow: 100 },
  unit: { flexGrow: 1 },
});
