/*
 * Provides the Korean wording for buying coins with ordinary money, from choosing a currency and
 * coin, through comparing sellers' offers, to continuing on the chosen seller's own page. The
 * failure texts tell the user that nothing has been paid.
 */
import type { purchase as english } from '../en/purchase';

/**
 * An empty offer list has four explanations here, with different remedies: no amount entered,
 * offers failed to load, no seller takes this amount, or no seller trades this pair.
 * purchase_tag_best means the lowest price, and is separate from the recommended tag.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: '구매',
  purchase_label_getAbout: '예상 수령액',
  purchase_title_currency: '결제 통화',
  purchase_title_coin: '코인 선택',
  purchase_search_currency: '통화 또는 코드',
  purchase_search_coin: '이름 또는 심볼',
  purchase_des_notFound:
    '코인은 추가해야 표시돼요. 판매하지 않거나 일부 네트워크에서만 판매하는 코인도 있어요.',
  purchase_des_balance: '잔액 %{amount} %{symbol}',
  purchase_title_offers: '판매처',
  purchase_des_noAmount: '금액을 입력하면 어디에서 얼마에 파는지 볼 수 있어요.',
  purchase_des_failed: '판매처를 불러오지 못했어요.',
  purchase_des_otherAmount: '이 금액을 받는 곳이 없어요. 다른 금액을 입력하세요.',
  purchase_hint_message_notsupport: '지금은 이 통화로 이 코인을 파는 곳이 없어요. 다른 것을 선택하세요.',
  purchase_tag_best: '최저가',
  ex_con_des_recommend: '추천',

  purchase_order_title: '주문 내용',
  purchase_label_vendor: '판매처',
  purchase_label_address: '받는 주소',
  purchase_address_title: '%{kind} 주소',
  purchase_des_noAddress: '지갑에 이 코인의 주소가 없어요.',
  purchase_des_declaration:
    '%{vendor}에서 코인을 팔고, 자체 페이지에서 결제를 받은 다음, 이 주소로 코인을 보내요. 그곳의 가격은 조금 달라졌을 수 있어요.',
  purchase_btn_checkout: '%{vendor}에서 계속',
  purchase_order_failed_title: '주문이 접수되지 않았어요',
  purchase_order_failed_des: '결제된 금액은 없어요. 뒤로 가서 새 가격을 받고 다시 시도하세요.',
  purchase_page_failed_title: '결제 페이지가 열리지 않아요',
  purchase_page_failed_des: '결제된 금액은 없어요. 다시 시도하거나 다른 판매처를 선택하세요.',
};
