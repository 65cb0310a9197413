/*
 * Supplies the Arabic wording for the wallet's home view and the coin picker used for sending. It
 * covers totals and the chart, the search for coins on further addresses, loading trouble, the
 * choices for sending and receiving, and notices about missing backups or coins whose support
 * ends. Loading trouble is split into offline, incomplete, not refreshed and still loading, so the
 * user learns whether the figures shown are partial or merely old.
 */
import type { wallet as english } from '../en/wallet';

/**
 * The notices about ending coins describe two different losses and must not be merged. With
 * stopSupport the coins live on: moving them to another wallet helps, and a recovery phrase still
 * reaches them later, as supportEnded says. With networkCloses the network itself goes, so moving
 * them does not help; they must be swapped before the date or are lost in every wallet. Likewise
 * wallet_onlyCopy_content speaks of a wallet on a single card without a phrase, while
 * wallet_emptiedCopy_content lists emptied cards through %{cardIds} and makes its warning
 * conditional. settings_title_affiliateprogram_url is an address, not display text.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: 'إجمالي الأصول',
  wallet_btn_refresh: 'تحديث',
  wallet_btn_notifications: 'الإشعارات',
  wallet_con_loading: 'جارٍ تحميل أرصدتك',
  wallet_con_ready: 'محفظتك جاهزة.',
  wallet_btn_detail: 'التفاصيل',
  wallet_con_des_swipeChartHint: 'مرّر إصبعك لترى ما كانت تساويه عملاتك الحالية',
  chart_period_day: 'يوم',
  chart_period_week: 'أسبوع',
  chart_period_month: 'شهر',
  wallet_con_title_spot: 'المتاح',
  wallet_con_title_staked: 'قيد التكديس',

  wallet_con_des_lookingForAddresses: 'ما زلنا نبحث عن عملات في عناوينك الأخرى.',
  wallet_con_des_addressesOnCard: 'يمكن لبطاقتك البحث عن عملات في عناوين أخرى.',
  wallet_btn_searchWithCard: 'تحقّق',
  wallet_toast_noMoreMoneyFound: 'لم نعثر على عملات أخرى.',
  wallet_con_title_offline: 'لا اتصال بالإنترنت.',
  wallet_con_title_incomplete: 'تعذّر تحميل كل شيء. عملاتك في أمان.',
  wallet_con_title_notRefreshed: 'تعذّر التحديث.',
  wallet_con_title_awaited: 'ما زال التحميل جاريًا.',
  wallet_con_des_knownAt: 'آخر تحديث: %{time}.',

  wallet_btn_send: 'إرسال',
  send_optionModal_subtitle1: 'إلى عنوان',
  send_optionModal_des1: 'عملات وتوكنات، على شبكتها.',
  send_optionModal_subtitle2: 'إلى حساب بنكي',
  send_optionModal_des2: 'بِع عملاتك واستلم ثمنها في البنك.',
  wallet_btn_receive: 'استلام',
  receive_optionModal_subtitle1: 'إلى عنوانك',
  receive_optionModal_des1: 'عملات وتوكنات، على شبكتها.',
  receive_optionModal_subtitle2: 'من حساب بنكي',
  receive_optionModal_des2: 'ما يُدفع لك من مال يصلك عملات رقمية.',
  wallet_btn_buy: 'شراء',
  wallet_btn_swap: 'مبادلة',
  wallet_button_manage: 'إدارة',
  cmm_label_stock: 'سهم',

  wallet_con_title_empty: 'لا عملات بعد',
  wallet_con_des_empty: 'اختر العملات التي تريد رؤيتها هنا.',
  wallet_con_des_nonRecovered: 'أنشئ محفظة أو استعد محفظتك. عندئذٍ تظهر عملاتك هنا.',
  wallet_afterRecovery_btn: 'إضافة عملات',
  wallet_hint_hideAmounts: 'يخفي كل المبالغ',
  wallet_hint_showAmounts: 'يعرض كل المبالغ',
  wallet_afterRecovery_content: 'العملات غير المضافة في أمان، لكنها خارج الإجمالي.',

  wallet_onlyCopy_content:
    'محفظتك على هذه البطاقة وحدها، ولا توجد عبارة استرداد. أضف بطاقة احتياطية قبل أن تستلم عملات.',
  wallet_emptiedCopy_content:
    'فارغة: %{cardIds}. إذا لم تكن لديك عبارة استرداد ولا بطاقة احتياطية أخرى، فبطاقتك الأساسية هي النسخة الوحيدة.',
  wallet_onlyCopy_btn: 'إضافة بطاقة',

  wallet_con_title_stopSupportSoon: 'سيتوقّف قريبًا دعم بعض عملاتك.',
  wallet_con_btn_more: 'المزيد',
  wallet_con_des_stopSupport: 'لم تعد مدعومة',
  wallet_faq_title_stopSupport: 'عملات يتوقّف دعمها',
  wallet_faq_des_stopSupport:
    'انقل هذه العملات إلى محفظة أخرى قبل التاريخ المحدد لها. بعده لا يمكن رؤيتها أو إرسالها من هنا، ومن دون عبارة استرداد لن تتمكن من الوصول إليها إطلاقًا.',
  walletManagement_des_stopSupportSoon: 'مدعومة حتى %{date}',
  wallet_con_title_networkCloses:
    'ستُغلق شبكة %{coin} نهائيًا في %{date}. العملات التي لم تبادلها قبل ذلك ستضيع.',
  wallet_faq_des_networkCloses:
    'بادل هذه العملات قبل التاريخ المحدد لها. بعده تُغلق شبكتها نهائيًا، ويضيع ما بقي عليها في أي محفظة كانت.',
  wallet_faq_des_networkClosed: 'أُغلقت شبكة هذه العملات نهائيًا. ما بقي عليها ضاع في كل المحافظ.',
  wallet_faq_des_supportEnded: 'لم تعد هذه العملات مدعومة هنا. بعبارة الاسترداد تصل إليها في محفظة تدعمها.',
  walletManagement_des_networkCloses: 'تضيع بعد %{date}',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'اختيار عنوان',
  Search_or_enter: 'بحث بالاسم أو الرمز',
  sendSelectCoin_title: 'إرسال',
  sendSelectCoin_nothing: 'لا شيء للإرسال بعد',
  sendSelectCoin_nothing_des: 'يمكنك أن ترسل من هنا العملات التي تصل إلى محفظتك.',
  selectCoin_des_replaced: 'عملة %{symbol} غير متاحة هنا، لذلك اختيرت عملة أخرى.',
  sendSelectCoin_noResult: 'لم يُعثر على عملة',
  sendSelectCoin_noResult_des: 'جرّب اسمها الكامل بالإنجليزية، أو رمزها، مثل BTC.',
};
