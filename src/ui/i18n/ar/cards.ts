/*
 * Contains the Arabic texts shown whenever the app needs a physical card, whether over Bluetooth
 * or NFC. One group guides the connection: switch the card on, hold it to the phone, wait, try
 * again. Another explains why the card that answered can't be used, for instance because it is
 * empty, unpaired, damaged by old firmware, outdated or carrying a different wallet. Many
 * situations have several variants, and the caller picks the key that fits what it knows about the
 * card and its set. The key list comes from the English table as a type, which leaves no English
 * fallback text in this module.
 */
import type { cards as english } from '../en/cards';

/**
 * Variants ending in _set send the user to another card of the same set, while the plain emptyCard
 * and otherWallet texts offer the recovery phrase, so using the wrong one hides a way back to the
 * coins. In the interrupted signing text the plural form follows %{totalCount}, not
 * %{signedCount}: 2 of 3 gives "2 من 3 توقيعات", and 1 of 2 gives "1 من توقيعين". The password
 * error counts attempts used out of a literal 5, unlike the pairing password text, which counts
 * attempts remaining. The takePlace texts need %{newCardId} in the title and %{knownCardId} in the
 * body; exchanging them reverses which card replaces which.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: 'شغّل بطاقتك',
  cmm_connectCard_inUse: 'إذا كانت البطاقة قيد التشغيل بالفعل، فربما يستخدمها هاتف آخر.',
  cmm_connectCard_copy:
    'لاستخدام البطاقة %{cardId} بدلًا من ذلك، اضغط على «إلغاء»، ثم اخترها من قائمة محافظك.',
  cmm_cardSerial: 'رقم البطاقة',
  cmm_connectRequest: 'أبقِها قريبة من هذا الهاتف إلى أن يتم الاتصال.',
  hintPressingCard_pleasePressText: 'اضغط على زر بطاقتك',
  title_confirm: 'أكّد على بطاقتك',
  cancel: 'إلغاء',

  bleConnect_des_waiting: 'تنهي بطاقتك عملية أخرى أولًا، ثم يستمر هذا تلقائيًا.',
  bleConnect_title_failed: 'لم تستجب بطاقتك',
  bleConnect_des_failed:
    'تأكّد من أنها قيد التشغيل ومشحونة وقريبة من هذا الهاتف ولا يستخدمها هاتف آخر، ثم أعد المحاولة.',

  bleConnect_title_refused: 'رفضت بطاقتك الطلب',
  bleConnect_des_refused: 'رمز الخطأ: %{code}. أوقف تشغيلها ثم شغّلها، وأعد المحاولة مرة أخرى.',

  nfc_title_connecting: 'قرّب بطاقتك من الهاتف',
  nfc_des_connecting:
    'ضعها ملاصقة للنصف العلوي من ظهر الهاتف. إذا لم يحدث شيء، فجرّب أعلى قليلًا أو أسفل قليلًا.',
  nfc_des_connecting_named:
    'ضع البطاقة %{cardId} ملاصقة للنصف العلوي من ظهر الهاتف. إذا لم يحدث شيء، فجرّب أعلى قليلًا أو أسفل قليلًا.',
  nfc_title_waiting: 'لحظة من فضلك',
  nfc_des_preparing: 'نسأل الشبكة أولًا، ثم توقّع بطاقتك.',
  nfc_des_waiting: 'لا يزال القارئ ينهي العملية السابقة.',
  nfc_des_connecting_set:
    'ضع البطاقة %{cardId}، أو بطاقة أخرى من مجموعتها، ملاصقة للنصف العلوي من ظهر الهاتف.',
  tappingCard_des: 'أبقِها هناك',
  nfc_des_otherCard: 'لم تكن هذه بطاقتك، أو ابتعدت قبل الأوان. ضع بطاقتك وحدها ملاصقة لظهر الهاتف.',
  nfc_title_noCard: 'لم يُعثر على بطاقة',
  nfc_title_off: 'خاصية NFC متوقّفة',
  nfc_des_off: 'يحتاج إليها هاتفك للوصول إلى البطاقة. شغّلها من الإعدادات.',
  nfc_title_failed: 'لم ينجح ذلك',
  nfc_errorSessionBusy: 'لا يزال هذا الهاتف مشغولًا ببطاقة. أعد المحاولة بعد لحظة.',
  cardError_title_senseInterrupted: 'ابتعدت البطاقة قبل الأوان',
  cardError_senseInterrupted: 'حاول مجددًا، ولا تحرّك البطاقة حتى ينتهي الهاتف.',
  cardError_des_senseInterruptedWithProgress:
    'ابتعدت البطاقة قبل الأوان: اكتمل %{signedCount} من %{totalCount|# توقيع|توقيع واحد|توقيعين|# توقيعات|# توقيعًا|# توقيع}. قرّبها من الهاتف من جديد لإكمال الباقي.',

  cmm_softwareWallet: 'محفظة الهاتف',
  lostPairing_title: 'غير مقترنة بهذا الهاتف',
  lostPairing_des: 'لاستخدام عملاتك، أعد إقران %{cards}.',
  lostPairing_des_set:
    'البطاقة %{cards} غير مقترنة بهذا الهاتف. استخدم بطاقة أخرى من مجموعتك، أو أقرن هذه البطاقة من «إضافة محفظة».',
  emptyCard_title: 'هذه البطاقة فارغة',
  emptyCard_btn: 'استعادة المحفظة',
  emptyCard_des_set:
    'لا توجد محفظة على %{cardId}. استخدم بطاقة أخرى من مجموعتك، أو استعد المحفظة على هذه البطاقة بعبارة الاسترداد.',
  emptyCard_des:
    'لا توجد محفظة على %{cardId}. لاستخدام عملاتك من جديد، استعد المحفظة على البطاقة بعبارة الاسترداد.',
  newWallet_des:
    'لا يزال هذا الهاتف يعرض عملات المحفظة السابقة للبطاقة. لا تعيدها إلا عبارة استرداد المحفظة السابقة، وستختفي من هنا عندما تفتح المحفظة الجديدة.',
  emptyCard_des_known:
    'لا يزال هذا الهاتف يعرض المحفظة السابقة للبطاقة %{cardId}. أزلها أولًا لاستخدام البطاقة لمحفظة أخرى.',
  badWallet_title: 'لا يمكن استخدام هذه المحفظة',
  badWallet_des:
    'أتلفها خلل في برنامج ثابت قديم. أدخل عبارة الاسترداد أولًا في محفظة أخرى، وتأكّد من أن عملاتك هناك. ثم أعد ضبط هذه البطاقة.',
  otherWallet_title: 'على هذه البطاقة محفظة أخرى الآن',
  otherWallet_des:
    'أُعيد إعداد %{cardId}. العملات التي تراها هنا لا تعيدها إلا عبارة استرداد المحفظة السابقة، وستختفي من هذا الهاتف عندما تفتح المحفظة الجديدة.',
  otherWallet_des_set:
    'أُعيد إعداد %{cardId}. لاستخدام العملات التي تراها هنا، استخدم بطاقة أخرى من مجموعتك، أو عبارة استرداد المحفظة السابقة.',
  otherWallet_btn: 'فتح الجديدة',
  takePlace_title: 'البطاقة %{newCardId} تفتح هذه المحفظة',
  takePlace_des:
    'المحفظة على هذا الهاتف تخص البطاقة %{knownCardId}. إذا ضاعت تلك البطاقة، فيمكن لهذه أن تحلّ محلها. تبقى الأسماء والعناوين.',
  takePlace_btn_keep: 'لم تضع',
  takePlace_btn_replace: 'استبدالها',
  tv_warning_firmware_update_required: 'تحتاج بطاقتك إلى تحديث',
  dialog_msg_firmware_update_required: 'برنامجها الثابت قديم جدًا لهذه العملية. يستغرق التحديث بضع دقائق.',
  pls_update_firmware:
    'إذا انقطع تحديثها الأخير، فالتحديث الجديد يعيد ما حفظته البطاقة. جهّز عبارة الاسترداد أيضًا، إن كانت لديك.',
  pls_update_firmware_kept: 'انقطع تحديثها الأخير. ما على البطاقة محفوظ، ويعود مع التحديث.',

  cardErrorCreateWallet_des: 'هذه البطاقة مقترنة بهاتف آخر بالفعل.',
  cardErrorCreateWallet_title: 'هذه البطاقة مستخدمة',
  cardErrorCreateWallet_des_choices: 'افتح المحفظة الموجودة عليها، أو أعد ضبطها لإنشاء محفظة جديدة.',
  card_des_whoseWallet:
    'هل أنشأ شخص آخر محفظة هذه البطاقة؟ يمكنه أخذ كل ما ترسله إليها. انقل ما يخصّك إلى محفظة أخرى، ثم أعد ضبط البطاقة.',
  cardErrorCreateWallet_des_reset: 'استخدم بطاقة فارغة، أو أعد ضبط هذه البطاقة.',
  cardErrorCreateWallet_des_copy: 'عليها نسخة من محفظة البطاقة %{cardId} الموجودة على هذا الهاتف.',
  cardErrorCreateWallet_con_desc_resetCard:
    'يمحو ذلك محفظتها واقترانها بالهواتف. إذا لم تكن هذه المحفظة على بطاقة أخرى، فلا يعيدها إلا عبارة استردادها.',
  cardErrorCreateWallet_con_title_resetCard: 'هل تريد إعادة ضبط هذه البطاقة؟',
  enableCard_error_cardIdWrong: 'هذه بطاقة أخرى. قرّب البطاقة %{cardId} من الهاتف.',
  enableCard_error_empty: 'لا توجد محفظة على هذه البطاقة بعد.',
  enableCard_error_unknown: 'هذه ليست بطاقة Quendalion Ro، أو أنها أقدم من أن تعمل مع هذا التطبيق.',
  enableCard_error_duplicate: 'أضفت هذه البطاقة للتو. استخدم البطاقة التالية.',
  enterSeed_error_invalid:
    'كلمة مرور البطاقة خاطئة. المحاولات المستخدمة: %{amount} من 5. هل نسيت كلمة المرور؟ يمكنك تغييرها من هاتف عليه هذه المحفظة.',
  change_card_failed_freeze:
    'لا تقبل هذه البطاقة هواتف جديدة: أُدخلت لها خمس كلمات مرور خاطئة. عيّن لها كلمة مرور جديدة من هاتف مقترن بها، أو افتح محفظتك ببطاقة أخرى من مجموعتك أو بعبارة الاسترداد.',
  changeCard_error_cardIsUnsuitable:
    'على هذه البطاقة محفظة أخرى. استخدم بطاقة من المجموعة التي عليها هذه المحفظة.',
  cardOfOtherSet_error: 'على هذه البطاقة محفظة أخرى. استخدم البطاقة %{cardId} أو بطاقة أخرى من مجموعتها.',
  checkCard_error_primaryUnknown: 'لا يعرف هذا الهاتف محفظة بطاقتك الأساسية بعد. افحص بطاقتك الأساسية أولًا.',
  changeCard_error_lostCardUnknown:
    'لا يعرف هذا الهاتف ما يكفي عن البطاقة المفقودة. اضغط على «إضافة محفظة» واستخدم بطاقتك الاحتياطية هناك.',
  changeCard_error_isMainCard: 'هذه هي بطاقتك الأساسية بالفعل.',
  addBackupCard_error_isMainCard: 'هذه بطاقتك الأساسية. استخدم بطاقة احتياطية.',
  addBackupCard_error_isBackup: 'هذه البطاقة احتياطية لهذه المحفظة بالفعل. استخدم بطاقة فارغة.',
};
