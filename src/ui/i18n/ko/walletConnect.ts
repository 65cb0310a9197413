/*
 * Supplies the Korean texts for linking the wallet to a site through WalletConnect: scanning the
 * code, choosing networks and addresses, staying connected, and refusing what cannot be done. The
 * errors name the way out, such as loading a new code, correcting the phone's clock or creating a
 * wallet first.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * WC2_0_error_cardChains and WC2_0_error_chains differ in cause: the first blames what this card
 * can sign, the second what the wallet supports. Most network texts take %{chainName}, but
 * WC2_0_error_chainOfRequest takes %{chainId}, because it speaks of a network the wallet does not
 * have yet. Curly quotes mark words the user has to find on a screen, so they must match the label
 * shown there.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: '지갑',
  WC2_0_des_scan: '다른 화면의 사이트나 상점에 표시된 WalletConnect 코드를 스캔하세요.',
  WC2_0_error_unknownCode:
    'WalletConnect 코드가 아니에요. 사이트에서 “WalletConnect”를 선택하고 그 코드를 스캔하세요.',
  WC2_0_des_connecting: '사이트를 기다리는 중…',
  WC2_0_title_notConnected: '연결되지 않았어요',
  WC2_0_error_ended: '이 사이트와의 연결이 끊겼어요. 사이트로 돌아가서 다시 연결하세요.',
  WC2_0_error_timeout:
    '사이트가 응답하지 않았어요. 코드가 오래됐을 수 있어요. 사이트에서 새 코드를 불러오세요.',
  WC2_0_error_phoneTime: '휴대폰의 날짜와 시간을 맞춘 다음 다시 스캔하세요.',
  WC2_0_error_noWallet: '먼저 지갑이 필요해요. 지갑을 만든 다음 사이트의 링크를 다시 여세요.',
  WC2_0_error_usedCode: '이미 사용한 코드예요. 사이트에서 새 코드를 불러오세요.',
  WC2_0_error_cardChains: '사이트에 필요한 네트워크에서는 이 카드로 서명할 수 없어요.',
  WC2_0_error_chains: '사이트에 필요한 네트워크를 이 지갑이 지원하지 않아요.',
  WC2_0_btn_scanAgain: '다시 스캔',

  WC2_0_des_request: '이 사이트가 내 지갑에 연결하려고 해요.',
  WC2_0_label_selectBlockchain: '네트워크',
  WC2_0_error_sorryQuendalionNotSupport:
    '여기서는 이 사이트의 네트워크에 WalletConnect를 쓸 수 없어요. Solana 사이트라면 “탐색”에서 열고 오른쪽 아래에서 Solana를 선택하세요.',
  WC2_0_label_addresses: '사이트에 보이는 정보',
  WC2_0_btn_editAddresses: '수정',
  WC2_0_des_noAddress: '지갑에 %{chainName} 네트워크가 없어요',
  WC2_0_error_selectOneAddressEveryChain: '네트워크마다 주소를 하나 이상 선택하세요.',
  WC2_0_des_accessAndHint:
    '사이트가 이 주소들과 주소에 있는 자산을 보고 서명을 요청할 수 있어요. 내가 승인하지 않으면 아무것도 옮겨지지 않아요.',
  WC2_0_btn_connect: '연결',
  WC2_0_error_notConnected: '연결되지 않았어요. 사이트에서 새 코드를 불러오고 다시 시도하세요.',

  cmm_connected: '연결됨',
  dialog_title_reconnect: '연결 끊김',
  WC2_0_des_keepConnection: '사이트를 쓰는 동안 이 페이지를 열어 두세요. 사이트의 요청이 여기에 표시돼요.',
  disconnect_from_wallet_connect: '연결 끊기',
  WC2_0_des_backToDapp: '완료했어요. 사이트로 돌아가세요.',
  WC2_0_title_notSupport: '여기서는 할 수 없어요',
  WC2_0_error_chainOfRequest:
    '사이트가 요청한 네트워크(%{chainId})가 아직 이 지갑에 없어요. “탐색”에서 사이트를 열면 사이트가 추가를 제안할 수 있어요.',
  WC2_0_error_noContracts: '사이트에서 컨트랙트를 만들려고 해요. 이 지갑에서는 만들 수 없어요.',
  WC2_0_title_switch: '%{chainName} 네트워크도 쓸까요?',
  WC2_0_des_switch: '사이트가 그 네트워크의 내 주소를 보고 서명을 요청할 수 있게 돼요.',

  walletConnectQuestion_title: 'WalletConnect란?',
  walletConnectQuestion_des:
    '이 지갑을 다른 화면의 사이트에 연결해요. 사이트가 요청하면 여기서 결정하고, 키는 있던 곳에 그대로 있어요.',
};
