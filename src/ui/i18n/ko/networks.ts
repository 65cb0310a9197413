/*
 * Provides the Korean texts for adding, changing and removing EVM networks, together with messages
 * about balances shown on a card and about adding coins. The addNetwork_error_ entries separate
 * bad form input from an RPC URL that fails to answer or belongs to another chain, and from
 * networks already present. Further texts with the addNetwork_ prefix live in the notices table.
 */
import type { networks as english } from '../en/networks';

/**
 * Korean object and subject particles change form with the last sound of the word before them, and
 * a filled-in name can end in any sound. That is why a fixed noun follows the mark, as in '%{name}
 * 네트워크를', where the particle attaches to 네트워크 whatever the name is. Keep that noun when rewording.
 * The three card balance toasts differ in what the card shows afterwards: unchanged, last known,
 * or today's balances.
 */
export const networks: Record<keyof typeof english, string> = {
  settings_title_customNetworks: '네트워크',
  customNetworks_title: '네트워크',
  customNetworks_title_empty: '직접 추가한 네트워크가 없어요',
  customNetworks_des_customNetworkIsEmpty:
    'RPC URL만 있으면 어떤 EVM 네트워크든 추가할 수 있어요. 추가하면 그 네트워크의 코인이 지갑에 표시돼요.',
  customNetworks_errorMessage_rpcIsAbnormal: 'RPC URL이 응답하지 않아요',
  customNetworks_btn_edit: '%{name} 변경',
  customNetworks_btn_add: '네트워크 추가',
  customNetworks_btn_delete: '%{name} 제거',
  customNetworks_title_delete: '%{name} 네트워크를 제거할까요?',
  customNetworks_des_delete:
    '그 네트워크의 코인은 그대로 안전해요. 여기서 코인을 보거나 보내려면 네트워크를 다시 추가해야 해요.',
  customNetworks_btn_confirmDelete: '제거',
  Search: '검색',
  AddCoin_des_noMatchingResult: '검색 결과가 없어요',
  customNetwork_des_searchAgain: '다른 이름이나 체인 ID로 찾아보세요.',

  editNetwork_title: '네트워크 변경',
  editNetwork_btn_save: '저장',
  editNetwork_toast_saved: '저장했어요',
  addNetwork_btn_add: '네트워크 추가',
  addNetwork_label_explorer: '블록 탐색기 (선택)',
  addNetwork_des_trustNode: '믿을 수 있는 RPC URL만 쓰세요. 그 서버가 내 주소를 보고, 잔액을 알려 줘요.',
  addNetwork_error_name: '네트워크 이름을 입력하세요.',
  addNetwork_error_symbol: '통화 기호를 입력하세요.',
  addNetwork_error_url: 'https://로 시작하는 전체 주소를 입력하세요.',
  addNetwork_error_node: 'RPC URL이 응답하지 않거나 다른 체인의 것이에요. URL과 체인 ID를 확인하세요.',
  addNetwork_error_chainId: '체인 ID를 정수로 입력하세요.',
  addNetwork_error_officialChain: '이미 앱에 있는 네트워크예요. 대신 그 네트워크의 코인을 추가하세요.',
  addNetwork_error_officialName: '앱에 이미 같은 이름의 네트워크가 있어요. 다른 이름을 정하세요.',
  addNetwork_error_ownNetwork: '전에 추가한 네트워크예요. 네트워크 목록에서 변경하세요.',
  manageWallet_alert_replaceCustomEvm:
    '이제 앱이 %{networkName} 네트워크를 직접 지원해요. “확인”을 누르면 내가 추가한 항목이 앱의 네트워크로 바뀌고, 그곳의 코인과 연락처도 함께 옮겨져요.',

  settings_title_updateCardBalances: '카드에 잔액 표시',
  settings_toast_cardBalances_unknown: '잔액을 불러오지 못했어요. 카드의 표시는 그대로예요.',
  settings_toast_cardBalances_stale: '카드에 마지막으로 확인된 잔액이 표시돼요',
  settings_toast_updateCardBalances: '카드에 오늘의 잔액이 표시돼요',
  addCoin_toast_added: '지갑에 추가했어요',
  addCoin_error_failed: '추가하지 못했어요. 지갑은 그대로예요. 다시 시도하세요.',
  addCoin_error_otherWallet: '이 지갑은 %{coinName} 보관을 지원하지 않아요. Uvo 카드와 Ro 카드는 지원해요.',
  addCoin_error_retired: '앱에서 %{coinName} 지원이 끝났어요.',
  addCoin_error_networkGone: '이 코인의 네트워크가 앱에 없어요. 먼저 네트워크를 추가하세요.',
  addCoin_error_unknown: '이 버전의 앱은 아직 이 코인을 몰라요. 앱을 업데이트하세요.',
};
