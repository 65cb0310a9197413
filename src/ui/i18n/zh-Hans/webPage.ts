/*
 * Labels the controls of the built-in web page view in Simplified Chinese and explains pages it
 * can't show.
 */
import type { webPage as english } from '../en/webPage';

export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: '上一页',
  webPage_btn_forward: '下一页',
  webPage_btn_refresh: '重新加载',
  webPage_btn_share: '分享链接',
  webPage_toast_linkCopied: '链接已复制',
  webPage_toast_download: '正在下载',
  webPage_toast_noDownload: '这台手机无法保存网页中的文件。',
  webPage_title_notAPage: '这不是网页',
  webPage_des_notAPage: '这里只能打开以 https:// 开头的网址。',
  webPage_title_elsewhere: '此页面需要单独的标签页',
  webPage_des_elsewhere: '手机会直接在这里显示。而你的浏览器会将它与钱包隔开。',
  webPage_btn_elsewhere: '在新标签页中打开',
};
