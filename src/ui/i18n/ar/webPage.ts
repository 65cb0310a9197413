/*
 * Supplies the Arabic labels and messages for viewing web pages inside the app, including pages
 * that need a browser tab of their own.
 */
import type { webPage as english } from '../en/webPage';

export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: 'الصفحة السابقة',
  webPage_btn_forward: 'الصفحة التالية',
  webPage_btn_refresh: 'إعادة التحميل',
  webPage_btn_share: 'مشاركة الرابط',
  webPage_toast_linkCopied: 'تم نسخ الرابط',
  webPage_toast_download: 'جارٍ التنزيل',
  webPage_toast_noDownload: 'لا يمكن حفظ ملفات من الصفحات على هذا الهاتف.',
  webPage_title_notAPage: 'هذه ليست صفحة ويب',
  webPage_des_notAPage: 'لا تُفتح هنا إلا العناوين التي تبدأ بـ https://\u200e',
  webPage_title_elsewhere: 'تحتاج هذه الصفحة إلى تبويب خاص',
  webPage_des_elsewhere: 'على الهاتف تظهر هنا مباشرةً. أما متصفحك فيُبقيها منفصلة عن المحفظة.',
  webPage_btn_elsewhere: 'فتح في تبويب جديد',
};
