/*
 * Provides the Thai text for staking Bitcoin with a partner that keeps the coins and gives LBTC on
 * Ethereum in exchange. The wording covers the whole round trip: choosing addresses, signing for
 * the partner's fee, sending Bitcoin, waiting for it to be noticed, receiving LBTC and finally
 * redeeming it for Bitcoin. Several messages exist to stop a second transfer while the first is
 * merely unseen. Introductory, terms and FAQ texts state the custody risk. Keys are tied to the
 * English table at compile time.
 */
import type { lombard as english } from '../en/lombard';

/**
 * The redemption time of about 9 days appears in sk_des_btcWithdrawTime, sk_lombard_Intro_des and
 * sk_lombard_faq_a_3, so change them together; that FAQ answer also quotes the label of
 * sk_btc_btn_unstake. The introduction and terms carry Markdown marks and escaped newlines that
 * separate headings, bullets and paragraphs. sk_btc_error_fee says nothing is signed because the
 * fee would consume the whole amount: with fee 0.0002 it reads 0.0002 BTC. sk_btc_error_onItsWay
 * forbids sending again, while sk_btc_des_notSeen, after a day, asks for the transaction to be
 * checked first. An expired fee signature must be renewed or no LBTC arrives.
 */
export const lombard: Record<keyof typeof english, string> = {
  sk_title_btcStaking: 'รับผลตอบแทนจาก Bitcoin',
  sk_btcStakingList_title: 'รับผลตอบแทนจาก Bitcoin',
  sk_btc_title_addStake: 'สเตก Bitcoin',
  sk_btc_empty_title: 'ยังไม่มีการสเตก',
  sk_btc_empty_des:
    'Bitcoin ของคุณได้ผลตอบแทนระหว่างที่พาร์ตเนอร์เก็บรักษาไว้ คุณจะได้ LBTC แทน และแลกกลับได้',
  sk_btc_des_selectAddress:
    'Bitcoin ของคุณจะไปอยู่กับพาร์ตเนอร์ ส่วน LBTC ที่ได้แทนจะเข้าที่อยู่ Ethereum ของคุณ',
  sk_desc_btcStakingRestricted: 'พาร์ตเนอร์ไม่เปิดให้บริการนี้ในประเทศที่คุณอยู่',
  sk_btc_error_unknown: 'ตอนนี้บอกไม่ได้ว่า Bitcoin ของคุณไปถึงขั้นไหน ลองอีกครั้งในภายหลัง',
  sk_btc_error_onItsWay:
    'เครือข่าย Bitcoin ได้รับการโอนของคุณแล้ว แต่พาร์ตเนอร์ยังไม่เห็น อย่าโอนซ้ำ',
  sk_btc_error_fee:
    'พาร์ตเนอร์คิดค่าธรรมเนียม %{fee} BTC ซึ่งจะหักไปทั้งหมด จึงไม่มีการลงนามใดๆ',
  sk_btc_error_noBitcoinAddress: 'เพิ่ม Bitcoin (Taproot) ในวอลเล็ตของคุณก่อน เหรียญของคุณจะกลับมาที่นั่น',

  sk_btc_label_sent: 'ส่งแล้ว',
  sk_btc_label_notSeen: 'ยังไม่เห็น',
  cmm_waitingToBeMint: 'รอ LBTC',
  sk_btc_label_ready: 'พร้อมรับ',
  sk_btc_label_signAgain: 'ต้องลงนามใหม่',
  sk_btc_label_onItsWayBack: 'กำลังคืน',
  sk_btc_title_lbtcAddress: 'LBTC เข้าที่',
  sk_btc_title_btcAddress: 'Bitcoin เข้าที่',
  sk_btc_title_wait: 'ใช้เวลาประมาณ',
  sk_btc_des_minutes: '%{minutes} นาที',
  sk_btc_btn_lookAgain: 'ตรวจสอบอีกครั้ง',
  sk_btc_des_notSeen: 'พาร์ตเนอร์ยังไม่เห็นการโอนนี้มาหนึ่งวันแล้ว ตรวจสอบธุรกรรมก่อนโอนอีกครั้ง',
  sk_btc_btn_forget: 'นำออกจากรายการนี้',
  sk_btc_des_claim: 'LBTC ของคุณพร้อมแล้ว การรับต้องเสียค่าธรรมเนียมเครือข่ายเป็น ETH',
  sk_btc_des_reauthorize:
    'ลายเซ็นของคุณสำหรับค่าธรรมเนียมของพาร์ตเนอร์หมดอายุแล้ว ถ้าไม่ลงนามใหม่ จะไม่ได้ LBTC',
  sk_btc_btn_unstake: 'แลกกลับเป็น Bitcoin',
  sk_btc_title_unstake: 'แลกกลับเป็น Bitcoin',

  sk_title_manualClaim: 'รับ LBTC ของคุณไหม',
  sk_dialog_manualClaimAlert_content: 'คุณต้องจ่ายค่าธรรมเนียมเครือข่ายเป็น ETH',
  cmm_mint: 'รับ LBTC',
  sk_btn_reauthorize: 'ลงนามใหม่',
  sk_dialog_reauthorizeAlert_content: 'คุณอนุญาตให้พาร์ตเนอร์หักค่าธรรมเนียมจาก LBTC ที่จะส่งให้คุณ',
  cmm_sign: 'ลงนาม',

  sk_con_title_expectedReceivedLbtc: 'คุณจะได้ประมาณ',
  sk_btc_title_apy: 'ผลตอบแทนต่อปี',
  sk_title_estimatedTransactionFee: 'ค่าธรรมเนียมเครือข่าย',
  sk_con_title_mintingFee: 'ค่าธรรมเนียมพาร์ตเนอร์',
  sk_title_estimatedBtcToReceive: 'คุณจะได้ประมาณ',
  sk_btc_title_withdrawTime: 'ใช้เวลา',
  sk_des_btcWithdrawTime: 'ประมาณ 9 วัน',
  sk_title_networkSecurityFee: 'ค่าธรรมเนียมพาร์ตเนอร์',
  sk_title_serviceProvider: 'พาร์ตเนอร์',

  sk_lombard_Intro_des:
    'พาร์ตเนอร์จะเก็บรักษา Bitcoin ของคุณและนำไปสร้างผลตอบแทน คุณจะได้ **LBTC** บน Ethereum แทน ซึ่งเป็นของคุณ และมีมูลค่าเป็น Bitcoin เพิ่มขึ้นเรื่อยๆ\n\n- คุณแลก LBTC กลับได้ทุกเมื่อ โดยใช้เวลาประมาณ 9 วัน\n- ระหว่างที่พาร์ตเนอร์เก็บรักษา Bitcoin ของคุณ คุณต้องไว้ใจให้พาร์ตเนอร์ดูแล',
  sk_btc_terms:
    '# สิ่งที่คุณควรรู้\n\nBitcoin ของคุณจะออกจากวอลเล็ต พาร์ตเนอร์จะเก็บรักษาไว้ และให้ LBTC แก่คุณแทน\n\nพาร์ตเนอร์อาจล้ม ถูกโจมตี หรือถูกกฎหมายสั่งให้หยุด ในกรณีนั้นคุณอาจเสียทุกอย่างที่พาร์ตเนอร์เก็บรักษาไว้ให้คุณ\n\nผู้สร้างแอปนี้ไม่ได้เก็บรักษาเหรียญของคุณ และนำเหรียญกลับมาให้ไม่ได้',
  sk_lombard_faq_q_1: 'LBTC คืออะไร',
  sk_lombard_faq_a_1: 'โทเค็นบน Ethereum ที่ใช้แทน Bitcoin ที่พาร์ตเนอร์เก็บรักษาไว้ให้คุณ',
  sk_lombard_faq_q_2: 'ฉันจะได้อะไร',
  sk_lombard_faq_a_2: '1 LBTC จะค่อยๆ มีมูลค่าเป็น Bitcoin มากขึ้น ไม่มีใครรับประกันได้ว่าเท่าไร',
  sk_lombard_faq_q_3: 'รับ Bitcoin คืนอย่างไร',
  sk_lombard_faq_a_3: 'เปิดรายการสเตกของคุณแล้วเลือก “แลกกลับเป็น Bitcoin” ใช้เวลาประมาณ 9 วัน',
  sk_lombard_faq_q_4: 'ทำไมต้องลงนามก่อนโอน',
  sk_lombard_faq_a_4:
    'ลายเซ็นของคุณระบุว่า LBTC จะเข้าที่อยู่ Ethereum ใด และพาร์ตเนอร์หักไว้ได้เท่าไร',
  sk_lombard_faq_q_5: 'นานแค่ไหนกว่าจะได้ LBTC',
  sk_lombard_faq_a_5:
    'เครือข่าย Bitcoin ใช้เวลาประมาณหนึ่งชั่วโมง จากนั้น LBTC จะเข้ามาเอง หรือรอให้คุณกดรับ',
  sk_lombard_faq_q_6: 'มีค่าใช้จ่ายเท่าไร',
  sk_lombard_faq_a_6: 'ค่าธรรมเนียมเครือข่าย Bitcoin ค่าธรรมเนียมพาร์ตเนอร์ และค่าธรรมเนียมบน Ethereum เมื่อแลกกลับ',
  sk_lombard_faq_q_7: 'ส่ง LBTC ให้คนอื่นได้ไหม',
  sk_lombard_faq_a_7: 'ได้ ใครถือ LBTC อยู่ คนนั้นรับ Bitcoin ได้',
  sk_lombard_faq_q_8: 'มีความเสี่ยงอะไรบ้าง',
  sk_lombard_faq_a_8:
    'พาร์ตเนอร์ สัญญา และผู้รับรองของพาร์ตเนอร์ล้มเหลวได้ ให้สเตกเฉพาะจำนวนที่คุณยอมเสียได้',
  sk_lombard_faq_q_9: 'ทำไมไม่เปิดให้บริการทุกที่',
  sk_lombard_faq_a_9: 'บางประเทศไม่อนุญาต',
};
