/*
 * Lays out the personal part of the profile, from the name to the country. Name, birthday and
 * country are read from the store here and dispatched back on every change, so the store is the
 * only place that holds them. The gender, height and weight parts take no props: they select their
 * own facts and keep what is being typed to themselves.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { DayField } from '@/modules/MedsEditor/parts/fields';
import { setProfileBirthday, setProfileCountry, setProfileName } from '@/modules/Profile/actions';
import { selectFacts } from '@/modules/Profile/selectors';
import { Profile } from '@/modules/Profile/texts';
import { FloatingInput } from '@/shared/components';
import { TitledSectionBody } from '../TitledSectionBody';
import { ChoiceField } from './ChoiceField';
import { allCountries } from './countries';
import { GenderChoice } from './GenderChoice';
import { HeightRow, WeightRow } from './MeasureRows';

/** Every edit goes into the profile at once; the server hears of it when the profile is saved. */
export function AboutMeSectionContent() {
  const dispatch = useAppDispatch();
  // A missing name becomes an empty text below, while a missing country is left to ChoiceField,
  // which shows an empty field for it.
  const { name, birth_date, country } = useAppSelector(selectFacts);
  return (
    <TitledSectionBody title={Profile.text('my_profile_about_me_section_header')}>
      <FloatingInput
        label={Profile.text('about_me_name_label')}
        value={name ?? ''}
        onChangeText={(typed) => dispatch(setProfileName(typed))}
        autoComplete="name"
        autoCapitalize="words"
        returnKeyType="next"
      />
      <GenderChoice />
      <DayField
        label={Profile.text('about_me_birthday_label')}
        day={birth_date}
        onChange={(day) => dispatch(setProfileBirthday(day))}
      />
      <HeightRow />
      <WeightRow />
      <ChoiceField
        label={Profile.text('about_me_country_label')}
        items={allCountries(Profile.getLanguage())}
        selectedId={country}
        onChoose={(code) => dispatch(setProfileCountry(code))}
      />
    </TitledSectionBody>
  );
}
