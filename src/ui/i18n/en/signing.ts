/** From a confirmed request to its result. */
export const signing = {
  tx_loading_signing: 'Signing',
  tx_loading_sending: 'Sending',
  tx_title_sent: 'Sent',
  tx_done_stake: 'Staked',
  tx_done_unstake: 'Unstaked',
  tx_done_takeBack: 'Back in your wallet',
  tx_done_claim: 'Claimed',
  tx_done_vote: 'Voted',
  tx_done_deposit: 'Deposited',
  tx_done_withdraw: 'Withdrawal on its way',
  tx_done_allow: 'Allowed',
  tx_done_forbid: 'No longer allowed',
  tx_done_upTo: 'Up to %{amount}',
  tx_done_pay: 'Paid',
  tx_done_other: 'Transaction sent',
  tx_title_signed: 'Signed',
  tx_toast_sent: 'Your transaction was sent',
  tx_btn_addContact: 'Save contact',
  sk_1_con_des_moreDetail: 'Details',
  tx_detail_id: 'Transaction',
  copied: 'Copied',
  tx_title_unclear: 'Outcome not known yet',
  ana_X_con_title_sendingFailed: 'Nothing was sent',
  ana_X_con_des_sendingFailed:
    'The network gave no answer. Your transaction may have arrived. Try again: it can’t be paid twice.',
  tx_con_des_customEvmSendingFailed:
    'Your own network gave no answer. Check its address in the settings, or try again: it can’t be paid twice.',
  tx_des_adaWithToken: '%{amount} ADA goes along: on Cardano, tokens never travel alone.',
  tx_des_btcWithToken: '%{amount} BTC goes along: on Bitcoin, tokens never travel alone.',
  tx_des_xtzRevealNote:
    'A Tezos address does this once, before its first payment or stake. It sends no coins.',
  tx_des_xtzStakeNote:
    'Your whole balance counts as staked. It stays at your address, and you can spend it at any time.',
  tx_des_adaStakeNote:
    'Your whole balance counts as staked. It stays at your address, and you can spend it at any time. The deposit comes back when you unstake.',
  tx_des_xtzUnstakeNote: 'Your coins stay where they are. They only stop earning rewards.',
  tx_des_xrplEnableTrustSetNote:
    'This address will be able to hold %{tokenSymbol}. The ledger keeps a little XRP back for as long as it does.',
  tx_des_xrplDisableTrustSetNote: 'This address will no longer be able to hold %{tokenSymbol}.',
  tx_con_title_solSigningTimeout: 'It was signed too late',
  tx_con_des_solSigningTimeout:
    'The network takes what was signed for a few minutes at most. Nothing was sent: sign it again.',
  tx_des_refused: 'The network refused it: %{reason}',
  tx_des_refusedFunds: 'This address doesn’t hold enough for the amount and the fee.',
  tx_des_refusedOutdated:
    'Another transaction from this address went out before it. Sign it again: the network then gives it a new number.',
  tx_des_refusedPlaceTaken:
    'A transaction from this address has taken its place already, most likely this one. Try again to see: it can’t be paid twice.',
  tx_title_failed: 'The transaction failed',
  tx_des_failed: 'The network carried out your transaction, and it failed. Only its fee was paid.',
  tx_des_refusedEarlierSent: 'Your last payment got through after all, and took the place of this one.',
  tx_des_refusedPlaceWaiting:
    'An earlier transaction from this address still waits in its place. Wait for it, or choose a higher fee.',
  tx_des_askerNotTold:
    'Whoever asked for it no longer waited, and wasn’t told that it was sent. Don’t pay again if you are asked once more.',
  tx_toast_requestEnded: 'The request is no longer open.',
  tx_des_untilMined: 'The next step follows once the network has confirmed this one.',
  tx_con_to: 'To %{name} on %{network}',
  tx_con_toAddress: 'To this address on %{network}',
  tx_con_signedBy: 'Signed with the key of %{account} %{address}',
  tx_title_refusedOnCard: 'Refused on the card',
  tx_des_refusedOnCard: 'Nothing was sent.',
  tx_con_feeRange: 'About %{expected}, at most %{most}',
  tx_des_opaqueCall: 'Nobody can tell what this call takes. Confirm only if you trust %{who}.',
  tx_des_mostTaken: '%{who} can take up to %{amount}, which you have allowed.',
  tx_des_nothingMovesYet:
    'A check found nothing more that this call takes. It may still let others take something later. Confirm only if you trust %{who}.',
  tx_des_opaqueCall_unnamed:
    'Nobody can tell what this call takes. Confirm only if you trust who asks for it.',
  tx_des_nothingMovesYet_unnamed:
    'A check found nothing more that this call takes. It may still let others take something later. Confirm only if you trust who asks for it.',
  tx_des_changesUnknown: 'The network doesn’t say yet what this moves. You can confirm once it does.',
  tx_des_otherNetwork:
    'This is meant for another network than the selected one. A signature could be used there, so it can’t be given here.',
  tx_des_otherRequest: 'This would do something else than you asked for, so it can’t be signed.',
  tx_des_givesRights:
    'This would also let somebody else use your account or your tokens later, so it can’t be signed.',
  tx_des_partlyOpaque:
    'Some of these transactions couldn’t be checked: they may take more than is shown here. Confirm only if you trust %{who}.',
  tx_des_partlyOpaque_unnamed:
    'Some of these transactions couldn’t be checked: they may take more than is shown here. Confirm only if you trust who asks for them.',
  tx_des_severalTransactions:
    'You sign several transactions at once, and each can be sent alone. What you receive may never come.',
  tx_des_dearFee:
    'This fee is many times the usual one of about %{amount} %{symbol}. Confirm only if you want to pay it.',
  tx_des_unreadableRequest: 'This request can’t be read, so it can’t be signed.',
  tx_des_earlierSent:
    'Your last payment, to %{address}, got through after all. Confirm only if you want to pay another time.',
  tx_des_earlierReplaced:
    'Nobody knows yet whether your last payment, to %{address}, got through. This one takes its place: only one of the two can.',
  tx_des_earlierOpen:
    'Nobody knows yet whether your last payment, to %{address}, got through. You can pay again once that is clear, at %{time} at the latest.',
  tx_des_earlierBeside:
    'Your last payment, to %{address}, may still go through. Confirm only if you want to make both payments.',
  cmm_tryAgain: 'Try again',
  btn_signAgain: 'Sign again',
  cmm_error_signingFailed: 'It could not be signed: %{error}',
  tx_btc_double_spend_str: 'An earlier payment is still on its way. Try again once it has arrived.',
  QDM_notSupport: 'This is more than your card can sign at once.',
  tx_error_cardLimit: 'Your card can’t sign requests of this kind.',
  tx_des_networkSilent:
    'The network gave no answer, so nothing was signed. Check your connection and try again.',
  tx_des_signedOtherwise:
    'What was signed is not what you confirmed, so it went nowhere. Start the payment again; if this comes back, don’t pay from here for now.',
  tx_error_bleCardPowerOff: 'The card is gone. Switch it on, hold it near and try again.',
  xtzReveal_title_revealRequest: 'Publish your public key',
  ma_1_title_signatureRequest: 'Signature request',
  ma_2_title_approvalRequest: 'Approval request',
  ma_2_title_cancelNftApprovalRequest: 'End an approval',
  cmm_confirm_transaction: 'Confirm transaction',
  cardSigning_label_amount: 'Amount',
  cardSigning_des_sending: 'Handing the request to your card.',
  cardSigning_des_approved: 'Approved. Signing now.',
  sk_coin: 'Coin',
  fee: 'Network fee',
  sk_1_con_des_sendTo: 'To',
  sk_con_change: 'Back to you',
  sk_con_changeTo: 'To your address',
  sk_con_onCard: 'Shown on the card',
  sk_1_con_title_txType: 'Kind',
  ma_1_con_des_yourAddress: 'Your address',
  sk_1_button_title_pleasePressconfirm: 'Compare with the card, then press its button.',
  Tag: 'Tag',
  Memo: 'Memo',
  tx_des_vaultWithdrawNote:
    'At least %{amount} comes back to you. If the vault hasn’t paid by %{date}, you can cancel the withdrawal.',
  tx_des_vaultDepositNote: 'If the vault hasn’t taken the deposit by %{date}, you can get it back.',
  tx_des_vaultTipNote: 'Whoever fills the order keeps %{amount}.',
} as const;
