/*
 * Covers paying a Tron network fee, either in a chosen coin or by renting energy before the
 * transfer. Renting needs two signatures, first for the energy and then for the transfer, and the
 * texts follow that order through paying, waiting, lateness and failure. Several of them say
 * whether money has already moved, which tells the user if trying again is sensible.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * The renewed, gone and notEnough texts each explain a further energy payment but differ on what
 * became of the earlier one, so they cannot share wording. In payFee_des_without, fee is the cost
 * without renting. The <a> tags in rentEnergy_helpModal_content mark the linked words and hold no
 * address, which sits under rentEnergy_learnMore_url. rentEnergy_error_order quotes the label in
 * payFee_subtitle_energyLease, so the two must change together.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: 'ネットワーク手数料',
  payFee_label_payWith: '支払うコイン',
  payFee_subtitle_energyLease: 'エネルギーを借りる',
  payFee_des_savingAmount: '%{amount} %{symbol}お得',
  payFee_des_alreadySavings: '手数料にはエネルギー代が含まれています。',
  payFee_des_energySufficientTryRental: 'このアドレスには、必要なエネルギーがあります。',
  payFee_subTitle_estimatedFee: '手数料',
  payFee_des_without: '借りない場合 %{fee}',
  rentEnergy_des_twoSignatures: '署名は2回です。1回目はエネルギー代、2回目は送金の署名です。',
  rentEnergy_con_des_txHint: 'これはエネルギー代の支払いです。このあと、送金を別に確定します。',
  rentEnergy_des_firstLimit:
    'エネルギーが間に合わない場合、この支払いで、代わりに最大%{amount} TRXが消費されます。',
  rentEnergy_des_renewed:
    '最初の価格は、支払いの前に有効期限が切れました。これは新しい価格です。送金の署名はそのまま使えます。',
  rentEnergy_des_gone:
    '前に支払ったエネルギーは使えません。届かなかったか、別の送金で使われたか、期限が切れたためです。これは新しいエネルギー代の支払いです。送金はこのあとです。',
  rentEnergy_des_notEnough:
    '支払い済みのエネルギーはまだ届いておらず、この送金には足りません。これは追加のエネルギー代の支払いです。送金はこのあとです。',
  rentEnergy_des_waiting:
    'エネルギーを待っています。届きしだい送金されるので、アプリを開いたままにしてください。',
  rentEnergy_des_late: 'エネルギーがまだ届かず、送金は行われていません。',
  rentEnergy_des_never: '借りられるエネルギーが見つからず、送金は行われていません。',
  rentEnergy_des_sendWithout: 'エネルギーなしで送ると、代わりに最大%{amount} TRXが消費されます。',
  rentEnergy_btn_wait: 'このまま待つ',
  rentEnergy_btn_sendWithout: 'エネルギーなしで送金',
  rentEnergy_con_des_maintenance:
    '今はエネルギーを借りられません。通常どおり、手数料としてTRXが消費されます。',
  rentEnergy_payFeeModal_title: '手数料を支払うコイン',
  rentEnergy_payFeeModal_balance: '残高 %{amount}',
  rentEnergy_payFeeModal_add: 'ウォレットに追加',
  rentEnergy_helpModal_title: 'エネルギーとは',
  rentEnergy_helpModal_content:
    'Tronのトークンはコントラクトで動き、そのたびにエネルギーを使います。エネルギーのないアドレスでは、代わりにTRXが消費されます。送金1回分のエネルギーを借りるほうが、たいてい安くなります。<a>詳しく見る</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    'このアドレスの残高では、手数料の%{fee} %{symbol}に足りません。別のコインで支払うか、残高を増やしてください。',
  rentEnergy_error_onTop:
    '数量のほかに、%{fee} %{symbol}の手数料がかかります。数量を減らすか、手数料を別のコインで支払ってください。',
  send_address_blacklisted: '%{tokenName}の発行者が、このアドレスからの移動を止めています。',
  rentEnergy_error_noAnswer:
    '応答がありませんでした。「次へ」を押して、もう一度お試しください。二重に支払われることはありません。',
  rentEnergy_error_price:
    'エネルギーの価格が上がりました。支払いは発生していません。新しい価格がページに表示されています。この価格でよければ、もう一度「次へ」を押してください。',
  rentEnergy_error_order:
    '今はエネルギーを借りられず、送金は行われていません。もう一度試すか、「エネルギーを借りる」をオフにして手数料をTRXで支払ってください。',
};
