/*
 * Holds the Russian wording of the pain guide's screens as one flat table from text key to string.
 * The wording is mostly written out here, while phrases such as "Log In", "Retry" and "Yes" come
 * from the shared catalog, looked up by their English text and the locale `ru`. Those lookups run
 * once, when the module is first loaded, and the table keeps their results. The English catalog is
 * imported as a type only, so it shapes the table for the type checker and loads nothing at run
 * time.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The type is derived from the English table, so a key is renamed there and here together. Keep
 * `{0}` and `{1}` in the disclaimer: they mark the places for two names, and the two entries after
 * it hold the names of the license agreement and the privacy policy. Both places follow a colon,
 * where a Russian name can stand undeclined. The `\n` in the introduction breaks the line before
 * the request to check the points.
 */
export const ru: Translation<typeof en> = {
  pain_guide_home_screen_title: 'Vuvi Rovaz',
  pain_guide_access_denied_message: 'У вас нет доступа к Vuvi Rovaz',
  pain_guide_not_logged_in_error: shared('Log In', 'ru'),

  pain_guide_card_featured_articles_title: 'Рекомендуем прочитать',
  pain_guide_card_featured_articles_view_all_button: 'Все',
  pain_guide_home_bookmarked_content_category_title: 'Закладки',
  pain_guide_home_bookmarked_content_empty: 'Закладок пока нет',
  pain_guide_home_content_by_category_title: 'Материалы по темам',
  pain_guide_home_about_pain_category: 'Что такое боль',
  pain_guide_home_coping_strategy_category: 'Как справляться',
  pain_guide_home_treatments_category: 'Лечение',
  pain_guide_home_user_stories_category: 'Истории людей',

  pain_guide_card_programs_title: 'Программы',
  pain_guide_card_show_completed_button: 'Показать пройденные',
  pain_guide_card_hide_completed_button: 'Скрыть пройденные',
  pain_guide_program_locked_text: 'Закрыто',
  pain_guide_program_locked_message: 'Этот модуль откроется, когда вы пройдёте предыдущий.',
  pain_guide_program_title: 'Программа',
  pain_guide_program_retrieve_error_button: 'Не удалось загрузить программу',
  pain_guide_program_retry_button: shared('Retry', 'ru'),

  pain_guide_introduction_title: 'Готовы начать?',
  pain_guide_introduction_text:
    'Эту программу вы проходите самостоятельно: читаете, слушаете и выполняете задания.\nПеред началом проверьте:',
  pain_guide_introduction_point1: 'Вы в тихом, удобном месте.',
  pain_guide_introduction_point2: 'Вас 15 минут никто не отвлечёт.',
  pain_guide_introduction_point3: 'Вы готовы в своём темпе разобраться в боли и чувствах.',
  pain_guide_introduction_continue_button: 'Продолжить',
  pain_guide_introduction_dismiss_button: 'Вернусь позже',

  pain_guide_content_add_bookmark_header_button: 'В закладки',
  pain_guide_content_remove_bookmark_header_button: 'Убрать из закладок',
  pain_guide_content_retrieve_error: 'Не удалось загрузить материалы',
  pain_guide_related_articles_title: 'Статьи по теме',

  pain_guide_content_feedback_title: 'Статья была полезной?',
  pain_guide_content_feedback_yes_button: shared('Yes', 'ru'),
  pain_guide_content_feedback_no_button: shared('No', 'ru'),
  pain_guide_content_feedback_additional_field_text: 'Ваш отзыв',
  pain_guide_content_feedback_send_button: 'Отправить отзыв',
  pain_guide_content_feedback_update_button: 'Изменить отзыв',
  pain_guide_content_feedback_success_message: 'Отзыв сохранён',
  pain_guide_content_feedback_disclaimer_text:
    'Написанное здесь НЕ будет опубликовано и нужно только для улучшения приложения. Подробнее о защите ваших данных: {0} и {1}.',
  pain_guide_content_feedback_disclaimer_eula_text: shared('End User License Agreement', 'ru'),
  pain_guide_content_feedback_disclaimer_privacy_policy_text: shared('Privacy Policy', 'ru'),
};
