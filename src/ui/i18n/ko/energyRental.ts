/*
 * Words the Korean side of paying a Tron transfer fee, including renting energy so that less TRX
 * is burned. Renting takes two signatures, first for the energy payment and then for the transfer,
 * which waits until the energy arrives. Other texts handle an expired quote, energy that is late,
 * spent or too little, and the choice to send without it.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * The burn warnings write TRX into the text and fill in only the amount, while the fee texts take
 * a `%{symbol}` because another coin may pay. Some errors state whether money moved: `error_price`
 * says nothing was paid, and `error_noAnswer` says a retry won't pay twice, so each fits only
 * where that holds. The quoted `에너지 빌리기` repeats `payFee_subtitle_energyLease` and must change
 * with it.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: '네트워크 수수료',
  payFee_label_payWith: '결제 코인',
  payFee_subtitle_energyLease: '에너지 빌리기',
  payFee_des_savingAmount: '%{amount} %{symbol} 절약',
  payFee_des_alreadySavings: '수수료에 에너지 비용이 포함되어 있어요.',
  payFee_des_energySufficientTryRental: '이 거래에 필요한 에너지가 주소에 이미 있어요.',
  payFee_subTitle_estimatedFee: '수수료',
  payFee_des_without: '빌리지 않으면 %{fee}',
  rentEnergy_des_twoSignatures: '서명을 두 번 해요. 먼저 에너지, 그다음 송금이에요.',
  rentEnergy_con_des_txHint: '에너지 비용을 내는 거래예요. 송금은 이어서 따로 승인해요.',
  rentEnergy_des_firstLimit: '에너지가 제때 도착하지 않으면, 이 거래에서 대신 최대 %{amount} TRX가 소각돼요.',
  rentEnergy_des_renewed: '결제하기 전에 첫 견적이 만료되었어요. 새 견적이에요. 송금 서명은 그대로 유지돼요.',
  rentEnergy_des_gone:
    '전에 결제한 에너지는 쓸 수 없어요. 도착하지 않았거나, 다른 송금에 쓰였거나, 사용 기한이 지났어요. 새 에너지 비용을 내는 거래예요. 그다음이 송금이에요.',
  rentEnergy_des_notEnough:
    '결제한 에너지가 아직 오는 중이지만, 이 송금에는 부족해요. 에너지를 더 빌리는 거래예요. 송금은 이어서 승인해요.',
  rentEnergy_des_waiting: '에너지를 기다리는 중이에요. 도착하면 바로 송금되니 앱을 열어 두세요.',
  rentEnergy_des_late: '에너지가 아직 도착하지 않아 송금하지 않았어요.',
  rentEnergy_des_never: '빌릴 수 있는 에너지를 찾지 못해 송금하지 않았어요.',
  rentEnergy_des_sendWithout: '에너지 없이 보내면 대신 최대 %{amount} TRX가 소각돼요.',
  rentEnergy_btn_wait: '계속 기다리기',
  rentEnergy_btn_sendWithout: '에너지 없이 보내기',
  rentEnergy_con_des_maintenance: '지금은 에너지를 빌릴 수 없어요. 평소처럼 수수료만큼 TRX가 소각돼요.',
  rentEnergy_payFeeModal_title: '수수료를 낼 코인',
  rentEnergy_payFeeModal_balance: '잔액 %{amount}',
  rentEnergy_payFeeModal_add: '지갑에 추가하세요',
  rentEnergy_helpModal_title: '에너지란?',
  rentEnergy_helpModal_content:
    'Tron의 토큰은 컨트랙트가 옮기고, 여기에 에너지가 쓰여요. 에너지가 없는 주소에서는 대신 TRX가 소각돼요. 송금 한 번에 쓸 에너지를 빌리는 편이 대체로 더 저렴해요. <a>자세히 보기</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    '이 주소에는 수수료로 낼 %{fee} %{symbol} 잔액이 없어요. 다른 코인으로 내거나 잔액을 채우세요.',
  rentEnergy_error_onTop:
    '금액 외에 수수료가 %{fee} %{symbol} 들어요. 더 적게 보내거나 수수료를 다른 코인으로 내세요.',
  send_address_blacklisted: '발행자가 이 주소에서 %{tokenName} 이동을 막았어요.',
  rentEnergy_error_noAnswer: '응답이 없어요. 다시 시도하려면 “다음”을 누르세요. 두 번 결제되지 않아요.',
  rentEnergy_error_price:
    '그사이 에너지 가격이 올랐어요. 결제된 금액은 없어요. 새 가격이 화면에 있어요. 이 가격으로 진행하려면 “다음”을 다시 누르세요.',
  rentEnergy_error_order:
    '지금은 에너지를 빌릴 수 없어 송금하지 않았어요. 다시 시도하거나, “에너지 빌리기”를 끄고 수수료를 TRX로 내세요.',
};
