/*
 * Presents services and sites run by other companies in Russian, along with the ways to connect
 * this wallet to them. Several texts make clear that the other company runs the service and that
 * its own terms apply.
 */
import type { explore as english } from '../en/explore';

/**
 * In bridgeXyz_entranceModal_desMarkdown only the words in square brackets are for translation;
 * the target in parentheses is an address and must stay as it is. The two connection texts run in
 * opposite directions: with WalletConnect this phone scans a code shown elsewhere, while the other
 * entry lets %{wallet} on another phone ask this user's card to sign. The missing-coin message
 * puts %{symbol} after a colon, so one symbol or a list of them fits without changing the grammar.
 */
export const explore: Record<keyof typeof english, string> = {
  explorer_btn_tabs: 'Вкладки',
  explorer_recommend_title: 'Сервисы',
  marketplace_service_disclaimer: 'Их ведут другие компании и сами за них отвечают.',
  explorer_web3_title: 'Подключение',
  explorer_web3_des: 'Используйте этот кошелёк вместе с сайтом или кошельком на другом экране.',
  explorer_dapps_title: 'Популярные сайты',
  explorer_des_ofOthers: 'Этот сервис ведёт другая компания. Там действуют её условия.',
  explorer_btn_go: 'Продолжить',

  bridgeXyz_entranceModal_subtitle: 'Банковские переводы',
  bridgeXyz_entranceModal_tag: 'Банк',
  bridgeXyz_entranceModal_desMarkdown:
    'Превращайте деньги на банковском счёте в монеты и обратно. См. [условия использования](local://bridge-xyz-terms-of-use).',
  mk_btn_title_perpetualContracts: 'Бессрочные контракты',
  mk_btn_des_perpetualContracts: 'Торговля на росте и падении цен под залог ваших монет.',
  mk_title_defi: 'DeFi',
  browser_referral_woofi_title: 'Обмен между сетями',
  browser_referral_woofi_des: 'Обмен',
  recommend_evm_des: 'Меняйте монеты одной сети EVM на монеты другой.',
  mk_btn_title_walletConnect: 'WalletConnect',
  mk_btn_des_walletConnect: 'Отсканируйте код, который сайт показывает на другом экране.',
  mk_btn_des_metamask: 'Разрешите %{wallet} на другом телефоне запрашивать подпись вашей карты.',
  mk_pop_des_plzEnableCoin: 'Сначала добавьте монету',
  cmm_error_message_haveNotAddToWalletYet: 'Для этого сервиса в кошельке нужна одна из этих монет: %{symbol}',
};
