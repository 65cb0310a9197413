/*
 * Arabic wording for messages that interrupt the user or ask for consent: Bluetooth access, failed
 * saves, risks of the phone, wallets not yet set up, the privacy text, news about the app, and a
 * page's request to add a network. Most texts pair what went wrong with what the user can do next.
 * The network request has its own field labels, an explanation of what an RPC server can and can't
 * do, and a last step that offers to add the network's coin to the list.
 */
import type { notices as english } from '../en/notices';

/**
 * state_notSaved covers a change that still works but is lost at the next start, change_notSaved
 * one that was not stored; mixing them up would mislead the user about what survives. The balance
 * help is Markdown, so its #, ## and > marks and its line breaks are structure and have to stay.
 * Its rule is today's balance times past prices: 2 coins that went from 10 to 15 are drawn as 20
 * rising to 30, even if one of them arrived yesterday. The privacy link takes its target from
 * %{url}, which has to stay inside the round brackets.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body: 'اسمح باستخدام Bluetooth من إعدادات هاتفك للوصول إلى بطاقتك.',
  cmm_goToSettings: 'فتح الإعدادات',
  ble_alertMessage_powerOff: 'Bluetooth متوقّف. شغّله للوصول إلى بطاقتك.',
  cmm_notSupportHot: 'يعمل هذا مع بطاقة فقط. انتقل إلى محفظة بطاقة لاستخدامه.',
  state_notSaved:
    'تعذّر حفظ تغييرك الأخير: قد تكون مساحة تخزين هذا الهاتف ممتلئة. أفرغ بعض المساحة، وإلا فسيضيع التغيير عند تشغيل التطبيق من جديد.',
  change_notSaved: 'تعذّر حفظ هذا التغيير. أفرغ بعض المساحة على هاتفك، ثم حاول مرة أخرى.',
  tx_error_coinDataIncomplete:
    'لا يمكنك إرسال هذه العملة قبل تحميل بياناتها من جديد. أزلها من قائمتك، ثم أضفها مرة أخرى.',
  btn_goTo: 'فتح',
  fe_2_title_notice: 'تعذّر نقل إحدى المحافظ',
  walletManagement_migrationError:
    'لم يتمكّن التحديث من نقل سجل إحدى المحافظ. عملاتك في أمان. استعد المحفظة، أو اتصل ببطاقتها من جديد.',
  btn_confirm_str: 'حسنًا',

  highRisk_title: 'هذا الهاتف غير آمن',
  highRisk_des_rooted:
    'تم كسر حماية هذا الهاتف (روت أو جيلبريك)، ولذلك قد تقرأ تطبيقات أخرى مفاتيحك. احفظ عملاتك على بطاقة، أو على هاتف آخر.',
  highRisk_des_developerMode:
    'خيارات المطوّرين مفعّلة. قد يصل شخص بكابل إلى هذه المحفظة. أوقفها إذا لم تكن تحتاج إليها.',

  wallet_con_des_assetChangeCalculationHelpMarkdown:
    '# كيف يُحسب التغيّر\n## يعرض المخطط ما كانت تساويه العملات التي تملكها الآن خلال المدة المختارة.\n> رصيد اليوم × الأسعار السابقة\n> - ما وصل أو خرج قبل ذلك ليس جزءًا منه.\n> - العملات التي ليست في قائمتك ليست جزءًا من الإجمالي.',
  wallet_con_des_clickPeriodTagHint: 'اضغط على المدة لمعرفة كيف يُحسب التغيّر.',

  selectFiatCurrency_title: 'العملة المحلية',

  wallet_title_nonRecoveredHardWallet: 'لا محفظة على هذه البطاقة بعد',
  wallet_des_nonRecoveredHardwareWalletAlert: 'أنشئ محفظة أو استعد محفظتك لاستخدام هذا.',
  wallet_title_nonRecoveredWallet: 'لا توجد محفظة بعد',
  wallet_des_nonRecoveredSoftwareWalletAlert: 'أنشئ محفظة أو استعد محفظتك لاستخدام هذا.',
  wallet_btn_recoverWallet: 'إعداد',

  privacyPolicyConsent_title: 'ما يغادر هذا الهاتف',
  privacyPolicyConsent_desMarkdown:
    'مفاتيحك وعبارة الاسترداد لا تغادر أبدًا هذا الهاتف أو بطاقتك.\n\nأما عناوينك ودفعاتك، والرسائل التي توقّعها، والمواقع التي تفتحها هنا، وطريقة استخدامك للتطبيق، وتقارير الأخطاء، فتصل إلينا وإلى الخدمات التي نستعين بها، ومعها معرّف لهذا التطبيق. تشرح [سياسة الخصوصية](%{url}) من يتلقى ماذا، ولماذا.',
  privacyPolicyConsent_btn: 'موافقة',
  releaseNote_title: 'معلومات تهمّك',
  releaseNote_des_phrase: 'إذا كانت لديك عبارة استرداد، فاحفظها على ورق: هي الطريق لاستعادة عملاتك.',
  releaseNote_des_cards:
    'إذا أُعدّت بطاقاتك دون عبارة استرداد، فلا يعيد عملاتك إلا بطاقة وكلمة مرور البطاقة معًا. هل نسيت كلمة المرور؟ غيّرها من «إعدادات البطاقة».',
  releaseNote_des_lock: 'لقفل التطبيق: الإعدادات، ثم «الأمان».',
  wallet_con_title_latestVersion: 'الإصدار %{version} متاح',
  wallet_con_des_latestVersion: 'هل تريد تنزيله الآن؟ تبقى محافظك كما هي.',
  btn_update: 'تحديث',

  addNetwork_title: 'إضافة شبكة',
  addNetwork_title_allowAddNetwork:
    'تطلب هذه الصفحة إضافة شبكة. راجعها أولًا: الخادم الذي في رابط RPC سيرى عناوينك.',
  addNetwork_title_faq: 'ما هي الشبكة؟',
  addNetwork_des_faq:
    'الشبكة سلسلة كتل (بلوكشين) لها عملتها الخاصة. يقود رابط RPC إلى الخادم الذي يسأله هذا التطبيق عن أرصدتك ويرسل إليه دفعاتك. لا تضف إلا الشبكات التي تثق بخادمها: قد يعرض الخادم السيئ أرصدة خاطئة، لكنه لا يستطيع أبدًا نقل عملاتك.',
  addNetwork_error_refused: 'لم تتم الإضافة: بيانات الشبكة خاطئة، أو أن رابط RPC لسلسلة أخرى.',
  networkName_title: 'الاسم',
  chainID_title: 'معرّف السلسلة',
  rpcUrl_title: 'رابط RPC',
  symbol_title: 'رمز العملة',
  blockchainExplore_title: 'مستكشف الكتل',
  cmm_add_success: 'تمت الإضافة',
  notice: 'بقيت خطوة واحدة',
  addNetworkNotice_coinNeedAdd: 'أضف عملة %{networkName} إلى قائمتك لرؤيتها واستخدامها.',
  storage_full:
    'مساحة تخزين هذا الهاتف ممتلئة. إلى أن تُفرغ بعض المساحة، قد لا يكون الرصيد والسجل محدّثين، حتى بعد إرسال دفعة.',
};
