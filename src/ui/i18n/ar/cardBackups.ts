/*
 * Supplies the Arabic wording for three card tasks: adding a backup card, promoting a backup to
 * primary, and resetting a card. The English module is imported as a type, so it contributes its
 * set of keys to compile-time checking and nothing at run time. It is renamed on import because
 * the table declared here has the same name. Callers look texts up by key and fill in %{cardId}
 * themselves.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * A missing or extra key fails type checking, but the values are plain strings, so a lost or
 * misspelled %{cardId} compiles and would surface in the interface. Keep the reset texts apart:
 * one says the card loses its wallet and pairings, another that the wallet also leaves this phone.
 * The text shown after a change of primary card covers three cases: old card still held, lost, or
 * stolen; a stolen one calls for moving the coins.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: 'إضافة بطاقة احتياطية',
  addBackupCard_title_tapCard: 'جهّز بطاقة جديدة',
  addBackupCard_des_tapCard: 'تُنقل إليها نسخة من محفظتك. احتفظ بها في مكان آخر.',
  addBackupCard_con_title_backupCard: 'البطاقة الاحتياطية',
  addBackupCard_con_des_backupCard: 'اضغط هنا أولًا',
  addBackupCard_des_primaryCard:
    'تنقل هذه البطاقة إلى الجديدة نسخة من محفظتك لا تستطيع قراءتها أي بطاقة أخرى.',
  cardSetting_des_backupCard: 'سلّمت بطاقتك الأساسية النسخة. تستلمها هذه البطاقة الآن.',
  cmm_backup_success: 'بطاقتك الاحتياطية جاهزة',

  changePrimaryCard_title: 'استبدال البطاقة الأساسية',
  changePrimaryCard_des: 'عند ضياعها أو تلفها: تحلّ محلها بطاقة احتياطية من المجموعة نفسها.',
  changePrimaryCard_step_1: 'جهّز كلمة مرور البطاقة.',
  changePrimaryCard_step_2: 'قرّب بطاقة احتياطية من الهاتف. تبقى محافظك والأسماء والعناوين كما هي.',
  changePrimaryCard_des_firmware:
    'البرنامج الثابت للبطاقة الأساسية %{cardId} قديم. إذا كانت لا تزال لديك، فحدّثها أولًا.',
  changePrimaryCard_btn_firmware: 'تحديثها',
  changePrimaryCard_des_inputPassword: 'الأرقام الثمانية المشتركة بين كل بطاقات مجموعتك.',
  tapCard_title: 'جهّز بطاقة احتياطية',
  changePrimaryCard_des_tapBackupCard: 'ستصبح بطاقتك الأساسية الجديدة.',
  btn_startScan: 'بدء',
  cmm_change_success: 'تم التغيير',
  changePrimaryCard_title_changed: '%{cardId} هي بطاقتك الأساسية الآن',
  changePrimaryCard_des_changed:
    'لا تزال البطاقة القديمة تفتح محفظتك. إذا كانت لديك، فاحتفظ بها كبطاقة احتياطية؛ وإذا ضاعت، فأضف بطاقة جديدة. وإذا سُرقت، فانقل عملاتك إلى محفظة جديدة.',

  resetCard_title_checkCard: 'أي بطاقة تريد إعادة ضبطها؟',
  btn_check: 'بدء',
  resetCard_title_checkList: 'قبل إعادة ضبط %{cardId}',
  resetCard_con_des_makeSureHaveBackup:
    'تأكّد من أن لديك عبارة استرداد هذه المحفظة، أو بطاقة أخرى عليها هذه المحفظة. وإلا ضاع كل ما فيها، وما يُرسل إلى عناوينها لاحقًا. عند الشك، انقل كل شيء إلى محفظة أخرى أولًا.',
  resetCard_con_des_bankAccount:
    'إذا كنت لن تستعيد هذه المحفظة، فغيّر العنوان الذي تصل إليه إيداعاتك البنكية قبل الإيداع التالي.',
  resetCard_con_des_seedWillClear: 'تُمحى من البطاقة محفظتها واقترانها بكل الهواتف.',
  resetCard_con_des_appWillClear: 'تُمحى المحفظة من هذا الهاتف أيضًا، مع سجلها والأسماء المحفوظة.',
  resetCardAlert_des_resetCardDes: 'يُمحى ما على البطاقة نهائيًا.',
};
