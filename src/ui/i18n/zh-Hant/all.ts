/**
 * The words of Traditional Chinese, as Taiwan says them and Hong Kong understands them. The person is "你", never 您, and
 * often not named at all. Buttons are a bare verb, with its object where there is room; questions before a step are
 * "要 … 嗎？"; steps are asked for with 請; what must not be done is 請勿 or 切勿. No exclamation marks.
 * A space stands between Chinese and Latin letters, digits or values in them (%{symbol}, %{cardId}, %{network}), none
 * beside full-width punctuation. Names that people choose, and texts of buttons, stand in 「」. Counted: %{days} 天.
 *
 * wallet 錢包; on the phone 手機錢包, on a card 卡片錢包; cold/hot wallet 冷錢包/熱錢包; restore 復原; bring back 找回
 * card 卡片, in compounds 卡: 主卡 (primary), 備份卡 (backup), Ro 卡; of one set 同組卡片; card number 卡號
 * hold to the phone 感應; lay on its back 平貼在手機背面; turn on/off 開機/關機; connect a card 連線, a site 連接
 * recovery phrase 助記詞, as words 單字 or numbers 數字; copy it 抄下; key 私鑰, public key 公鑰
 * password 密碼, of cards 卡片密碼, for pairing 配對密碼; pair 配對; firmware 韌體
 * reset 重置; erase 清除; remove from a list 移除; delete 刪除; lost 遺失
 * coin 幣種 (what a list holds); coins that somebody has 資產; coins that are bought or sold 加密貨幣; token 代幣
 * address 地址, of a web page 網址; from 轉出地址, in a request that may
 * send nothing 你的地址; to 收款地址; recipient 收款人; contact 聯絡人; balance 餘額; amount 金額
 * memo 備註（Memo）, tag 標籤（Tag）: always with the Latin word, which exchanges show
 * network 網路 (區塊鏈網路 beside the internet, which is 網路連線); chain ID 鏈 ID; RPC URL RPC URL;
 * currency symbol 貨幣符號; block explorer 區塊瀏覽器; custom 自訂
 * network fee 網路手續費; fee 手續費; fee of a partner or provider 服務費; fee rate 費率; gas Gas; change 找零
 * send 轉帳 (button, title), 轉出 (verb, and for NFTs); receive 收款; a transaction 交易 is 送出; history 交易紀錄
 * payment in a wallet 轉帳, to a shop, partner or provider 付款; nothing was sent 沒有轉出任何資產; nothing was paid
 * 沒有支付任何款項; it can't be paid twice 不會重複付款
 * sign 簽署; signature 簽名; request 請求; confirm 確認; reject 拒絕; message 訊息
 * approve, approval, allowance 授權; revoke 撤銷授權; its limit 授權額度; spender 被授權方; others may spend 允許對方動用;
 * allow (a permission) 允許; trust line 信任線
 * smart contract 智慧合約, contract 合約; inscription 銘文; MEV protection MEV 保護; energy 能量, burnt 燃燒
 * earn 收益 (tab), 賺取收益 (verb); APY, a year 年化; reward 獎勵; claim, collect 領取; ready 可取回, 可領取
 * stake 質押; unstake 解除質押; take back 取回; deposit that a network keeps 押金; validator 驗證者; baker 烘焙師（Baker）
 * deposit 存入 and withdraw, pay out 提領, at partners and banks alike; vault 金庫, its shares 份額; partner 合作夥伴;
 * others who run a service 第三方
 * swap 兌換, past ones 兌換紀錄; provider, vendor 服務商; offer 報價; order 訂單; slippage 滑價; perpetual contract 永續合約; shop 商店
 * bank: account 帳戶, its number 帳號, holder 戶名, currency 貨幣, arrives 入帳, is sent back 退回
 * tabs 錢包, 行情, 兌換, 探索, 設定; app App; site 網站; tab 分頁; code that is scanned QR Code
 * settings of phones: 藍牙（Bluetooth）, Face ID, Touch ID, 指紋, 臉部辨識, 開發人員選項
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
