/*
 * Holds the built-in items of every field type and turns them into the lists an app starts with.
 * The tables carry only what differs from item to item: name, glyph and whether it is shown at
 * first. getDefaultFields walks over defaultFields and adds the rest, taking the index in the
 * table as the id. That makes the order of the rows part of the data: an inserted, moved or
 * removed row would give the rows after it other ids, while diary entries refer to items by id.
 */
import type { FieldItem, FieldsState, FieldType } from './model';

/**
 * Required makes all three members mandatory in a table row, even where FieldItem leaves them
 * optional, so a row without a glyph or a visibility does not compile. The id, position, colour,
 * type and built-in mark are left out because getDefaultFields sets them alike for all tables.
 * Readonly keeps code from changing the shared rows by accident.
 */
type BuiltInItem = Readonly<Required<Pick<FieldItem, 'name' | 'icon_code' | 'show'>>>;

// Records and the server know the items by name and place: append, never reorder or rename. The glyph codes
// are spelled as in the icon font.

const locations: readonly BuiltInItem[] = [
  { name: 'Abdomen', icon_code: 'locations-abdomen', show: true },
  { name: 'Back', icon_code: 'locations-back', show: true },
  { name: 'Back (Lower)', icon_code: 'locations-back-lower', show: false },
  { name: 'Back (Mid)', icon_code: 'locations-back-mid', show: false },
  { name: 'Back (Upper)', icon_code: 'locations-back-upper', show: false },
  { name: 'Chest', icon_code: 'locations-chest', show: true },
  { name: 'Feet', icon_code: 'locations-feet', show: false },
  { name: 'Foot (Left)', icon_code: 'locations-foot-left', show: false },
  { name: 'Foot (Right)', icon_code: 'locations-foot-right', show: false },
  { name: 'Head', icon_code: 'locations-head', show: true },
  { name: 'Head (Left)', icon_code: 'locations-head-left', show: false },
  { name: 'Head (Right)', icon_code: 'locations-head-right', show: false },
  { name: 'Hips', icon_code: 'locations-hips', show: false },
  { name: 'Hip (Left)', icon_code: 'locations-hip-left', show: false },
  { name: 'Hip (Right)', icon_code: 'locations-hip-right', show: false },
  { name: 'Joints', icon_code: 'locations-joints', show: false },
  { name: 'Knees', icon_code: 'locations-knees', show: false },
  { name: 'Knee (Left)', icon_code: 'locations-knee-left', show: false },
  { name: 'Knee (Right)', icon_code: 'locations-knee-right', show: false },
  { name: 'Legs', icon_code: 'locations-legs', show: false },
  { name: 'Leg (Left)', icon_code: 'locations-leg-left', show: false },
  { name: 'Leg (Right)', icon_code: 'locations-leg-right', show: false },
  { name: 'Neck', icon_code: 'locations-neck', show: true },
  { name: 'Shoulders', icon_code: 'locations-shoulders', show: false },
  { name: 'Shoulder (Left)', icon_code: 'locations-shoulder-left', show: false },
  { name: 'Shoulder (Right)', icon_code: 'locations-shoulder-right', show: false },
  { name: 'Arms', icon_code: 'locations-arms', show: false },
  { name: 'Arm (Left)', icon_code: 'locations-arm-left', show: false },
  { name: 'Arm (Right)', icon_code: 'locations-arm-right', show: false },
  { name: 'Hands', icon_code: 'locations-hands', show: false },
  { name: 'Hand (Left)', icon_code: 'locations-hand-left', show: false },
  { name: 'Hand (Right)', icon_code: 'locations-hand-right', show: false },
  { name: 'Pelvis', icon_code: 'locations-pelvis', show: false },
  { name: 'Testicles', icon_code: 'locations-testicles', show: false },
];

/**
 * Mood swings comes last, out of alphabetical order, and so has id 21; the next symptom appended
 * gets 22. A glyph code can't be derived from its name: "drowziness", "unconciousness" and
 * "moodswing" differ from the names beside them, and respelling them to match would lose the
 * glyph. Nothing has id 0 here and uses the glyph "none", as it does in both factor tables.
 */
