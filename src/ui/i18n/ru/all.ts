/*
 * The words of this language. Whoever adds a text uses the same.
 *
 * To the person: «вы» with a small letter, in the present or the imperative, never in a form that tells a gender
 * («Числа записаны», not «Я записал»). Buttons: infinitive («Добавить», «Далее», «Понятно», «Повторить», «Отмена»);
 * titles that ask for a deed: imperative («Приготовьте карту»). What runs: «Подписываем». No exclamation marks.
 * Always «ё», «ёлочки» and «—»; no-break spaces after short words, before «—», and between a number and its word.
 * Symbols and names stay as they are, and no ending may hang on them: «Доход с ETH», «Кому: Мая».
 *
 * wallet кошелёк · software wallet кошелёк на телефоне · cold / hot холодный / горячий · app приложение
 * card карта · primary card основная карта · backup card резервная карта · set комплект · firmware прошивка
 * reset сбросить, сброс · erase, empty стереть · remove убрать (can come back) · delete удалить · restore восстановить
 * pair привязать, привязка (сопряжение only for what the phone itself asks by Bluetooth) · hold to the phone приложить
 * recovery phrase фраза восстановления, then фраза · word слово · number число (of five digits, цифра) · sum сумма
 * password пароль · card password пароль карты · pairing password пароль привязки · key ключ · unlock разблокировать
 * "the only way back to your coins" единственный способ вернуть монеты · "your coins are safe" монеты в безопасности
 * coin монета · token токен · balance баланс · amount сумма · address адрес · from / to откуда / куда
 * network, chain сеть (so "offline" is «нет интернета») · block explorer обозреватель блоков · chain ID ID сети
 * currency symbol символ валюты · transaction ID ID транзакции · RPC URL, APY, MEV, DeFi as they are
 * fee комиссия · network fee комиссия сети · gas газ · change сдача · Max «Всё» · memo мемо (оно) · tag тег
 * send отправить · receive получить · transfer to somebody перевод · payment to a shop or bank платёж
 * entry of the history, and what a password confirms операция · transaction транзакция · contact контакт
 * sign подписать, подпись · confirm подтвердить · reject отклонить · request запрос · message сообщение
 * approve разрешить · approval, allowance разрешение · revoke отозвать · spending limit лимит расходов
 * trust line линия доверия · digital dollars (stablecoins) цифровые доллары (стейблкоины)
 * smart contract смарт-контракт · issuer эмитент · inscription инскрипция · MEV protection защита от MEV
 * Earn доход · a year годовых · interest проценты · partner партнёр · vault хранилище · share of it доля, get it back забрать
 * stake разместить · staked в стейкинге · unstake вывести (из стейкинга) · take back, collect забрать · reward награда
 * claim a reward забрать награду · validator валидатор · baker бейкер · deposit that the network keeps залог
 * deposit with a partner внести, взнос · withdraw вывести, вывод · energy энергия, аренда энергии
 * lend дать взаймы · lending выдача займов (never «займы» alone: that is to borrow) · up to не больше
 * swap обменять, обмен · provider сервис обмена · slippage проскальзывание · order заказ · buy купить · vendor продавец
 * bank account счёт · bank details реквизиты · pay in пополнить · pay out вывести · identity check проверка личности
 * account on a ledger аккаунт · reserve резерв · settings «Настройки» · safety «Безопасность» · security «Защита»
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
