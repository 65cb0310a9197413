/*
 * Holds the Thai text for browsing sites from the wallet: connecting a site to an address, showing
 * a token a site suggests, searching, handling tabs, and the risk notice before perpetual
 * contracts. The table takes its keys from the English one, so a missing or misspelled key fails
 * type checking, while wording and placeholders go unchecked.
 */
import type { browser as english } from '../en/browser';

/**
 * Placeholders such as `%{site}` and `%{chainName}` must keep their exact spelling, since the type
 * sees only strings. The `<a>` pair in the perpetual contracts warning marks the words that act as
 * a link, so both tags have to survive rewording. The wallet names in `browser_toast_noPairing`
 * stay in Latin letters because the user has to find them in a list the site shows.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: 'เชื่อมต่อกับเว็บไซต์นี้ไหม',
  browser_des_connect: 'เว็บไซต์จะเห็นที่อยู่นี้และสินทรัพย์ในนั้น และขอให้คุณลงนามได้ จะไม่มีอะไรเคลื่อนย้ายจนกว่าคุณจะยืนยัน',
  browser_btn_connect: 'เชื่อมต่อ',
  browser_des_noAccount: 'ไม่มีบัญชีบนเครือข่ายนี้',
  browser_title_watchToken: 'แสดง %{symbol} ในวอลเล็ตของคุณไหม',
  browser_des_watchToken: '%{site} แนะนำโทเค็นนี้ ใครก็สร้างโทเค็นขึ้นมาในชื่อใดก็ได้ ให้เพิ่มเฉพาะเมื่อคุณรู้จักโทเค็นนี้',
  browser_toast_noContracts: '%{site} ต้องการสร้างสัญญา วอลเล็ตของคุณทำไม่ได้',
  browser_toast_noPairing:
    'ที่นี่ไม่ต้องใช้ WalletConnect ให้เลือก “Quendalion” หรือ “MetaMask” ในรายการแรกที่เว็บไซต์แสดง',
  cmm_notActivate: 'ยังไม่มีในวอลเล็ตของคุณ',
  cmm_activateToUseService: 'เพิ่ม %{chainName} ในวอลเล็ตของคุณเพื่อใช้งานที่นี่',
  btn_reveal: 'เพิ่ม',

  browser_search: 'ค้นหาหรือใส่ชื่อเว็บไซต์',
  browser_search_nothing: 'ไม่มีเว็บไซต์แนะนำ แต่ยังค้นหาในเว็บได้',
  browser_error_phrase: 'ข้อความนี้ดูเหมือนวลีกู้คืน ให้ใส่วลีเฉพาะเมื่อกู้คืนวอลเล็ตเท่านั้น',
  browser_btn_more: 'เพิ่มเติม',
  browser_sharelink: 'แชร์ลิงก์',
  browser_backBrowserHome: 'แท็บที่เปิดอยู่',
  browserPage_title: 'แท็บที่เปิดอยู่',
  browserPage_des: 'เว็บไซต์ที่คุณเปิดจะอยู่ที่นี่จนกว่าคุณจะปิด',
  browserPage_btn_search: 'ค้นหา',
  browserPage_btn_new: 'แท็บใหม่',
  browserPage_btn_close: 'ปิด %{name}',

  mk_btn_notice_perpetualContracts: 'สัญญา Perpetual มีความเสี่ยงสูง',
  mk_btn_warning_perpetualContracts:
    'เมื่อเทรดด้วยเงินที่ยืมมา ราคาขยับเพียงเล็กน้อยก็อาจทำให้คุณเสียเงินทั้งหมดที่ใส่ไว้ บริการนี้เป็นของผู้ให้บริการรายอื่น <a>ดูเพิ่มเติม</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
