/*
 * Words the choice of how to pay a Tron network fee, and the course of renting energy for a
 * transfer instead of burning TRX. A rental takes two signatures, first for the energy and then
 * for the transfer, so the texts keep telling the user which of the two is at hand. After payment
 * they cover the wait, and if the energy is late or can't be found they offer to wait longer or to
 * send without it.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * The rental states look alike but tell the user different things about money. In
 * rentEnergy_des_gone the energy paid for earlier is lost and new energy is bought; in
 * rentEnergy_des_notEnough it is still coming and more is added; in rentEnergy_des_renewed the
 * transfer is already signed, so no second signature is announced. TRX amounts to be burned are
 * worded as upper limits, «не больше», not as exact fees. rentEnergy_error_order quotes
 * «Арендовать энергию», which has to stay identical to payFee_subtitle_energyLease. The a tag pair
 * in the help text marks the link and must stay balanced.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: 'Комиссия сети',
  payFee_label_payWith: 'Чем оплатить',
  payFee_subtitle_energyLease: 'Арендовать энергию',
  payFee_des_savingAmount: 'Экономия %{amount} %{symbol}',
  payFee_des_alreadySavings: 'Энергия уже включена в комиссию.',
  payFee_des_energySufficientTryRental: 'На вашем адресе уже хватает энергии.',
  payFee_subTitle_estimatedFee: 'Комиссия',
  payFee_des_without: 'Без аренды: %{fee}',
  rentEnergy_des_twoSignatures: 'Вы подпишете дважды: сначала оплату энергии, потом перевод.',
  rentEnergy_con_des_txHint:
    'Сейчас вы оплачиваете энергию. Затем последует перевод, его вы подтвердите отдельно.',
  rentEnergy_des_firstLimit:
    'Если энергия не придёт вовремя, вместо неё этот платёж сожжёт не больше %{amount} TRX.',
  rentEnergy_des_renewed: 'Срок первого предложения истёк до оплаты. Это новое. Перевод уже подписан.',
  rentEnergy_des_gone:
    'Оплаченной раньше энергии нет: она так и не пришла, её израсходовал другой перевод или истёк её срок. Сейчас вы оплачиваете новую. Затем последует перевод.',
  rentEnergy_des_notEnough:
    'Оплаченная энергия ещё в пути, но на этот перевод её не хватит. Сейчас вы оплачиваете ещё. Затем последует перевод.',
  rentEnergy_des_waiting: 'Ждём энергию. Перевод уйдёт сразу после этого, не закрывайте приложение.',
  rentEnergy_des_late: 'Энергия ещё не пришла, и перевод не отправлен.',
  rentEnergy_des_never: 'Сервис не нашёл для вас энергии, и перевод не отправлен.',
  rentEnergy_des_sendWithout: 'Без энергии вместо неё будет сожжено не больше %{amount} TRX.',
  rentEnergy_btn_wait: 'Подождать ещё',
  rentEnergy_btn_sendWithout: 'Отправить без энергии',
  rentEnergy_con_des_maintenance: 'Сейчас арендовать энергию нельзя. Комиссия, как обычно, сжигается в TRX.',
  rentEnergy_payFeeModal_title: 'Чем оплатить комиссию',
  rentEnergy_payFeeModal_balance: 'У вас %{amount}',
  rentEnergy_payFeeModal_add: 'Добавить в кошелёк',
  rentEnergy_helpModal_title: 'Что такое энергия?',
  rentEnergy_helpModal_content:
    'Токены в сети Tron перемещают контракты, и на это уходит энергия. Если на адресе её нет, за неё сжигаются TRX. Арендовать энергию на один перевод обычно дешевле. <a>Подробнее</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'На этом адресе нет %{fee} %{symbol} для комиссии. Оплатите её другой монетой или пополните адрес.',
  rentEnergy_error_onTop:
    'Комиссия %{fee} %{symbol} берётся сверх суммы. Отправьте меньше или оплатите комиссию другой монетой.',
  send_address_blacklisted: 'Эмитент %{tokenName} не разрешает переводить этот токен с этого адреса.',
  rentEnergy_error_noAnswer:
    'Ответа не было. Нажмите «Далее», чтобы попробовать ещё раз: дважды ничего не спишется.',
  rentEnergy_error_price:
    'Энергия уже подорожала. Ничего не оплачено. Новая цена показана на странице. Если она подходит, нажмите «Далее» ещё раз.',
  rentEnergy_error_order:
    'Сейчас арендовать энергию нельзя, и перевод не отправлен. Попробуйте ещё раз или оплатите комиссию в TRX, выключив «Арендовать энергию».',
};
