/*
 * Supplies the Korean texts for paying a shop from the wallet: choosing a coin, giving payer
 * details where the law asks for them, confirming, and learning the outcome. Many entries exist to
 * keep the user from paying twice when the result is uncertain.
 */
import type { pay as english } from '../en/pay';

/**
 * Choose an error by where the money is. wc_pay_error_mismatch and wc_pay_error_other state that
 * nothing was paid from this phone, so they are true only before anything leaves it;
 * wc_pay_error_sentBefore covers a retry that fails after an earlier send. %{reason} stands at the
 * end, after a colon, so its wording needn't fit Korean grammar.
 */
export const pay: Record<keyof typeof english, string> = {
  wc_pay_title: '결제',
  wc_pay_label_selectPaymentAddress: '결제할 수 있는 코인이 없어요',
  wc_pay_des_noPaymentOptions: '이 상점은 지갑에 있는 코인을 받지 않아요.',
  wc_pay_btn_supportedNetworks: '쓸 수 있는 코인',
  wc_pay_des_youWillPay: '결제 금액 %{amount} %{symbol}, 네트워크 수수료 별도',
  wc_pay_error_information: '입력한 정보가 접수되지 않았어요. 페이지의 안내를 확인하세요.',
  wc_pay_error_mismatch:
    '결제 서비스가 선택한 것과 다른 것을 요청해서 중단했어요. 이 휴대폰에서 결제된 금액은 없어요.',
  wc_pay_des_sentBefore: '지갑에서 이미 보낸 금액: %{amount} %{symbol}. “다음”을 누르면 상점에 확인만 해요.',
  wc_pay_des_signedBefore: '이미 서명한 결제: %{amount} %{symbol}. “다음”을 누르면 상점에 확인만 해요.',
  wc_pay_des_pleaseSelectPaymentAddress: '결제할 코인을 선택하세요',
  wc_pay_infoRequiredModal_title: '결제하는 사람을 확인해야 해요',
  wc_pay_infoRequiredModal_desc:
    '이 결제 방법은 법에 따라 누가 결제하는지 확인해야 해요. 결제 서비스가 자체 페이지에서 묻고, 이 지갑은 그 내용을 전혀 알 수 없어요.',
  wc_pay_btn_more: '자세히 보기',
  wc_pay_title_information: '결제자 정보',
  wc_pay_title_paid: '결제했어요',
  wc_pay_des_paid: '%{name}에 돈이 도착했어요.',

  wc_pay_error_activateOneEvmWallet:
    '이 방법으로 결제하려면 Ethereum 주소가 필요해요. 지금 지갑에 Ethereum을 추가할까요?',
  wc_pay_error_quoteExpired: '가격의 유효 시간이 지났어요. 새 가격을 불러올까요?',
  wc_pay_btn_refreshQuote: '불러오기',
  wc_pay_error_paymentNotSettled:
    '결제가 진행 중이고 아직 확인되지 않았어요. 다시 결제하지 말고, 몇 분 뒤에 상점에 물어보세요.',
  wc_pay_error_paymentTerminated:
    '결제 서비스가 이 결제를 중단했어요. 지갑에서 코인이 나갔다면 상점에 내역을 보여 주세요.',
  wc_pay_error_unknownLink: '이 결제 링크는 잘못됐거나 만료됐어요. 상점에 새 링크를 요청하세요.',
  wc_pay_error_notAllowed: '이 지갑으로는 이 방식으로 결제할 수 없어요. 상점에 다른 결제 방법을 요청하세요.',
  wc_pay_error_unconfirmed:
    '상점이 아직 결제 소식을 받지 못했어요. 알리려면 “다음”을 다시 누르세요. 두 번 결제되지 않아요.',
  wc_pay_error_sentBefore:
    '이 결제를 위해 지갑에서 이미 보낸 것이 있어요. 다시 결제하기 전에 상점에 도착했는지 물어보세요. 이번에 실패한 이유: %{reason}',
  wc_pay_error_other: '완료하지 못했고, 이 휴대폰에서 결제된 금액은 없어요. 이유: %{reason}',
};
