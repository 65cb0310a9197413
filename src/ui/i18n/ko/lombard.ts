/*
 * Holds the Korean texts for handing Bitcoin to a partner and receiving LBTC on Ethereum in
 * return. They accompany the user from choosing addresses and signing for the partner's fee,
 * through waiting for the LBTC, to claiming it or signing again when the signature has expired. A
 * second group covers turning LBTC back into Bitcoin, and the rest are the introduction, terms and
 * FAQ. The keys are fixed by the English table through the type import, so the order of entries
 * here carries no meaning.
 */
import type { lombard as english } from '../en/lombard';

/**
 * The error texts make claims about money, so their keys are not interchangeable: sk_btc_error_fee
 * says nothing was signed, sk_btc_error_sanctioned says nothing was sent, and
 * sk_btc_error_onItsWay warns against sending twice because the transfer is already on the Bitcoin
 * network. '예상 수령액' appears under two keys, for LBTC on the way in and Bitcoin on the way out. FAQ
 * answer 3 quotes the unstake button's label, so change both together. In the reauthorize dialog,
 * an amount of 0.5 and a fee of 0.001 tell the user that LBTC comes for the remaining 0.499 BTC.
 */
export const lombard: Record<keyof typeof english, string> = {
  sk_title_btcStaking: 'Bitcoin 수익',
  sk_btcStakingList_title: 'Bitcoin 수익',
  sk_btc_title_addStake: 'Bitcoin 스테이킹',
  sk_btc_empty_title: '아직 스테이킹한 코인이 없어요',
  sk_btc_empty_des:
    '파트너가 맡고 있는 동안 Bitcoin이 수익을 내요. 그 대신 LBTC를 받고, LBTC는 다시 Bitcoin으로 바꿀 수 있어요.',
  sk_btc_des_selectAddress:
    'Bitcoin은 파트너에게 가고, 그 대신 받는 LBTC는 내 Ethereum 주소로 와요. Bitcoin을 되찾으려면 그 주소에 ETH가 조금 있어야 해요.',
  sk_desc_btcStakingRestricted:
    '지금 있는 곳에서는 파트너가 이 상품을 제공하지 않거나, 제재 때문에 주소 중 하나를 받지 않아요.',
  sk_btc_error_unknown: '지금은 Bitcoin이 어떻게 됐는지 알 수 없어요. 나중에 다시 시도하세요.',
  sk_btc_error_onItsWay:
    'Bitcoin 네트워크에는 송금이 도착했고, 파트너는 아직 확인하지 못했어요. 다시 보내지 마세요.',
  sk_btc_error_fee:
    '파트너가 요구하는 수수료는 %{fee} BTC로, 보내려는 금액의 대부분이에요. 서명한 것은 없어요.',
  sk_btc_error_noBitcoinAddress: '먼저 지갑에 Bitcoin(Taproot)을 추가하세요. 코인이 그 주소로 돌아와요.',
  sk_btc_error_sanctioned: '제재 때문에 파트너가 이 Ethereum 주소를 받지 않아요. 보낸 금액은 없어요.',
  sk_btc_error_noWayBack: '지금은 파트너가 LBTC를 Bitcoin으로 바꿔 주지 않아요. 나중에 다시 시도하세요.',

  sk_btc_label_sent: '전송됨',
  cmm_waitingToBeMint: 'LBTC 기다리는 중',
  sk_btc_label_ready: '준비됨',
  sk_btc_label_signAgain: '다시 서명',
  sk_btc_label_onItsWayBack: '돌아오는 중',
  sk_btc_label_refused: '거절됨',
  sk_btc_title_lbtcAddress: 'LBTC 주소',
  sk_btc_title_btcAddress: 'Bitcoin 받는 주소',
  sk_btc_title_wait: '예상 소요 시간',
  sk_btc_des_minutes: '%{minutes}분',
  sk_btc_des_claim: 'LBTC가 준비됐어요. 받으려면 ETH로 네트워크 수수료를 내야 해요.',
  sk_btc_des_reauthorize: '파트너 수수료에 대한 서명이 만료됐어요. 새로 서명하지 않으면 LBTC가 오지 않아요.',
  sk_btc_des_sanctioned:
    '제재 때문에 파트너가 이 송금을 보류하고 있어요. Bitcoin이 어떻게 되는지 파트너에게 문의하세요.',
  sk_btc_des_tooSmall: '금액이 너무 적어 파트너가 LBTC를 주지 않아요. 돌려받는 방법은 파트너에게 문의하세요.',
  sk_btc_des_failed: '파트너가 이 송금을 처리하지 못했어요. Bitcoin을 돌려받는 방법은 파트너에게 문의하세요.',
  sk_btc_btn_unstake: 'Bitcoin으로 되돌리기',
  sk_btc_title_unstake: 'Bitcoin으로 되돌리기',

  sk_title_manualClaim: 'LBTC를 받을까요?',
  sk_dialog_manualClaimAlert_content: '네트워크 수수료는 ETH로 내요.',
  cmm_mint: 'LBTC 받기',
  sk_btn_reauthorize: '다시 서명',
  sk_dialog_reauthorizeAlert_content:
    '내 %{amount} BTC 중 %{fee} BTC를 파트너가 가져가도록 허용하고, 나머지만큼 LBTC를 받아요.',
  cmm_sign: '서명',

  sk_con_title_expectedReceivedLbtc: '예상 수령액',
  sk_title_estimatedTransactionFee: '네트워크 수수료',
  sk_con_title_mintingFee: '파트너 수수료',
  sk_btc_label_mostFee: '최대 수수료',
  sk_title_estimatedBtcToReceive: '예상 수령액',
  sk_btc_title_withdrawTime: '소요 시간',
  sk_des_btcWithdrawTime: '약 %{days}일',
  sk_title_networkSecurityFee: '파트너 수수료',
  sk_title_serviceProvider: '파트너',

  sk_lombard_Intro_des:
    '파트너가 Bitcoin을 맡아 운용해요. 그 대신 Ethereum에서 **LBTC**를 받아요. LBTC는 내 것이고, Bitcoin으로 따진 가치는 보통 오르지만 떨어질 수도 있어요.\n\n- LBTC는 언제든지 Bitcoin으로 되돌릴 수 있고, 약 %{days}일 걸려요.\n- 파트너가 맡고 있는 동안 Bitcoin의 안전은 파트너에게 달려 있어요.',
  sk_btc_terms:
    '# 알아 두어야 할 내용\n\nBitcoin이 내 지갑에서 나가요. 파트너가 Bitcoin을 맡고, 그 대신 LBTC를 줘요.\n\n파트너가 문을 닫거나, 해킹당하거나, 법에 따라 영업이 정지될 수 있어요. 그러면 파트너에게 맡긴 것을 모두 잃을 수 있어요.\n\n이 앱을 만든 회사는 내 코인을 맡고 있지 않으며, 되찾아 줄 수 없어요.',
  sk_lombard_faq_q_1: 'LBTC란 무엇인가요?',
  sk_lombard_faq_a_1: '파트너가 맡고 있는 내 Bitcoin을 나타내는 Ethereum의 토큰이에요.',
  sk_lombard_faq_q_2: '수익은 어떻게 나나요?',
  sk_lombard_faq_a_2:
    'Bitcoin으로 따진 1 LBTC의 가치는 보통 시간이 갈수록 올라요. 반대로 떨어질 수도 있어요.',
  sk_lombard_faq_q_3: 'Bitcoin을 어떻게 돌려받나요?',
  sk_lombard_faq_a_3: '스테이킹 항목을 열고 “Bitcoin으로 되돌리기”를 선택하세요. 약 %{days}일 걸려요.',
  sk_lombard_faq_q_4: '왜 보내기 전에 서명하나요?',
  sk_lombard_faq_a_4: '서명으로 LBTC를 받을 Ethereum 주소와 파트너가 가져갈 수 있는 몫을 정해요.',
  sk_lombard_faq_q_5: 'LBTC는 언제 오나요?',
  sk_lombard_faq_a_5:
    'Bitcoin 네트워크에서 한 시간 정도 걸려요. 그 뒤 LBTC가 저절로 오거나, 직접 받을 수 있게 준비돼요.',
  sk_lombard_faq_q_6: '비용은 얼마인가요?',
  sk_lombard_faq_a_6: 'Bitcoin 네트워크 수수료와 파트너 수수료가 들고, 되돌릴 때는 Ethereum 수수료가 들어요.',
  sk_lombard_faq_q_7: 'LBTC를 다른 사람에게 보낼 수 있나요?',
  sk_lombard_faq_a_7: '네. LBTC를 가진 사람이 Bitcoin을 받을 수 있어요.',
  sk_lombard_faq_q_8: '어떤 위험이 있나요?',
  sk_lombard_faq_a_8:
    '파트너, 파트너의 컨트랙트, 거래를 승인하는 기관에 문제가 생길 수 있어요. 없어도 괜찮은 만큼만 스테이킹하세요.',
  sk_lombard_faq_q_9: '왜 어디서나 제공되지 않나요?',
  sk_lombard_faq_a_9: '허용하지 않는 나라가 있어요.',
  sk_con_des_expectedReceivedLbtc:
    '오늘의 비율로, 파트너 수수료를 뺀 이만큼의 LBTC가 Ethereum 주소로 들어와요.',
  sk_con_title_expectedAnnualReturn: '예상 연간 수익',
  sk_con_des_expectedAnnualReturn:
    '수익률이 오늘과 같을 때 LBTC가 1년 동안 버는 금액이에요. 수익률은 바뀌고, 아무도 보장할 수 없어요.',
  sk_con_des_mintingFee: '파트너가 보내는 LBTC에서 이만큼을 가져가요. 서명하면 여기에 동의하는 거예요.',
  sk_con_des_networkSecurityFee: 'Bitcoin으로 되돌리는 LBTC에서 파트너가 이만큼을 가져가요.',
  sk_error_insufficientFee: '이 주소에는 네트워크 수수료를 낼 %{symbol} 잔액이 부족해요.',
};
