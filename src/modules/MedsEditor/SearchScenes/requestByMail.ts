import { Meds } from '@/modules/Meds/texts';
import { openMail } from '@/modules/Profile/openContactEmail';

/** Opens a mail that asks the support team to add what the catalog lacks. */
export function requestByMail(kind: 'medication' | 'medication_brand', typed: string): Promise<void> {
  const key = `search_${kind}_data_medication_email` as const;
  const address = Meds.text(`${key}_contact`);
  const subject = encodeURIComponent(Meds.text(`${key}_subject`));
  const body = encodeURIComponent(Meds.formatString(Meds.text(`${key}_first_line`), typed));
  const link = Meds.formatString(Meds.text(key), address, subject, body);
  return openMail(link, address, Meds.text('search_medication_data_medication_email_error'));
}
