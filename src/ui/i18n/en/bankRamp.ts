/** The way in: what there is, who somebody is, and the customer's own page. */
export const bankRamp = {
  bridgeXyz_profile_title_onrampOfframp: 'Bank transfers',
  bridgeXyz_welcome_tab1: 'Deposit',
  bridgeXyz_welcome_tab2: 'Withdraw',
  bridgeXyz_welcome_btn_start: 'Begin',
  bridgeXyz_welcome_terms: 'By going on you accept the <a>terms of use</a>.',
  bridgeXyz_welcome_onramp_des2:
    '### Money in, coins out\n\nYou get bank details of your own, in US dollars or in euros. What is paid there arrives as dollar coins in your wallet.',
  bridgeXyz_welcome_onramp_des3:
    '### Good to know\n\n- Transfers must come from an account in your name, or from your employer.\n- Your first account needs a look at your passport or ID.\n- What it costs is in the [terms of use](local://bridge-xyz-terms-of-use).',
  bridgeXyz_welcome_offramp_des2:
    '### Coins in, money out\n\nSend dollar coins from your wallet, and US dollars arrive in your bank account. It takes one to three working days.',
  bridgeXyz_welcome_offramp_des3:
    '### Good to know\n\n- You can withdraw ~~%{supportTokens}~~.\n- The bank account must be yours, and in the United States or reachable by its banks.\n- What it costs is in the [terms of use](local://bridge-xyz-terms-of-use).',
  bridgeXyz_sunset_banner: 'New customers are taken until June 14, 2026',
  bridgeXyz_sunset_title: 'This service is ending',
  bridgeXyz_sunset_modal:
    'Nobody new is taken after June 14, 2026.\n\nIf you have an account here, you still see its details and its history. Tell whoever pays you about a new account in time: we can’t promise how long payments are taken.',
  bridgeXyz_modal_termsOfUseTitle: 'Terms of use',
  bridgeXyz_modal_termsOfUseUsdMarkdown:
    '- To an address of your card: ~~%{coldWalletFee}~~ of each transfer.\n- To an address of the wallet on your phone: ~~%{hotWalletFee}~~.\n- Of 10,000 dollars, ~~%{receivedAmount}~~ arrive as USDC, or ~~%{receivedAmountUsdt}~~ as USDT.\n- Transfers below the minimum are kept until there is enough.',
  bridgeXyz_modal_termsOfUseEurMarkdown:
    '- To an address of your card: ~~%{coldWalletFee}~~ of each transfer.\n- To an address of the wallet on your phone: ~~%{hotWalletFee}~~.\n- Of what 10,000 euros are worth, ~~%{receivedAmount}~~ in 10,000 arrive.\n- Euros become dollars at the rate of the day.',

  bridgeXyz_onboardingPage_subtitle: 'Open your account',
  bridgeXyz_onboardingPage_des:
    'Your name must be the one on your passport or ID. If you have been here before, use the same e-mail address.',
  bridgeXyz_onboardingPage_label_name: 'Full name',
  bridgeXyz_onboardingPage_label_email: 'E-mail',
  bridgeXyz_onboardingPage_error_email: 'That doesn’t look like an e-mail address',
  bridgeXyz_onboardingPage_error_regionNotSupport:
    'Accounts in this currency aren’t available where you live.',
  bridgeXyz_highRisk_title: 'Is this your own idea?',
  bridgeXyz_highRisk_des:
    'Nobody who is honest asks you to open an account here and send on what arrives. If somebody told you to, stop.',
  bridgeXyz_highRisk_btn: 'It’s my own',
  bridgeXyz_verifyEmailPage_subtitle: 'Check your e-mail',
  bridgeXyz_verifyEmailPage_des: 'We’ve sent a code to %{email}.',
  bridgeXyz_verifyEmailPage_label_code: 'Code of 6 digits',
  bridgeXyz_verifyEmailPage_btn_wait: 'Send a new code in %{seconds} s',
  bridgeXyz_verifyEmailPage_btn_resend: 'Send a new code',
  bridgeXyz_verifyEmailPage_error_reachRetryMax: 'Too many codes were sent. Try again tomorrow.',
  bridgeXyz_verifyEmailPage_error_cooldown: 'A code was sent just now. Use it, or wait a minute.',
  bridgeXyz_verifyEmailPage_error_expiredCode: 'This code has expired. Send a new one.',
  bridgeXyz_verifyEmailPage_error_invalidCode: 'That isn’t the code. Look at it again.',
  bridgeXyz_verifyEmailPage_error_reachErrorMax: 'Too many wrong codes. Send a new one.',
  bridgeXyz_disableRegistration_modal: 'This service takes no new customers any more.',

  bridgeXyz_tos_modal_title: 'Terms of service',
  bridgeXyz_profile_subtitle_kyc: 'Identity check',
  bridgeXyz_kyc_title_terms: 'Accept the terms',
  bridgeXyz_kyc_des_terms: 'The bank behind your account asks for it. It takes a minute.',
  bridgeXyz_kyc_btn_terms: 'Read the terms',
  bridgeXyz_kyc_title_papers: 'Show who you are',
  bridgeXyz_kyc_des_papers: 'Have your passport or ID at hand.',
  bridgeXyz_kyc_btn_papers: 'Begin',
  bridgeXyz_kyc_title_review: 'We’re looking at your documents',
  bridgeXyz_kyc_des_review: 'This mostly takes a few minutes. You can close the app meanwhile.',
  bridgeXyz_kyc_title_rejected: 'Your documents weren’t accepted',
  bridgeXyz_kyc_des_rejected: 'Mend what is named here, and send them again.',
  bridgeXyz_kyc_btn_again: 'Send again',
  bridgeXyz_profile_heading_accounts: 'Your accounts',
  bridgeXyz_profile_account: '%{currency} account',
  bridgeXyz_profile_account_des: 'Arrives as %{symbol}',
  bridgeXyz_con_des_accountDeactivated: 'Closed. Ask support, and name %{customerId}',
  bridgeXyz_profile_onramp_history: 'Deposits',
  bridgeXyz_profile_heading_currencies: 'Open an account',
  bridgeXyz_profile_currencies_des: 'Choose the currency that you are paid in.',
  bridgeXyz_profile_currency_soon: 'Not available',
  bridgeXyz_profile_onramp_btn_start: 'Choose a currency',
  bridgeXyz_profile_offramp_btn_start: 'Go on',
  bridgeXyz_profile_offramp_start_title: 'Withdraw',
  bridgeXyz_profile_offramp_start_subtitle: '%{supportTokens} to your bank account',
  bridgeXyz_profile_offramp_history_title: 'Withdrawals',
  bridgeXyz_profile_offramp_history_subtitle: 'What is on its way, and what has arrived',
  bridgeXyz_createAccount_title: 'Account in %{currency}',
  bridgeXyz_dialog_IagreeTerms: 'I accept the terms of use',
  bridgeXyz_btn_startCreating: 'Go on',
  bridgeXyz_btn_pleaseCompleteKyc: 'Complete the identity check first',
  bridgeXyz_alert_des_accountAbnormal:
    'Your account is on hold. Write to support, and name your customer number %{customerId} (%{status}).',
  bridgeXyz_logoutAlert_title: 'Sign out?',
  bridgeXyz_logoutAlert_content: 'Your accounts stay open. To see them again, you need a code by e-mail.',
  bridgeXyz_logoutAlert_btn: 'Sign out',
  bridgeXyz_virtualAccountDetail_updateAlert_title: 'Your euro account has new numbers',
  bridgeXyz_virtualAccountDetail_updateAlert_content:
    'The bank behind it has changed. Give the new numbers to whoever pays you: payments to the old ones are sent back.',
  bridgeXyz_editVirtualAccount_saved: 'Payments now go to the new address',
};

/** Accounts that money is paid into, and what has come of it. */
export const bankRampAccounts = {};

/** Bank accounts that money is paid out to, and the way there. */
export const bankRampPayouts = {};
