/*
 * Arabic wording for the user's own EVM networks: listing, adding, editing and removing them, with
 * a message for each reason a form entry is refused. Further down are the results of showing
 * balances on a card and of adding a coin. The two areas meet where a coin can't be added because
 * its network is no longer in the app, and that text sends the user to add the network first.
 */
import type { networks as english } from '../en/networks';

export const networks: Record<keyof typeof english, string> = {
  settings_title_customNetworks: 'الشبكات',
  customNetworks_title: 'الشبكات',
  customNetworks_title_empty: 'لم تضف أي شبكة بنفسك',
  customNetworks_des_customNetworkIsEmpty:
    'أضف أي شبكة EVM برابط RPC الخاص بها. عندئذٍ تظهر عملتها في محفظتك.',
  customNetworks_errorMessage_rpcIsAbnormal: 'رابط RPC لا يستجيب',
  customNetworks_btn_edit: 'تعديل %{name}',
  customNetworks_btn_add: 'إضافة شبكة',
  customNetworks_btn_delete: 'إزالة %{name}',
  customNetworks_title_delete: 'هل تريد إزالة %{name}؟',
  customNetworks_des_delete:
    'تبقى عملاتك هناك في أمان. لرؤيتها أو إرسالها من هنا، يلزمك أن تضيف الشبكة من جديد.',
  customNetworks_btn_confirmDelete: 'إزالة',
  Search: 'بحث',
  AddCoin_des_noMatchingResult: 'لا نتائج',
  customNetwork_des_searchAgain: 'جرّب اسمًا آخر، أو معرّف السلسلة.',

  editNetwork_title: 'تعديل الشبكة',
  editNetwork_btn_save: 'حفظ',
  editNetwork_toast_saved: 'تم الحفظ',
  addNetwork_btn_add: 'إضافة الشبكة',
  addNetwork_label_explorer: 'مستكشف الكتل (اختياري)',
  addNetwork_des_trustNode: 'لا تستخدم إلا رابط RPC تثق به: خادمه يرى عناوينك، ومنه تأتي أرصدتك.',
  addNetwork_error_name: 'أعطِ الشبكة اسمًا.',
  addNetwork_error_symbol: 'أدخل رمز العملة.',
  addNetwork_error_url: 'أدخل رابطًا كاملًا يبدأ بـ https://\u200e',
  addNetwork_error_node: 'رابط RPC هذا لا يستجيب، أو أنه لسلسلة أخرى. راجع الرابط ومعرّف السلسلة.',
  addNetwork_error_chainId: 'أدخل معرّف السلسلة عددًا صحيحًا.',
  addNetwork_error_officialChain: 'هذه الشبكة موجودة في التطبيق. أضف عملتها بدلًا من ذلك.',
  addNetwork_error_officialName: 'في التطبيق شبكة بهذا الاسم. اختر اسمًا آخر.',
  addNetwork_error_ownNetwork: 'سبق أن أضفت هذه الشبكة. عدّلها من قائمتك.',
  manageWallet_alert_replaceCustomEvm:
    'أصبح التطبيق يدعم %{networkName} بنفسه. بالضغط على «حسنًا» يحلّ ذلك محل ما أضفته، وتنتقل معه عملاتك وجهات اتصالك هناك.',

  settings_title_updateCardBalances: 'إظهار الأرصدة على البطاقة',
  settings_toast_cardBalances_unknown: 'تعذّر تحميل أرصدتك. تعرض البطاقة ما كانت تعرضه.',
  settings_toast_cardBalances_stale: 'تعرض بطاقتك آخر أرصدة معروفة',
  settings_toast_updateCardBalances: 'تعرض بطاقتك أرصدة اليوم',
  addCoin_toast_added: 'تمت الإضافة إلى محفظتك',
  addCoin_error_failed: 'تعذّرت الإضافة. محفظتك كما كانت. أعد المحاولة.',
  addCoin_error_otherWallet: 'لا يمكن لهذه المحفظة الاحتفاظ بعملة %{coinName}. يمكن ذلك مع بطاقة Uvo أو Ro.',
  addCoin_error_retired: 'لم يعد التطبيق يدعم %{coinName}.',
  addCoin_error_networkGone: 'لم تعد شبكتها في التطبيق. أضف الشبكة أولًا.',
  addCoin_error_unknown: 'هذا الإصدار من التطبيق لا يعرف هذه العملة بعد. حدّث التطبيق.',
};
