/*
 * Holds the Arabic texts for updating a card's firmware, from the offer through progress to
 * success or interruption. Two outcomes run side by side: an ordinary update that keeps the
 * wallet, and one for very old firmware that empties the card and leads on to restoring. Keys
 * ending in _ro are worded for a card lying flat against the phone, where the general ones ask for
 * a card that is switched on and charged.
 */
import type { firmware as english } from '../en/firmware';

/**
 * Interruption texts must match the kind of update. The ordinary ones say the card's contents are
 * kept, while the empties_cutOff text warns that the card may already be blank and that a restore
 * follows; mixing them up would mislead someone about their wallet. Among the warnings before
 * emptying, the unsaved variant also accepts another card holding the same wallet. In the progress
 * sheet the second percent sign is literal text after the placeholder, so a percent of 40 reads
 * "اكتمل 40%".
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: 'تحديث البطاقة',
  tv_firmware_update_message5: 'يتوفّر برنامج ثابت جديد لبطاقتك.',
  btn_skip: 'ليس الآن',
  firmwareUpdate_available_title: 'حدّث بطاقتك',
  firmwareUpdate_available_des:
    'يستغرق التحديث بضع دقائق. أبقِ البطاقة قيد التشغيل ومشحونة وقريبة من هذا الهاتف.',
  firmwareUpdate_available_des_noBackup:
    'برنامج بطاقتك الثابت قديم إلى حد أن التحديث يُفرغها. لا يعيد المحفظة إلا عبارة الاسترداد.',
  firmwareUpdate_empties_title: 'هذا التحديث يُفرغ %{cardId}',
  firmwareUpdate_empties_des:
    'برنامجها الثابت أقدم من أن يُبقي على المحفظة. لا يعيدها إلا عبارة الاسترداد: لا تتابع إلا إذا كانت أمامك.',
  firmwareUpdate_empties_des_unsaved:
    'لا يمكن حفظ المحفظة أولًا. لا تعيدها إلا عبارة الاسترداد أو بطاقة أخرى عليها هذه المحفظة. تابع فقط إذا كانت إحداهما أمامك.',
  firmwareUpdate_empties_btn: 'الإفراغ والتحديث',
  firmwareUpdate_empties_cutOff:
    'قد تكون البطاقة فارغة الآن. ابدأ التحديث من جديد لإكماله، ثم استعد محفظتك من عبارة استردادها.',
  firmwareUpdate_emptied_des: 'تم تحديث البطاقة، وهي فارغة. استعد محفظتك الآن من عبارة استردادها.',
  firmwareUpdate_emptied_btn: 'استعادة محفظتك',
  firmwareUpdate_progress_des: 'لا توقف تشغيل البطاقة، وابقَ في هذه الصفحة.',
  firmwareUpdate_des_seVersion: 'الإصدار %{number}',
  firmwareUpdate_des_latestNoltSE: 'على بطاقتك %{cardType} أحدث برنامج ثابت.',
  dialog_setting_firmware_update_fail_str: 'انقطع التحديث',
  tv_firmware_update_message4: 'ما على البطاقة محفوظ. ابدأ التحديث من جديد لإكماله.',
  firmwareUpdate_alert_title_syncWalletDataFailed: 'لم تتم مزامنة بعض المحافظ بعد',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'تم تحديث البطاقة، وعملاتك في أمان. لا تزال هذه بحاجة إلى مزامنة: %{coinSymbols}.',

  firmwareUpdate_available_des_ro:
    'يستغرق التحديث دقيقة. ضع البطاقة مسطّحة على ظهر هذا الهاتف، واتركها هناك إلى أن ينتهي.',
  firmwareUpdate_progress_des_ro: 'اترك البطاقة مكانها.',
  firmwareUpdate_progress_sheet: 'اكتمل %{percent}%. اترك البطاقة مكانها.',
  firmwareUpdate_alert_updateFailed: 'انقطع التحديث. ما على البطاقة محفوظ. قرّبها من الهاتف من جديد لإكماله.',
  firmwareUpdate_alert_checkCardId: 'هذه بطاقة أخرى. قارن الرقم المطبوع عليها.',
  firmwareUpdate_title_cardId: 'أي بطاقة هذه؟',
  firmwareUpdate_des_cardId: 'لا يمكن قراءة رقمها قبل تحديثها. تجده مطبوعًا على البطاقة.',
  firmwareUpdate_inputLabel_cardId: 'رقم البطاقة',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'جهّز بطاقة احتياطية',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: 'فحصها',
  firmwareUpdate_checkBackupCard_title: 'فحص بطاقتك الاحتياطية',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'جهّز بطاقتك الاحتياطية',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    'يجب أن تكون عليها المحفظة نفسها التي على البطاقة التي ستحدّثها.',
};