const symptoms: readonly BuiltInItem[] = [
  { name: 'Nothing', icon_code: 'none', show: true },
  { name: 'Anxiety', icon_code: 'other-associated-symptoms-anxiety', show: true },
  { name: 'Bleeding', icon_code: 'other-associated-symptoms-bleeding', show: false },
  { name: 'Constipation', icon_code: 'other-associated-symptoms-constipation', show: false },
  { name: 'Dehydration', icon_code: 'other-associated-symptoms-dehydration', show: false },
  { name: 'Depression', icon_code: 'other-associated-symptoms-depression', show: true },
  { name: 'Diarrhea', icon_code: 'other-associated-symptoms-diarrhea', show: false },
  { name: 'Dizziness', icon_code: 'other-associated-symptoms-dizziness', show: true },
  { name: 'Drowsiness', icon_code: 'other-associated-symptoms-drowziness', show: false },
  { name: 'Fainting', icon_code: 'other-associated-symptoms-fainting', show: false },
  { name: 'Fever', icon_code: 'other-associated-symptoms-fever', show: false },
  { name: 'Hallucination', icon_code: 'other-associated-symptoms-hallucination', show: false },
  { name: 'Insomnia', icon_code: 'other-associated-symptoms-insomnia', show: false },
  { name: 'Irregular Breathing', icon_code: 'other-associated-symptoms-irregular-breathing', show: true },
  { name: 'Irregular Pulse', icon_code: 'other-associated-symptoms-irregular-pulse', show: false },
  { name: 'Itchiness', icon_code: 'other-associated-symptoms-itchiness', show: false },
  { name: 'Lethargy', icon_code: 'other-associated-symptoms-lethargy', show: false },
  { name: 'Mental Fogginess', icon_code: 'other-associated-symptoms-mental-fogginess', show: true },
  { name: 'Nausea', icon_code: 'other-associated-symptoms-nausea', show: true },
  { name: 'Unconsciousness', icon_code: 'other-associated-symptoms-unconciousness', show: false },
  { name: 'Vomiting', icon_code: 'other-associated-symptoms-vomiting', show: true },
  { name: 'Mood swings', icon_code: 'other-associated-symptoms-moodswing', show: false },
];

/**
 * This table has no Nothing row, so id 0 is an ordinary value, Aching. Stinging shows why new rows
 * go to the end: it has id 20. Put in by the alphabet after Stiff, which has 17, it would take 18
 * from Throbbing and push Tingling from 19 to 20, and entries that recorded 18 as Throbbing would
 * then read Stinging.
 */
const characteristics: readonly BuiltInItem[] = [
  { name: 'Aching', icon_code: 'characteristics-aching', show: true },
  { name: 'Burning', icon_code: 'characteristics-burning', show: true },
  { name: 'Cold', icon_code: 'characteristics-cold', show: false },
  { name: 'Cramping', icon_code: 'characteristics-cramping', show: false },
  { name: 'Dull', icon_code: 'characteristics-dull', show: true },
  { name: 'Electric Shocks', icon_code: 'characteristics-electric-shocks', show: true },
  { name: 'Freezing', icon_code: 'characteristics-freezing', show: false },
  { name: 'Heavy', icon_code: 'characteristics-heavy', show: false },
  { name: 'Hot', icon_code: 'characteristics-hot', show: false },
  { name: 'Numbness', icon_code: 'characteristics-numbness', show: false },
  { name: 'Pinching', icon_code: 'characteristics-pinching', show: false },
  { name: 'Pins and Needles', icon_code: 'characteristics-pins-needles', show: true },
  { name: 'Pounding', icon_code: 'characteristics-pounding', show: false },
  { name: 'Pressure', icon_code: 'characteristics-pressure', show: false },
  { name: 'Sharp', icon_code: 'characteristics-sharp', show: true },
  { name: 'Shooting', icon_code: 'characteristics-shooting', show: false },
  { name: 'Stabbing', icon_code: 'characteristics-stabbing', show: false },
  { name: 'Stiff', icon_code: 'characteristics-stiff', show: false },
  { name: 'Throbbing', icon_code: 'characteristics-throbbing', show: true },
  { name: 'Tingling', icon_code: 'characteristics-tingling', show: false },
  { name: 'Stinging', icon_code: 'characteristics-stinging', show: false },
];

/**
 * Several names also occur among the interventions, but the two tables are numbered apart:
 * Exercise is 2 here and 3 there, Physiotherapy 16 here and 15 there. An id therefore means
 * something only together with its field type. The glyph codes differ too, by their prefix, so a
 * row copied from one table to the other needs its code changed.
 */
