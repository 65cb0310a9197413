/*
 * Labels and messages in Turkish for the built-in web page view, including pages that can't be
 * shown there.
 */
import type { webPage as english } from '../en/webPage';

/**
 * `notAPage` covers addresses that don't start with https, while `elsewhere` covers pages that
 * need their own browser tab and offers to open one.
 */
export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: 'Önceki sayfa',
  webPage_btn_forward: 'Sonraki sayfa',
  webPage_btn_refresh: 'Yeniden yükle',
  webPage_btn_share: 'Bağlantıyı paylaş',
  webPage_toast_linkCopied: 'Bağlantı kopyalandı',
  webPage_toast_download: 'İndiriliyor',
  webPage_toast_noDownload: 'Bu telefonda sayfalardan dosya kaydedilemez.',
  webPage_title_notAPage: 'Bu bir web sayfası değil',
  webPage_des_notAPage: 'Burada yalnızca https:// ile başlayan adresler açılır.',
  webPage_title_elsewhere: 'Bu sayfa için ayrı bir sekme gerekiyor',
  webPage_des_elsewhere: 'Telefon bu sayfayı burada gösterir. Tarayıcınız onu cüzdandan ayrı tutar.',
  webPage_btn_elsewhere: 'Yeni sekmede aç',
};
