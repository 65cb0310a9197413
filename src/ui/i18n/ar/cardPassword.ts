/*
 * Holds the Arabic texts for giving every card of a set a new password. They follow the order of
 * the task: gather and check the cards, reset them starting with the primary, and warn when the
 * user leaves halfway. The error texts cover a card that is wrong for the current step, unpaired,
 * empty or in need of an update. The English table fixes the keys through its type alone.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * Cards change one at a time, so a set can hold both passwords for a while; the leave warning
 * therefore tells the user to keep both until done. Its wiped variant takes %{cardIds}, which can
 * name several cards, where the errors take a single %{cardId}. The eight-digit length is written
 * out in words here and again in the backup card texts, so a different length means editing both
 * tables.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: 'تغيير كلمة مرور البطاقة',
  changeRoPwd_des: 'تتيح كلمة المرور هذه لهاتف آخر استخدام بطاقاتك. وهي نفسها لكل بطاقات المجموعة.',
  changeRoPwd_step_1: 'جهّز كل بطاقات مجموعتك: البطاقة الأساسية والبطاقات الاحتياطية.',
  changeRoPwd_step_2: 'اختر ثمانية أرقام جديدة ودوّنها.',
  changeRoPwd_step_3: 'قرّب كل بطاقة من الهاتف مرة أخرى. عندئذٍ تصبح لها كلمة المرور الجديدة.',
  changeRoPwd_title_checkCards: 'افحص بطاقاتك',
  changeRoPwd_des_checkCards:
    'أضف كل بطاقات مجموعتك. البطاقة التي تتركها تبقى على كلمة المرور القديمة، فاحتفظ بكلمة المرور هذه أيضًا.',
  changeRoPwd_row_check: 'اضغط هنا أولًا',
  changeRoPwd_title_reset: 'عيّن لها كلمة المرور الجديدة',
  changeRoPwd_des_reset: 'ابدأ بالبطاقة الأساسية. كل بطاقة تنتهي منها تتوقّف عن قبول كلمة المرور القديمة.',
  changeRoPwd_leave_title: 'لم تنتهِ من كل البطاقات',
  changeRoPwd_leave_des: 'لبعض البطاقات كلمة المرور الجديدة، ولبعضها القديمة. احتفظ بالاثنتين إلى أن تنتهي.',
  changeRoPwd_leave_des_wiped:
    'فارغة الآن، ولم تعد نسخة احتياطية: %{cardIds}. أكمل العملية هنا، أو أضف بطاقة احتياطية لاحقًا.',
  changeRoPwd_leave_btn_stay: 'البقاء',
  changeRoPwd_error_noWallet: 'لا توجد محفظة على هذه البطاقة.',
  changeRoPwd_error_notPaired: 'هذه البطاقة غير مقترنة بهذا الهاتف. أقرنها أولًا.',
  changeRoPwd_error_notMainCard: 'هذه ليست بطاقتك الأساسية. قرّب البطاقة %{cardId} من الهاتف.',
  changeRoPwd_error_mainCardOnBackupRow: 'هذه بطاقتك الأساسية. استخدم بطاقة احتياطية.',
  changeRoPwd_error_duplicateBackupCard: 'سبق أن فحصت هذه البطاقة. استخدم الأخرى.',
  changeRoPwd_error_notRowCard: 'هذه بطاقة أخرى. قرّب البطاقة %{cardId} من الهاتف.',
  changeRoPwd_error_privateKeyMismatch: 'على هذه البطاقة محفظة غير محفظة بطاقتك الأساسية %{cardId}.',
  changeRoPwd_error_firmwareUpdateRequired: 'تحتاج هذه البطاقة إلى تحديث قبل أن تقبل كلمة مرور جديدة.',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'تحتاج هذه البطاقة إلى تحديث، وهي غير مقترنة بهذا الهاتف. أعد ضبطها وحدّثها، ثم أضفها من جديد كبطاقة احتياطية.',
  changeRoPwd_error_registerBackupPending:
    'لم يكتمل تحديث سابق لهذه البطاقة. حدّثها من جديد، ثم غيّر كلمة مرورها.',
};
