/*
 * Supplies the Traditional Chinese texts for the built-in web page view: navigation, sharing,
 * downloads, addresses that can't be opened, and pages that need a browser tab of their own.
 */
import type { webPage as english } from '../en/webPage';

export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: '上一頁',
  webPage_btn_forward: '下一頁',
  webPage_btn_refresh: '重新載入',
  webPage_btn_share: '分享連結',
  webPage_toast_linkCopied: '已複製連結',
  webPage_toast_download: '正在下載',
  webPage_toast_noDownload: '此手機無法儲存網頁中的檔案。',
  webPage_title_notAPage: '這不是網頁',
  webPage_des_notAPage: '這裡只能開啟以 https:// 開頭的網址。',
  webPage_title_elsewhere: '此網頁需要自己的分頁',
  webPage_des_elsewhere: '在手機上會直接顯示在這裡。你的瀏覽器會讓它與錢包分開。',
  webPage_btn_elsewhere: '在新分頁中開啟',
};
