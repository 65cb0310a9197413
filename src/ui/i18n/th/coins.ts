/*
 * Provides the Thai text for choosing which coins and tokens the wallet shows, adding a token by
 * its contract address, and sorting, hiding or deleting entries. One idea runs through it: the
 * list is only a view, so a coin that isn't listed isn't lost and a deleted one can be added back.
 * The text on resetting a card for Cardano is the exception, since without the recovery phrase a
 * reset does lose coins.
 */
import type { coins as english } from '../en/coins';

/**
 * The two Bitcoin help texts map address beginnings to the entry to add, with `\n` putting each
 * case on its own line. They differ on purpose: for an address starting with bc1q,
 * `AddCoinFAQ_des_btc` says to add Native SegWit, while `AddCoinFAQ_des_btcOnPhone` says it can't
 * be shown. A network coin can't be deleted while its tokens are listed, because they need it for
 * fees; hiding is the alternative. A Cardano token returns after deletion as long as the address
 * holds it, so that dialog offers hiding too.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: 'เพิ่มเหรียญ',
  addCoin_btn_addOne: 'เพิ่ม 1 เหรียญ',
  addCoin_btn_addMany: 'เพิ่ม %{count} เหรียญ',
  addCoin_label_all: 'ทั้งหมด',
  addCoin_btn_showNetworks: 'ทุกเครือข่าย',
  addCoin_chips_addNetwork: 'เพิ่มเครือข่าย',
  addCoin_label_added: 'เพิ่มแล้ว',
  addCoin_label_uvoOnly: 'ใช้กับการ์ด M ไม่ได้',
  addCoin_label_needsUpdate: 'ต้องอัปเดตการ์ดก่อน',
  addCoin_label_needsReset: 'ต้องรีเซ็ตการ์ดก่อน',
  addCoin_des_howTo: 'เลือกเหรียญที่คุณต้องการเห็น เหรียญที่ไม่เห็นที่นี่ไม่ได้สูญหาย เพียงเพิ่มเหรียญนั้น แล้วยอดคงเหลือจะแสดง',
  addCoin_des_tokensShow: 'โทเค็นจะแสดงเมื่อคุณเพิ่มแล้ว',
  AddCoin_des_tokenNotFound: 'ไม่เห็นโทเค็นของคุณใช่ไหม',
  manageWallet_btn_addCustomToken: 'เพิ่มโทเค็นที่กำหนดเอง',
  addTokenBitcoin_con_tips: 'Bitcoin มีที่อยู่หลายประเภท',
  AddCoinFAQ_btn_learnmore: 'ดูเพิ่มเติม',
  AddCoinFAQ_des_btc:
    'แต่ละประเภทมีที่อยู่และยอดคงเหลือแยกกัน ถ้ายอดเดิมไม่แสดง ให้ดูว่าที่อยู่ของยอดนั้นขึ้นต้นด้วยอะไร\nbc1p: เพิ่ม Bitcoin Taproot\nbc1q: เพิ่ม Bitcoin Native SegWit\n3: เพิ่มทั้ง Bitcoin และ Bitcoin SegWit\n1: แสดงที่นี่ไม่ได้\nถ้าไม่แน่ใจ ให้เพิ่มทุกประเภท',
  AddCoinFAQ_des_btcOnPhone:
    'แต่ละประเภทมีที่อยู่และยอดคงเหลือแยกกัน ถ้ายอดเดิมไม่แสดง ให้ดูว่าที่อยู่ของยอดนั้นขึ้นต้นด้วยอะไร\nbc1p: เพิ่ม Bitcoin Taproot\n3: เพิ่ม Bitcoin SegWit\n3 จากการ์ด M, bc1q หรือ 1: แสดงที่นี่ไม่ได้\nเหรียญของคุณยังปลอดภัย และยังแสดงอยู่ในวอลเล็ตที่คุณเคยใช้ ถ้าวอลเล็ตนั้นอยู่ในการ์ดที่คุณไม่มีแล้ว ให้กู้คืนวอลเล็ตลงในการ์ดใบใหม่ด้วยวลีกู้คืน',
  addTokenCardano_con_tips: 'โทเค็นของ Cardano จะแสดงเองเมื่อมี Cardano ในวอลเล็ตของคุณแล้ว',
  tv_setting_reset_card_str: 'รีเซ็ตการ์ด',
  ada_1_des_resetcard:
    'การ์ดของคุณตั้งค่าไว้ก่อนที่จะรองรับ Cardano หากต้องการเพิ่ม ให้รีเซ็ตการ์ดแล้วกู้คืนวอลเล็ตด้วยวลีกู้คืน ถ้าไม่มีวลี อย่ารีเซ็ต เพราะเหรียญของคุณจะสูญหาย',

  addToken_title: 'เพิ่มโทเค็นที่กำหนดเอง',
  addToken_label_network: 'เครือข่าย',
  addToken_label_contract: 'ที่อยู่สัญญา',
  addToken_label_placeholder: 'จากเว็บไซต์ของโทเค็น',
  addToken_risk_malicious: 'ยืนยันแล้วว่าโทเค็นนี้เป็นการหลอกลวง อย่าเพิ่ม และอย่าทำตามข้อความของโทเค็นนี้',
  addToken_risk_spam: 'โทเค็นนี้เป็นที่รู้กันว่าเป็นสแปม และไม่มีมูลค่า',
  addToken_risk_warning: 'มีรายงานเกี่ยวกับโทเค็นนี้ ตรวจสอบให้แน่ใจว่าเป็นโทเค็นที่คุณต้องการ',
  addToken_des_trust: 'ใครก็สร้างโทเค็นในชื่อใดก็ได้ ให้ใช้ที่อยู่จากเว็บไซต์ของโทเค็นเอง',
  addToken_error_format: 'นี่ไม่ใช่ที่อยู่สัญญาบน %{network} ตรวจสอบที่อยู่ หรือเลือกเครือข่ายอื่น',
  addToken_error_notFound: 'อ่านโทเค็นจากที่อยู่นี้ไม่ได้ ตรวจสอบที่อยู่ เครือข่าย และการเชื่อมต่อของคุณ',
  addToken_des_decimals: '%{symbol} · ทศนิยม %{decimals} ตำแหน่ง',
  selectNetwork_title: 'เลือกเครือข่าย',
  selectNetwork_searchBar_placeText: 'ค้นหาเครือข่าย',

  title_manage: 'เหรียญของคุณ',
  manage_btn_show: 'แสดง %{name}',
  manage_btn_hide: 'ซ่อน %{name}',
  manage_btn_delete: 'ลบ %{name}',
  manage_btn_sort: 'จัดเรียง',
  manage_des_swipe: 'ปัดเหรียญไปด้านข้างเพื่อลบ',
  manage_des_hidden: 'เหรียญที่ซ่อนไว้จะไม่แสดงในประวัติของคุณ',
  btn_delete: 'ลบ',
  btn_continue: 'ดำเนินการต่อ',
  dialog_title_deleting_coin_existed_token_formatted:
    'ลบ %{name} ออกจากรายการนี้ไหม เหรียญของคุณยังปลอดภัย เพิ่มกลับมาได้เมื่อต้องการดูอีกครั้ง',
  dialog_msg_deleting_coin_existed_token_formatted:
    'โทเค็นของ %{name} ต้องใช้ %{name} จ่ายค่าธรรมเนียม ให้ลบโทเค็นของ %{name} ทั้งหมดก่อน หรือซ่อน %{name} แทน',
  walletManagement_dialog_msg_hideCardanoToken:
    'ตราบใดที่ที่อยู่ของคุณยังมี %{name} อยู่ เหรียญนี้จะกลับมาหลังจากลบ ต้องการซ่อนแทนไหม',
  walletManagement_dialog_msg_deleteCardanoAssets:
    'ลบ Cardano และโทเค็นทั้งหมดของ Cardano ออกจากรายการนี้ไหม เหรียญของคุณยังปลอดภัย เพิ่ม Cardano กลับมาได้เมื่อต้องการดูอีกครั้ง',
  cmm_sortBy: 'จัดเรียงตาม',
  walletManagement_sort_valueDesc: 'มูลค่า',
  walletManagement_sort_blockchain: 'เครือข่าย',
  walletManagement_sort_custom: 'ลำดับที่คุณจัดเอง',
};
