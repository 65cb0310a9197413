/**
 * The words of Simplified Chinese. The person is "你" (never 您), and often not named at all. Buttons are a bare verb;
 * questions before a step begin with "要 … 吗？"; what must not be done is "请勿 …". No exclamation marks.
 * A space stands between Chinese and Latin letters, digits or values in them (%{symbol}, %{cardId}, %{network}); names
 * that people choose stand in “”. Counted words need no forms: %{days} 天.
 *
 * wallet 钱包; on the phone 手机钱包; cold/hot wallet 冷钱包/热钱包; restore 恢复; bring back 找回
 * card 卡片, in compounds 卡: 主卡 (primary), 备份卡 (backup), Ro 卡; set of cards 同一组卡片; card number 卡片编号
 * hold to the phone 贴近手机; lay on its back 平贴在手机背面; turn on/off 开机/关机; button of the card 按键
 * recovery phrase 助记词 (words 单词, or numbers 数字); copy it 抄写; sum of the numbers 总和; seed and phrase are one;
 * key 私钥, public key 公钥
 * password 密码; of cards 卡片密码; for pairing 配对密码; pair 配对; firmware 固件; reset 重置; erase 清除
 * remove from a list 移除; delete 删除; lost 丢失; known to steal 会盗取资产
 * coin 币种 (what a list holds) or 币 (what is paid with); coins that somebody has 资产; token 代币; NFT piece 藏品
 * address 地址; from 付款地址; to 收款地址; recipient 收款方; contact 联系人; balance 余额; amount 金额
 * memo 备注（Memo）; tag 标签（Tag）: always with the Latin word, which exchanges show
 * network 网络; chain 链; block explorer 区块浏览器; chain ID 链 ID; RPC URL RPC URL; currency symbol 货币符号
 * custom 自行添加的 (network), 自定义 (token)
 * network fee 网络费用; fee of a partner or provider 服务费; fee alone 费用; fee rate 费率; gas Gas
 * send 转账 (button, title), 转出 (verb, and for NFTs); a transaction is 发送; receive 收款; received 已收到
 * payment in a wallet 转账; to a shop, partner or provider 付款; transaction 交易; its ID 交易 ID; history 交易记录
 * nothing was sent 没有转出任何资产; nothing was paid 没有付出任何款项; it can't be paid twice 不会重复付款
 * sign 签名 (with an object 签署); signature 签名; confirm 确认; reject 拒绝; message 消息
 * approve, approval, allowance 授权; revoke 取消授权; its limit 授权额度; others may spend 允许对方动用; spender 被授权方;
 * allow (a permission) 允许; trust line 信任线
 * smart contract 智能合约, contract 合约; inscription 铭文; MEV protection MEV 保护; energy 能量; burn 燃烧
 * earn (tab, buttons) 赚币; yield 收益; APY, a year 年化; reward 奖励; claim, collect 领取
 * lend 借出, as a name 出借 (never 借贷, which is borrowing too); managed yield 金库收益 (not 托管, which is custody)
 * stake 质押; unstake 解除质押; take back 取回; deposit that a network keeps 押金; validator 验证者; baker 烘焙师
 * with partners: deposit 存入, withdraw 取出, get back 取回; vault 金库; share of it 份额; partner 合作方
 * swap 兑换; provider, vendor 服务商; offer 报价; slippage 滑点; order 订单; perpetual contract 永续合约
 * bank: pay in 充值, pay out 提现, account 账户, its number 账号, currency 货币, arrives 到账; shop 商家
 * tabs: 钱包, 行情, 兑换, 发现, 设置; app 应用; site 网站; settings of phones: 蓝牙, 面容 ID, 触控 ID, 指纹, 开发者选项
 */
export * from './accounts';
export * from './bankRamp';
export * from './banners';
export * from './browser';
export * from './cardBackups';
export * from './cardPassword';
export * from './cardSetup';
export * from './cards';
export * from './coins';
export * from './common';
export * from './confirmation';
export * from './diagnosis';
export * from './doppler';
export * from './earn';
export * from './energyRental';
export * from './errors';
export * from './explore';
export * from './firmware';
export * from './gauntlet';
export * from './history';
export * from './lombard';
export * from './market';
export * from './networks';
export * from './nft';
export * from './notices';
export * from './notifications';
export * from './onboarding';
export * from './overlays';
export * from './partnerStaking';
export * from './pay';
export * from './purchase';
export * from './qrLink';
export * from './receive';
export * from './roSetup';
export * from './security';
export * from './send';
export * from './settings';
export * from './signing';
export * from './signMessage';
export * from './softwareWallet';
export * from './staking';
export * from './start';
export * from './swap';
export * from './tokenPage';
export * from './wallet';
export * from './walletConnect';
export * from './webPage';
