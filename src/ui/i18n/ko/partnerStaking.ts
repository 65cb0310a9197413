/*
 * Holds Korean labels and messages for staking through a partner: picking an address, agreeing to
 * terms, authorizing, entering an amount and previewing the costs. The last group deals with a
 * transfer that was sent but is not in the list yet.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * sk_con_des_authorize names LBTC outright, so it does not fit other coins. Limits are written as
 * a label and a value: amount 0.001 and symbol BTC give '최소 금액: 0.001 BTC', which needs no
 * particle after the symbol. An unseen transfer still counts in the total, and its text asks the
 * user to check the transaction before sending again.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: '연 수익률',
  sk_btn_startToEarn: '수익 받기',
  cmm_minStakeAmount: '최소 금액',
  sk_waitingTime: '돌려받기까지',
  cmm_faq: '자주 묻는 질문',
  cmm_coinNameAddress: '%{coinName} 주소',
  cmm_addr: '주소',
  sk_txHash: '거래 ID',
  cmm_staked: '수익 내는 중',

  sk_selectAddress_title: '주소 선택',
  sk_selectAddress_error_needAddCoin: '아직 지갑에 %{symbol} 코인이 없어요.',
  sk_selectAddress_btn_addCoin: '%{symbol} 추가',
  sk_selectAddress_error_balanceNotEnough: '이 주소에는 잔액이 없어요.',
  sk_agreeTerms_text: '<a>이용약관</a>에 동의합니다',
  cmm_terms_title: '%{symbol} 이용약관',

  sk_addStake_des_authorizeStep: '권한 부여',
  sk_addStake_des_stakeStep: '예치',
  sk_con_title_authorize: '권한을 왜 부여하나요?',
  sk_con_des_authorize: '서명하면 파트너가 LBTC를 보내고, 거기에서 수수료를 뗄 수 있어요.',
  sk_0_button_title_addStake_btc: '스테이킹',

  sk_dopplerSelectAddress_des: '%{symbol} 예치에 쓸 주소를 선택하세요.',
  sk_preview_provider: '운용사',
  sk_preview_fee: '네트워크 수수료',
  sk_preview_time: '소요 시간',

  sk_amount: '금액',
  balance: '잔액',
  sk_error_least: '최소 금액: %{amount} %{symbol}',
  sk_error_balance: '잔액보다 많아요.',
  sk_error_inscriptions: '지금은 어떤 코인에 인스크립션이 담겼는지 알 수 없어요.',

  sk_label_notSeen: '확인 안 됨',
  sk_btn_lookAgain: '다시 확인',
  sk_des_notSeen: '이 송금이 아직 목록에 없어요. 다시 보내기 전에 거래를 확인하세요.',
  sk_btn_forget: '이 목록에서 제거',
  sk_error_notSeen: '아직 목록에 없어요. 그때까지는 합계에 계속 포함돼요.',
};
