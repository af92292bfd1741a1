/*
 * Holds the Simplified Chinese wording of the pain guide under the keys that the English catalog's
 * type describes. Literal strings and results of `shared` stand side by side, and a reader of the
 * table can't tell them apart, since both are there once the module has loaded. A phrase from the
 * shared catalog is changed in that catalog, not here.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Each `shared` call names the locale again, and the tag has to be spelled `zh-rCN` as in its
 * neighbours. The list title and the title of a single programme are both "课程", because Chinese
 * doesn't mark the plural. In the disclaimer `{0}` and `{1}` are joined by "和" without blanks, so
 * the names put there need none around them. The texts address the user with the polite "您"; a new
 * one should do the same to match.
 */
export const zhRCN: Translation<typeof en> = {
  pain_guide_home_screen_title: 'Vuvi Rovaz',
  pain_guide_access_denied_message: '您没有 Vuvi Rovaz 的访问权限',
  pain_guide_not_logged_in_error: shared('Log In', 'zh-rCN'),

  pain_guide_card_featured_articles_title: '推荐内容',
  pain_guide_card_featured_articles_view_all_button: '查看全部',
  pain_guide_home_bookmarked_content_category_title: '收藏的内容',
  pain_guide_home_bookmarked_content_empty: '还没有收藏的内容',
  pain_guide_home_content_by_category_title: '按分类浏览',
  pain_guide_home_about_pain_category: '了解疼痛',
  pain_guide_home_coping_strategy_category: '应对方法',
  pain_guide_home_treatments_category: '治疗',
  pain_guide_home_user_stories_category: '用户故事',

  pain_guide_card_programs_title: '课程',
  pain_guide_card_show_completed_button: '显示已完成',
  pain_guide_card_hide_completed_button: '隐藏已完成',
  pain_guide_program_locked_text: '未解锁',
  pain_guide_program_locked_message: '完成上一个模块后，即可打开此模块。',
  pain_guide_program_title: '课程',
  pain_guide_program_retrieve_error_button: '无法加载课程',
  pain_guide_program_retry_button: shared('Retry', 'zh-rCN'),

  pain_guide_introduction_title: '准备好开始了吗？',
  pain_guide_introduction_text: '这是一门自助课程，包含阅读、收听和互动练习。\n开始之前，请确认：',
  pain_guide_introduction_point1: '您身处安静、舒适的地方。',
  pain_guide_introduction_point2: '您有 15 分钟不受打扰的时间。',
  pain_guide_introduction_point3: '您已准备好按自己的节奏了解疼痛与情绪。',
  pain_guide_introduction_continue_button: '现在继续',
  pain_guide_introduction_dismiss_button: '我稍后再来',

  pain_guide_content_add_bookmark_header_button: '收藏内容',
  pain_guide_content_remove_bookmark_header_button: '取消收藏',
  pain_guide_content_retrieve_error: '无法加载内容',
  pain_guide_related_articles_title: '相关文章',

  pain_guide_content_feedback_title: '这些内容有帮助吗？',
  pain_guide_content_feedback_yes_button: shared('Yes', 'zh-rCN'),
  pain_guide_content_feedback_no_button: shared('No', 'zh-rCN'),
  pain_guide_content_feedback_additional_field_text: '更多反馈',
  pain_guide_content_feedback_send_button: '发送反馈',
  pain_guide_content_feedback_update_button: '更新反馈',
  pain_guide_content_feedback_success_message: '反馈已更新',
  pain_guide_content_feedback_disclaimer_text:
    '您在这里写下的反馈不会公开，只用于改进使用体验。要了解我们如何保护您的数据，请查看{0}和{1}。',
  pain_guide_content_feedback_disclaimer_eula_text: shared('End User License Agreement', 'zh-rCN'),
  pain_guide_content_feedback_disclaimer_privacy_policy_text: shared('Privacy Policy', 'zh-rCN'),
};
