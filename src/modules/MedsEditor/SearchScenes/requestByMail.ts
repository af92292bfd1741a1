import { Meds } from '@/modules/Meds/texts';
import { openLink } from '@/platform/links';
import { showErrorDialog } from '@/shared/components';

/** Opens a mail that asks the support team to add what the catalog lacks. */
export async function requestByMail(kind: 'medication' | 'medication_brand', typed: string): Promise<void> {
  const key = `search_${kind}_data_medication_email` as const;
  try {
    const subject = encodeURIComponent(Meds.text(`${key}_subject`));
    const body = encodeURIComponent(Meds.formatString(Meds.text(`${key}_first_line`), typed));
    await openLink(Meds.formatString(Meds.text(key), Meds.text(`${key}_contact`), subject, body));
  } catch {
    showErrorDialog(null, Meds.text('search_medication_data_medication_email_error'));
  }
}
