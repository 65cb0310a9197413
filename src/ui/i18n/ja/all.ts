/*
 * The words of the Japanese texts. Whoever adds one uses the same.
 *
 * The person is spoken to in です・ます and never called あなた; 自分の or ご自身の where something must be theirs.
 * Requests end in 〜してください. Buttons and titles end in a noun (アドレスをコピー) or a plain verb (閉じる, 受け取る).
 * 、。？：（）「」 are wide, digits and Latin letters narrow, without spaces around them; "0.5 ETH" keeps its space.
 *
 * wallet ウォレット, software wallet ソフトウェアウォレット, phone スマホ, site サイト, shop お店
 * card カード, primary card メインカード, backup card バックアップカード, set セット, card number カード番号
 * recovery phrase リカバリーフレーズ, or フレーズ where it was just named; copy by hand 書き写す, write down 書き留める
 * password パスワード, card password カードパスワード, pairing password ペアリングパスワード
 * key 秘密鍵, public key 公開鍵, pair ペアリング, firmware ファームウェア, update 更新, reset リセット
 * restore 復元, bring back 元に戻す, way back to the coins コインを取り戻す手段, erase 消去, empty 空, lost 失われる
 * address アドレス, network ネットワーク, chain チェーン, RPC URL, currency symbol 通貨記号
 * block explorer ブロックエクスプローラー, MEV protection MEV保護, custom token カスタムトークン, stablecoin ステーブルコイン
 * coin コイン, token トークン, balance 残高, amount 数量 of coins, 金額 of money; Bitcoin and other names stay Latin
 * send 送金 (NFTs: 送る), receive 受取, buy 購入, swap 交換 (スワップ breaks on the buttons), pay 支払い, rate レート
 * to 送り先 (of coins and NFTs alike), from 送金元, the person's own address in a request マイアドレス, the person who gets something 受取人
 * contact 連絡先, memo メモ, tag タグ; provider of swaps 提供元, who sells coins 販売元
 * fee 手数料, network fee ネットワーク手数料, gas ガス, change お釣り, reserve 準備金, energy エネルギー
 * transaction 取引, transaction ID 取引ID, history 履歴, request リクエスト, smart contract スマートコントラクト, contract コントラクト
 * sign 署名; confirm, by the person 確定, as the title of a page 〜の確認, by the network 承認
 * allow, approve 許可, allowance 使用許可, revoke 取り消す, spending limit 使用を許可する上限, reject 拒否
 * trust line トラストライン: 追加, 削除
 * earn 運用, APY 年率, stake ステーキング, unstake 解除, take back 引き出し, claim 受け取る, reward 報酬, validator バリデーター
 * partner 提携先, deposit 預け入れ, withdraw 引き出し, get back what wasn't taken 払い戻す, vault Vault, share of it 持分
 * bank: transfer 振込, deposit 入金, withdraw and pay out 出金, account 口座, arrived 着金済み
 *
 * "Your coins are safe" is コインは無事です after a failure, and コインはなくなりません before something is deleted.
 * "Nothing was sent" is 何も送られていません, "nothing was paid" 支払いは発生していません.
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
