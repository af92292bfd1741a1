import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const zhRCN: Translation<typeof en> = {
  login_loading_text: '正在登录...',
  logout_logging_out_message_for_overlay: '正在退出登录...',
};
