/*
 * Carries the Arabic texts that lead a user from finding a card to having a wallet on it. The
 * wording runs through search and Bluetooth pairing, the pairing password, and the choice between
 * creating and restoring a wallet. Creation continues with copying the numbers from the card and
 * proving the copy by entering their sum; restoring continues with typing the phrase on the phone
 * or digit by digit against the card's grid. Side branches cover a card that is already occupied,
 * locked to new phones or paired with as many as it can hold. Lookup goes by key, so the order of
 * entries follows the task only for the reader's sake.
 */
import type { cardSetup as english } from '../en/cardSetup';

/**
 * Counted texts list six forms in the Arabic plural order zero, one, two, few, many, other, with #
 * standing for the number. A count of 12 falls under many (11 to 99) and takes the fifth form, "12
 * كلمة"; 3 takes the fourth, "3 كلمات". The two counted copying steps differ in grammatical case,
 * "عددين" as an object and "عددان" on its own, so their lists can't be shared. In
 * secureRecovery_title %{count} is the total of numbers, but in secureRecovery_digits it is the
 * digits so far out of a fixed 5. Keep the span tags and bracketed link intact when rewording.
 */
export const cardSetup: Record<keyof typeof english, string> = {
  cardSearch_title: 'البحث عن بطاقتك',
  cardSearch_des: 'شغّلها وضعها بجانب هذا الهاتف.',
  cardSearch_des_choose: 'اختر الرقم المطبوع على بطاقتك.',
  cardSearch_des_late: 'لم تظهر أي بطاقة بعد. هل هي مشحونة وقيد التشغيل ولا يستخدمها هاتف آخر؟',
  cardSearch_error_forbidden: 'اسمح باستخدام Bluetooth ليصل هذا الهاتف إلى بطاقتك.',
  cardSearch_error_locationOff: 'شغّل خدمة الموقع: يحتاج إليها إصدار Android هذا للبحث عن البطاقات.',
  cardSearch_btn_again: 'إعادة البحث',
  cardSearch_btn_reset: 'إعادة ضبط %{cardId}',
  blePairingHint_des_enterCardNumber:
    'قد يطلب هاتفك الاقتران بالبطاقة. اسمح بذلك، وأدخل الرقم الذي تعرضه البطاقة.',
  blePairingHint_btn_startPairing: 'بدء الاقتران',

  uncheckedSeed_title: 'هل دوّنت الأعداد من البطاقة؟',
  uncheckedSeed_des:
    'أنشأت هذه البطاقة عبارة استرداد، لكن نسختك منها لم تُراجَع قط. أدخل مجموع أعدادها، أو أعد ضبط البطاقة وابدأ من جديد.',
  occupiedCard_title: 'على هذه البطاقة محفظة',
  occupiedCard_des:
    'إذا أعدت ضبط البطاقة، فلن يعيد هذه المحفظة إلا عبارة استردادها. افتح المحفظة، أو أعد ضبط البطاقة لإنشاء محفظة جديدة.',
  occupiedCard_btn_open: 'فتح المحفظة',
  uncheckedSeed_btn_sum: 'إدخال المجموع',
  uncheckedSeed_btn_reset: 'إعادة الضبط',
  dialog_setting_confirm_reset_title: 'هل تريد إعادة ضبط هذه البطاقة؟',
  dialog_setting_remove_account_content1:
    'يمحو ذلك محفظتها واقترانها بالهواتف. لا يعيد المحفظة إلا عبارة الاسترداد.',
  'Reset successful': 'البطاقة فارغة',
  snackbar_reset_cancel_successful_str: 'لم يُعَد ضبط البطاقة',

  ble_dialog_duplicate_title: 'هذه المحفظة موجودة هنا',
  ble_dialog_duplicate_msg: 'هي على هذا الهاتف، مع البطاقة %{cardNumber}.',

  tv_input_password_title: 'الاقتران ببطاقتك',
  tv_input_password_des:
    'بطاقتك مقترنة بهاتف آخر. على ذلك الهاتف، انتقل إلى هذه البطاقة: ستجد كلمة مرور الاقتران في الإعدادات، ضمن «إعدادات البطاقة».',
  tv_input_password_lost:
    'إذا لم يعد ذلك الهاتف لديك، وكانت لديك عبارة استرداد البطاقة، فارجع وأعد ضبط البطاقة، ثم استعد محفظتها.',
  tv_input_password_label: 'كلمة مرور الاقتران',
  tv_input_password_confirm: 'إقران',
  tv_input_password_remainingTime: 'كلمة المرور خاطئة. المحاولات المتبقية: %{remainingTime}.',
  tv_input_password_lastTry: 'بقيت محاولة واحدة. إذا أخطأت مرة أخرى، فلن تُقبل حتى كلمة المرور الصحيحة.',
  tv_input_password_unfit: 'لم تقبل البطاقة كلمة المرور هذه. تتكوّن من 6 إلى 8 أرقام.',
  tv_input_password_tutorial_video: 'شاهد الطريقة',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: 'لا أجد كلمة المرور',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    'اقترنت هذه البطاقة بأكبر عدد من الهواتف تتسع له. أزل هاتفًا من إعداداتها، على هاتف مقترن بها.',
  dialog_btn_ok: 'حسنًا',
  tv_lock_qd_message1_str: 'لا تقبل هذه البطاقة هواتف جديدة',
  tv_lock_qd_message4_str: 'قفلها صاحبها، أو أُدخلت كلمة مرور خاطئة مرات كثيرة.',
  tv_lock_qd_message2_str: 'على هاتف مقترن بها، افتح «إعدادات البطاقة»، واسمح بذلك من «الهواتف الجديدة».',
  tv_lock_qd_message3_str: 'لم يعد لديك هاتف مقترن بها؟ أعد ضبط البطاقة، واستعد محفظتها من عبارة الاسترداد.',

  activateSoftwareWallet_btn_createWallet: 'إنشاء محفظة جديدة',
  bt_empty_wallet_recover_wallet_str: 'استعادة محفظة',
  setupCard_title: 'تم إقران بطاقتك',
  setupCard_des: 'تحتاج الآن إلى محفظة.',
  produceSeed_title: 'من ينشئ عبارة الاسترداد؟',
  produceSeed_des: 'هي الطريق الوحيد لاستعادة عملاتك. ستدوّنها على ورقة.',
  produceSeed_con_title_1_cardProduce: 'البطاقة',
  produceSeed_con_des_1_mUvo: 'تعرض أعدادًا على شاشتها، ولا تصل هذه الأعداد أبدًا إلى هذا الهاتف.',
  cmm_moreSafe: 'الأكثر أمانًا',
  produceSeed_con_title_2_appProduce: 'هذا الهاتف',
  produceSeed_con_des_2_mUvo: 'يعرض كلمات، ويسلّمها إلى البطاقة.',
  basicRecovery_des: 'أين تريد إدخال عبارة الاسترداد؟',
  basicRecovery_con_title_1_simpleRecovery: 'على هذا الهاتف',
  basicRecovery_con_des_1: 'كلمات أو أعداد، بالكتابة أو اللصق.',
  basicRecovery_con_title_2_advanceRecovery: 'على البطاقة',
  basicRecovery_con_des_2: 'أعداد فقط، تُدخل رقمًا رقمًا. ولا يعرفها الهاتف أبدًا.',
  secure_recovery_tutorial_1: 'أحضر الورقة التي عليها عبارة الاسترداد. تحتاج إليها بصيغة الأعداد.',
  battery_title: 'اشحن بطاقتك أولًا',
  battery: 'يستغرق الإدخال بضع دقائق، ويبدأ من جديد إذا نفد شحن البطاقة.',
  tv_create_wallet_select_seed_length1_str: 'ما طول عبارة الاسترداد؟',
  tv_create_wallet_select_seed_message_str:
    'اثنتا عشرة كلمة آمنة. والعبارة الأطول تحتاج إلى وقت أطول لتدوينها.',
  setupCard_words: '%{count|# كلمة|كلمة واحدة|كلمتان|# كلمات|# كلمة|# كلمة}',
  btn_generate: 'إنشاء العبارة',

  copyFromCard_title: 'دوّن الأعداد من بطاقتك',
  copyFromCard_step_1:
    'تعرض البطاقة %{count|# عدد|عددًا واحدًا|عددين|# أعداد|# عددًا|# عدد}، كل منها من خمسة أرقام. دوّنها بترتيبها.',
  copyFromCard_step_2: 'احفظ الورقة حيث لا يجدها غيرك. من لديه الأعداد لديه عملاتك.',
  copyFromCard_step_3:
    'اجمع الأعداد كلها (%{count|# عدد|عدد واحد|عددان|# أعداد|# عددًا|# عدد}) على ورق، لا على هاتف أو كمبيوتر. تتحقّق البطاقة من المجموع، وبذلك من صحة نسختك.',
  copyFromCard_btn: 'دوّنت الأعداد',
  dialog_press_back_alert_str:
    'قبل أن تستخدم هذه المحفظة، سيلزمك إثبات أن لديك نسخة من الأعداد. هل تريد المغادرة دون نسخة؟',
  tv_number_seed_verify_message1_str: 'أدخل المجموع',
  tv_number_seed_verify_message2_str:
    'اجمع كل الأعداد التي دوّنتها من البطاقة. افعل ذلك على ورق، فحاسبة الهاتف قد تحتفظ بها.',
  tv_number_seed_verify_label: 'المجموع',
  tv_number_seed_verify_impossible: 'لا توجد عبارة بهذا المجموع. راجع نسختك، واجمع من جديد.',
  tv_number_seed_verify_refused: 'المجموع لدى البطاقة مختلف. راجع نسختك، واجمع من جديد.',
  btn_verify: 'التحقّق',
  cardSeed_loading: 'جارٍ إنشاء العبارة على بطاقتك',
  cardSetup_loading: 'جارٍ إعداد محفظتك',

  activateSoftwareWallet_btn_importPhrase: 'أدخل عبارة الاسترداد',
  importPhrase_des_2:
    'يسلّمها هذا الهاتف إلى البطاقة، ولا يحتفظ بها. إذا كان أحد غيرك قد رآها، فسيظل بإمكانه أخذ عملاتك: انقلها إلى محفظة جديدة بدلًا من ذلك.',
  importPhrase_des_3:
    'إذا كانت لمحفظة الهاتف العبارة نفسها، فسيظل إنفاق عملاتك منها ممكنًا دون البطاقة. لا تحذف محفظة الهاتف إلا بعد أن ترى كل عملاتك في محفظة البطاقة.',
  phraseToCard_title: 'لم يكتمل الإعداد بعد',
  phraseToCard_des:
    'احتفظ بالورقة التي كتبتها للتو: قد تكون عبارتها محفوظة على بطاقتك. شغّل البطاقة، وأعد المحاولة.',

  secureRecovery_tutorial_title: 'إدخال العبارة على بطاقتك',
  secureRecovery_tutorial_step_1:
    'تعرض البطاقة عشرة أرقام في مربعات، ويعرض هذا الهاتف المربعات نفسها <span>دون أرقام</span>.',
  secureRecovery_tutorial_step_2:
    'ابحث عن الرقم التالي على البطاقة، ثم اضغط هنا على <span>المربع الذي في المكان نفسه</span>. تتغيّر أماكن الأرقام في كل مرة.',
  secureRecovery_tutorial_step_3: 'بعد خمسة أرقام، راجع العدد على البطاقة <span>واضغط على زرها</span>.',
  secureRecovery_tutorial_label: 'الخطوة %{number}',
  secureRecovery_help:
    'لا أعداد على ورقتك؟ [اعرف كيف تتحوّل الكلمات إلى أعداد](https://quendalion.example/help/numbers).',
  secureRecovery_title: 'العدد %{number} من %{count}',
  secureRecovery_digits: '%{count} من 5 أرقام',
  secureRecovery_btn_again: 'إعادة إدخال هذا العدد',
  secureRecovery_box: 'المربع %{number}',
  cmm_gridKeyboard: 'اضغط على المربع الذي تعرض فيه البطاقة رقمك',
  check_seed_title: 'هل العدد على البطاقة صحيح؟',
  check_seed_des: 'اضغط على زر البطاقة لقبوله.',
  ok: 'البدء',
  invalid: 'تعذّر الوصول إلى البطاقة',
  dialog_msg_reconnect: 'شغّلها وأبقِها قريبة للمتابعة.',
  secureRecovery_forgotten_title: 'لم تعد الأعداد محفوظة على البطاقة',
  secureRecovery_forgotten_des: 'انطفأت البطاقة للحظة. أدخل العبارة من جديد، من العدد الأول.',
  secureRecovery_falseSeedPhrase_alert_title: 'هذا غير صحيح',
  secureRecovery_falseSeedPhrase_alert_des: 'قارنه بورقتك، وأدخله من جديد.',
  btn_retry: 'إعادة المحاولة',
  btn_leave: 'مغادرة',
};