const aggravatingFactors: readonly BuiltInItem[] = [
  { name: 'Nothing', icon_code: 'none', show: true },
  { name: 'Bowel Movement', icon_code: 'aggravating-factors-bowel-movement', show: false },
  { name: 'Exercise', icon_code: 'aggravating-factors-exercise', show: false },
  { name: 'Food', icon_code: 'aggravating-factors-food', show: false },
  { name: 'Inactivity', icon_code: 'aggravating-factors-inactivity', show: false },
  { name: 'Lack of Sleep', icon_code: 'aggravating-factors-lack-of-sleep', show: true },
  { name: 'Light Touch / Clothing', icon_code: 'aggravating-factors-light-touch-or-clothing', show: true },
  { name: 'Negative mood', icon_code: 'aggravating-factors-negative-mood', show: true },
  { name: 'Sitting', icon_code: 'aggravating-factors-sitting', show: true },
  { name: 'Sleep', icon_code: 'aggravating-factors-sleep', show: false },
  { name: 'Smoking', icon_code: 'aggravating-factors-smoking', show: false },
  { name: 'Standing', icon_code: 'aggravating-factors-standing', show: true },
  { name: 'Stress', icon_code: 'aggravating-factors-stress', show: true },
  { name: 'Urination', icon_code: 'aggravating-factors-urination', show: false },
  { name: 'Walking', icon_code: 'aggravating-factors-walking', show: true },
  { name: 'Weather', icon_code: 'aggravating-factors-weather', show: true },
  { name: 'Physiotherapy', icon_code: 'aggravating-factors-physiotherapy', show: false },
  {
    name: 'TENS (Transcutaneous Electrical Nerve Stimulation)',
    icon_code: 'aggravating-factors-tens',
    show: false,
  },
];

/**
 * Serves two field types, alleviating and ineffective factors, so a row added here appears in both
 * lists, with the same id and the same initial visibility. The glyph codes keep the alleviating
 * prefix in both. TENS is the last row with id 16, so the next one appended gets 17.
 */
const interventions: readonly BuiltInItem[] = [
  { name: 'Nothing', icon_code: 'none', show: true },
  { name: 'Bowel Movement', icon_code: 'alleviating-factors-bowel-movement', show: false },
  { name: 'Distraction', icon_code: 'alleviating-factors-distraction', show: true },
  { name: 'Exercise', icon_code: 'alleviating-factors-exercise', show: false },
  { name: 'Food', icon_code: 'alleviating-factors-food', show: false },
  { name: 'Heat', icon_code: 'alleviating-factors-heat', show: true },
  { name: 'Ice', icon_code: 'alleviating-factors-ice', show: true },
  { name: 'Inactivity', icon_code: 'alleviating-factors-inactivity', show: true },
  { name: 'Massage', icon_code: 'alleviating-factors-massage', show: true },
  { name: 'Repositioning', icon_code: 'alleviating-factors-repositioning', show: false },
  { name: 'Rest', icon_code: 'alleviating-factors-rest', show: false },
  { name: 'Sleep', icon_code: 'alleviating-factors-sleep', show: true },
  { name: 'Stretching', icon_code: 'alleviating-factors-stretching', show: false },
  { name: 'Talking to Someone', icon_code: 'alleviating-factors-talking-to-someone', show: true },
  { name: 'Urination', icon_code: 'alleviating-factors-urination', show: false },
  { name: 'Physiotherapy', icon_code: 'alleviating-factors-physiotherapy', show: false },
  {
    name: 'TENS (Transcutaneous Electrical Nerve Stimulation)',
    icon_code: 'alleviating-factors-tens',
    show: false,
  },
];

/**
 * Id 0 is Bed, a real value that is shown from the start. Code that looks up items must compare
 * ids with undefined or null instead of testing whether they are truthy, or it would miss the
 * first row of each table.
 */
const environments: readonly BuiltInItem[] = [
  { name: 'Bed', icon_code: 'environment-bed', show: true },
  { name: 'Car', icon_code: 'environment-car', show: false },
  { name: 'Home', icon_code: 'environment-home', show: true },
  { name: 'Outdoors', icon_code: 'environment-outdoors', show: false },
  { name: 'School', icon_code: 'environment-school', show: false },
  { name: 'Shopping', icon_code: 'environment-shopping', show: true },
  { name: 'Work', icon_code: 'environment-work', show: true },
];

