/** What all products of partners share. */
export const partnerStaking = {
  sk_apy: 'APY',
  sk_btn_startToEarn: 'Start earning',
  cmm_minStakeAmount: 'Minimum',
  sk_waitingTime: 'Back in your wallet',
  cmm_faq: 'Questions',
  cmm_coinNameAddress: '%{coinName} address',
  cmm_addr: 'Addresses',
  sk_txHash: 'Transaction ID',
  cmm_staked: 'Earning',

  sk_selectAddress_title: 'Choose an address',
  sk_selectAddress_error_needAddCoin: '%{symbol} isn’t in your wallet yet.',
  sk_selectAddress_btn_addCoin: 'Add %{symbol}',
  sk_selectAddress_error_balanceNotEnough: 'This address is empty.',
  sk_agreeTerms_text: 'I agree to the <a>terms of use</a>',
  cmm_terms_title: 'Terms of use for %{symbol}',

  sk_addStake_des_authorizeStep: 'Authorise',
  sk_addStake_des_stakeStep: 'Deposit',
  sk_con_title_authorize: 'Why authorise?',
  sk_con_des_authorize: 'Your signature lets the partner send you LBTC and take its fee out of that.',
  sk_0_button_title_addStake_btc: 'Stake',

  sk_dopplerSelectAddress_des: 'Which address do you want to deposit %{symbol} from?',
  sk_preview_provider: 'Managed by',
  sk_preview_fee: 'Network fee',
  sk_preview_time: 'Takes',

  sk_amount: 'Amount',
  balance: 'Balance',
  sk_error_least: 'The minimum is %{amount} %{symbol}.',
  sk_error_balance: 'That’s more than you have.',
  sk_error_inscriptions: 'We can’t check right now which coins carry inscriptions.',

  sk_label_notSeen: 'Not seen',
  sk_btn_lookAgain: 'Check again',
  sk_des_notSeen: 'This payment isn’t listed yet. Check the transaction before you pay again.',
  sk_btn_forget: 'Remove from this list',
  sk_error_notSeen: 'It still isn’t listed. Until it is, your total includes it.',
};
