/*
 * Words the notices that can appear across the app: missing permissions, full storage, an unsafe
 * phone, a wallet not set up yet, privacy, new versions and networks added by hand. Several of
 * them tell what is at stake before the person decides. For a network, that is what its server can
 * do: see addresses and show false balances, but not move assets.
 */
import type { notices as english } from '../en/notices';

/**
 * Entries with Markdown in their key need their marks and line breaks, and the privacy text takes
 * its address through %{url}. The chart help explains that today's balance is multiplied by past
 * prices: someone holding 2 coins now sees 20 for a day when the price was 10, even if they held 5
 * then. Of the two texts on unsaved changes, one warns that the change is lost at the next start,
 * the other asks to try again.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body: '请在手机设置中允许使用蓝牙，以便连接卡片。',
  cmm_goToSettings: '打开设置',
  ble_alertMessage_powerOff: '蓝牙已关闭。请打开蓝牙以连接卡片。',
  cmm_notSupportHot: '此功能仅适用于卡片。请切换到卡片钱包后使用。',
  state_notSaved:
    '你的上一次更改未能保存：手机存储空间可能已满。请释放一些空间，否则应用重新启动后，这次更改就会丢失。',
  change_notSaved: '这项更改未能保存。请在手机上清理出一些存储空间，然后重试。',
  tx_error_coinDataIncomplete: '重新加载此币种的数据后，才能转出。请将它从列表中移除，再重新添加。',
  btn_goTo: '前往查看',
  fe_2_title_notice: '有钱包未能转移',
  walletManagement_migrationError:
    '更新时未能转移一个钱包的记录。你的资产是安全的。请恢复该钱包，或重新连接它的卡片。',
  btn_confirm_str: '知道了',

  highRisk_title: '这台手机不安全',
  highRisk_des_rooted: '这台手机已 root 或越狱，其他应用可能读取你的私钥。请将资产存放在卡片或另一台手机上。',
  highRisk_des_developerMode:
    '开发者选项已打开。别人只需一根数据线，就可能进入此钱包。如果不需要，请将其关闭。',

  wallet_con_des_assetChangeCalculationHelpMarkdown:
    '# 涨跌的计算方式\n## 图表显示的是：你现在持有的币，在所选时间段内价值多少。\n> 今天的余额 × 过去的价格\n> - 不计入此前的转入和转出。\n> - 不在列表中的币种不计入总额。',
  wallet_con_des_clickPeriodTagHint: '点按时间标签，可查看涨跌的计算方式。',

  selectFiatCurrency_title: '货币',

  wallet_title_nonRecoveredHardWallet: '此卡片中还没有钱包',
  wallet_des_nonRecoveredHardwareWalletAlert: '请新建或恢复一个钱包，以使用此功能。',
  wallet_title_nonRecoveredWallet: '还没有钱包',
  wallet_des_nonRecoveredSoftwareWalletAlert: '请新建或恢复一个钱包，以使用此功能。',
  wallet_btn_recoverWallet: '开始设置',

  privacyPolicyConsent_title: '哪些信息会离开这台手机',
  privacyPolicyConsent_desMarkdown:
    '你的私钥和助记词绝不会离开这台手机或你的卡片。\n\n我们和我们使用的服务会收到你的地址和转账、你签署的消息、你在这里打开的网站、你使用应用的方式，以及错误报告，并附有此应用的 ID。谁会收到什么、为什么，请见[隐私政策](%{url})。',
  privacyPolicyConsent_btn: '同意',
  releaseNote_title: '须知',
  releaseNote_des_phrase: '如果你有助记词，请把它写在纸上保管：它是找回资产的途径。',
  releaseNote_des_cards:
    '如果你的卡片设置时没有助记词，只有同时拥有卡片和卡片密码，才能找回资产。忘记密码了？请在“卡片设置”中更改。',
  releaseNote_des_lock: '为应用加锁：前往“设置”，再选“安全设置”。',
  wallet_con_title_latestVersion: '版本 %{version} 已推出',
  wallet_con_des_latestVersion: '要现在下载吗？你的钱包会保持原样。',
  btn_update: '更新',

  addNetwork_title: '添加网络',
  addNetwork_title_allowAddNetwork:
    '此页面请求添加一个网络。请先仔细核对：其 RPC URL 的服务器会看到你的地址。',
  addNetwork_title_faq: '什么是网络？',
  addNetwork_des_faq:
    '网络是一条有自己币种的区块链。RPC URL 指向一台服务器：应用向它查询你的余额，并通过它发出转账。请只添加服务器可信的网络：不可信的服务器可能显示虚假的余额，但绝对无法转移你的资产。',
  addNetwork_error_refused: '没有添加：网络的数据有误，或它的 RPC URL 属于另一条链。',
  networkName_title: '名称',
  chainID_title: '链 ID',
  rpcUrl_title: 'RPC URL',
  symbol_title: '货币符号',
  blockchainExplore_title: '区块浏览器',
  cmm_add_success: '已添加',
  notice: '还差一步',
  addNetworkNotice_coinNeedAdd: '将 %{networkName} 的币种添加到列表，即可查看和使用。',
  storage_full: '手机存储空间已满。在你释放空间之前，余额和交易记录可能不是最新的，转账之后也一样。',
};
