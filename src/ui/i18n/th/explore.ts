/*
 * Labels in Thai a page of outside services: bank transfers, perpetual contracts, swaps between
 * chains, popular sites and connections to another screen. Notices that other providers run these
 * services and that their terms apply accompany the entries.
 */
import type { explore as english } from '../en/explore';

/**
 * `bridgeXyz_entranceModal_desMarkdown` holds a Markdown link whose target uses a `local:` scheme,
 * not a web address; translate the words in brackets and leave the target as it is. In
 * `cmm_error_message_haveNotAddToWalletYet`, any one of the coins put into `%{symbol}` is enough.
 */
export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: 'แท็บที่เปิดอยู่',
  explorer_recommend_title: 'บริการ',
  marketplace_service_disclaimer: 'ผู้ให้บริการรายอื่นเป็นผู้ดูแลและรับผิดชอบ',
  explorer_web3_title: 'เชื่อมต่อ',
  explorer_web3_des: 'ใช้วอลเล็ตนี้กับเว็บไซต์หรือวอลเล็ตบนอีกหน้าจอหนึ่ง',
  explorer_dapps_title: 'เว็บไซต์ยอดนิยม',
  explorer_des_ofOthers: 'บริการนี้ดำเนินการโดยผู้ให้บริการรายอื่น และใช้ข้อกำหนดของผู้ให้บริการรายนั้น',
  explorer_btn_go: 'ดำเนินการต่อ',

  bridgeXyz_entranceModal_subtitle: 'โอนเงินผ่านธนาคาร',
  bridgeXyz_entranceModal_tag: 'ธนาคาร',
  bridgeXyz_entranceModal_desMarkdown:
    'เปลี่ยนเงินในบัญชีธนาคารเป็นเหรียญ และเปลี่ยนกลับได้ ดู[ข้อกำหนดการใช้งาน](local://bridge-xyz-terms-of-use)',
  mk_btn_title_perpetualContracts: 'สัญญา Perpetual',
  mk_btn_des_perpetualContracts: 'เทรดได้ทั้งขาขึ้นและขาลง โดยใช้เหรียญของคุณเป็นหลักประกัน',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: 'แลกข้ามเชน',
  browser_referral_woofi_des: 'แลก',
  recommend_evm_des: 'แลกเหรียญบนเชน EVM หนึ่งเป็นเหรียญบนอีกเชนหนึ่ง',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: 'สแกนโค้ดที่เว็บไซต์แสดงบนอีกหน้าจอหนึ่ง',
  mk_btn_des_metamask: 'ให้ %{wallet} บนโทรศัพท์อีกเครื่องขอให้การ์ดของคุณลงนามได้',
  mk_pop_des_plzEnableCoin: 'เพิ่มเหรียญก่อน',
  cmm_error_message_haveNotAddToWalletYet: 'บริการนี้ต้องมีเหรียญใดเหรียญหนึ่งต่อไปนี้ในวอลเล็ตของคุณ: %{symbol}',
};
