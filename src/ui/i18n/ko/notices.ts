/*
 * Collects the Korean texts for notices that can interrupt the user: Bluetooth access, failed
 * saves, phone security, missing wallets, privacy consent, app updates and a page's request to add
 * a network. They mostly share no flow, and the groups are set apart by blank lines. As in the
 * sibling tables, the type import makes the compiler compare the keys with the English ones.
 */
import type { notices as english } from '../en/notices';

/**
 * The backtick text keeps its line breaks and starts its later lines at the left margin on
 * purpose: indentation there would become part of the string and could change how the Markdown
 * headings and quote are read. The two save failures are distinct: state_notSaved warns that
 * changes vanish at the next start unless space is freed, while change_notSaved asks for another
 * try. In the privacy text, translate the words in square brackets but leave (%{url}) in place,
 * since it is the link target.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body: '카드에 연결하려면 휴대폰 설정에서 Bluetooth를 허용하세요.',
  cmm_goToSettings: '설정 열기',
  ble_alertMessage_powerOff: 'Bluetooth가 꺼져 있어요. 카드에 연결하려면 켜세요.',
  cmm_notSupportHot: '카드에서만 쓸 수 있어요. 쓰려면 카드 지갑으로 전환하세요.',
  state_notSaved:
    '마지막 변경 내용을 저장하지 못했어요. 휴대폰 저장 공간이 가득 찼을 수 있어요. 공간을 비우지 않으면 앱을 다시 시작할 때 변경 내용이 사라져요.',
  change_notSaved: '이 변경 내용을 저장하지 못했어요. 휴대폰 저장 공간을 확보한 뒤 다시 시도하세요.',
  tx_error_coinDataIncomplete:
    '데이터를 다시 불러와야 이 코인을 보낼 수 있어요. 목록에서 제거하고 다시 추가하세요.',
  btn_goTo: '이동하기',
  fe_2_title_notice: '지갑 하나를 옮기지 못했어요',
  walletManagement_migrationError:
    '업데이트하면서 지갑 기록 하나를 옮기지 못했어요. 코인은 안전해요. 지갑을 복구하거나 카드를 다시 연결하세요.',
  btn_confirm_str: '확인',

  highRisk_title: '이 휴대폰은 안전하지 않아요',
  highRisk_des_rooted:
    '루팅되거나 탈옥된 휴대폰이라 다른 앱이 키를 읽을 수 있어요. 코인을 카드나 다른 휴대폰에 보관하세요.',
  highRisk_des_developerMode:
    '개발자 옵션이 켜져 있어요. 누군가 케이블로 이 지갑에 접근할 수 있어요. 필요하지 않으면 끄세요.',

  wallet_con_des_assetChangeCalculationHelpMarkdown: `# 변동을 계산하는 방법
## 차트는 지금 가진 코인의 가치가 선택한 기간에 어떻게 달라졌는지 보여 줘요.
> 오늘의 잔액 × 과거 가격
> - 그 전에 들어오거나 나간 코인은 포함되지 않아요.
> - 목록에 없는 코인은 합계에 포함되지 않아요.`,
  wallet_con_des_clickPeriodTagHint: '기간 표시를 누르면 변동을 계산하는 방법을 볼 수 있어요.',

  selectFiatCurrency_title: '통화',

  wallet_title_nonRecoveredHardWallet: '아직 이 카드에 지갑이 없어요',
  wallet_des_nonRecoveredHardwareWalletAlert: '이 기능을 쓰려면 지갑을 만들거나 복구하세요.',
  wallet_title_nonRecoveredWallet: '아직 지갑이 없어요',
  wallet_des_nonRecoveredSoftwareWalletAlert: '이 기능을 쓰려면 지갑을 만들거나 복구하세요.',
  wallet_btn_recoverWallet: '설정하기',

  privacyPolicyConsent_title: '이 휴대폰에서 나가는 정보',
  privacyPolicyConsent_desMarkdown:
    '키와 복구 문구는 이 휴대폰이나 카드를 절대 벗어나지 않아요.\n\n주소와 송금 내역, 서명한 메시지, 여기서 여는 사이트, 앱 사용 방식, 오류 보고서는 이 앱의 ID와 함께 저희와 저희가 이용하는 서비스로 전송돼요. 누가 무엇을 왜 받는지는 [개인정보 처리방침](%{url})에 있어요.',
  privacyPolicyConsent_btn: '동의',
  releaseNote_title: '알아 두세요',
  releaseNote_des_phrase: '복구 문구가 있다면 종이에 적어 보관하세요. 코인을 되찾는 방법이에요.',
  releaseNote_des_cards:
    '복구 문구 없이 카드를 설정했다면, 카드와 카드 비밀번호가 모두 있어야만 코인을 되찾을 수 있어요. 비밀번호를 잊었다면 “카드 설정”에서 바꾸세요.',
  releaseNote_des_lock: '앱 잠금: 설정에서 보안을 여세요.',
  wallet_con_title_latestVersion: '새 버전이 나왔어요: %{version}',
  wallet_con_des_latestVersion: '지금 다운로드할까요? 지갑은 그대로 유지돼요.',
  btn_update: '업데이트',

  addNetwork_title: '네트워크 추가',
  addNetwork_title_allowAddNetwork:
    '이 페이지가 네트워크를 추가하려고 해요. 먼저 내용을 확인하세요. RPC URL의 서버가 내 주소를 보게 돼요.',
  addNetwork_title_faq: '네트워크란?',
  addNetwork_des_faq:
    '네트워크는 자체 코인이 있는 블록체인이에요. 앱은 RPC URL의 서버에서 잔액을 확인하고, 송금도 그 서버로 보내요. 서버를 믿을 수 있는 네트워크만 추가하세요. 나쁜 서버가 거짓 잔액을 보여 줄 수는 있지만, 코인을 옮길 수는 없어요.',
  addNetwork_error_refused: '추가하지 않았어요. 네트워크 정보가 틀렸거나, RPC URL이 다른 체인의 것이에요.',
  networkName_title: '이름',
  chainID_title: '체인 ID',
  rpcUrl_title: 'RPC URL',
  symbol_title: '통화 기호',
  blockchainExplore_title: '블록 탐색기',
  cmm_add_success: '추가했어요',
  notice: '한 단계 더 남았어요',
  addNetworkNotice_coinNeedAdd: '%{networkName} 코인을 목록에 추가해야 보고 쓸 수 있어요.',
  storage_full:
    '휴대폰 저장 공간이 가득 찼어요. 공간을 비울 때까지는 송금한 뒤에도 잔액과 내역이 예전 상태로 보일 수 있어요.',
};
