/** Energy for token transfers on Tron: burnt for, or rented. */
export const energyRental = {
  payFee_title: 'Network fee',
  payFee_label_payWith: 'Paid in',
  payFee_subtitle_energyLease: 'Rent energy',
  payFee_des_savingAmount: 'Saves %{amount} %{symbol}',
  payFee_des_energySufficientTryRental: 'Your address has the energy for this itself.',
  payFee_subTitle_estimatedFee: 'Fee',
  payFee_des_without: 'Without renting %{fee}',
  rentEnergy_des_twoSignatures: 'You sign twice: first for the energy, then for the transfer.',
  rentEnergy_con_des_txHint:
    'This pays for the energy. Your transfer comes next, and you confirm it separately.',
  rentEnergy_des_firstLimit:
    'Should the energy not arrive in time, this payment burns up to %{amount} TRX in its place.',
  rentEnergy_des_limit:
    'Your energy is rented. Should it not arrive in time, up to %{amount} TRX are burned in its place.',
  rentEnergy_con_des_maintenance: 'Energy can’t be rented at the moment. The fee is burned in TRX, as usual.',
  rentEnergy_payFeeModal_title: 'Pay the fee in',
  rentEnergy_payFeeModal_balance: 'You have %{amount}',
  rentEnergy_payFeeModal_add: 'Add it to your wallet',
  rentEnergy_helpModal_title: 'What is energy?',
  rentEnergy_helpModal_content:
    'Tokens on Tron are moved by contracts, and these use energy. An address without energy burns TRX for it. Renting the energy for one transfer mostly costs less. <a>Learn more</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'This address doesn’t hold the %{fee} %{symbol} that the fee takes. Pay it in another coin, or add some.',
  send_address_blacklisted: 'The issuer of %{tokenName} doesn’t let it move from this address.',
  rentEnergy_error_upload:
    'The energy service gave no answer, and your transfer wasn’t sent. Press Next to try again: nothing is paid twice.',
  rentEnergy_error_expired:
    'The offer for the energy has run out, and your transfer wasn’t sent. Press Next for a new one.',
  rentEnergy_error_price:
    'The energy costs more by now. Nothing was paid. Change the amount or try again later.',
  rentEnergy_error_order:
    'The energy can’t be rented right now, and your transfer wasn’t sent. Try again, or switch off “Rent energy”.',
};
