/*
 * Holds the Arabic texts for the list of wallets, the settings of a card, its paired phones, and
 * the restoring of a wallet or a pairing. The English texts are imported as a type only, so they
 * decide which keys must be here without being loaded along with them. The words for wallets,
 * phrases and passwords follow the list in all.ts, which also exports this object. The password
 * for pairing has a term of its own there and must not read like that of the card.
 */
import type { accounts as english } from '../en/accounts';

/**
 * A missing or additional key fails the type check, but a placeholder such as %{phone} or
 * %{cardId} is plain text to it: keep its name exactly and move it only within the sentence. The
 * two questions before a card's wallet is removed aren't interchangeable. One says that the coins
 * stay on the card and the wallet can be added again; the other, that the wallet may be gone from
 * the card, and then only the recovery phrase brings the coins back. The descriptions of new
 * phones and full addresses begin with "then", because they tell what follows once the setting is
 * on.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: 'محافظك',
  accounts_title_phone: 'على هذا الهاتف',
  accounts_title_cards: 'البطاقات',
  accounts_btn_add: 'إضافة محفظة',
  accounts_btn_actions: 'خيارات %{name}',
  accounts_btn_switch: 'تبديل المحفظة',
  accounts_empty: 'لا توجد محفظة بعد',
  accountAction_edit: 'تغيير الاسم',
  accountAction_delete: 'إزالة من هذا الهاتف',
  accountAction_delete_software: 'حذف هذه المحفظة',
  addAccount_card: 'بطاقة',
  addAccount_card_des: 'تحفظ مفاتيحك بعيدًا عن هذا الهاتف',
  addAccount_phone: 'محفظة على هذا الهاتف',
  addAccount_phone_des: 'أنشئ محفظة جديدة أو استعد محفظتك',
  walletQuestion_title_walletSwitcher: 'عن محافظك',
  walletManagementHelp_des:
    'لكل محفظة عملاتها وعناوينها. وما تراه وترسله يخصّ دائمًا المحفظة التي يظهر اسمها في الأعلى.',
  walletManagement_title_editWalletLabel: 'تغيير اسم المحفظة',
  walletManagement_dialog_msg_deleteWallet:
    'هل تريد إزالة محفظة هذه البطاقة من هذا الهاتف؟ تبقى عملاتك في أمان على البطاقة، ويمكنك إضافة المحفظة من جديد. إذا كنت تغيّر هاتفك، فأضفها إلى الهاتف الجديد أولًا.',
  walletManagement_dialog_msg_deleteLostWallet:
    'هل تريد إزالة محفظة هذه البطاقة من هذا الهاتف؟ ربما لم تعد المحفظة على البطاقة، وعندها لا تعود عملاتك إلا بعبارة الاسترداد.',
  cmm_cardId: 'رقم البطاقة',
  cmm_walletName: 'الاسم',
  cmm_edit_success: 'تم حفظ الاسم',
  cmm_delete_success: 'تمت إزالة المحفظة',
  accounts_error_delete: 'تعذّرت إزالة المحفظة. أعد المحاولة.',

  cardSettings_title: 'إعدادات البطاقة',
  cardSettings_des: 'الاقتران والعناوين وإعادة الضبط',
  cardSettings_title_card: 'على البطاقة',
  cardSettings_title_devices: 'الهواتف',
  cardSettings_title_account: 'المحفظة',
  cardSettings_con_title_resetCard: 'إعادة ضبط البطاقة',
  tv_setting_allow_new_pairing_str: 'الهواتف الجديدة',
  set_btn_title_allowNewPairing: 'السماح بهواتف جديدة',
  set_btn_des_allowNewPairing: 'عندئذٍ يمكن لكل من يعرف كلمة مرور الاقتران أن يُقرن هاتفًا بهذه البطاقة.',
  tv_setting_show_full_address_str: 'العناوين على البطاقة',
  tv_setting_enable_full_address_str: 'عرض العناوين كاملة',
  set_btn_des_fullAddress: 'عندئذٍ تعرض البطاقة كل حرف ورقم من العنوان قبل أن تؤكّد.',
  st_title_pairing_password: 'كلمة مرور الاقتران',
  st_description_pairing_password: 'أدخلها على الهاتف الذي تريد إقرانه بهذه البطاقة. لا تُطلع عليها أحدًا.',
  dialog_setting_plz_allow_new_pairing_device_title: 'لا تقبل هذه البطاقة هواتف جديدة الآن. اسمح بها أولًا.',
  deviceManagement_title: 'الهواتف المقترنة',
  deviceManagement_des:
    'يمكن لهذه الهواتف استخدام البطاقة %{cardId}. لإزالة هاتف، مرّر صفّه جانبًا أو اضغط عليه.',
  deviceManagement_btn_remove: 'إزالة %{phone}',
  current_device: 'هذا الهاتف',
  dialog_deviceManagement_removeDevice_content:
    'هل تريد إزالة %{phone}؟ لن يمكن استخدام هذه البطاقة منه مجددًا إلا بكلمة مرور الاقتران.',

  pls_recovery_wallet_alert_title: 'استعادة محفظتك',
  restoreHotWallet_des:
    'مفاتيح هذه المحفظة غير موجودة على هذا الهاتف. تعيدها عبارة استرداد المحفظة. إذا غيّرت هاتفك، فاحتفظ بالقديم: ما زال يمكنه إرسال عملاتك.',
  btn_maybeLater: 'ليس الآن',
  restoreHotWallet_btn_restore: 'استعادة',
  restoreHotWallet_toast_restored: 'تمت استعادة المحفظة',
  repairCard_title: 'أعد إقران بطاقتك',
  repairCard_des:
    'قد لا تتعرّف بطاقتك على هذا الهاتف. جهّزها لإقرانها من جديد. إذا غيّرت هاتفك، فاحتفظ بالقديم إلى أن تعمل كل محافظك هنا.',
  repairCard_btn: 'إعادة الإقران',
  repairCard_toast_paired: 'تم إقران البطاقة',
  repairCard_noWallet_title: 'هذه البطاقة فارغة',
  repairCard_noWallet_des:
    'أُعيد ضبطها منذ ذلك الحين، فلم يعد هذا الهاتف قادرًا على استخدام محفظتها. استعد المحفظة على بطاقة من عبارة استردادها، أو استخدم بطاقة أخرى من مجموعتها.',
};
