/*
 * Holds the Russian wording for the questionnaire screens, keyed like the English catalog. The
 * labels for closing, retrying, loading and logging in are looked up in the shared catalog with
 * 'ru' as the module is evaluated, and the remaining texts are literals. The English catalog is
 * used for its type alone.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Inserted names cannot be declined, so the texts set them after a colon or a comma, where the
 * basic form fits: 'Кто заполнил: {0}, {1}' also spares the verb from agreeing with the person's
 * gender. Keep to this when rewording. Plain numbers go in directly, so 2 and 5 read '2 из 5'.
 */
export const ru: Translation<typeof en> = {
  questionnaires_screen_header: 'Анкета',
  questionnaires_plural_screen_header: 'Анкеты',
  questionnaires_section_header: 'Анкеты: {0}, {1}',
  questionnaire_due_date: 'Заполнить до:',
  questionnaire_last_completed: 'Последнее заполнение:',
  questionnaire_completed_by: 'Кто заполнил: {0}, {1}',
  questionnaire_completed_by_update: 'Кто заполнил впервые: {0}, {1}',
  questionnaire_completed_update_response:
    'Вас просят обновить ответы анкеты. Постарайтесь отвечать так, как ответили бы в день первого заполнения.',
  questionnaire_submit_in_progress_text: 'Отправка ответов...',
  questionnaire_submit_success_text: 'Спасибо, что заполнили анкету!',
  questionnaire_submit_success_button: shared('Close', 'ru'),
  questionnaire_submit_error_text: 'Не удалось отправить ответы',
  questionnaire_submit_error_button: shared('Retry', 'ru'),
  questionnaire_completed_text: 'Заполнено анкет:',
  questionnaire_completed_out_of_text: '{0} из {1}',
  questionnaire_empty_text: 'Сейчас нет анкет для заполнения.',
  questionnaire_enter_responses_button: 'Ответить',
  questionnaire_not_institution_member_text:
    'Сейчас нет анкет для заполнения. Проверьте, что вы вошли в нужную учётную запись.',
  questionnaire_status_text: 'Статус:',
  questionnaire_status_to_be_updated: 'Нужно обновить',
  questionnaire_status_to_be_completed: 'Нужно заполнить',
  questionnaire_status_recently_completed: 'Недавно заполнено',
  questionnaire_loading_overlay: shared('Loading...', 'ru'),
  questionnaire_status_incomplete_text: 'Заполнено частично',
  questionnaire_layout_error_text: 'Не удалось показать эту анкету. Сообщите об этом в клинику.',
  not_logged_in_scene_text: 'Войдите, чтобы продолжить',
  not_logged_in_button_text: shared('Log In', 'ru'),
};
