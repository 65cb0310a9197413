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
  tx_done_allow: 'Approved',
  tx_done_forbid: 'Approval revoked',
  tx_done_upTo: 'Up to %{amount}',
  tx_done_pay: 'Paid',
  tx_done_other: 'Transaction sent',
  tx_title_signed: 'Signed',
  tx_toast_sent: 'Your transaction was sent',
  tx_btn_addContact: 'Save contact',
  tx_detail_id: 'Transaction ID',
  copied: 'Copied',
  tx_title_unclear: 'We can’t tell if it was sent',
  ana_X_con_title_sendingFailed: 'Nothing was sent',
  ana_X_con_des_sendingFailed:
    'The network didn’t answer. Your transaction may have gone through. Try again. You won’t pay twice.',
  tx_con_des_customEvmSendingFailed:
    'Your custom network didn’t answer. Check its RPC URL in the settings, or try again. You won’t pay twice.',
  tx_des_adaWithToken: '%{amount} ADA is included: on Cardano, tokens can’t be sent on their own.',
  tx_des_btcWithToken: '%{amount} BTC is included: on Bitcoin, tokens can’t be sent on their own.',
  tx_des_xtzRevealNote:
    'A Tezos address does this once, before its first payment or stake. It sends no coins.',
  tx_des_xtzStakeNote:
    'Your whole balance counts as staked. It stays at your address, and you can spend it at any time.',
  tx_des_adaStakeNote:
    'Your whole balance counts as staked. It stays at your address, and you can spend it at any time. The deposit comes back when you unstake.',
  tx_des_xtzUnstakeNote: 'Your coins stay where they are. They just stop earning rewards.',
  tx_des_xrplEnableTrustSetNote:
    'This address will be able to hold %{tokenSymbol}. The ledger keeps a little XRP in reserve for as long as it does.',
  tx_des_xrplDisableTrustSetNote: 'This address will no longer be able to hold %{tokenSymbol}.',
  tx_des_xrplTransferFee:
    'The issuer of %{tokenSymbol} takes a share of each payment. In all, %{amount} leave this address.',
  tx_con_title_solSigningTimeout: 'The signature expired',
  tx_con_des_solSigningTimeout:
    'The network only accepts a signature for a short time. Nothing was sent. Sign it again.',
  tx_des_refused: 'The network rejected it: %{reason}',
  tx_des_refusedFunds: 'This address doesn’t have enough for the amount and the fee.',
  tx_des_refusedFee: 'The fee is less than the network asks for. Start again with a higher one.',
  tx_des_refusedOutdated:
    'Another transaction from this address went out first. Sign this one again to give it a new number.',
  tx_des_refusedRegistered:
    'This address is already registered for staking. Sign once more, without the deposit.',
  tx_des_refusedPlaceTaken:
    'The network most likely has this transaction already. Try again to check. You won’t pay twice.',
  tx_title_failed: 'The transaction failed',
  tx_des_failed: 'The network processed your transaction, but it failed. You only paid its fee.',
  tx_des_refusedEarlierSent: 'Your last payment went through after all, and took the place of this one.',
  tx_des_refusedPlaceWaiting:
    'An earlier payment from this address is still on its way. Once it has arrived, check whether you still need this one.',
  tx_des_askerNotTold:
    'Whoever asked for this had stopped waiting, and wasn’t told it was sent. If you’re asked again, don’t pay again.',
  tx_toast_requestEnded: 'This request is no longer open.',
  tx_des_silent: 'No answer from the network yet. It may still go through. You can close this.',
  tx_des_untilMined: 'The next step follows once the network has confirmed this one.',
  tx_title_refusedOnCard: 'Refused on the card',
  tx_des_refusedOnCard: 'This wasn’t sent.',
  tx_con_feeRange: 'About %{expected}, at most %{most}',
  tx_des_largeFee: 'The network fee is very high. Confirm only if you want to pay it.',
  tx_des_opaqueCall: 'We can’t tell what this would take from your wallet. Confirm only if you trust %{who}.',
  tx_des_mostTaken: '%{who} can take up to %{amount}, which you’ve approved.',
  tx_des_allowance: '%{who} could then take up to %{amount} at any time, without asking you again.',
  tx_des_allowance_unlimited:
    '%{who} could then take all of your %{symbol} at any time, without asking you again.',
  tx_des_nothingMovesYet:
    'Our check found nothing else that this takes from your wallet. It could still let others take something later. Confirm only if you trust %{who}.',
  tx_des_opaqueCall_unnamed:
    'We can’t tell what this would take from your wallet. Confirm only if you trust whoever is asking.',
  tx_des_nothingMovesYet_unnamed:
    'Our check found nothing else that this takes from your wallet. It could still let others take something later. Confirm only if you trust whoever is asking.',
  tx_des_changesUnknown: 'We’re still waiting for the network to say what this moves. Then you can confirm.',
  tx_des_priceLater: 'What you get for this is decided later.',
  tx_des_otherNetwork:
    'This request is for a different network from the one you’ve selected. A signature could be used there, so you can’t sign it here.',
  tx_des_otherRequest: 'This would do something other than what you asked for, so you can’t sign it.',
  tx_des_givesRights:
    'This would also let someone else use your account or your tokens later, so you can’t sign it.',
  tx_des_partlyOpaque:
    'Some of these transactions couldn’t be checked. They may take more than is shown here. Confirm only if you trust %{who}.',
  tx_des_partlyOpaque_unnamed:
    'Some of these transactions couldn’t be checked. They may take more than is shown here. Confirm only if you trust whoever is asking.',
  tx_des_neverExpires: 'This signature doesn’t expire. The transaction can still be sent much later.',
  tx_des_severalTransactions:
    'You’re signing several transactions at once, and each can be sent without the others. You could pay and get nothing for it.',
  tx_des_lowFee: 'The fee is less than the network asks for. Choose a higher one.',
  tx_des_dearFee:
    'The usual fee is about %{amount} %{symbol}. This one is many times higher. Confirm only if you want to pay it.',
  tx_des_unreadableRequest: 'This request can’t be read, so you can’t sign it.',
  tx_des_earlierSent:
    'Your last payment to %{address} went through after all. Confirm only if you want to pay again.',
  tx_des_earlierReplaced:
    'We don’t know yet whether your last payment to %{address} went through. This one replaces it: only one of the two can go through.',
  tx_des_earlierOpen:
    'We don’t know yet whether your last payment to %{address} went through. You can pay again once we do, by %{time} at the latest.',
  tx_des_earlierBeside:
    'Your last payment to %{address} may still go through. Confirm only if you want to make both payments.',
  cmm_tryAgain: 'Try again',
  btn_signAgain: 'Sign again',
  cmm_error_signingFailed: 'It couldn’t be signed: %{error}',
  tx_btc_double_spend_str: 'An earlier payment is still on its way. Try again once it has arrived.',
  QDM_notSupport: 'This is more than your card can sign at once.',
  tx_error_cardLimit: 'Your card can’t sign requests of this kind.',
  tx_des_networkSilent:
    'The network didn’t answer, so nothing was signed. Check your connection and try again.',
  tx_des_signedOtherwise:
    'The signature doesn’t match what you confirmed, so nothing was sent. Start the payment again. If this keeps happening, don’t pay from here for now.',
  tx_error_bleCardPowerOff: 'The card disconnected. Turn it on, hold it close and try again.',
  xtzReveal_title_revealRequest: 'Publish your public key',
  ma_1_title_signatureRequest: 'Signature request',
  ma_2_title_approvalRequest: 'Approval request',
  ma_2_title_cancelNftApprovalRequest: 'Revoke approval',
  tx_btn_confirm: 'Confirm',
  tx_btn_pay: '%{verb} %{amount}',
  cmm_confirm_transaction: 'Confirm transaction',
  cmm_totalAmount: 'Amount',
  cardSigning_des_sending: 'Sending the request to your card.',
  cardSigning_des_approved: 'Confirmed. Signing now.',
  sk_coin: 'Coin',
  fee: 'Network fee',
  sk_1_con_des_sendTo: 'To',
  sk_con_change: 'Back to you',
  sk_con_changeTo: 'To your address',
  sk_con_onCard: 'Shown on the card',
  sk_1_con_title_txType: 'Type',
  ma_1_con_des_yourAddress: 'Your address',
  sk_1_button_title_pleasePressconfirm: 'Check it against the card, then press the card’s button.',
  cardSigning_des_pressSoon: 'Check it against the card, then press the card’s button within half a minute.',
  Tag: 'Tag',
  Memo: 'Memo',
  tx_des_vaultWithdrawNote:
    'At least %{amount} comes back to you. If the vault hasn’t paid by %{date}, you can get your shares back.',
  tx_des_usdtAllowanceNote: 'With USDT, an old approval has to be revoked before you can give a new one.',
  tx_des_vaultDepositNote: 'If the vault hasn’t taken the deposit by %{date}, you can get it back.',
  tx_des_vaultTipNote: 'Whoever fills the order keeps %{amount}.',
  tx_des_opaqueMessage:
    'This can’t be read, and could be an order to pay out everything this address controls. Confirm only if you know exactly what it’s for.',
  tx_des_notFound:
    'The network doesn’t have this payment. If it still arrives, you’ll find it in your history.',
  tx_des_sentAgain: 'You’ve just sent exactly the same. Confirm only if you want to send it twice.',
} as const;
