/*
 * Gives the Thai wording for a transaction from confirmation through signing on the card to
 * sending and its outcome. The texts are plain strings without logic, so whoever shows one picks
 * the key and supplies values for its `%{...}` placeholders. The compiler compares the keys with
 * the English table but sees each value as just a string, so a misspelled or dropped placeholder
 * passes the type check. Many entries differ in one fact that decides what the user does next,
 * above all whether money may already have moved, and that fact has to survive any rewording.
 */
import type { signing as english } from '../en/signing';

/**
 * The `tx_des_earlier...` texts separate four states of the last transfer: Sent has arrived,
 * Replaced can no longer arrive together with this one, Open blocks a new transfer until the
 * result is known or `%{time}` at the latest, and Beside means both may arrive. Swapping two of
 * them could lead someone to pay twice. Among the refusals, Outdated asks for a new signature,
 * while PlaceTaken asks for another try because this transaction probably arrived itself.
 * `tx_des_whoAsks` is a bare noun phrase, so it fits grammatically where `%{who}` stands. With 0.1
 * and 0.3, `tx_con_feeRange` reads "ประมาณ 0.1 ไม่เกิน 0.3".
 */
export const signing: Record<keyof typeof english, string> = {
  tx_loading_signing: 'กำลังลงนาม',
  tx_loading_sending: 'กำลังส่ง',
  tx_title_sent: 'ส่งแล้ว',
  tx_title_signed: 'ลงนามแล้ว',
  tx_toast_sent: 'ส่งธุรกรรมของคุณแล้ว',
  tx_btn_addContact: 'บันทึกรายชื่อติดต่อ',
  sk_1_con_des_moreDetail: 'รายละเอียด',
  tx_detail_id: 'ธุรกรรม',
  copied: 'คัดลอกแล้ว',
  tx_title_unclear: 'ยังไม่ได้รับการยืนยัน',
  ana_X_con_title_sendingFailed: 'ไม่มีอะไรถูกส่งออกไป',
  ana_X_con_des_sendingFailed:
    'เครือข่ายไม่ตอบกลับ ธุรกรรมของคุณอาจไปถึงแล้ว ลองอีกครั้งได้ จะไม่มีการจ่ายซ้ำ',
  tx_con_des_customEvmSendingFailed:
    'เครือข่ายที่คุณเพิ่มเองไม่ตอบกลับ ตรวจสอบ URL ของเครือข่ายในการตั้งค่า หรือลองอีกครั้ง จะไม่มีการจ่ายซ้ำ',
  tx_des_adaWithToken: '%{amount} ADA จะไปด้วย เพราะโทเค็นบน Cardano ไม่เคยส่งไปลำพัง',
  tx_des_btcWithToken: '%{amount} BTC จะไปด้วย เพราะโทเค็นบน Bitcoin ไม่เคยส่งไปลำพัง',
  tx_des_xtzStakeNote:
    'ยอดคงเหลือทั้งหมดของคุณนับว่าสเตกอยู่ โดยยังอยู่ในที่อยู่ของคุณ และคุณใช้ได้ทุกเมื่อ',
  tx_des_adaStakeNote:
    'ยอดคงเหลือทั้งหมดของคุณนับว่าสเตกอยู่ โดยยังอยู่ในที่อยู่ของคุณ และคุณใช้ได้ทุกเมื่อ คุณจะได้เงินมัดจำคืนเมื่อเลิกสเตก',
  tx_des_xtzUnstakeNote: 'เหรียญของคุณยังอยู่ที่เดิม เพียงแต่ไม่ได้รับรางวัลอีก',
  tx_des_xrplEnableTrustSetNote:
    'ที่อยู่นี้จะรับ %{tokenSymbol} ได้ XRP Ledger จะกัน XRP ไว้เล็กน้อยตลอดเวลาที่ยังเปิดรับ',
  tx_des_xrplDisableTrustSetNote: 'ที่อยู่นี้จะรับ %{tokenSymbol} ไม่ได้อีก',
  tx_con_title_solSigningTimeout: 'ลงนามช้าเกินไป',
  tx_con_des_solSigningTimeout:
    'เครือข่ายรับสิ่งที่ลงนามแล้วภายในไม่กี่นาทีเท่านั้น ไม่มีอะไรถูกส่งออกไป ให้ลงนามใหม่',
  tx_des_refused: 'เครือข่ายปฏิเสธรายการนี้: %{reason}',
  tx_des_refusedFunds: 'ที่อยู่นี้มีไม่พอสำหรับจำนวนและค่าธรรมเนียม',
  tx_des_refusedOutdated:
    'มีธุรกรรมอื่นจากที่อยู่นี้ส่งออกไปก่อน ให้ลงนามใหม่ แล้วเครือข่ายจะให้หมายเลขใหม่แก่รายการนี้',
  tx_des_refusedPlaceTaken:
    'มีธุรกรรมจากที่อยู่นี้ใช้ลำดับนี้ไปแล้ว ซึ่งน่าจะเป็นรายการนี้เอง ลองอีกครั้งเพื่อตรวจสอบ จะไม่มีการจ่ายซ้ำ',
  tx_des_failed: 'เครือข่ายดำเนินธุรกรรมของคุณแล้ว แต่ไม่สำเร็จ คุณจ่ายเฉพาะค่าธรรมเนียม',
  tx_des_refusedEarlierSent: 'การโอนครั้งล่าสุดของคุณสำเร็จในที่สุด และใช้ลำดับของรายการนี้ไปแล้ว',
  tx_des_refusedPlaceWaiting:
    'ธุรกรรมก่อนหน้าจากที่อยู่นี้ยังรออยู่ในลำดับเดียวกัน ให้รอรายการนั้น หรือเลือกค่าธรรมเนียมที่สูงขึ้น',
  tx_des_askerNotTold:
    'ผู้ที่ขอรายการนี้ไม่ได้รอแล้ว และไม่ได้รับแจ้งว่าส่งไปแล้ว ถ้ามีการขออีก อย่าจ่ายซ้ำ',
  tx_toast_requestEnded: 'คำขอนี้ปิดไปแล้ว',
  tx_des_untilMined: 'ขั้นถัดไปจะเริ่มเมื่อเครือข่ายยืนยันขั้นนี้แล้ว',
  tx_con_to: 'ถึง %{name} บน %{network}',
  tx_con_toAddress: 'ถึงที่อยู่นี้บน %{network}',
  tx_con_signedBy: 'ลงนามด้วยคีย์ของ %{account} %{address}',
  tx_title_refusedOnCard: 'ปฏิเสธบนการ์ดแล้ว',
  tx_des_refusedOnCard: 'ไม่มีอะไรถูกส่งออกไป',
  tx_con_feeRange: 'ประมาณ %{expected} ไม่เกิน %{most}',
  tx_des_opaqueCall: 'ไม่มีใครบอกได้ว่าคำสั่งนี้จะเอาอะไรไป ให้ยืนยันเฉพาะเมื่อคุณเชื่อถือ %{who}',
  tx_des_nothingMovesYet:
    'การตรวจสอบไม่พบว่าคำสั่งนี้เอาอะไรไปอีก แต่อาจยังเปิดทางให้ผู้อื่นเอาบางอย่างไปในภายหลัง ให้ยืนยันเฉพาะเมื่อคุณเชื่อถือ %{who}',
  tx_des_whoAsks: 'ผู้ที่ขอรายการนี้',
  tx_des_changesUnknown: 'เครือข่ายยังไม่ได้แจ้งว่ารายการนี้ย้ายอะไรบ้าง คุณยืนยันได้เมื่อทราบแล้ว',
  tx_des_otherNetwork:
    'รายการนี้เป็นของเครือข่ายอื่นที่ไม่ใช่เครือข่ายที่เลือกไว้ ลายเซ็นอาจถูกนำไปใช้ที่นั่นได้ จึงลงนามที่นี่ไม่ได้',
  tx_des_otherRequest: 'รายการนี้จะทำอย่างอื่นที่ไม่ใช่สิ่งที่คุณขอ จึงลงนามไม่ได้',
  tx_des_unreadableRequest: 'อ่านคำขอนี้ไม่ได้ จึงลงนามไม่ได้',
  tx_des_earlierSent:
    'การโอนครั้งล่าสุดของคุณไปยัง %{address} สำเร็จแล้ว ให้ยืนยันเฉพาะเมื่อคุณต้องการโอนอีกครั้ง',
  tx_des_earlierReplaced:
    'ยังไม่มีใครรู้ว่าการโอนครั้งล่าสุดของคุณไปยัง %{address} สำเร็จหรือไม่ รายการนี้จะแทนที่การโอนนั้น มีเพียงรายการเดียวเท่านั้นที่จะสำเร็จ',
  tx_des_earlierOpen:
    'ยังไม่มีใครรู้ว่าการโอนครั้งล่าสุดของคุณไปยัง %{address} สำเร็จหรือไม่ คุณโอนได้อีกครั้งเมื่อทราบผลแล้ว อย่างช้าที่สุดเวลา %{time}',
  tx_des_earlierBeside:
    'การโอนครั้งล่าสุดของคุณไปยัง %{address} อาจยังสำเร็จได้ ให้ยืนยันเฉพาะเมื่อคุณยอมให้ทั้งสองรายการไปถึง',
  cmm_tryAgain: 'ลองอีกครั้ง',
  btn_signAgain: 'ลงนามใหม่',
  cmm_error_signingFailed: 'ลงนามไม่สำเร็จ: %{error}',
  tx_btc_double_spend_str: 'การโอนก่อนหน้ายังไม่ถึง ลองอีกครั้งเมื่อถึงแล้ว',
  QDM_notSupport: 'รายการนี้มากเกินกว่าที่การ์ดของคุณจะลงนามได้ในครั้งเดียว',
  tx_error_cardTooOld: 'การ์ดของคุณต้องใช้เฟิร์มแวร์ใหม่กว่านี้เพื่อลงนามรายการนี้ อัปเดตได้ในการตั้งค่าการ์ด',
  tx_error_cardLimit: 'การ์ดของคุณลงนามคำขอประเภทนี้ไม่ได้',
  tx_des_networkSilent: 'เครือข่ายไม่ตอบกลับ จึงไม่มีการลงนามใดๆ ตรวจสอบการเชื่อมต่อแล้วลองอีกครั้ง',
  tx_des_signedOtherwise:
    'สิ่งที่ลงนามไม่ตรงกับสิ่งที่คุณยืนยัน จึงไม่ได้ส่งไปที่ใด ให้เริ่มการโอนใหม่ ถ้าเกิดขึ้นอีก อย่าเพิ่งโอนจากที่นี่',
  tx_error_bleCardPowerOff: 'การ์ดหลุดการเชื่อมต่อ ให้เปิดการ์ด วางไว้ใกล้ๆ แล้วลองอีกครั้ง',
  xtzReveal_title_revealRequest: 'เผยแพร่คีย์สาธารณะของคุณ',
  ma_1_title_signatureRequest: 'คำขอลงนาม',
  ma_2_title_approvalRequest: 'คำขออนุมัติ',
  ma_2_title_cancelNftApprovalRequest: 'ยกเลิกการอนุมัติ',
  cmm_confirm_transaction: 'ยืนยันธุรกรรม',
  cardSigning_label_amount: 'จำนวน',
  cardSigning_des_sending: 'กำลังส่งคำขอให้การ์ดของคุณ',
  cardSigning_des_approved: 'ยืนยันแล้ว กำลังลงนาม',
  sk_coin: 'เหรียญ',
  fee: 'ค่าธรรมเนียมเครือข่าย',
  sk_1_con_des_sendTo: 'ถึง',
  sk_con_change: 'เงินทอนกลับถึงคุณ',
  sk_con_changeTo: 'เข้าที่อยู่ของคุณ',
  sk_con_onCard: 'บนการ์ด',
  sk_1_con_title_txType: 'ประเภท',
  ma_1_con_des_yourAddress: 'ที่อยู่ของคุณ',
  sk_1_button_title_pleasePressconfirm: 'เทียบกับการ์ด แล้วกดปุ่มบนการ์ด',
  Tag: 'Tag',
  Memo: 'Memo',
};
