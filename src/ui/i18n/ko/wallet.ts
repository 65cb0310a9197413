/*
 * Holds the Korean wording of the wallet's main view: balances and their loading state, sending
 * and receiving, backup warnings, coins whose support ends, and the choice of a coin to send. The
 * loading texts separate being offline, a partly loaded balance, a failed refresh and one still
 * running, so that an incomplete total is not taken for lost money.
 */
import type { wallet as english } from '../en/wallet';

/**
 * Two kinds of ending must not be mixed up. When support ends, a recovery phrase still opens the
 * coins in another wallet; when a network closes, coins left on it are lost in whichever wallet
 * they are. Each kind has one text for before the date and one for after it.
 * sendSelectCoin_nothing means there is no coin to send, while sendSelectCoin_noResult means the
 * search matched none. "빈 카드: %{cardIds}" puts the value after a colon, so it reads the same for
 * one card or several. The affiliate web address is kept here, although its title is in
 * settings.ts.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: '총자산',
  wallet_btn_refresh: '새로고침',
  wallet_btn_notifications: '알림',
  wallet_con_loading: '잔액을 찾고 있어요',
  wallet_con_ready: '지갑이 준비됐어요.',
  wallet_btn_detail: '자세히',
  wallet_con_des_swipeChartHint: '차트를 밀면 지금 가진 코인의 당시 가치가 보여요',
  chart_period_day: '1일',
  chart_period_week: '1주',
  chart_period_month: '1개월',
  wallet_con_title_spot: '사용 가능',
  wallet_con_title_staked: '스테이킹 중',

  wallet_con_des_lookingForAddresses: '다른 주소에 잔액이 있는지 아직 찾고 있어요.',
  wallet_con_des_addressesOnCard: '카드로 더 많은 주소의 잔액을 확인할 수 있어요.',
  wallet_btn_searchWithCard: '확인',
  wallet_toast_noMoreMoneyFound: '다른 잔액은 없었어요.',
  wallet_con_title_offline: '오프라인 상태예요.',
  wallet_con_title_incomplete: '일부를 불러오지 못했어요. 코인은 안전해요.',
  wallet_con_title_notRefreshed: '새로고침하지 못했어요.',
  wallet_con_title_awaited: '아직 불러오고 있어요.',
  wallet_con_des_knownAt: '%{time}에 확인된 내용이에요.',

  wallet_btn_send: '보내기',
  send_optionModal_subtitle1: '주소로',
  send_optionModal_des1: '코인과 토큰을 각각의 네트워크로 보내요.',
  send_optionModal_subtitle2: '은행 계좌로',
  send_optionModal_des2: '코인을 팔고 돈으로 받아요.',
  wallet_btn_receive: '받기',
  receive_optionModal_subtitle1: '내 주소로',
  receive_optionModal_des1: '코인과 토큰을 각각의 네트워크로 받아요.',
  receive_optionModal_subtitle2: '은행 계좌에서',
  receive_optionModal_des2: '들어온 돈을 코인으로 받아요.',
  wallet_btn_buy: '구매',
  wallet_btn_swap: '스왑',
  wallet_button_manage: '관리',
  cmm_label_stock: '주식',

  wallet_con_title_empty: '아직 코인이 없어요',
  wallet_con_des_empty: '여기서 보고 싶은 코인을 선택하세요.',
  wallet_con_des_nonRecovered: '지갑을 만들거나 복구하세요. 그러면 코인이 여기에 표시돼요.',
  wallet_afterRecovery_btn: '코인 추가',
  wallet_hint_hideAmounts: '모든 금액을 숨겨요',
  wallet_hint_showAmounts: '모든 금액을 보여 줘요',
  wallet_afterRecovery_content: '추가하지 않은 코인도 안전하지만, 총자산에는 빠져 있어요.',

  wallet_onlyCopy_content:
    '내 지갑은 이 카드에만 있고, 복구 문구도 없어요. 코인을 받기 전에 백업 카드를 추가하세요.',
  wallet_emptiedCopy_content:
    '빈 카드: %{cardIds}. 복구 문구도 없고 다른 백업 카드도 없다면, 지갑은 메인 카드에만 있어요.',
  wallet_onlyCopy_btn: '카드 추가',

  wallet_con_title_stopSupportSoon: '일부 코인의 지원이 곧 끝나요.',
  wallet_con_btn_more: '더보기',
  wallet_con_des_stopSupport: '지원 종료',
  wallet_faq_title_stopSupport: '지원이 끝나는 코인',
  wallet_faq_des_stopSupport:
    '표시된 날짜 전에 이 코인을 다른 지갑으로 옮기세요. 그 뒤에는 여기서 보거나 보낼 수 없고, 복구 문구가 없으면 코인을 되찾을 방법이 없어요.',
  walletManagement_des_stopSupportSoon: '%{date}까지 지원',
  wallet_con_title_networkCloses:
    '%{coin} 네트워크가 %{date}에 완전히 종료돼요. 그때까지 교환하지 않은 코인은 잃게 돼요.',
  wallet_faq_des_networkCloses:
    '표시된 날짜 전에 이 코인을 교환하세요. 그 뒤에는 네트워크가 완전히 종료되고, 남은 코인은 어느 지갑에 있든 잃게 돼요.',
  wallet_faq_des_networkClosed:
    '이 코인들의 네트워크는 완전히 종료됐어요. 남아 있던 코인은 어느 지갑에서도 찾을 수 없어요.',
  wallet_faq_des_supportEnded:
    '이 코인들은 여기서 더 이상 지원되지 않아요. 복구 문구가 있으면 지원하는 다른 지갑에서 쓸 수 있어요.',
  walletManagement_des_networkCloses: '%{date} 이후 잃게 됨',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: '주소 선택',
  Search_or_enter: '이름 또는 심볼로 검색',
  sendSelectCoin_title: '보내기',
  sendSelectCoin_nothing: '아직 보낼 코인이 없어요',
  sendSelectCoin_nothing_des: '지갑에 들어온 코인을 여기서 보낼 수 있어요.',
  selectCoin_des_replaced: '여기서는 %{symbol} 코인을 쓸 수 없어서 다른 코인을 선택해 두었어요.',
  sendSelectCoin_noResult: '검색 결과가 없어요',
  sendSelectCoin_noResult_des: '영어로 된 전체 이름이나 BTC 같은 심볼로 찾아보세요.',
};
