import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

export const ko: Translation<typeof en> = {
  login_loading_text: '로그인 중...',
  logout_logging_out_message_for_overlay: '로그아웃 중...',
};
