/*
 * Supplies the Thai words for managing wallets: the list and its actions, the settings of a card,
 * the phones paired with it, and the ways back after the phone has changed. Those last texts
 * follow where the keys are. A wallet on the phone has lost its keys and needs its recovery
 * phrase, a card still holds them and only has to be paired again, and a card that was reset needs
 * the phrase restored onto it.
 */
import type { accounts as english } from '../en/accounts';

/**
 * Removing a card's wallet says นำออก, because the coins stay on the card and it can be added
 * again, while accountAction_delete_software says ลบ for a wallet on the phone; using one word for
 * both would hide that difference. Placeholders keep a space on each side, since Thai runs its
 * words together: with "Pixel" the button reads «นำ Pixel ออก». The removal dialogs end their
 * question with ไหม and go on after a space, so no question mark is missing. A removed phone can
 * return only with the pairing password, which its dialog says before the person agrees.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: 'วอลเล็ตของคุณ',
  accounts_title_phone: 'ในโทรศัพท์เครื่องนี้',
  accounts_title_cards: 'การ์ด',
  accounts_btn_add: 'เพิ่มวอลเล็ต',
  accounts_btn_actions: 'ตัวเลือกสำหรับ %{name}',
  accounts_btn_switch: 'สลับวอลเล็ต',
  accounts_empty: 'ยังไม่มีวอลเล็ต',
  accountAction_edit: 'เปลี่ยนชื่อ',
  accountAction_delete: 'นำออกจากโทรศัพท์เครื่องนี้',
  accountAction_delete_software: 'ลบวอลเล็ตนี้',
  addAccount_card: 'การ์ด',
  addAccount_card_des: 'เก็บคีย์ของคุณแยกจากโทรศัพท์เครื่องนี้',
  addAccount_phone: 'วอลเล็ตในโทรศัพท์เครื่องนี้',
  addAccount_phone_des: 'สร้างใหม่ หรือกู้คืนวอลเล็ตที่มีอยู่',
  walletQuestion_title_walletSwitcher: 'เกี่ยวกับวอลเล็ตของคุณ',
  walletManagementHelp_des:
    'แต่ละวอลเล็ตมีเหรียญและที่อยู่ของตัวเอง สิ่งที่คุณเห็นและส่งจะเป็นของวอลเล็ตที่แสดงชื่ออยู่ด้านบนเสมอ',
  walletManagement_title_editWalletLabel: 'เปลี่ยนชื่อวอลเล็ตนี้',
  walletManagement_dialog_msg_deleteWallet:
    'นำวอลเล็ตของการ์ดใบนี้ออกจากโทรศัพท์เครื่องนี้ไหม เหรียญของคุณยังอยู่ในการ์ด และคุณเพิ่มกลับมาได้',
  cmm_cardId: 'หมายเลขการ์ด',
  cmm_walletName: 'ชื่อ',
  cmm_edit_success: 'บันทึกชื่อแล้ว',
  cmm_delete_success: 'นำวอลเล็ตออกแล้ว',
  accounts_error_delete: 'นำวอลเล็ตออกไม่สำเร็จ ลองอีกครั้ง',

  cardSettings_title: 'การตั้งค่าการ์ด',
  cardSettings_des: 'การจับคู่ ที่อยู่ รีเซ็ต',
  cardSettings_title_card: 'บนการ์ด',
  cardSettings_title_devices: 'โทรศัพท์',
  cardSettings_title_account: 'วอลเล็ต',
  cardSettings_con_title_resetCard: 'รีเซ็ตการ์ด',
  tv_setting_allow_new_pairing_str: 'โทรศัพท์เครื่องใหม่',
  set_btn_title_allowNewPairing: 'อนุญาตเครื่องใหม่',
  set_btn_des_allowNewPairing: 'เมื่อเปิดไว้ ใครก็ตามที่รู้รหัสผ่านจับคู่จะจับคู่โทรศัพท์กับการ์ดใบนี้ได้',
  tv_setting_show_full_address_str: 'ที่อยู่บนการ์ด',
  tv_setting_enable_full_address_str: 'แสดงที่อยู่แบบเต็ม',
  set_btn_des_fullAddress: 'การ์ดจะแสดงที่อยู่ครบทุกตัวอักษรก่อนที่คุณจะยืนยัน',
  st_title_pairing_password: 'รหัสผ่านจับคู่',
  st_description_pairing_password:
    'ใส่รหัสผ่านนี้บนโทรศัพท์ที่คุณต้องการจับคู่กับการ์ดใบนี้ และอย่าบอกใคร',
  dialog_setting_plz_allow_new_pairing_device_title:
    'ตอนนี้การ์ดใบนี้ไม่รับโทรศัพท์เครื่องใหม่ ให้เปิดอนุญาตก่อน',
  deviceManagement_title: 'โทรศัพท์ที่จับคู่',
  deviceManagement_des:
    'โทรศัพท์เหล่านี้ใช้การ์ด %{cardId} ได้ หากต้องการนำเครื่องใดออก ให้ปัดหรือแตะที่รายการนั้น',
  deviceManagement_btn_remove: 'นำ %{phone} ออก',
  current_device: 'เครื่องนี้',
  dialog_deviceManagement_removeDevice_content:
    'นำ %{phone} ออกไหม หลังจากนี้ต้องมีรหัสผ่านจับคู่เท่านั้น จึงจะใช้การ์ดใบนี้จากเครื่องนั้นได้อีก',

  pls_recovery_wallet_alert_title: 'กู้คืนวอลเล็ตของคุณ',
  restoreHotWallet_des:
    'โทรศัพท์เครื่องนี้เปลี่ยนไป และไม่มีคีย์ของวอลเล็ตนี้แล้ว ใช้วลีกู้คืนของวอลเล็ตเพื่อนำคีย์กลับมา',
  btn_maybeLater: 'ไว้ทีหลัง',
  restoreHotWallet_btn_restore: 'กู้คืน',
  restoreHotWallet_toast_restored: 'กู้คืนวอลเล็ตแล้ว',
  repairCard_title: 'จับคู่การ์ดอีกครั้ง',
  repairCard_des:
    'โทรศัพท์เครื่องนี้เปลี่ยนไป การ์ดของคุณจึงอาจไม่รู้จักเครื่องนี้แล้ว เหรียญของคุณปลอดภัย เปิดการ์ดเพื่อจับคู่อีกครั้ง',
  repairCard_btn: 'จับคู่อีกครั้ง',
  repairCard_toast_paired: 'จับคู่การ์ดแล้ว',
  repairCard_noWallet_title: 'การ์ดใบนี้ว่างเปล่า',
  repairCard_noWallet_des:
    'การ์ดถูกรีเซ็ตไปแล้ว โทรศัพท์เครื่องนี้จึงใช้วอลเล็ตในการ์ดไม่ได้ ให้กู้คืนวอลเล็ตลงในการ์ดด้วยวลีกู้คืน',
};
