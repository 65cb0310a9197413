/*
 * Provides the Arabic texts for choosing which coins the wallet shows. They cover picking coins
 * and networks, adding a custom token by its contract address, and then sorting, hiding or
 * deleting entries. Several texts explain that removing a coin affects the list and not the funds,
 * a distinction any rewording has to preserve. The token warnings are graded from known fraud
 * through spam to mere reports. Keys are checked against the English table during compilation,
 * whereas placeholders and line breaks are not.
 */
import type { coins as english } from '../en/coins';

/**
 * The two Bitcoin help texts are not interchangeable. One tells owners of a bc1q address to add
 * Native SegWit, while the OnPhone variant says such an address can't be shown; each \n starts a
 * new prefix rule. Deletion has two patterns as well: normally a coin that pays its tokens' fees
 * can go only after those tokens, but the Cardano text removes the coin and its tokens together.
 * For decimals the zero form has no number at all, 6 gives "6 منازل عشرية" and 18 gives "18 منزلة
 * عشرية".
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: 'إضافة عملات',
  addCoin_btn_addOne: 'إضافة عملة واحدة',
  addCoin_btn_addMany: 'إضافة %{count|# عملة|عملة واحدة|عملتين|# عملات|# عملة|# عملة}',
  addCoin_label_all: 'الكل',
  addCoin_btn_showNetworks: 'كل الشبكات',
  addCoin_chips_addNetwork: 'إضافة شبكة',
  addCoin_label_added: 'مضافة',
  addCoin_label_uvoOnly: 'غير متاحة على بطاقة M',
  addCoin_label_needsUpdate: 'تتطلّب تحديث البطاقة',
  addCoin_label_needsReset: 'تتطلّب إعادة ضبط البطاقة',
  addCoin_des_howTo:
    'اختر العملات التي تريد رؤيتها. العملة التي لا تراها هنا ليست مفقودة: أضفها، فيظهر رصيدها.',
  addCoin_des_tokensShow: 'يظهر التوكن بعد أن تضيفه.',
  AddCoin_des_tokenNotFound: 'ألا تجد التوكن هنا؟',
  manageWallet_btn_addCustomToken: 'إضافة توكن مخصّص',
  addTokenBitcoin_con_tips: 'لعملة Bitcoin عدة أنواع من العناوين.',
  AddCoinFAQ_btn_learnmore: 'معرفة المزيد',
  AddCoinFAQ_des_btc:
    'لكل نوع عناوينه ورصيده. إذا لم يظهر رصيد قديم، فانظر بماذا يبدأ عنوانه:\nبـ bc1p: أضف Bitcoin Taproot\nبـ bc1q: أضف Bitcoin Native SegWit\nبـ 3: أضف Bitcoin وكذلك Bitcoin SegWit\nبـ 1: لا يمكن عرضه هنا\nعند الشك، أضف كل الأنواع.',
  AddCoinFAQ_des_btcOnPhone:
    'لكل نوع عناوينه ورصيده. إذا لم يظهر رصيد قديم، فانظر بماذا يبدأ عنوانه:\nبـ bc1p: أضف Bitcoin Taproot\nبـ 3: أضف Bitcoin SegWit\nبـ 3 من بطاقة M، أو bc1q أو 1: لا يمكن عرضه هنا\nعملاتك في أمان، وما زالت تظهر في المحفظة التي كنت تستخدمها. إذا كانت على بطاقة لم تعد لديك، فاستعد المحفظة على بطاقة جديدة من عبارة استردادها.',
  addTokenCardano_con_tips: 'تظهر توكنات Cardano من تلقاء نفسها بعد إضافة Cardano إلى محفظتك.',
  tv_setting_reset_card_str: 'إعادة ضبط البطاقة',
  ada_1_des_resetcard:
    'جرى إعداد بطاقتك قبل أن تدعم Cardano. لإضافتها، أعد ضبط البطاقة واستعد محفظتك من عبارة استردادها. إذا لم تكن لديك العبارة، فلا تُعِد ضبط البطاقة، وإلا ضاعت عملاتك.',

  addToken_title: 'إضافة توكن مخصّص',
  addToken_label_network: 'الشبكة',
  addToken_label_contract: 'عنوان العقد',
  addToken_label_placeholder: 'من موقع التوكن نفسه',
  addToken_risk_malicious: 'هذا التوكن احتيال معروف. لا تضفه، ولا تتبع تعليماته.',
  addToken_risk_spam: 'هذا التوكن معروف بأنه سبام (دعاية مزعجة). لا قيمة له.',
  addToken_risk_warning: 'هناك بلاغات عن هذا التوكن. تأكّد من أنه التوكن الذي تقصده.',
  addToken_des_trust: 'يمكن لأي شخص إنشاء توكن بأي اسم. خذ العنوان من موقع التوكن نفسه.',
  addToken_error_format: 'هذا ليس عنوان عقد على %{network}. راجعه، أو اختر شبكة أخرى.',
  addToken_error_notFound: 'تعذّرت قراءة أي توكن هناك. راجع العنوان والشبكة واتصالك.',
  addToken_des_decimals:
    '%{symbol} · %{decimals|بلا منازل عشرية|منزلة عشرية واحدة|منزلتان عشريتان|# منازل عشرية|# منزلة عشرية|# منزلة عشرية}',
  selectNetwork_title: 'اختيار شبكة',
  selectNetwork_searchBar_placeText: 'بحث في الشبكات',

  title_manage: 'عملاتك',
  manage_btn_show: 'إظهار %{name}',
  manage_btn_hide: 'إخفاء %{name}',
  manage_btn_delete: 'حذف %{name}',
  manage_btn_sort: 'ترتيب',
  manage_des_swipe: 'مرّر عملة جانبًا لحذفها.',
  manage_des_hidden: 'العملات المخفية لا تظهر في السجل.',
  btn_delete: 'حذف',
  btn_continue: 'متابعة',
  dialog_title_deleting_coin_existed_token_formatted:
    'هل تريد حذف %{name} من هذه القائمة؟ تبقى عملاتك في أمان. أعد الإضافة لرؤيتها من جديد.',
  dialog_msg_deleting_coin_existed_token_formatted:
    'بعملة %{name} تُدفع رسوم توكناتها. احذف كل هذه التوكنات أولًا، أو أخفِ %{name}.',
  walletManagement_dialog_msg_hideCardanoToken:
    'ما دام عنوانك يملك %{name}، ستعود بعد حذفها. هل تريد إخفاءها بدلًا من ذلك؟',
  walletManagement_dialog_msg_deleteCardanoAssets:
    'هل تريد حذف Cardano وكل توكناتها من هذه القائمة؟ تبقى عملاتك في أمان. أعد إضافة Cardano لرؤيتها من جديد.',
  cmm_sortBy: 'الترتيب حسب',
  walletManagement_sort_valueDesc: 'القيمة',
  walletManagement_sort_blockchain: 'الشبكة',
  walletManagement_sort_custom: 'ترتيبك الخاص',
};
