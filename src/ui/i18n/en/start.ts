/** What stands around all screens: the names of the tabs, and what may be said before any screen has come. */
export const start = {
  dialog_recover_default_account_digest_body: 'There’s no wallet on this card to restore.',
  otherWindow_des: 'Your wallet is open in another window.',
  otherWindow_btn: 'Use it here',
  market_title: 'Market',
  setting_title: 'Settings',
  wallet_title: 'Wallet',
  explorer_title: 'Explore',
  authentication_title_required: 'Confirm it’s you',
  authentication_subtitle_required: 'Use what unlocks this phone.',
  authentication_error_notConfirmed:
    'Your phone couldn’t confirm that it’s you. Lock it, unlock it with its PIN, then try again.',
} as const;
