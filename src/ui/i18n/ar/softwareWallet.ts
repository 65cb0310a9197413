/*
 * Supplies the Arabic texts for a wallet kept on the phone itself. The user can create one,
 * restore one from a phrase, open one whose keys are still on the phone, or look around first.
 * Creating leads from writing the words down to tapping them in the same order and confirming;
 * restoring leads through phrase entry and its errors. Both paths can end at a warning that an
 * existing wallet is about to be replaced.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: 'محفظة على هذا الهاتف',
  activateSoftwareWallet_heading: 'كيف تريد أن تبدأ؟',
  activateSoftwareWallet_btn_create: 'إنشاء محفظة جديدة',
  activateSoftwareWallet_des_create: 'لعملاتك الأولى',
  activateSoftwareWallet_btn_restore: 'استعادة محفظة',
  activateSoftwareWallet_des_restore: 'بعبارة الاسترداد',
  activateSoftwareWallet_btn_open: 'فتح المحفظة الموجودة على هذا الهاتف',
  activateSoftwareWallet_des_open: 'بكلمة مرورها',
  activateSoftwareWallet_btn_guest: 'تصفّح التطبيق أولًا',
  activateSoftwareWallet_btn_terms: 'شروط الاستخدام',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: 'دوّن هذه الكلمات',
  varifyPhrase_des: 'بهذا الترتيب، على ورق. لن تجدها هنا لاحقًا.',
  recoveryPhrase_con_yourPhrase: 'جارٍ إنشاء عبارتك',
  recoveryPhrase_tip_paper: 'لا يمكن اختراق الورق. أما الصورة أو الملاحظة في السحابة، فيمكن اختراقها.',
  recoveryPhrase_tip_nobody: 'من لديه هذه الكلمات لديه عملاتك. لن يطلبها منك أحد منّا أبدًا.',
  recoveryPhrase_tip_lost: 'إذا ضاعت المحفظة، فلا يعيد العملات إلا هذه الكلمات.',
  btn_nextStep: 'التالي',
  generate_phrase_error: 'تعذّر إنشاء عبارة. أعد المحاولة.',

  varifyPhrase_title: 'راجع كلماتك',
  varifyPhrase_des_selectWords: 'اضغط عليها بالترتيب الذي دوّنتها به.',
  varifyPhrase_des_incorrectInput: 'هذه ليست الكلمة التالية. اضغط عليها للتراجع عنها.',
  varifyPhrase_label_takeBack: 'التراجع عن %{word}',
  createWallet_des_notConfirmed: 'كلماتك صحيحة. أكّد محفظتك الآن.',
  createWallet_btn_confirm: 'تأكيد',
  varifyPhrase_btn_clear: 'البدء من جديد',

  importPhrase_title: 'استعادة محفظتك',
  importPhrase_btn: 'استعادة المحفظة',
  importPhrase_des: 'تبقى العبارة على هذا الهاتف.',
  importPhrase_des_bitcoin: 'رصيد Bitcoin في bc1q…\u200e أو \u200e1…\u200e في أمان، لكنه لن يظهر هنا.',
  importPhrase_label_enterPhrase: 'عبارة الاسترداد',
  importPhrase_input_placeholder: 'الكلمات أو الأعداد، بترتيبها',
  recovery_dialog_seedPhraseError_content:
    'هذه العبارة لا تعمل هنا. راجع الكلمات وترتيبها. أما عبارات محافظ TON فلا تعمل إلا فيها.',
  recovery_dialog_seedPhraseError_word: 'لا نعرف الكلمة «%{word}».',
  cmm_done: 'تم',
  btn_tryAgain: 'إعادة المحاولة',
  importWallet_loading: 'جارٍ إعداد محفظتك',
  importWallet_error: 'تعذّر إعداد المحفظة. لم يُحفظ شيء. أعد المحاولة.',

  openKeptWallet_title: 'لا تزال هناك محفظة على هذا الهاتف',
  openKeptWallet_des: 'فقد التطبيق بياناته، لكن المفاتيح باقية. أدخل كلمة مرور هذه المحفظة لفتحها من جديد.',
  openKeptWallet_btn: 'فتح المحفظة',
  openKeptWallet_btn_other: 'البدء بمحفظة أخرى',

  scamPhrase_title: 'لا تستخدم هذه العبارة',
  scamPhrase_des:
    'هي معروفة من عمليات احتيال: لدى آخرين العبارة نفسها، وهم يأخذون كل ما ترسله إليها. أنشئ محفظة خاصة بك.',
  overwriteWallet_title: 'هل تريد استبدال المحفظة على هذا الهاتف؟',
  overwriteWallet_des:
    'أدخلت عبارة محفظة أخرى، وستحلّ تلك المحفظة محل المحفظة الموجودة على هذا الهاتف. لاستعادة المحفظة القديمة، ستحتاج إلى عبارة الاسترداد القديمة.',
  overwriteWallet_des_new:
    'ستحلّ المحفظة الجديدة محل المحفظة الموجودة الآن على هذا الهاتف. لا يعيد المحفظة القديمة إلا عبارة الاسترداد القديمة. هل هي لديك على ورق؟',
  overwriteWallet_des_unopened:
    'لا تزال على هذا الهاتف عبارة استرداد لم يعد فتحها ممكنًا. ستُستبدل، ولا تعيد محفظتها إلا العبارة نفسها المدوّنة على ورق.',
  overwriteWallet_btn: 'استبدال',
};
