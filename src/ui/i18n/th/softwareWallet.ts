/*
 * Contains the Thai text for a wallet kept on the phone, in the order a user meets it: choosing
 * how to start, writing down the recovery phrase, tapping its words to check them, restoring from
 * a phrase, and reopening a wallet whose keys outlived the app's data. Warnings about scam phrases
 * and about replacing a wallet come last. The wording is strict about loss: after that, the phrase
 * on paper is the one way back, and a softer translation would hide this.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * Three texts explain a replacement, and each fits one case: `overwriteWallet_des` when another
 * wallet's phrase was entered, `_new` when a fresh wallet takes the place, and `_unopened` when
 * the phone holds a phrase that can no longer be opened. `_new` ends by asking whether the old
 * phrase is on paper, so its buttons must make sense as an answer. The `varifyPhrase` spelling is
 * part of the keys and has to match the English table. `activateSoftwareWallet_term_of_use_url` is
 * an address rather than a text to translate.
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: 'วอลเล็ตในโทรศัพท์เครื่องนี้',
  activateSoftwareWallet_heading: 'คุณต้องการเริ่มอย่างไร',
  activateSoftwareWallet_btn_create: 'สร้างวอลเล็ตใหม่',
  activateSoftwareWallet_des_create: 'สำหรับเหรียญแรกของคุณ',
  activateSoftwareWallet_btn_restore: 'กู้คืนวอลเล็ต',
  activateSoftwareWallet_des_restore: 'ด้วยวลีกู้คืน',
  activateSoftwareWallet_btn_open: 'เปิดวอลเล็ตในโทรศัพท์เครื่องนี้',
  activateSoftwareWallet_des_open: 'ด้วยรหัสผ่าน',
  activateSoftwareWallet_btn_guest: 'ขอดูรอบๆ ก่อน',
  activateSoftwareWallet_btn_terms: 'ข้อกำหนดการใช้งาน',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: 'จดคำเหล่านี้ไว้',
  varifyPhrase_des: 'ตามลำดับนี้ บนกระดาษ ภายหลังจะกลับมาดูที่นี่ไม่ได้',
  recoveryPhrase_con_yourPhrase: 'กำลังสร้างวลีของคุณ',
  recoveryPhrase_tip_paper: 'กระดาษแฮ็กไม่ได้ แต่รูปถ่ายหรือโน้ตในคลาวด์แฮ็กได้',
  recoveryPhrase_tip_nobody: 'ใครก็ตามที่มีคำเหล่านี้จะได้เหรียญของคุณไป ไม่มีใครในทีมของเราจะถามคำเหล่านี้จากคุณ ไม่ว่ากรณีใด',
  recoveryPhrase_tip_lost: 'เมื่อวอลเล็ตหายไปแล้ว มีเพียงคำเหล่านี้เท่านั้นที่นำเหรียญกลับมาได้',
  btn_nextStep: 'ถัดไป',
  generate_phrase_error: 'สร้างวลีไม่สำเร็จ ลองอีกครั้ง',

  varifyPhrase_title: 'ตรวจสอบคำของคุณ',
  varifyPhrase_des_selectWords: 'แตะคำตามลำดับที่คุณจดไว้',
  varifyPhrase_des_incorrectInput: 'นี่ไม่ใช่คำถัดไป แตะเพื่อเอาออก',
  varifyPhrase_label_takeBack: 'เอา %{word} ออก',
  createWallet_des_notConfirmed: 'คำของคุณถูกต้อง ต่อไปให้ยืนยันวอลเล็ตของคุณ',
  createWallet_btn_confirm: 'ยืนยัน',
  varifyPhrase_btn_clear: 'เริ่มใหม่',

  importPhrase_title: 'กู้คืนวอลเล็ตของคุณ',
  importPhrase_btn: 'กู้คืนวอลเล็ต',
  importPhrase_des: 'วลีจะอยู่ในโทรศัพท์เครื่องนี้เท่านั้น',
  importPhrase_des_bitcoin: 'Bitcoin ในที่อยู่ bc1q… หรือ 1… ยังปลอดภัย แต่จะไม่แสดงที่นี่',
  importPhrase_label_enterPhrase: 'วลีกู้คืน',
  importPhrase_input_placeholder: 'คำหรือตัวเลข ตามลำดับ',
  recovery_dialog_seedPhraseError_content:
    'วลีนี้ใช้ที่นี่ไม่ได้ ตรวจสอบคำและลำดับของคำ ส่วนวลีจากวอลเล็ต TON ใช้ได้ในวอลเล็ต TON เท่านั้น',
  recovery_dialog_seedPhraseError_word: 'เราไม่รู้จักคำว่า “%{word}”',
  cmm_done: 'เสร็จ',
  btn_tryAgain: 'ลองอีกครั้ง',
  importWallet_loading: 'กำลังตั้งค่าวอลเล็ตของคุณ',
  importWallet_error: 'ตั้งค่าวอลเล็ตไม่สำเร็จ ไม่มีการเก็บข้อมูลใดๆ ลองอีกครั้ง',

  openKeptWallet_title: 'ยังมีวอลเล็ตอยู่ในโทรศัพท์เครื่องนี้',
  openKeptWallet_des: 'แอปสูญเสียข้อมูลไป แต่คีย์ยังอยู่ ใส่รหัสผ่านของวอลเล็ตนี้เพื่อเปิดอีกครั้ง',
  openKeptWallet_btn: 'เปิดวอลเล็ต',
  openKeptWallet_btn_other: 'เริ่มด้วยวอลเล็ตอื่น',

  scamPhrase_title: 'อย่าใช้วลีนี้',
  scamPhrase_des: 'วลีนี้เป็นที่รู้กันว่าใช้หลอกลวง ผู้อื่นก็มีวลีนี้ และจะเอาทุกอย่างที่คุณส่งเข้าวอลเล็ตนั้นไป ให้สร้างวอลเล็ตของคุณเอง',
  overwriteWallet_title: 'แทนที่วอลเล็ตในโทรศัพท์เครื่องนี้ไหม',
  overwriteWallet_des:
    'คุณใส่วลีของวอลเล็ตอื่น ซึ่งจะแทนที่วอลเล็ตในโทรศัพท์เครื่องนี้ หากต้องการวอลเล็ตเดิมกลับมา คุณต้องใช้วลีกู้คืนเดิม',
  overwriteWallet_des_new:
    'วอลเล็ตใหม่จะแทนที่วอลเล็ตที่อยู่ในโทรศัพท์เครื่องนี้ตอนนี้ มีเพียงวลีกู้คืนของวอลเล็ตเดิมเท่านั้นที่นำวอลเล็ตเดิมกลับมาได้ คุณมีวลีเดิมบนกระดาษหรือยัง',
  overwriteWallet_des_unopened:
    'โทรศัพท์เครื่องนี้ยังมีวลีกู้คืนที่เปิดไม่ได้แล้ว วลีนี้จะถูกแทนที่ และมีเพียงวลีเดียวกันที่จดไว้บนกระดาษที่นำวอลเล็ตนั้นกลับมาได้',
  overwriteWallet_btn: 'แทนที่',
};
