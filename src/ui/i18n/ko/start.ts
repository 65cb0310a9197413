/*
 * Supplies the Korean names of the main sections and the texts for confirming the user's identity
 * or finding the wallet open in another window.
 */
import type { start as english } from '../en/start';

/**
 * The word in explorer_title is quoted in two messages of walletConnect.ts, so renaming the
 * section means changing those as well.
 */
export const start: Record<keyof typeof english, string> = {
  dialog_recover_default_account_digest_body: '이 카드에는 복구할 수 있는 지갑이 없어요.',
  otherWindow_des: '지갑이 다른 창에서 열려 있어요.',
  otherWindow_btn: '여기서 사용',
  market_title: '마켓',
  setting_title: '설정',
  wallet_title: '지갑',
  explorer_title: '탐색',
  authentication_title_required: '본인 확인',
  authentication_subtitle_required: '이 휴대폰의 잠금을 풀 때처럼 인증하세요.',
  authentication_error_notConfirmed:
    '휴대폰이 본인임을 확인하지 못했어요. 휴대폰을 잠갔다가 PIN으로 잠금을 푼 다음 다시 시도하세요.',
};
