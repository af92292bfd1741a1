import { Profile } from '@/modules/Profile/texts';

/** Not by the rules of the phone's locale, under which a Turkish phone would turn "eliminar" into "ELİMİNAR". */
export function confirmsDeletion(typed: string): boolean {
  const word = typed.toUpperCase();
  return (
    word === 'DELETE' ||
    word === Profile.text('delete_account_delete_text') ||
    (word === 'LOSCHEN' && Profile.getLanguage() === 'de')
  );
}
