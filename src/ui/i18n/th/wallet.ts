/*
 * Supplies the Thai text of the wallet's main screen: balances and chart periods, loading and
 * offline notices, the choices for sending and receiving, empty states, backup warnings and coin
 * selection. It also carries the address for the affiliate entry whose title is in settings.ts.
 * Texts that look alike answer different situations: `sendSelectCoin_nothing` means there is
 * nothing to send, whereas `sendSelectCoin_noResult` means a search found no coin.
 */
import type { wallet as english } from '../en/wallet';

/**
 * Two sets of warnings must stay apart. The `stopSupport` texts say the app drops a coin, so
 * moving it to another wallet before the date helps; the `networkCloses` texts say the network
 * itself ends, so the coins must be exchanged, as whatever remains is lost in whichever wallet it
 * lies. Periods are written with an ordinary space: `keepWordsWhole` in thaiWords.ts matches the
 * digit, the space and the unit in "1 วัน" and puts a no-break space between them, so the number
 * can't be left alone at a line's end.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: 'สินทรัพย์รวม',
  wallet_btn_refresh: 'รีเฟรช',
  wallet_btn_notifications: 'การแจ้งเตือน',
  wallet_con_loading: 'กำลังโหลดยอดคงเหลือของคุณ',
  wallet_btn_detail: 'รายละเอียด',
  wallet_con_des_swipeChartHint: 'เลื่อนนิ้วบนกราฟเพื่อดูแต่ละช่วงเวลา',
  chart_period_day: '1 วัน',
  chart_period_week: '1 สัปดาห์',
  chart_period_month: '1 เดือน',
  wallet_con_title_spot: 'ใช้ได้',
  wallet_con_title_staked: 'สเตกอยู่',

  wallet_con_des_lookingForAddresses: 'ยังค้นหาเงินในที่อยู่อื่นของคุณอยู่',
  wallet_con_des_addressesOnCard: 'ใช้การ์ดของคุณตรวจหาเงินในที่อยู่อื่นได้อีก',
  wallet_btn_searchWithCard: 'ตรวจสอบ',
  wallet_toast_noMoreMoneyFound: 'ไม่พบเงินเพิ่มเติม',
  wallet_con_title_offline: 'คุณออฟไลน์อยู่',
  wallet_con_title_incomplete: 'โหลดข้อมูลได้ไม่ครบ เหรียญของคุณปลอดภัย',
  wallet_con_title_notRefreshed: 'รีเฟรชไม่สำเร็จ',
  wallet_con_des_knownAt: 'นี่คือข้อมูลเมื่อ %{time}',

  wallet_btn_send: 'ส่ง',
  send_optionModal_subtitle1: 'ไปยังที่อยู่',
  send_optionModal_des1: 'เหรียญและโทเค็น บนเครือข่ายของตัวเอง',
  send_optionModal_subtitle2: 'เข้าบัญชีธนาคาร',
  send_optionModal_des2: 'ขายเหรียญแล้วรับเป็นเงิน',
  wallet_btn_receive: 'รับ',
  receive_optionModal_subtitle1: 'เข้าที่อยู่ของคุณ',
  receive_optionModal_des1: 'เหรียญและโทเค็น บนเครือข่ายของตัวเอง',
  receive_optionModal_subtitle2: 'จากบัญชีธนาคาร',
  receive_optionModal_des2: 'โอนเงินเข้ามา แล้วรับเป็นเหรียญ',
  wallet_btn_buy: 'ซื้อ',
  wallet_btn_swap: 'แลก',
  wallet_button_manage: 'จัดการ',
  cmm_label_stock: 'หุ้น',

  wallet_con_title_empty: 'ยังไม่มีเหรียญ',
  wallet_con_des_empty: 'เลือกเหรียญที่คุณต้องการเห็นที่นี่',
  wallet_con_des_nonRecovered: 'สร้างวอลเล็ตใหม่หรือกู้คืนวอลเล็ตของคุณ แล้วเหรียญของคุณจะแสดงที่นี่',
  wallet_afterRecovery_btn: 'เพิ่มเหรียญ',
  wallet_hint_hideAmounts: 'ซ่อนยอดทั้งหมด',
  wallet_hint_showAmounts: 'แสดงยอดทั้งหมด',
  wallet_afterRecovery_content: 'เคยมีเหรียญมากกว่านี้ใช่ไหม เพิ่มได้ที่นี่',

  wallet_onlyCopy_content: 'มีเพียงการ์ดใบนี้ที่เก็บวอลเล็ตของคุณไว้ และไม่มีวลีกู้คืน ให้ทำสำเนาก่อนรับเงิน',
  wallet_emptiedCopy_content:
    'การ์ดว่างเปล่า: %{cardIds} ถ้าคุณไม่มีวลีกู้คืนและไม่มีการ์ดสำรองใบอื่น การ์ดหลักของคุณจะเป็นสำเนาเดียวที่มี',
  wallet_onlyCopy_btn: 'เพิ่มการ์ด',

  wallet_con_title_stopSupportSoon: 'แอปกำลังจะเลิกรองรับบางเหรียญของคุณ',
  wallet_con_btn_more: 'เพิ่มเติม',
  wallet_con_des_stopSupport: 'เลิกรองรับแล้ว',
  wallet_faq_title_stopSupport: 'เหรียญที่จะเลิกรองรับ',
  wallet_faq_des_stopSupport:
    'ให้ย้ายเหรียญเหล่านี้ไปยังวอลเล็ตอื่นก่อนวันที่ระบุ หลังจากนั้นจะดูหรือส่งเหรียญที่นี่ไม่ได้ และถ้าไม่มีวลีกู้คืน คุณจะเข้าถึงเหรียญเหล่านี้ไม่ได้อีกเลย',
  walletManagement_des_stopSupportSoon: 'รองรับถึง %{date}',
  wallet_con_title_networkCloses: 'เครือข่าย %{coin} จะปิดถาวรในวันที่ %{date} เหรียญที่คุณยังไม่ได้แลกก่อนหน้านั้นจะสูญหาย',
  wallet_faq_des_networkCloses:
    'ให้แลกเหรียญเหล่านี้ก่อนวันที่ระบุ หลังจากนั้นเครือข่ายจะปิดถาวร และเหรียญที่เหลืออยู่จะสูญหาย ไม่ว่าจะอยู่ในวอลเล็ตใด',
  walletManagement_des_networkCloses: 'สูญหายหลัง %{date}',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'เลือกที่อยู่',
  Search_or_enter: 'ค้นหาด้วยชื่อหรือสัญลักษณ์',
  sendSelectCoin_title: 'ส่ง',
  sendSelectCoin_nothing: 'ยังไม่มีอะไรให้ส่ง',
  sendSelectCoin_nothing_des: 'เหรียญที่เข้าวอลเล็ตของคุณจะส่งได้จากที่นี่',
  sendSelectCoin_noResult: 'ไม่พบเหรียญ',
  sendSelectCoin_noResult_des: 'ลองใช้ชื่อเต็ม หรือสัญลักษณ์',
};
