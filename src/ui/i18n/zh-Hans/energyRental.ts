/*
 * Words the choice of how to pay the network fee on Tron, above all by renting energy. Renting
 * takes two signatures, first for the energy and then for the transfer, so each text says which of
 * the two is at hand and whether anything was sent. If energy is late or never comes, the way out
 * is to burn TRX, with the most it may cost named beforehand.
 */
import type { energyRental as english } from '../en/energyRental';

/**
 * Two texts on a lack of funds differ: one is for an address that can't cover the fee, the other
 * for a fee due on top of the amount. Sending 100 with a fee of 2 in the same coin takes 102.
 */
export const energyRental: Record<keyof typeof english, string> = {
  payFee_title: '网络费用',
  payFee_label_payWith: '支付币种',
  payFee_subtitle_energyLease: '租用能量',
  payFee_des_savingAmount: '节省 %{amount} %{symbol}',
  payFee_des_alreadySavings: '费用已包含能量。',
  payFee_des_energySufficientTryRental: '你的地址自身有足够的能量完成这笔转账。',
  payFee_subTitle_estimatedFee: '费用',
  payFee_des_without: '不租用则为 %{fee}',
  rentEnergy_des_twoSignatures: '你需要签名两次：先为能量，再为转账。',
  rentEnergy_con_des_txHint: '这一步支付能量费用。接下来是你的转账，需要另行确认。',
  rentEnergy_des_firstLimit: '如果能量没有及时到达，这笔付款会改为燃烧最多 %{amount} TRX。',
  rentEnergy_des_renewed: '第一个报价在付款前已过期。这是新的报价，你的转账签名依然有效。',
  rentEnergy_des_gone:
    '你之前付款的能量无法使用：可能没有到达、已被另一笔转账用掉，或已过期。这一步支付新能量的费用。接下来是你的转账。',
  rentEnergy_des_notEnough:
    '你已付款的能量还在路上，但不够这笔转账使用。这一步支付更多能量的费用。接下来是你的转账。',
  rentEnergy_des_waiting: '正在等待能量。能量到达后会立即转账，请保持应用打开。',
  rentEnergy_des_late: '能量还没有到达，你的转账没有发出。',
  rentEnergy_des_never: '服务没有为你找到能量，你的转账没有发出。',
  rentEnergy_des_sendWithout: '不使用能量时，会改为燃烧最多 %{amount} TRX。',
  rentEnergy_btn_wait: '继续等待',
  rentEnergy_btn_sendWithout: '不用能量直接转账',
  rentEnergy_con_des_maintenance: '目前无法租用能量。费用照常通过燃烧 TRX 支付。',
  rentEnergy_payFeeModal_title: '选择支付币种',
  rentEnergy_payFeeModal_balance: '你有 %{amount}',
  rentEnergy_payFeeModal_add: '添加到钱包',
  rentEnergy_helpModal_title: '什么是能量？',
  rentEnergy_helpModal_content:
    'Tron 上的代币由合约转移，合约会消耗能量。没有能量的地址需要为此燃烧 TRX。为一笔转账租用能量，费用通常更低。<a>了解详情</a>',
  rentEnergy_learnMore_url: 'https://developers.tron.network/docs/resource-model',
  sk_3_con_des_balanceNotEnough: '此地址没有支付费用所需的 %{fee} %{symbol}。请用其他币种支付，或转入一些。',
  rentEnergy_error_onTop: '除金额外，还需要 %{fee} %{symbol} 的费用。请减少金额，或用其他币种支付费用。',
  send_address_blacklisted: '%{tokenName} 的发行方不允许它从此地址转出。',
  rentEnergy_error_noAnswer: '没有收到响应。请点按“下一步”重试：不会重复付款。',
  rentEnergy_error_price:
    '能量价格已上涨。没有付出任何款项。新价格已显示在页面上。如果接受，请再次点按“下一步”。',
  rentEnergy_error_order: '目前无法租用能量，你的转账没有发出。请重试，或关闭“租用能量”并用 TRX 支付费用。',
};
