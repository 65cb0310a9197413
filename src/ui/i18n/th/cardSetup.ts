/*
 * Carries the Thai text for setting up a card over Bluetooth, from finding it to having a wallet
 * on it. The path runs through search, pairing with a code or password, then a choice between
 * creating and recovering a wallet, each of which can happen on the phone or on the card. Creating
 * on the card ends with a sum check of the written numbers; recovering on the card uses a blank
 * grid on the phone. Side branches handle a card that already holds a wallet, refuses new phones,
 * has a low battery or loses contact.
 */
import type { cardSetup as english } from '../en/cardSetup';

/**
 * Some keys say little about their text: `ok` is a start label, `invalid` reports that the card
 * can't be reached, and `'Reset successful'` needs quotes because of its space. The five digits
 * per group are written into the text, so `secureRecovery_digits` with a count of 2 reads "2 of 5
 * digits", while the number of groups comes from `%{count}`. A sum no phrase could have and a sum
 * the card rejects have separate messages. The tutorial steps carry `<span>` pairs and the help
 * text a Markdown link, which must stay intact when reworded.
 */
export const cardSetup: Record<keyof typeof english, string> = {
  cardSearch_title: 'ค้นหาการ์ดของคุณ',
  cardSearch_des: 'เปิดการ์ดแล้ววางไว้ข้างโทรศัพท์เครื่องนี้',
  cardSearch_des_choose: 'เลือกหมายเลขที่พิมพ์อยู่บนการ์ดของคุณ',
  cardSearch_des_late: 'ยังไม่พบการ์ด ตรวจสอบว่าชาร์จและเปิดการ์ดแล้ว',
  cardSearch_error_forbidden: 'อนุญาต Bluetooth เพื่อให้โทรศัพท์เครื่องนี้ติดต่อการ์ดของคุณได้',
  cardSearch_btn_again: 'ค้นหาอีกครั้ง',
  cardSearch_btn_reset: 'รีเซ็ต %{cardId}',
  blePairingHint_des_enterCardNumber:
    'โทรศัพท์ของคุณอาจขอจับคู่กับการ์ด ให้อนุญาต แล้วใส่ตัวเลขที่การ์ดแสดง',
  blePairingHint_btn_startPairing: 'เริ่มจับคู่',

  uncheckedSeed_title: 'คุณจดตัวเลขจากการ์ดแล้วหรือยัง',
  uncheckedSeed_des:
    'การ์ดใบนี้สร้างวลีกู้คืนแล้ว แต่ยังไม่มีการยืนยันว่ามีใครจดไว้ ให้ใส่ผลรวมของตัวเลข หรือรีเซ็ตการ์ดแล้วเริ่มใหม่',
  occupiedCard_title: 'การ์ดใบนี้มีวอลเล็ตอยู่แล้ว',
  occupiedCard_des:
    'วอลเล็ตนี้เปิดได้ด้วยวลีกู้คืนที่จดไว้สำหรับวอลเล็ตนี้เท่านั้น เปิดวอลเล็ตนี้ หรือรีเซ็ตการ์ดเพื่อใส่วอลเล็ตใหม่',
  occupiedCard_btn_open: 'เปิดวอลเล็ต',
  uncheckedSeed_btn_sum: 'ใส่ผลรวม',
  uncheckedSeed_btn_reset: 'รีเซ็ตการ์ด',
  dialog_setting_confirm_reset_title: 'รีเซ็ตการ์ดใบนี้ไหม',
  dialog_setting_remove_account_content1:
    'วอลเล็ตและการจับคู่ในการ์ดจะถูกลบ มีเพียงวลีกู้คืนเท่านั้นที่นำวอลเล็ตกลับมาได้',
  'Reset successful': 'การ์ดว่างเปล่าแล้ว',
  snackbar_reset_cancel_successful_str: 'ไม่ได้รีเซ็ตการ์ด',

  ble_dialog_duplicate_title: 'วอลเล็ตนี้อยู่ที่นี่แล้ว',
  ble_dialog_duplicate_msg: 'อยู่ในโทรศัพท์เครื่องนี้ กับการ์ด %{cardNumber}',

  tv_input_password_title: 'จับคู่กับการ์ดของคุณ',
  tv_input_password_des:
    'การ์ดใบนี้จับคู่กับโทรศัพท์อีกเครื่องอยู่ ดูรหัสผ่านจับคู่ได้จากเครื่องนั้น ในการตั้งค่าการ์ด',
  tv_input_password_label: 'รหัสผ่านจับคู่',
  tv_input_password_confirm: 'จับคู่',
  tv_input_password_remainingTime: 'รหัสผ่านไม่ถูกต้อง ลองได้อีก %{remainingTime} ครั้ง',
  tv_input_password_lastTry: 'ลองได้อีกครั้งเดียว หากผิดอีก การ์ดใบนี้จะไม่รับโทรศัพท์เครื่องใหม่',
  tv_input_password_unfit: 'การ์ดไม่รับรหัสผ่านนี้ รหัสผ่านจับคู่มีตัวเลข 6 ถึง 8 หลัก',
  tv_input_password_tutorial_video: 'ดูวิดีโอวิธีทำ',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: 'ฉันหารหัสผ่านไม่พบ',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    'การ์ดใบนี้จับคู่กับโทรศัพท์ครบจำนวนแล้ว ให้นำเครื่องหนึ่งออกในการตั้งค่าการ์ด จากโทรศัพท์ที่จับคู่อยู่',
  dialog_btn_ok: 'เข้าใจแล้ว',
  tv_lock_qd_message1_str: 'การ์ดใบนี้ไม่รับโทรศัพท์เครื่องใหม่',
  tv_lock_qd_message4_str: 'เจ้าของล็อกการ์ดไว้ หรือมีการใส่รหัสผ่านผิดหลายครั้งเกินไป',
  tv_lock_qd_message2_str: 'ปลดล็อกได้ในการตั้งค่าการ์ด จากโทรศัพท์ที่จับคู่กับการ์ดอยู่',
  tv_lock_qd_message3_str:
    'ถ้าไม่มีโทรศัพท์เครื่องนั้นแล้ว ให้รีเซ็ตการ์ด แล้วกู้คืนวอลเล็ตของการ์ดด้วยวลีกู้คืน',

  activateSoftwareWallet_btn_createWallet: 'สร้างวอลเล็ตใหม่',
  bt_empty_wallet_recover_wallet_str: 'กู้คืนวอลเล็ต',
  setupCard_title: 'จับคู่การ์ดของคุณแล้ว',
  setupCard_des: 'ต่อไปก็ใส่วอลเล็ตลงในการ์ด',
  produceSeed_title: 'สร้างวลีกู้คืนที่ไหน',
  produceSeed_des: 'วลีนี้เป็นทางเดียวที่จะนำเหรียญของคุณกลับมา คุณจะต้องจดไว้',
  produceSeed_con_title_1_cardProduce: 'บนการ์ด',
  produceSeed_con_des_1_mUvo: 'การ์ดจะแสดงตัวเลขบนหน้าจอของการ์ดเอง ตัวเลขจะไม่มาถึงโทรศัพท์เครื่องนี้เลย',
  cmm_moreSafe: 'ปลอดภัยที่สุด',
  produceSeed_con_title_2_appProduce: 'บนโทรศัพท์เครื่องนี้',
  produceSeed_con_des_2_mUvo: 'โทรศัพท์จะแสดงคำ แล้วส่งคำให้การ์ด',
  basicRecovery_des: 'คุณต้องการใส่วลีกู้คืนที่ไหน',
  basicRecovery_con_title_1_simpleRecovery: 'บนโทรศัพท์เครื่องนี้',
  basicRecovery_con_des_1: 'เป็นคำหรือตัวเลขก็ได้ จะพิมพ์หรือวางก็ได้',
  basicRecovery_con_title_2_advanceRecovery: 'บนการ์ด',
  basicRecovery_con_des_2: 'ใช้ตัวเลขเท่านั้น ใส่ทีละหลัก โทรศัพท์จะไม่มีทางรู้ตัวเลขเหล่านี้',
  secure_recovery_tutorial_1: 'หยิบกระดาษที่จดวลีกู้คืนออกมา คุณต้องใช้วลีแบบตัวเลข',
  battery_title: 'ชาร์จการ์ดก่อน',
  battery: 'การใส่วลีใช้เวลาหลายนาที และต้องเริ่มใหม่ทั้งหมดหากการ์ดแบตเตอรี่หมด',
  tv_create_wallet_select_seed_length1_str: 'ต้องการวลีกู้คืนยาวแค่ไหน',
  tv_create_wallet_select_seed_message_str: 'สิบสองคำก็ปลอดภัยแล้ว คำยิ่งมากยิ่งใช้เวลาจดนาน',
  setupCard_words: '%{count} คำ',
  btn_generate: 'สร้างวลี',

  copyFromCard_title: 'จดตัวเลขจากการ์ดของคุณ',
  copyFromCard_step_1: 'การ์ดจะแสดงตัวเลข %{count} ชุด ชุดละห้าหลัก ให้จดตามลำดับ',
  copyFromCard_step_2:
    'เก็บกระดาษไว้ในที่ที่มีแต่คุณหาเจอ ใครก็ตามที่มีตัวเลขเหล่านี้จะได้เหรียญของคุณไป',
  copyFromCard_step_3: 'บวกตัวเลขทั้ง %{count} ชุดเข้าด้วยกัน การ์ดจะตรวจผลรวมเพื่อดูว่าคุณจดถูกต้อง',
  copyFromCard_btn: 'ฉันจดตัวเลขแล้ว',
  dialog_press_back_alert_str:
    'ออกโดยที่ยังไม่ได้จดไหม คุณจะต้องยืนยันว่าจดตัวเลขแล้ว จึงจะใช้วอลเล็ตนี้ได้',
  tv_number_seed_verify_message1_str: 'ใส่ผลรวม',
  tv_number_seed_verify_message2_str: 'บวกตัวเลขทุกชุดที่คุณจดจากการ์ดเข้าด้วยกัน',
  tv_number_seed_verify_label: 'ผลรวม',
  tv_number_seed_verify_impossible: 'ไม่มีวลีใดที่มีผลรวมนี้ ตรวจสอบตัวเลขที่จดไว้ แล้วบวกใหม่',
  tv_number_seed_verify_refused: 'ผลรวมไม่ตรงกับการ์ด ตรวจสอบตัวเลขที่จดไว้ แล้วบวกใหม่',
  btn_verify: 'ตรวจสอบ',
  cardSeed_loading: 'การ์ดกำลังสร้างวลีกู้คืน',
  cardSetup_loading: 'กำลังตั้งค่าวอลเล็ตของคุณ',

  activateSoftwareWallet_btn_importPhrase: 'ใส่วลีกู้คืนของคุณ',
  importPhrase_des_2: 'โทรศัพท์เครื่องนี้จะส่งวลีให้การ์ด และไม่เก็บไว้',
  phraseToCard_title: 'ยังไม่เสร็จ',
  phraseToCard_des:
    'เก็บกระดาษที่คุณเพิ่งจดไว้ให้ดี เพราะวลีนั้นอาจอยู่ในการ์ดของคุณแล้ว เปิดการ์ด แล้วลองอีกครั้ง',

  secureRecovery_tutorial_title: 'ใส่วลีบนการ์ดของคุณ',
  secureRecovery_tutorial_step_1:
    'การ์ดจะแสดงตัวเลขสิบตัวในช่อง ส่วนโทรศัพท์เครื่องนี้แสดงช่องแบบเดียวกันแต่<span>ไม่มีตัวเลข</span>',
  secureRecovery_tutorial_step_2:
    'หาตัวเลขถัดไปบนการ์ด แล้วแตะ<span>ช่องในตำแหน่งเดียวกัน</span>ที่นี่ ตัวเลขจะย้ายตำแหน่งทุกครั้ง',
  secureRecovery_tutorial_step_3:
    'เมื่อครบห้าหลัก ให้ตรวจดูตัวเลขบนการ์ด แล้ว<span>กดปุ่มบนการ์ด</span>',
  secureRecovery_tutorial_label: 'ขั้นตอนที่ %{number}',
  secureRecovery_help:
    'ถ้าในกระดาษไม่มีตัวเลข [ดูวิธีแปลงคำเป็นตัวเลข](https://quendalion.example/help/numbers)',
  secureRecovery_title: 'ตัวเลขชุดที่ %{number} จาก %{count}',
  secureRecovery_digits: '%{count} จาก 5 หลัก',
  secureRecovery_btn_again: 'ใส่ตัวเลขชุดนี้ใหม่',
  secureRecovery_box: 'ช่องที่ %{number}',
  cmm_gridKeyboard: 'แตะช่องตรงตำแหน่งที่การ์ดแสดงตัวเลขของคุณ',
  check_seed_title: 'ตัวเลขบนการ์ดถูกต้องไหม',
  check_seed_des: 'ถ้าถูกต้อง ให้กดปุ่มบนการ์ดเพื่อยืนยัน',
  ok: 'เริ่ม',
  invalid: 'ติดต่อการ์ดไม่ได้',
  dialog_msg_reconnect: 'เปิดการ์ดและวางไว้ใกล้ๆ เพื่อดำเนินการต่อ',
  secureRecovery_forgotten_title: 'การ์ดลืมตัวเลขไปแล้ว',
  secureRecovery_forgotten_des: 'การ์ดปิดไปครู่หนึ่ง ให้ใส่วลีใหม่ตั้งแต่ตัวเลขชุดแรก',
  secureRecovery_falseSeedPhrase_alert_title: 'นี่ไม่ใช่วลีกู้คืน',
  secureRecovery_falseSeedPhrase_alert_des: 'เทียบตัวเลขกับกระดาษที่จดไว้ แล้วใส่ใหม่อีกครั้ง',
  btn_retry: 'ลองอีกครั้ง',
  btn_leave: 'ออก',
};