/**
 * The rows follow no alphabet, and their order is not what the user sees. All start at position 0,
 * so the sorting of lists puts the shown ones first and then goes by name: Household chores has id
 * 0, yet Errands outside the home, with id 2, is listed before it. Some codes are shorter than
 * their names, such as the one ending in "time-with-pets", so they have to be copied from the font
 * and not built from the name.
 */
const meaningfulActivities: readonly BuiltInItem[] = [
  { name: 'Household chores', icon_code: 'meaningful-activities-household-chores', show: true },
  { name: 'Exercised', icon_code: 'meaningful-activities-exercised', show: true },
  {
    name: 'Errands outside the home',
    icon_code: 'meaningful-activities-errands-outside-the-home',
    show: true,
  },
  { name: 'Bathed / Showered', icon_code: 'meaningful-activities-bathed-showered', show: false },
  { name: 'Prepared a meal', icon_code: 'meaningful-activities-prepared-a-meal', show: false },
  { name: 'Enjoyed the outdoors', icon_code: 'meaningful-activities-enjoyed-the-outdoors', show: false },
  {
    name: 'Got in and out of bed on my own',
    icon_code: 'meaningful-activities-got-in-and-out-of-bed-on-my-own',
    show: false,
  },
  { name: 'Slept restfully', icon_code: 'meaningful-activities-slept-restfully', show: false },
  {
    name: 'Spent time with friends or family',
    icon_code: 'meaningful-activities-spent-time-with-friends-or-family',
    show: true,
  },
  {
    name: 'Did an activity that I enjoyed',
    icon_code: 'meaningful-activities-did-an-activity-that-i-enjoyed',
    show: true,
  },
  {
    name: 'Connected with supportive people online or through text',
    icon_code: 'meaningful-activities-connected-with-supportive-people-online',
    show: true,
  },
  {
    name: 'Attended a community event / support group',
    icon_code: 'meaningful-activities-attended-a-community-event-or-support-group',
    show: false,
  },
  {
    name: 'Worked / studied / volunteered',
    icon_code: 'meaningful-activities-worked-studied-volunteered',
    show: false,
  },
  {
    name: 'Connected with my spirituality',
    icon_code: 'meaningful-activities-connected-with-spirituality',
    show: false,
  },
  { name: 'Learned something new', icon_code: 'meaningful-activities-learned-something-new', show: false },
  { name: 'Rest and relaxation', icon_code: 'meaningful-activities-rest-and-relaxation', show: false },
  { name: 'Spent time with my pet(s)', icon_code: 'meaningful-activities-time-with-pets', show: false },
];

/**
 * The Record type makes the compiler ask for a table as soon as FieldType gains a member, and
 * getDefaultFields picks it up through the keys without a change. Alleviating and ineffective
 * factors point to the very same array, so their built-in ids agree: Heat is 5 in both.
 */
export const defaultFields: Readonly<Record<FieldType, readonly BuiltInItem[]>> = {
  location: locations,
  symptom: symptoms,
  character: characteristics,
  aggravating_factor: aggravatingFactors,
  alleviating_factor: interventions,
  ineffective_factor: interventions,
  environment: environments,
  meaningful_activities: meaningfulActivities,
};

/** The lists of a fresh install and of a logged-out user. */
export function getDefaultFields(): FieldsState {
  // The cast is needed because Object.keys returns plain strings. Ids start again at 0 for each
  // type: 5 is Chest among the locations and Depression among the symptoms. Position 0 for all
  // means that no order has been chosen yet, which leaves visibility and name to decide. Each row
  // is spread into a new object, so even the two types that share a table get items of their own,
  // each with its own type.
  const lists = (Object.keys(defaultFields) as FieldType[]).map((type) => [
    type,
    defaultFields[type].map((item, id): FieldItem => ({
      ...item,
      id,
      position: 0,
      icon_color: '#000',
      systemDefault: true,
      type,
    })),
  ]);
  // Turns the pairs of type and list into one object keyed by type. Every call builds new arrays
  // and items, so changing a result does not reach the tables or an earlier result. The pairs are
  // inferred as plain arrays, not tuples, so fromEntries returns any here and the compiler does
  // not compare the result with FieldsState.
  return Object.fromEntries(lists);
}
