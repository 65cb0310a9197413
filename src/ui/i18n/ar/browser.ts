/*
 * Holds the Arabic texts for the browser inside the wallet: connecting to a site, adding a token
 * that a site suggests, searching, tabs, and the warning about perpetual contracts. The type of
 * the English texts requires the same keys here, while placeholders and tags within a text go
 * unchecked.
 */
import type { browser as english } from '../en/browser';

/**
 * Placeholders such as %{site} and the pair of anchor tags in the warning must survive a change of
 * wording. The names in quotation marks stay in Latin letters, since the user has to find them in
 * the site's own list.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: 'هل تريد الاتصال بهذا الموقع؟',
  browser_des_connect: 'يرى الموقع هذا العنوان وما فيه، ويمكنه أن يطلب توقيعك. لا يُنقل شيء ما لم تؤكّده.',
  browser_btn_connect: 'اتصال',
  browser_des_noAccount: 'لا يوجد حساب على هذه الشبكة',
  browser_title_watchToken: 'هل تريد إظهار %{symbol} في محفظتك؟',
  browser_des_watchToken:
    'يقترح %{site} هذا التوكن. يمكن لأي شخص إنشاء توكن بأي اسم. لا تضفه إلا إذا كنت تعرفه.',
  browser_toast_noContracts: 'يريد %{site} إنشاء عقد. لا تستطيع محفظتك ذلك.',
  browser_toast_noPairing:
    'لا حاجة إلى WalletConnect هنا. اختر من القائمة الأولى في الموقع «Quendalion» أو «MetaMask».',
  cmm_notActivate: 'غير موجودة في محفظتك بعد',
  cmm_activateToUseService: 'أضف %{chainName} إلى محفظتك لاستخدامها هنا.',
  btn_reveal: 'إضافة',

  browser_search: 'ابحث أو أدخل عنوانًا',
  browser_search_nothing: 'لا اقتراحات. لا يزال بإمكانك البحث في الويب.',
  browser_error_phrase: 'تبدو هذه عبارة استرداد. لا تُدخلها إلا لاستعادة محفظة.',
  browser_btn_more: 'المزيد',
  browser_sharelink: 'مشاركة الرابط',
  browser_backBrowserHome: 'التبويبات',
  browserPage_title: 'التبويبات',
  browserPage_des: 'تبقى المواقع التي تفتحها هنا إلى أن تغلقها.',
  browserPage_btn_search: 'بحث',
  browserPage_btn_new: 'تبويب جديد',
  browserPage_btn_close: 'إغلاق %{name}',

  mk_btn_notice_perpetualContracts: 'العقود الدائمة محفوفة بالمخاطر',
  mk_btn_warning_perpetualContracts:
    'عند التداول بأموال مقترضة، قد تُفقدك حركة صغيرة في السعر كل ما وضعته. هذه الخدمة تديرها جهة أخرى. <a>معرفة المزيد</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
