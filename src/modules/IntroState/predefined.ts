/*
 * Turns the built-in lists into the wizard's starting items, all unchecked. Medications take
 * temporary ids in list order, and `nextIds` tells the reducer where to go on.
 */
import type { Language } from '@/core/catalogs/languages';
import type { OfflineIds } from '@/modules/Meds/model';
import { drawMedication } from './drawMedication';
import type { IntroMedication, IntroPainCondition } from './model';
import { conditions, medications } from './predefinedItems';

/**
 * These keep the fids of the list, so they use up no temporary ids.
 */
function predefinedConditions(language: Language): IntroPainCondition[] {
  return conditions.map(([fid, value, names]) => ({
    fid,
    value,
    localized_values: names,
    display_value: names[language],
    isShow: 1,
    first_symptom: null,
    diagnosed: null,
    checked: false,
    flag_created: true,
  }));
}

/** What the wizard offers before anything is searched, and the temporary ids that follow. */
export function predefinedData(language: Language) {
  // Carried from one medication to the next, so the order of drawing matters. Three strengths of
  // the first take 1 to 3 and the medication itself 4; the second starts at 5.
  let ids: OfflineIds = { id: 1, fid: -1, nid: -1 };
  const prepared = medications.map((source): IntroMedication => {
    const { common_name, translations, form, top_strengths, brands } = source;
    const catalogItem = { common_name, top_dosage_units: [form], top_strengths };
    const { medication, nextIds } = drawMedication(catalogItem, ids);
    ids = nextIds;
    return {
      ...medication,
      ...catalogItem,
      common_name_translations: Object.entries({ en: common_name, ...translations }).map(
        ([translationLanguage, value]) => ({ language: translationLanguage, value }),
      ),
      brand_name: null,
      take_as_value: 'scheduled & needed',
      checked: false,
      is_default: true,
      default_brands: ['Generic', ...brands],
      add_moment: 0,
    };
  });
  return { conditions: predefinedConditions(language), medications: prepared, nextIds: ids };
}
