/*
 * Contains the Korean wording for choosing which coins a wallet shows: adding coins, adding a
 * token by contract address, and sorting, hiding or deleting entries. The texts keep the list
 * apart from the money, since deleting an entry only removes it from view and adding it again
 * brings the balance back. Resetting a card for Cardano is the exception, where coins are lost
 * without the recovery phrase.
 */
import type { coins as english } from '../en/coins';

/**
 * `addCoin_btn_addOne` and `addCoin_btn_addMany` read the same for a count of 1, but the type
 * requires both because English has both. The two Bitcoin help texts aren't interchangeable: one
 * lists `bc1q` as a type to add, the other says it can't be shown. Their `\n` marks keep one
 * address prefix per line. A coin that pays its tokens' fees can be hidden but not deleted before
 * those tokens, while Cardano tokens still held come back after deletion, so hiding is offered
 * instead.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: '코인 추가',
  addCoin_btn_addOne: '코인 1개 추가',
  addCoin_btn_addMany: '코인 %{count}개 추가',
  addCoin_label_all: '전체',
  addCoin_btn_showNetworks: '모든 네트워크',
  addCoin_chips_addNetwork: '네트워크 추가',
  addCoin_label_added: '추가됨',
  addCoin_label_uvoOnly: 'M 카드 미지원',
  addCoin_label_needsUpdate: '카드 업데이트 필요',
  addCoin_label_needsReset: '카드 초기화 필요',
  addCoin_des_howTo:
    '보고 싶은 코인을 선택하세요. 여기에 보이지 않는 코인도 잃어버린 것이 아니에요. 추가하면 잔액이 표시돼요.',
  addCoin_des_tokensShow: '토큰은 추가해야 표시돼요.',
  AddCoin_des_tokenNotFound: '찾는 토큰이 여기에 없나요?',
  manageWallet_btn_addCustomToken: '커스텀 토큰 추가',
  addTokenBitcoin_con_tips: 'Bitcoin에는 여러 종류의 주소가 있어요.',
  AddCoinFAQ_btn_learnmore: '자세히 보기',
  AddCoinFAQ_des_btc:
    '종류마다 주소와 잔액이 따로 있어요. 예전 잔액이 보이지 않으면 주소의 앞부분에 맞는 종류를 추가하세요.\nbc1p: Bitcoin Taproot\nbc1q: Bitcoin Native SegWit\n3: Bitcoin과 Bitcoin SegWit 둘 다\n1: 여기에 표시할 수 없어요\n잘 모르겠으면 모든 종류를 추가하세요.',
  AddCoinFAQ_des_btcOnPhone:
    '종류마다 주소와 잔액이 따로 있어요. 예전 잔액이 보이지 않으면 주소의 앞부분에 맞는 종류를 추가하세요.\nbc1p: Bitcoin Taproot\n3: Bitcoin SegWit\n3(M 카드의 주소), bc1q, 1: 여기에 표시할 수 없어요\n코인은 안전해요. 전에 쓰던 지갑에서는 그대로 보여요. 카드의 지갑이었는데 그 카드가 더 이상 없다면, 복구 문구로 새 카드에 복구하세요.',
  addTokenCardano_con_tips: '지갑에 Cardano가 있으면 Cardano의 토큰은 저절로 표시돼요.',
  tv_setting_reset_card_str: '카드 초기화',
  ada_1_des_resetcard:
    '이 카드는 Cardano를 지원하기 전에 설정됐어요. 추가하려면 카드를 초기화하고 복구 문구로 지갑을 복구하세요. 복구 문구가 없으면 초기화하지 마세요. 코인을 잃게 돼요.',

  addToken_title: '커스텀 토큰 추가',
  addToken_label_network: '네트워크',
  addToken_label_contract: '컨트랙트 주소',
  addToken_label_placeholder: '토큰 공식 사이트의 주소',
  addToken_risk_malicious: '사기로 알려진 토큰이에요. 추가하지 말고, 토큰에 적힌 안내도 따르지 마세요.',
  addToken_risk_spam: '스팸으로 알려진 토큰이에요. 아무 가치가 없어요.',
  addToken_risk_warning: '이 토큰에 대한 신고가 있어요. 찾던 토큰이 맞는지 확인하세요.',
  addToken_des_trust:
    '토큰은 누구나 어떤 이름으로든 만들 수 있어요. 주소는 토큰의 공식 사이트에서 가져오세요.',
  addToken_error_format:
    '%{network} 네트워크의 컨트랙트 주소가 아니에요. 주소를 확인하거나 다른 네트워크를 선택하세요.',
  addToken_error_notFound: '이 주소에서 토큰을 읽지 못했어요. 주소, 네트워크, 인터넷 연결을 확인하세요.',
  addToken_des_decimals: '%{symbol} · 소수점 이하 %{decimals}자리',
  selectNetwork_title: '네트워크 선택',
  selectNetwork_searchBar_placeText: '네트워크 검색',

  title_manage: '내 코인',
  manage_btn_show: '%{name} 표시',
  manage_btn_hide: '%{name} 숨기기',
  manage_btn_delete: '%{name} 삭제',
  manage_btn_sort: '정렬',
  manage_des_swipe: '코인을 옆으로 밀면 삭제할 수 있어요.',
  manage_des_hidden: '숨긴 코인은 내역에 표시되지 않아요.',
  btn_delete: '삭제',
  btn_continue: '계속',
  dialog_title_deleting_coin_existed_token_formatted:
    '이 목록에서 %{name} 항목을 삭제할까요? 코인은 그대로 안전해요. 다시 추가하면 볼 수 있어요.',
  dialog_msg_deleting_coin_existed_token_formatted:
    '%{name} 코인은 %{name} 토큰의 수수료를 내는 데 쓰여요. 먼저 %{name} 토큰을 모두 삭제하거나, %{name} 코인을 숨기세요.',
  walletManagement_dialog_msg_hideCardanoToken:
    '주소에 %{name} 토큰이 남아 있으면 삭제해도 다시 나타나요. 대신 숨길까요?',
  walletManagement_dialog_msg_deleteCardanoAssets:
    '이 목록에서 Cardano와 Cardano의 토큰을 모두 삭제할까요? 코인은 그대로 안전해요. Cardano를 다시 추가하면 볼 수 있어요.',
  cmm_sortBy: '정렬 기준',
  walletManagement_sort_valueDesc: '평가액',
  walletManagement_sort_blockchain: '네트워크',
  walletManagement_sort_custom: '직접 정한 순서',
};
