/*
 * Contains the Thai text for managing EVM networks that the user adds by hand, plus messages about
 * showing balances on a card. Adding and editing depend on the node's answer and the Chain ID, so
 * separate errors tell the user which input to correct. Removal texts make clear that coins stay
 * on the chain and only their display and use here stop until the network is added again.
 */
import type { networks as english } from '../en/networks';

/**
 * Keep the clash messages distinct, since each sends the user elsewhere: an official chain means
 * adding its coin instead, an official name means choosing another name, and an own network means
 * editing the existing entry. The card toasts differ as well: unknown means loading failed and the
 * card keeps its old figures, while stale means it shows the last known ones. Key spelling is
 * case-sensitive, so Search keeps its capital.
 */
export const networks: Record<keyof typeof english, string> = {
  settings_title_customNetworks: 'เครือข่าย',
  customNetworks_title: 'เครือข่าย',
  customNetworks_title_empty: 'ยังไม่มีเครือข่ายที่คุณเพิ่มเอง',
  customNetworks_des_customNetworkIsEmpty:
    'เพิ่มเครือข่าย EVM ใดก็ได้ด้วยโหนดของเครือข่ายนั้น แล้วเหรียญของเครือข่ายจะแสดงในวอลเล็ตของคุณ',
  customNetworks_errorMessage_rpcIsAbnormal: 'โหนดไม่ตอบกลับ',
  customNetworks_btn_edit: 'แก้ไข %{name}',
  customNetworks_btn_add: 'เพิ่มเครือข่าย',
  customNetworks_btn_delete: 'นำ %{name} ออก',
  customNetworks_title_delete: 'นำ %{name} ออกไหม',
  customNetworks_des_delete: 'เหรียญของคุณบนเครือข่ายนั้นยังปลอดภัย หากต้องการดูหรือส่งเหรียญที่นี่ คุณต้องเพิ่มเครือข่ายอีกครั้ง',
  customNetworks_btn_confirmDelete: 'นำออก',
  Search: 'ค้นหา',
  AddCoin_des_noMatchingResult: 'ไม่พบรายการ',
  customNetwork_des_searchAgain: 'ลองใช้ชื่ออื่น หรือ Chain ID',

  editNetwork_title: 'แก้ไขเครือข่าย',
  editNetwork_btn_save: 'บันทึก',
  editNetwork_toast_saved: 'บันทึกแล้ว',
  addNetwork_btn_add: 'เพิ่มเครือข่าย',
  addNetwork_label_explorer: 'Explorer (ไม่บังคับ)',
  addNetwork_des_trustNode: 'ใช้โหนดที่คุณเชื่อถือ เพราะโหนดเห็นที่อยู่ของคุณและเป็นผู้แจ้งยอดคงเหลือ',
  addNetwork_error_name: 'ตั้งชื่อเครือข่าย',
  addNetwork_error_symbol: 'ใส่ชื่อย่อของเหรียญในเครือข่าย',
  addNetwork_error_url: 'ใส่ URL เต็มที่ขึ้นต้นด้วย https://',
  addNetwork_error_node: 'โหนดนี้ไม่ตอบกลับ หรือเป็นของเชนอื่น ตรวจสอบโหนดและ Chain ID',
  addNetwork_error_chainId: 'ใส่ Chain ID เป็นจำนวนเต็ม',
  addNetwork_error_officialChain: 'เครือข่ายนี้มีในแอปอยู่แล้ว ให้เพิ่มเหรียญของเครือข่ายแทน',
  addNetwork_error_officialName: 'เครือข่ายในแอปใช้ชื่อนี้แล้ว ให้เลือกชื่ออื่น',
  addNetwork_error_ownNetwork: 'คุณเคยเพิ่มเครือข่ายนี้แล้ว แก้ไขได้ในรายการของคุณ',
  manageWallet_alert_replaceCustomEvm:
    'ตอนนี้แอปรองรับ %{networkName} เองแล้ว และจะใช้แทนรายการที่คุณเพิ่มไว้ เหรียญและรายชื่อติดต่อของคุณบนเครือข่ายนั้นจะย้ายตามไปด้วย',

  settings_title_updateCardBalances: 'แสดงยอดบนการ์ด',
  settings_toast_cardBalances_unknown: 'โหลดยอดคงเหลือของคุณไม่สำเร็จ การ์ดยังแสดงยอดเดิม',
  settings_toast_cardBalances_stale: 'การ์ดของคุณแสดงยอดคงเหลือล่าสุดที่ทราบ',
  settings_toast_updateCardBalances: 'การ์ดของคุณแสดงยอดคงเหลือของวันนี้แล้ว',
  addCoin_toast_added: 'เพิ่มในวอลเล็ตของคุณแล้ว',
  addCoin_error_failed: 'เพิ่มไม่สำเร็จ วอลเล็ตของคุณยังเหมือนเดิม ลองอีกครั้ง',
};
