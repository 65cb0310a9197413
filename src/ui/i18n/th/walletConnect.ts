/*
 * Carries the Thai text for connecting the wallet to a website on another screen, following the
 * connection from scanning a code through the site's request and the choice of addresses to the
 * open connection and its end. Error texts name the next step where there is one, such as loading
 * a new code or setting the phone's clock, so a general wording would leave the user stuck.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * `WC2_0_error_chainOfRequest` takes `%{chainId}`, as that network isn't in the wallet yet, while
 * the texts on switching and on a missing address take `%{chainName}`. The type check can't tell
 * these names apart. The word “สำรวจ” in two messages is the same as `explorer_title` in start.ts
 * and has to change with it. `dialog_title_reconnect` states that the connection has ended,
 * although its key suggests an invitation to reconnect.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: 'วอลเล็ต',
  WC2_0_des_scan: 'สแกนโค้ด WalletConnect ที่เว็บไซต์หรือร้านค้าแสดงบนอีกหน้าจอหนึ่ง',
  WC2_0_error_unknownCode: 'นี่ไม่ใช่โค้ดของ WalletConnect ให้เลือก “WalletConnect” บนเว็บไซต์ แล้วสแกนโค้ดนั้น',
  WC2_0_des_connecting: 'กำลังรอเว็บไซต์…',
  WC2_0_title_notConnected: 'ยังไม่ได้เชื่อมต่อ',
  WC2_0_error_ended: 'การเชื่อมต่อกับเว็บไซต์นี้สิ้นสุดแล้ว กลับไปที่เว็บไซต์ แล้วเชื่อมต่ออีกครั้ง',
  WC2_0_error_timeout: 'เว็บไซต์ไม่ตอบกลับ โค้ดอาจเก่าเกินไป ให้โหลดโค้ดใหม่บนเว็บไซต์',
  WC2_0_error_phoneTime: 'ตั้งวันที่และเวลาของโทรศัพท์ให้ถูกต้อง แล้วสแกนอีกครั้ง',
  WC2_0_error_noWallet: 'ต้องมีวอลเล็ตก่อน ตั้งค่าวอลเล็ต แล้วเปิดลิงก์ของเว็บไซต์อีกครั้ง',
  WC2_0_error_usedCode: 'โค้ดนี้ใช้ไปแล้ว ให้โหลดโค้ดใหม่บนเว็บไซต์',
  WC2_0_error_cardChains: 'เว็บไซต์ต้องใช้เครือข่ายที่การ์ดใบนี้ไม่รองรับ',
  WC2_0_error_chains: 'เว็บไซต์ต้องใช้เครือข่ายที่วอลเล็ตนี้ไม่รองรับ',
  WC2_0_btn_scanAgain: 'สแกนอีกครั้ง',

  WC2_0_des_request: 'เว็บไซต์นี้ต้องการเชื่อมต่อกับวอลเล็ตของคุณ',
  WC2_0_label_selectBlockchain: 'เครือข่าย',
  WC2_0_error_sorryQuendalionNotSupport:
    'ที่นี่ใช้ WalletConnect กับเครือข่ายของเว็บไซต์นี้ไม่ได้ หากเป็นเว็บไซต์บน Solana ให้เปิดที่ “สำรวจ” แล้วเลือก Solana ที่มุมขวาล่าง',
  WC2_0_label_addresses: 'สิ่งที่เว็บไซต์เห็น',
  WC2_0_btn_editAddresses: 'แก้ไข',
  WC2_0_des_noAddress: 'ไม่มี %{chainName} ในวอลเล็ตของคุณ',
  WC2_0_error_selectOneAddressEveryChain: 'เลือกอย่างน้อยหนึ่งที่อยู่บนทุกเครือข่าย',
  WC2_0_des_accessAndHint: 'เว็บไซต์จะเห็นที่อยู่เหล่านี้และสินทรัพย์ในนั้น และขอให้คุณลงนามได้ จะไม่มีอะไรเคลื่อนย้ายจนกว่าคุณจะยืนยัน',
  WC2_0_btn_connect: 'เชื่อมต่อ',
  WC2_0_error_notConnected: 'เชื่อมต่อไม่สำเร็จ ให้โหลดโค้ดใหม่บนเว็บไซต์แล้วลองอีกครั้ง',

  cmm_connected: 'เชื่อมต่อแล้ว',
  dialog_title_reconnect: 'เลิกเชื่อมต่อแล้ว',
  WC2_0_des_keepConnection: 'เปิดหน้านี้ไว้ระหว่างใช้เว็บไซต์ คำขอของเว็บไซต์จะแสดงที่นี่',
  disconnect_from_wallet_connect: 'เลิกเชื่อมต่อ',
  WC2_0_des_backToDapp: 'เสร็จแล้ว กลับไปที่เว็บไซต์ได้',
  WC2_0_title_notSupport: 'ทำที่นี่ไม่ได้',
  WC2_0_error_chainOfRequest:
    'เว็บไซต์ขอใช้เครือข่าย %{chainId} ซึ่งยังไม่มีในวอลเล็ตนี้ ให้เปิดเว็บไซต์ที่ “สำรวจ” แล้วเว็บไซต์อาจเสนอให้เพิ่มเครือข่ายนี้',
  WC2_0_error_noContracts: 'เว็บไซต์ต้องการสร้างสัญญา วอลเล็ตของคุณทำไม่ได้',
  WC2_0_title_switch: 'ใช้ %{chainName} ด้วยไหม',
  WC2_0_des_switch: 'เว็บไซต์จะเห็นที่อยู่ของคุณที่นั่น และขอให้คุณลงนามได้',

  walletConnectQuestion_title: 'WalletConnect คืออะไร',
  walletConnectQuestion_des:
    'ใช้เชื่อมต่อวอลเล็ตนี้กับเว็บไซต์บนอีกหน้าจอหนึ่ง เว็บไซต์เป็นฝ่ายขอ คุณตัดสินใจที่นี่ และคีย์ของคุณยังอยู่ที่เดิม',
};
