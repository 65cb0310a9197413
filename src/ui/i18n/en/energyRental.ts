/** Energy for token transfers on Tron: burnt for, or rented. */
export const energyRental = {
  payFee_title: 'Network fee',
  payFee_label_payWith: 'Paid in',
  payFee_subtitle_energyLease: 'Rent energy',
  payFee_des_savingAmount: 'Saves %{amount} %{symbol}',
  payFee_des_alreadySavings: 'The fee already includes the energy.',
  payFee_des_energySufficientTryRental: 'Your address already has enough energy for this.',
  payFee_subTitle_estimatedFee: 'Fee',
  payFee_des_without: 'Without renting: %{fee}',
  rentEnergy_des_twoSignatures: 'You sign twice: first for the energy, then for the transfer.',
  rentEnergy_con_des_txHint:
    'This pays for the energy. Your transfer comes next, and you’ll confirm it separately.',
  rentEnergy_des_firstLimit:
    'If the energy doesn’t arrive in time, this payment burns up to %{amount} TRX instead.',
  rentEnergy_des_renewed:
    'The first offer ran out before it was paid. This is a new one. Your transfer stays signed.',
  rentEnergy_des_gone:
    'The energy that you paid for earlier can’t be used: it never came, another transfer used it, or its time was up. This pays for new energy. Your transfer comes next.',
  rentEnergy_des_notEnough:
    'Energy that you paid for is still on its way, but it isn’t enough for this transfer. This pays for more. Your transfer comes next.',
  rentEnergy_des_waiting:
    'Waiting for the energy. Your transfer leaves right after that, so keep the app open.',
  rentEnergy_des_late: 'The energy hasn’t arrived yet, and your transfer hasn’t been sent.',
  rentEnergy_des_never: 'The service found no energy for you, and your transfer hasn’t been sent.',
  rentEnergy_des_sendWithout: 'Without energy, it burns up to %{amount} TRX instead.',
  rentEnergy_btn_wait: 'Keep waiting',
  rentEnergy_btn_sendWithout: 'Send without energy',
  rentEnergy_con_des_maintenance: 'You can’t rent energy right now. The fee is burned in TRX, as usual.',
  rentEnergy_payFeeModal_title: 'Pay the fee in',
  rentEnergy_payFeeModal_balance: 'You have %{amount}',
  rentEnergy_payFeeModal_add: 'Add it to your wallet',
  rentEnergy_helpModal_title: 'What is energy?',
  rentEnergy_helpModal_content:
    'On Tron, contracts move tokens, and contracts use energy. An address without energy burns TRX instead. Renting energy for a single transfer usually costs less. <a>Learn more</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'This address doesn’t have the %{fee} %{symbol} for the fee. Pay in another coin, or add some.',
  rentEnergy_error_onTop:
    'The fee of %{fee} %{symbol} comes on top of the amount. Send less, or pay the fee in another coin.',
  send_address_blacklisted: 'The issuer of %{tokenName} has blocked it at this address.',
  rentEnergy_error_noAnswer: 'There was no answer. Tap Next to try again. You won’t pay twice.',
  rentEnergy_error_price:
    'The price of energy has gone up, and you haven’t paid anything. The new price is on the page. To accept it, tap Next again.',
  rentEnergy_error_order:
    'You can’t rent energy right now, and your transfer wasn’t sent. Try again, or pay the fee in TRX with “Rent energy” turned off.',
};
