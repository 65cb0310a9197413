/*
 * Provides the Thai text for buying coins with ordinary currency: entering an amount, comparing
 * offers, then checking out on the seller's own page. The seller takes the payment and sends the
 * coins to the address shown.
 */
import type { purchase as english } from '../en/purchase';

/**
 * Each empty result has its own remedy: no amount entered, an amount no seller accepts, or a coin
 * not sold in that currency. Both checkout failures state that nothing was paid, so they suit
 * failures before payment only. The price on the seller's page may differ slightly from the offer.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: 'ซื้อ',
  purchase_label_getAbout: 'คุณจะได้ประมาณ',
  purchase_title_currency: 'จ่ายด้วย',
  purchase_title_coin: 'เลือกเหรียญ',
  purchase_search_currency: 'สกุลเงินหรือรหัส',
  purchase_search_coin: 'ชื่อหรือสัญลักษณ์',
  purchase_des_notFound: 'เหรียญจะแสดงเมื่อคุณเพิ่มแล้ว บางเหรียญไม่มีขาย บางเหรียญมีขายเฉพาะบางเครือข่าย',
  purchase_des_balance: 'คุณมี %{amount} %{symbol}',
  purchase_title_offers: 'ข้อเสนอ',
  purchase_des_noAmount: 'ใส่จำนวนเพื่อดูว่าใครขาย และขายเท่าไร',
  purchase_des_failed: 'โหลดข้อเสนอไม่สำเร็จ',
  purchase_des_otherAmount: 'ไม่มีผู้ขายรับจำนวนนี้ ให้ใส่จำนวนอื่น',
  purchase_hint_message_notsupport: 'ตอนนี้ไม่มีใครขายเหรียญนี้เป็นสกุลเงินนี้ ให้เลือกอย่างอื่น',
  purchase_tag_best: 'ราคาดีที่สุด',
  ex_con_des_recommend: 'แนะนำ',

  purchase_order_title: 'คำสั่งซื้อของคุณ',
  purchase_label_vendor: 'ขายโดย',
  purchase_label_address: 'เข้าที่อยู่',
  purchase_address_title: 'ที่อยู่ %{kind}',
  purchase_des_noAddress: 'วอลเล็ตของคุณไม่มีที่อยู่สำหรับเหรียญนี้',
  purchase_des_declaration:
    '%{vendor} เป็นผู้ขายเหรียญให้คุณ รับชำระเงินบนหน้าเว็บของตนเอง และส่งเหรียญมายังที่อยู่นี้ ราคาที่นั่นอาจเปลี่ยนไปเล็กน้อย',
  purchase_btn_checkout: 'ดำเนินการต่อที่ %{vendor}',
  purchase_order_failed_title: 'สั่งซื้อไม่สำเร็จ',
  purchase_order_failed_des: 'ไม่มีการจ่ายใดๆ กลับไปรับข้อเสนอใหม่ แล้วลองอีกครั้ง',
  purchase_page_failed_title: 'เปิดหน้าชำระเงินไม่ได้',
  purchase_page_failed_des: 'ไม่มีการจ่ายใดๆ ลองอีกครั้ง หรือเลือกข้อเสนออื่น',
};
