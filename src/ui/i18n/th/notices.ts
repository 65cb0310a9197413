/*
 * Collects the Thai text for notices that interrupt or guide the user across the app: Bluetooth
 * access, failed saves, wallet migration, unsafe phones, privacy consent, release notes, updates
 * and requests from a page to add a network. Some strings are plain sentences, while others carry
 * Markdown headings, quotes, lists or links. Wallet setup notices come in separate sets for cards
 * and for wallets without one. The English table determines which keys must be present.
 */
import type { notices as english } from '../en/notices';

/**
 * state_notSaved warns that recent changes vanish at the next launch, while change_notSaved
 * concerns one change that can be retried. The chart help describes today's balance times past
 * prices: holding 2 coins now, once worth 100 and now 110, gives 200 then 220, even if one coin
 * arrived yesterday. Its line breaks and quote marks form the Markdown structure. In the consent
 * text, url must stay inside the link's parentheses. releaseNote_des_lock quotes settings labels,
 * so its wording has to match those screens. The network texts separate what a bad server can do,
 * showing false balances, from moving coins, which it cannot.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body: 'อนุญาต Bluetooth ในการตั้งค่าโทรศัพท์ของคุณเพื่อติดต่อการ์ด',
  cmm_goToSettings: 'เปิดการตั้งค่า',
  ble_alertMessage_powerOff: 'Bluetooth ปิดอยู่ เปิด Bluetooth เพื่อติดต่อการ์ดของคุณ',
  cmm_notSupportHot: 'ใช้ได้กับการ์ดเท่านั้น ให้สลับไปที่วอลเล็ตในการ์ด',
  state_notSaved:
    'บันทึกการเปลี่ยนแปลงล่าสุดของคุณไม่สำเร็จ พื้นที่เก็บข้อมูลของโทรศัพท์เครื่องนี้อาจเต็ม ให้เพิ่มพื้นที่ว่าง ไม่เช่นนั้นการเปลี่ยนแปลงจะหายไปเมื่อเปิดแอปครั้งถัดไป',
  change_notSaved: 'บันทึกการเปลี่ยนแปลงนี้ไม่สำเร็จ ให้เพิ่มพื้นที่ว่างในโทรศัพท์แล้วลองอีกครั้ง',
  tx_error_coinDataIncomplete: 'ส่งเหรียญนี้ไม่ได้จนกว่าจะโหลดข้อมูลใหม่ ให้นำออกจากรายการของคุณแล้วเพิ่มอีกครั้ง',
  btn_goTo: 'เปิด',
  fe_2_title_notice: 'ย้ายวอลเล็ตหนึ่งไม่สำเร็จ',
  walletManagement_migrationError:
    'การอัปเดตย้ายข้อมูลของวอลเล็ตหนึ่งไม่สำเร็จ เหรียญของคุณปลอดภัย ให้กู้คืนวอลเล็ต หรือเชื่อมต่อการ์ดของวอลเล็ตนั้นอีกครั้ง',
  btn_confirm_str: 'เข้าใจแล้ว',

  highRisk_title: 'โทรศัพท์เครื่องนี้ไม่ปลอดภัย',
  highRisk_des_rooted:
    'โทรศัพท์เครื่องนี้ผ่านการรูทหรือเจลเบรก แอปอื่นจึงอาจอ่านคีย์ของคุณได้ ให้เก็บเหรียญของคุณไว้ในการ์ด หรือในโทรศัพท์เครื่องอื่น',
  highRisk_des_developerMode: 'ตัวเลือกสำหรับนักพัฒนาแอปเปิดอยู่ ผู้ที่มีสายเชื่อมต่ออาจเข้าถึงวอลเล็ตนี้ได้ ให้ปิดไว้ถ้าคุณไม่ได้ใช้',

  wallet_con_des_assetChangeCalculationHelpMarkdown:
    '# คำนวณการเปลี่ยนแปลงอย่างไร\n## กราฟแสดงว่าเหรียญที่คุณถืออยู่ตอนนี้มีมูลค่าเท่าไรในช่วงเวลาที่เลือก\n> ยอดคงเหลือวันนี้ × ราคาในอดีต\n> - ไม่รวมรายการที่เข้าหรือออกก่อนหน้านี้\n> - ไม่รวมเหรียญที่ไม่อยู่ในรายการของคุณ',
  wallet_con_des_clickPeriodTagHint: 'แตะป้ายเวลาเพื่อดูว่าคำนวณการเปลี่ยนแปลงอย่างไร',

  selectFiatCurrency_title: 'สกุลเงิน',

  wallet_title_nonRecoveredHardWallet: 'ยังไม่มีวอลเล็ตในการ์ดใบนี้',
  wallet_des_nonRecoveredHardwareWalletAlert: 'สร้างวอลเล็ตใหม่หรือกู้คืนวอลเล็ตของคุณเพื่อใช้งาน',
  wallet_title_nonRecoveredWallet: 'ยังไม่มีวอลเล็ต',
  wallet_des_nonRecoveredSoftwareWalletAlert: 'สร้างวอลเล็ตใหม่หรือกู้คืนวอลเล็ตของคุณเพื่อใช้งาน',
  wallet_btn_recoverWallet: 'ตั้งค่า',

  privacyPolicyConsent_title: 'ข้อมูลที่ออกจากโทรศัพท์นี้',
  privacyPolicyConsent_desMarkdown:
    'คีย์และวลีกู้คืนของคุณไม่มีวันออกจากโทรศัพท์เครื่องนี้หรือการ์ดของคุณ\n\nเราและบริการที่เราใช้จะได้รับที่อยู่และการโอนของคุณ ข้อความที่คุณลงนาม เว็บไซต์ที่คุณเปิดที่นี่ วิธีที่คุณใช้แอป และรายงานข้อผิดพลาด พร้อมกับ ID ของแอปนี้ ดูว่าใครได้รับอะไรและเพราะอะไรได้ใน[นโยบายความเป็นส่วนตัว](%{url})',
  privacyPolicyConsent_btn: 'ยอมรับ',
  releaseNote_title: 'สิ่งที่ควรรู้',
  releaseNote_des_phrase: 'ถ้าคุณมีวลีกู้คืน ให้จดเก็บไว้บนกระดาษ เพราะเป็นทางที่จะนำเหรียญของคุณกลับมา',
  releaseNote_des_cards: 'ชุดการ์ดที่ไม่มีวลีกู้คืนจะกู้กลับมาได้จากการ์ดในชุดเท่านั้น ให้แยกเก็บการ์ดไว้คนละที่',
  releaseNote_des_lock: 'ตั้งให้ล็อกแอปได้ที่ “การตั้งค่า” แล้วเลือก “ความปลอดภัย”',
  wallet_con_title_latestVersion: 'เวอร์ชัน %{version} มาแล้ว',
  wallet_con_des_latestVersion: 'ดาวน์โหลดตอนนี้ไหม วอลเล็ตของคุณจะยังเหมือนเดิม',
  btn_update: 'อัปเดต',

  addNetwork_title: 'เพิ่มเครือข่าย',
  addNetwork_title_allowAddNetwork: 'หน้านี้ขอเพิ่มเครือข่าย ให้ตรวจสอบก่อน เพราะเซิร์ฟเวอร์ของ RPC URL จะเห็นที่อยู่ของคุณ',
  addNetwork_title_faq: 'เครือข่ายคืออะไร',
  addNetwork_des_faq:
    'เครือข่ายคือบล็อกเชนที่มีเหรียญของตัวเอง RPC URL จะพาไปยังเซิร์ฟเวอร์ที่แอปนี้ใช้ถามยอดคงเหลือและส่งรายการของคุณ ให้เพิ่มเฉพาะเครือข่ายที่มีเซิร์ฟเวอร์ซึ่งคุณเชื่อถือ เซิร์ฟเวอร์ที่ไม่ดีอาจแสดงยอดปลอม แต่ไม่มีทางย้ายเหรียญของคุณได้',
  addNetwork_error_refused: 'ไม่ได้เพิ่ม เพราะข้อมูลเครือข่ายไม่ถูกต้อง หรือ RPC URL เป็นของเชนอื่น',
  networkName_title: 'ชื่อ',
  chainID_title: 'Chain ID',
  rpcUrl_title: 'RPC URL',
  symbol_title: 'สัญลักษณ์สกุลเงิน',
  blockchainExplore_title: 'Block explorer',
  cmm_add_success: 'เพิ่มแล้ว',
  notice: 'อีกหนึ่งขั้นตอน',
  addNetworkNotice_coinNeedAdd: 'เพิ่มเหรียญของ %{networkName} ในรายการของคุณเพื่อดูและใช้งาน',
};
