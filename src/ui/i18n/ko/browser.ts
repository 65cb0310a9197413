/*
 * Supplies the Korean wording for browsing sites from the wallet: connecting a site, adding a
 * token it suggests, searching, managing open tabs, and a risk notice for perpetual futures. The
 * English table is imported only as a type, so it decides which keys must exist here and adds
 * nothing at run time.
 */
import type { browser as english } from '../en/browser';

/**
 * The compiler checks keys, not the text inside the strings, so a misspelt `%{...}` slot or a lost
 * `<a>` tag goes unnoticed. A fixed noun often follows a slot, as in `%{symbol} 토큰을`, because the
 * Korean object particle depends on the sound before it; attached to the noun, it fits whatever
 * symbol is filled in.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: '이 사이트에 연결할까요?',
  browser_des_connect:
    '사이트가 이 주소와 주소에 있는 자산을 보고 서명을 요청할 수 있어요. 내가 승인하지 않으면 아무것도 옮겨지지 않아요.',
  browser_btn_connect: '연결',
  browser_des_noAccount: '이 네트워크에 계정이 없어요',
  browser_title_watchToken: '지갑에 %{symbol} 토큰을 표시할까요?',
  browser_des_watchToken:
    '%{site}에서 제안한 토큰이에요. 토큰은 누구나 어떤 이름으로든 만들 수 있어요. 아는 토큰일 때만 추가하세요.',
  browser_toast_noContracts: '%{site}에서 컨트랙트를 만들려고 해요. 이 지갑에서는 만들 수 없어요.',
  browser_toast_noPairing:
    '여기서는 WalletConnect가 필요 없어요. 사이트의 첫 목록에서 “Quendalion”이나 “MetaMask”를 선택하세요.',
  cmm_notActivate: '아직 지갑에 없어요',
  cmm_activateToUseService: '%{chainName} 네트워크를 지갑에 추가하면 여기서 쓸 수 있어요.',
  btn_reveal: '추가',

  browser_search: '검색어 또는 주소 입력',
  browser_search_nothing: '추천 사이트가 없어요. 그대로 웹에서 검색할 수 있어요.',
  browser_error_phrase: '복구 문구로 보여요. 지갑을 복구할 때만 입력하세요.',
  browser_btn_more: '더보기',
  browser_sharelink: '링크 공유',
  browser_backBrowserHome: '열린 탭',
  browserPage_title: '열린 탭',
  browserPage_des: '연 사이트는 닫을 때까지 여기에 남아 있어요.',
  browserPage_btn_search: '검색',
  browserPage_btn_new: '새 탭',
  browserPage_btn_close: '%{name} 닫기',

  mk_btn_notice_perpetualContracts: '무기한 선물은 위험해요',
  mk_btn_warning_perpetualContracts:
    '빌린 돈으로 거래하기 때문에 가격이 조금만 움직여도 넣은 돈을 모두 잃을 수 있어요. 다른 회사가 운영하는 서비스예요. <a>자세히 보기</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
