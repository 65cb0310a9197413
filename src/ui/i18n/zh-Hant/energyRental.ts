/*
 * Gives the Traditional Chinese texts for the network fee of a Tron transfer, paid with rented
 * energy or by burning TRX. They follow a rental from start to end: the user signs the payment for
 * energy, then the transfer, which goes out once the energy has arrived. The rest covers what can
 * come in between, such as an expired quote, late energy or a higher price.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * Several texts make a promise about money, so each fits one outcome only.
 * `rentEnergy_error_price` says nothing was paid, while `rentEnergy_error_noAnswer` only says that
 * trying again won't pay twice. `rentEnergy_des_gone` and `rentEnergy_des_notEnough` both announce
 * another payment: in the first the energy already paid for can't be used, in the second it is
 * still on its way and too little.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: '網路手續費',
  payFee_label_payWith: '支付幣種',
  payFee_subtitle_energyLease: '租用能量',
  payFee_des_savingAmount: '節省 %{amount} %{symbol}',
  payFee_des_alreadySavings: '手續費已包含能量。',
  payFee_des_energySufficientTryRental: '你的地址本身就有足夠的能量。',
  payFee_subTitle_estimatedFee: '手續費',
  payFee_des_without: '不租用則為 %{fee}',
  rentEnergy_des_twoSignatures: '你需要簽署兩次：先簽署能量，再簽署轉帳。',
  rentEnergy_con_des_txHint: '這筆用來支付能量。接下來才是你的轉帳，會另外請你確認。',
  rentEnergy_des_firstLimit: '如果能量沒有及時到位，這筆付款最多會改為燃燒 %{amount} TRX。',
  rentEnergy_des_renewed: '第一個報價在付款前已過期。這是新的報價，你的轉帳簽名仍然有效。',
  rentEnergy_des_gone:
    '你之前付款的能量無法使用：可能沒有到位、已被另一筆轉帳用掉，或已過期。這筆用來支付新的能量。接下來才是你的轉帳。',
  rentEnergy_des_notEnough:
    '你已付款的能量還沒有到位，而且不夠這筆轉帳使用。這筆用來支付更多能量。接下來才是你的轉帳。',
  rentEnergy_des_waiting: '正在等待能量。能量到位後會立即轉帳，請讓 App 保持開啟。',
  rentEnergy_des_late: '能量還沒有到位，你的轉帳沒有送出。',
  rentEnergy_des_never: '服務沒有為你找到能量，你的轉帳沒有送出。',
  rentEnergy_des_sendWithout: '不使用能量時，最多會改為燃燒 %{amount} TRX。',
  rentEnergy_btn_wait: '繼續等待',
  rentEnergy_btn_sendWithout: '不用能量直接轉帳',
  rentEnergy_con_des_maintenance: '目前無法租用能量。手續費會照常以燃燒 TRX 支付。',
  rentEnergy_payFeeModal_title: '選擇支付幣種',
  rentEnergy_payFeeModal_balance: '你有 %{amount}',
  rentEnergy_payFeeModal_add: '加入你的錢包',
  rentEnergy_helpModal_title: '什麼是能量？',
  rentEnergy_helpModal_content:
    'Tron 上的代幣由合約轉移，合約需要耗用能量。沒有能量的地址會燃燒 TRX 來代替。為一筆轉帳租用能量，通常比較便宜。<a>瞭解詳情</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough:
    '手續費需要 %{fee} %{symbol}，但此地址餘額不足。請改用其他幣種支付，或補足餘額。',
  rentEnergy_error_onTop:
    '除了金額之外，還需要 %{fee} %{symbol} 的手續費。請減少金額，或改用其他幣種支付手續費。',
  send_address_blacklisted: '%{tokenName} 的發行方不允許它從此地址轉出。',
  rentEnergy_error_noAnswer: '沒有收到回應。按「下一步」再試一次：不會重複付款。',
  rentEnergy_error_price:
    '能量已經漲價。沒有支付任何款項。新價格已顯示在頁面上。如果接受，請再按一次「下一步」。',
  rentEnergy_error_order:
    '目前無法租用能量，你的轉帳沒有送出。請再試一次，或關閉「租用能量」並以 TRX 支付手續費。',
};
