/*
 * Gives the Simplified Chinese wording for the texts of the app's start, under the keys that the
 * English catalog sets.
 */
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The reader is addressed with the polite 您, and a space sets the Latin name apart from the
 * Chinese characters around it. New texts should keep both. As in Korean, the guide is named in
 * full as a pain guide (疼痛指南).
 */
export const zhRCN: Translation<typeof en> = {
  already_open_title: 'Brelvio 已经打开',
  already_open_text: '请关闭另一个标签页或窗口，Brelvio 就会在这里打开，以免丢失记录。',
  one_tab_title: '请只使用一个标签页',
  one_tab_text: '在此地址下，浏览器无法判断 Brelvio 是否被重复打开。两个标签页会互相覆盖记录。',
  storage_blocked_title: '浏览器无法保存日记',
  storage_blocked_text:
    'Brelvio 将您的日记保存在此浏览器中，但浏览器的设置不允许保存。请允许此网站使用 Cookie 和网站数据，然后刷新页面。',
  unreadable_title: '无法读取您的日记',
  unreadable_text: '没有任何内容被更改或删除。请重试。如果仍然不行，请重启设备。',
  unreadable_retrying: '正在读取…',
  unreadable_continue_button: '仍然继续',
  unreadable_warning:
    'Brelvio 将使用能够读取的内容打开。部分记录、列表项或药物可能缺失，您所做的更改可能会取代未能读取的内容。',
  unreadable_warning_button: '打开',
  loss_title: '部分内容无法读取',
  loss_text:
    'Brelvio 保存在此设备上的部分内容无法读取，其余内容均已保留。请检查您的记录、列表和药物。如果您有账号，下次同步会恢复账号中保存的内容。',
  failure_title: '出了点问题',
  failure_text: 'Brelvio 需要重新启动。重新启动不会删除任何内容。',
  failure_restart_button: '重新启动',
  failure_reset_text: '如果问题反复出现，请重置筛选条件、首页卡片、报告选项和疼痛指南。您的日记将保持不变。',
  failure_reset_button: '重置并重新启动',
};
