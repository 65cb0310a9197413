/*
 * Supplies the Arabic wording for setting up hardware cards, from picking a card model to
 * restoring an existing wallet. The texts follow the user's path: choose a card, hold it to the
 * phone, add one primary and up to two backup cards, update firmware, pick a card password, decide
 * who creates the keys, then prepare the cards one after another. The English table is imported as
 * a type, so it lends its key names to the compiler and adds no runtime dependency here. The
 * object holds plain strings, with no logic and no state.
 */
import type { roSetup as english } from '../en/roSetup';

/**
 * Keys with Seed in setSeed_, confirmSeed_ and enterSeed_ hold text about the eight-digit card
 * password, not the recovery phrase; the twelve words belong to produceSeed_con_des_2. Several
 * facts are repeated and must change together: eight digits in setSeed_des and enterSeed_des, and
 * three cards per wallet in chooseCard_con_des_1_nolt, which equals one primary plus two backups
 * and makes cardSetting_des_backupCard_second speak of the last card. The Record type rejects a
 * missing or extra key but does not look inside strings, so %{cardId}, the <a> pair and the ~~
 * pair have to survive edits by hand.
 */
export const roSetup: Record<keyof typeof english, string> = {
  chooseCard_title: 'أي بطاقة لديك؟',
  chooseCard_des_phoneTaken:
    'دون بطاقة، لا يتّسع الهاتف إلا لمحفظة واحدة. إذا أردت محفظة أخرى، فاستخدم هاتفًا ثانيًا.',
  chooseCard_con_des_1_nolt: 'تقرّبها من الهاتف. يمكن أن تشترك ثلاث بطاقات على الأكثر في محفظة واحدة.',
  chooseCard_con_des_2_uvo: 'لها شاشة وزر، وتتصل عبر Bluetooth.',
  chooseCard_con_des_3_m: 'أولى بطاقاتنا، وتتصل عبر Bluetooth.',
  chooseCard_con_noCards: 'لا يدعم هذا الإصدار من التطبيق البطاقات.',
  chooseCard_des: 'لا تعرف أيها؟',
  chooseCard_btn_goToWebsite: '<a>قارن بين البطاقات</a>',
  chooseCard_btn_goToWebsite_url: 'https://quendalion.example/cards',
  tapCard_alertMessage_nfcUnsupported: 'ليست في هذا الهاتف خاصية NFC التي تحتاج إليها هذه البطاقة.',

  setupRo_title: 'إعداد بطاقاتك',
  setupRo_des: 'أنشئ محفظة جديدة، أو استعد محفظة لديك.',
  nfcTutorial_android_des_closeToThePhone: 'ستقرّب كل بطاقة من ظهر الهاتف',
  nfcTutorial_des_sensingPosition:
    'استخدم النصف العلوي من ظهر الهاتف، ولا تحرّك البطاقة إلى أن يخبرك بأنه انتهى.',
  nfcTutorial_button_activityCard: 'إضافة البطاقة الأولى',

  enableCard_title: 'أضف بطاقاتك',
  enableCard_des: 'بطاقة واحدة تكفي. ومع البطاقات الاحتياطية، لا تضيع عملاتك إذا ضاعت إحداها.',
  enableCard_primary: 'البطاقة الأساسية',
  enableCard_primary_des: 'للاستخدام اليومي',
  enableCard_backup1: 'البطاقة الاحتياطية الأولى',
  enableCard_backup2: 'البطاقة الاحتياطية الثانية',
  enableCard_backup_des: 'تُحفظ في مكان آخر',
  enableCard_hint_noBackup: 'يمكن إضافة البطاقات الاحتياطية لاحقًا أيضًا.',
  enableCard_hint_noPrimary: 'هل لديك بطاقة واحدة فقط؟ ارجع وأضفها كبطاقة أساسية.',

  setupRoFwUpdate_title: 'حدّث هذه البطاقات أولًا',
  setupRoFwUpdate_des: 'تتطلّب المحفظة الجديدة أحدث برنامج ثابت. يستغرق ذلك بضع دقائق لكل بطاقة.',
  setupRoFwUpdate_btn_update: 'تحديث',
  setupRoFwUpdate_alert_title_noNetwork: 'لا اتصال بالإنترنت',
  setupRoFwUpdate_alert_des_noNetwork: 'يأتي التحديث عبر الإنترنت. صِل هذا الهاتف بالإنترنت، وأعد المحاولة.',

  setSeed_title: 'اختر كلمة مرور للبطاقة',
  setSeed_des: 'ثمانية أرقام، هي نفسها لكل بطاقات المجموعة.',
  setSeed_con_title_createPasswordHint: 'ما فائدتها',
  setSeed_con_des_createPasswordHint:
    'تتيح كلمة المرور هذه ~~لهاتف آخر~~ استخدام بطاقاتك. تجنّب التواريخ والأرقام المتتالية: بعد خمس محاولات خاطئة، لا تقبل البطاقة أي هاتف جديد.',
  setSeed_con_des_backupCardHint:
    'دوّنها، واحفظها بعيدًا عن البطاقات. بدونها لا يمكن لهاتف جديد استخدام بطاقاتك.',
  confirmSeed_title: 'أدخلها مرة أخرى',
  confirmSeed_des: 'انقلها مما دوّنته إن أمكن: عندئذٍ تعرف أنه صحيح.',
  confirmSeed_checkbox_writtenDown: 'دوّنت كلمة مرور البطاقة.',
  confirmSeed_checkbox_agreement: 'أعرف أنه لا يمكن لأحد أن يستعيدها لي.',
  enterSeed_title: 'أدخل كلمة مرور البطاقة',
  enterSeed_des: 'الأرقام الثمانية التي اختيرت عند إعداد البطاقات.',
  enterSeed_label_enterSeed: 'كلمة مرور البطاقة',

  produceSeed_title_ro: 'من ينشئ مفاتيحك؟',
  produceSeed_des_ro: 'هي وحدها تنقل عملاتك.',
  produceSeed_con_title_1_cardProduce_ro: 'البطاقة',
  produceSeed_con_des_1_noPhrase: 'بلا عبارة',
  produceSeed_con_des_1: 'مفاتيحك لا تغادر بطاقاتك أبدًا.',
  produceSeed_con_keep_1: 'لا يعيد عملاتك إلا بطاقة وكلمة مرور البطاقة معًا. احفظ إحدى البطاقات في مكان آخر.',
  produceSeed_con_title_2_appProduce_ro: 'هذا الهاتف',
  produceSeed_con_des_2_writePhrase: 'مع عبارة',
  produceSeed_con_des_2: 'يعرض اثنتي عشرة كلمة لتدوّنها، ويسلّمها إلى البطاقات.',
  produceSeed_con_keep_2: 'من يجد الكلمات يحصل على عملاتك.',
  produceSeed_hint_chooseBest: 'لا يمكن تغيير هذا لاحقًا.',

  btn_startSetting: 'بدء',
  cardSetting_title: 'إعداد بطاقاتك',
  cardSetting_title_primaryCard: 'جهّز بطاقتك الأساسية',
  cardSetting_des_primaryCard: 'تحصل الآن على محفظتها. يستغرق ذلك بضع ثوانٍ.',
  cardSetting_title_backupCard: 'جهّز بطاقتك الاحتياطية',
  cardSetting_des_backupCard_first: 'البطاقة الأساسية جاهزة. تحصل هذه البطاقة على المحفظة نفسها.',
  cardSetting_des_backupCard_second: 'إحدى البطاقتين الاحتياطيتين جاهزة. هذه هي الأخيرة.',
  cardSetting_title_withoutBackup: 'هل تريد المتابعة دون هذه البطاقة؟',
  cardSetting_des_withoutBackup:
    'قرّب البطاقة %{cardId} من الهاتف مرة أخرى، فتُفتح محفظتها. يمكن إضافة البطاقات الاحتياطية من إعداداتها.',
  cardSetting_btn_withoutBackup: 'متابعة',
  cardSetting_title_recoverCard: 'جهّز بطاقة من مجموعتك',
  cardSetting_des_recoverCard: 'البطاقة الأساسية أو بطاقة احتياطية: كل منهما تفتح محفظتك.',
  cardSetting_error_notStored:
    'بطاقتك جاهزة، لكن هذا الهاتف لم يتمكّن من حفظ المحفظة. أفرغ بعض المساحة عليه، ثم حاول مرة أخرى.',
  cardSetting_error_phoneFull:
    'لم يتمكّن هذا الهاتف من حفظ ما يحتاج إليه لبطاقتك. أفرغ بعض المساحة عليه، ثم حاول مرة أخرى.',

  recoveryMethod_title: 'ماذا لديك؟',
  recoveryMethod_con_title_password: 'بطاقة عليها المحفظة',
  recoveryMethod_con_des_password: 'وكلمة مرورها. لا حاجة إلى عبارة.',
  recoveryMethod_con_title_mnemonic: 'عبارة الاسترداد',
  recoveryMethod_con_des_mnemonic: 'وبطاقات جديدة، أو بطاقات أُعيد ضبطها.',
};
