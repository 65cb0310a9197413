/*
 * Holds the Thai text for depositing USDC into a lending vault and taking it out again. The
 * strings follow a request through its states: a deposit is in progress, then in the vault or
 * expired, and a withdrawal is on its way back or expired. Each expiry has its own explanation,
 * and separate dialogs cover reclaiming a deposit and cancelling a withdrawal. The key set comes
 * from the English table through a type-only import.
 */
import type { gauntlet as english } from '../en/gauntlet';

/**
 * The usual 12-hour wait is written out in sk_gauntlet_faq_a_1, sk_gauntlet_faq_a_2 and both
 * in-progress subtitles, whereas sk_gauntlet_des_estimatedTime takes num, so a new duration means
 * editing the fixed texts too. FAQ answers quote the labels for "in progress" and "withdraw";
 * renaming those labels leaves the answers pointing at words no longer on screen. Reclaiming sends
 * money back to the address it came from, while cancelling a withdrawal returns vault units. The
 * minimum is a floor: if 100 is shown and the value falls to 99, nothing is paid and the units
 * come back.
 */
export const gauntlet: Record<keyof typeof english, string> = {
  sk_gauntlet_Intro_des:
    'USDC ของคุณจะเข้าไปใน Vault ซึ่งผู้จัดการจะนำไปปล่อยกู้ในที่ที่ให้ผลตอบแทนสูงสุด และย้ายเมื่อผลตอบแทนเปลี่ยน\n\n- [x] ถอนได้ทุกเมื่อ\n- [x] ผลตอบแทนจะอยู่ใน Vault และสร้างผลตอบแทนต่อ\n- [x] คุณถือหน่วยของ Vault ไว้ในวอลเล็ตของคุณเอง\n\nผลตอบแทนเปลี่ยนแปลงทุกวัน และ Vault ขาดทุนได้',
  sk_gauntlet_faq_q_1: 'เงินฝากเริ่มได้ผลตอบแทนเมื่อไร',
  sk_gauntlet_faq_a_1:
    'เมื่อ Vault รับเงินฝากแล้ว ปกติภายใน 12 ชั่วโมง ก่อนหน้านั้นจะแสดงเป็น “กำลังดำเนินการ”',
  sk_gauntlet_faq_q_2: 'รับเงินคืนอย่างไร',
  sk_gauntlet_faq_a_2: 'กด “ถอน” แล้วใส่จำนวน ปกติเงินจะกลับถึงที่อยู่ของคุณภายใน 12 ชั่วโมง',
  sk_gauntlet_faq_q_3: 'ถ้าคำขอหมดอายุจะเป็นอย่างไร',
  sk_gauntlet_faq_a_3: 'แสดงว่าไม่มีใครรับเงินของคุณไป คุณรับคืนได้ที่นี่ด้วยการกดครั้งเดียว แล้วลองใหม่ได้',
  sk_gauntlet_faq_q_4: 'มีค่าใช้จ่ายเท่าไร',
  sk_gauntlet_faq_a_4: 'ค่าธรรมเนียมเครือข่ายของแต่ละขั้น ส่วนของผู้จัดการหักจากผลตอบแทนที่คุณเห็นแล้ว',
  sk_gauntlet_faq_q_5: 'มีความเสี่ยงอะไรบ้าง',
  sk_gauntlet_faq_a_5:
    'Vault เป็นโปรแกรมที่ผู้อื่นเขียน และปล่อยกู้ให้ผู้อื่น ทั้งสองส่วนล้มเหลวได้ ให้ใส่เฉพาะจำนวนที่คุณยอมเสียได้',
  sk_gauntlet_des_estimatedTime: 'ภายใน %{num} ชั่วโมง',
  sk_gauntlet_des_approveStep: 'อนุมัติ',
  sk_gauntlet_btn_approve: 'อนุมัติก่อน',
  sk_gauntlet_des_withdrawStep: 'ถอน',
  sk_gauntlet_des_inVault: 'อยู่ใน Vault',
  sk_1_title_addStake_btc: 'ฝาก',
  sk_1_des_balance: 'ยอดคงเหลือ',
  sk_gauntlet_title_withdraw: 'ถอน',
  sk_gauntlet_title_minReceivedAmount: 'คุณจะได้รับอย่างน้อย',
  sk_gauntlet_con_des_minReceivedAmount:
    'มูลค่าต่อหน่วยอาจเปลี่ยนเล็กน้อยก่อนที่ Vault จะจ่าย ถ้าต่ำกว่าจำนวนนี้ จะไม่มีการจ่าย และคุณจะได้หน่วยคืน',

  sk_gauntlet_empty_title: 'ยังไม่มีอะไรใน Vault',
  sk_gauntlet_empty_des: 'ฝาก %{symbol} บน %{network} และรับผลตอบแทนประมาณ %{apy}% ต่อปี',
  sk_gauntlet_con_des_processing: 'กำลังดำเนินการ',
  sk_gauntlet_con_des_depositExpired: 'หมดอายุ',
  sk_gauntlet_con_des_withdrawing: 'กำลังคืน',
  sk_gauntlet_con_des_withdrawExpired: 'หมดอายุ',
  sk_gauntlet_subtitle_staked: 'อยู่ใน Vault',
  sk_gauntlet_subtitle_processing: 'ฝาก ปกติเสร็จภายใน 12 ชั่วโมง',
  sk_gauntlet_subtitle_depositExpired: 'Vault ไม่ได้รับเงินฝากนี้',
  sk_gauntlet_subtitle_withdrawing: 'ถอน ปกติเสร็จภายใน 12 ชั่วโมง',
  sk_gauntlet_subtitle_withdrawExpired: 'Vault ไม่ได้จ่ายรายการถอนนี้',
  sk_gauntlet_con_label_depositAddress: 'จาก',
  sk_gauntlet_con_label_withdrawAddress: 'ไปที่',
  sk_gauntlet_con_btn_withdraw: 'ถอน',
  sk_gauntlet_btn_getBack: 'รับคืน',
  sk_gauntlet_con_btn_cancelWithdraw: 'ยกเลิกการถอน',
  sk_gauntlet_title_reclaimDeposit: 'รับเงินฝากคืนไหม',
  sk_gauntlet_des_reclaimDeposit: 'เงินจะกลับไปยังที่อยู่ที่ส่งมา คุณเป็นผู้จ่ายค่าธรรมเนียมเครือข่าย',
  sk_gauntlet_btn_reclaimDeposit: 'รับคืน',
  sk_gauntlet_title_cancelWithdraw: 'ยกเลิกการถอนนี้ไหม',
  sk_gauntlet_des_cancelWithdraw:
    'หน่วยของคุณจะกลับเข้าวอลเล็ตและได้ผลตอบแทนต่อไป คุณเป็นผู้จ่ายค่าธรรมเนียมเครือข่าย',
  sk_gauntlet_btn_cancelWithdraw: 'ยกเลิกการถอน',
};
