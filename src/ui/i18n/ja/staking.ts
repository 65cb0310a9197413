/*
 * Japanese texts for earning on coins: staking, with its positions, states, alerts, form and help,
 * and lending, with its own wording for similar steps. A position is described from waiting for
 * the network, through earning and leaving, to ready for withdrawal, with side states for too
 * small an amount, a missing vote or an unfinished step. Several alerts name what must come first,
 * such as claiming Cardano rewards before unstaking, since unclaimed ones are lost. The help texts
 * set out how networks differ in waiting time, deposit and minimum.
 */
import type { staking as english } from '../en/staking';

/**
 * The percent sign after %{apy} is literal: 4.5 gives 年率4.5%, so the value must come without its
 * own sign. The help texts use paired double asterisks and blank lines, which an edit has to keep
 * intact. Some figures are slots and others fixed words: staking_add_deposit takes its amount,
 * while staking_help_ada says 2 ADA outright and needs an edit if that changes. staking_add_whole
 * has the same wording as tx_des_xtzStakeNote in signing.ts, so change them together.
 * staking_help_token describes lending despite its prefix. staking_alert_dotLow_btn continues
 * regardless, so that alert warns but does not stop.
 */
export const staking: Record<keyof typeof english, string> = {
  staking_title: '%{symbol}のステーキング',
  staking_total: '合計',
  staking_earned: '+ %{amount} %{symbol}の報酬',
  staking_positions: 'ステーキング一覧',
  staking_btn_stake: 'ステーキング',
  staking_btn_unstake: '解除',
  staking_btn_takeBack: '引き出し',
  staking_btn_claim: '報酬を受け取る',
  staking_btn_vote: '投票',
  staking_empty_title: 'ステーキングはまだありません',
  staking_empty_des:
    '%{symbol}をステーキングすると、年率約%{apy}%の報酬が見込めます。コインは引き続き自分のものです。',
  staking_empty_desUnknown: '%{symbol}をステーキングして増やせます。コインは引き続き自分のものです。',
  staking_empty_btn: '%{symbol}をステーキング',
  staking_noCoin_title: '%{symbol}はまだウォレットにありません',
  staking_noCoin_des: '先に追加すると、ここで運用できます。',
  staking_noCoin_btn: '%{symbol}を追加',
  staking_oldFirmware_title: 'カードの更新が必要です',
  staking_oldFirmware_des:
    'ファームウェアが古く、%{symbol}の運用に対応していません。カードの設定で更新してください。',
  staking_error_prepare: '今は準備できません。何も送られていません。',

  staking_status_waits: 'ネットワークの承認待ち',
  staking_status_starts: 'まもなく報酬が付き始めます',
  staking_status_earned: '+ %{amount} %{symbol}',
  staking_status_earns: '報酬が付いています',
  staking_status_addMore: '数量が足りず、報酬が付きません。追加してください。',
  staking_status_noVote: '報酬が保留されています',
  staking_status_notFinished: 'あと1つ手順があります',
  staking_status_leaving: '解除中',
  staking_status_leavingDays: 'あと%{days}日で引き出せます',
  staking_status_free: '引き出せます',
  staking_status_failed: '失敗',

  staking_alert_nominators_title: '今は空きがありません',
  staking_alert_nominators_des:
    '今は、バリデーターが新しい人を受け付けられません。明日、もう一度お試しください。',
  staking_alert_oldTrx_title: '先に以前のTRXを解除してください',
  staking_alert_oldTrx_des:
    '以前の方式でステーキングされたものです。ネットワークでは、この方式への追加ができなくなっています。',
  staking_alert_solFirst_title: 'まだ引き出せません',
  staking_alert_solFirst_des:
    'ステーキングしたSOLは、解除してから2〜3日で自由に動かせるようになります。そのあと、ここで引き出せます。',
  staking_alert_adaReward_title: '先に報酬を受け取ってください',
  staking_alert_adaReward_des: '報酬を残したままステーキングを解除すると、その報酬は失われます。',
  staking_alert_adaVote_title: '報酬の前に、1つ手順があります',
  staking_alert_adaVote_des:
    'Cardanoでは、投票に参加する人に報酬が支払われます。一度だけ「棄権」を選べば、その後は何もしなくてかまいません。',
  staking_alert_adaVote_btn: '棄権',
  staking_alert_dotMore_title: '数量が少なく、報酬が付きません',
  staking_alert_dotMore_des: '報酬が付くのは%{amount} %{symbol}からです。足りない分を追加してください。',
  staking_alert_dotMore_btn: '追加',
  staking_alert_dotLow_title: '手数料の残りがわずかです',
  staking_alert_dotLow_des:
    'このアドレスに%{amount} %{symbol}以上を残してください。残さないと、解除できなくなることがあります。',
  staking_alert_dotLow_btn: 'このまま続ける',

  staking_continue_title: 'あと1つ手順があります',
  staking_continue_nominate: 'バリデーターを選択',
  staking_continue_nominate_des: 'コインに報酬が付き始めます。',
  staking_continue_unstake: '解除',
  staking_continue_unstake_des: '待機期間が過ぎると、コインを引き出せます。',

  staking_select_unstake: 'どれを解除しますか？',
  staking_select_takeBack: 'どれを引き出しますか？',
  staking_select_claim: 'どの報酬を受け取りますか？',
  staking_back_days: '約%{days}日後に引き出せます。引き出すまで、報酬は付きません。',
  staking_back_deposit: 'デポジットの%{amount} %{symbol}も一緒に戻ります。',

  staking_add_title: '%{symbol}をステーキング',
  staking_add_from: '使うアドレス',
  staking_add_validator: 'バリデーター',
  staking_validator_facts: '年率%{apy}%',
  staking_validator_days: '年率%{apy}%・引き出しまで%{days}日',
  staking_validator_title: 'バリデーターを選択',
  staking_validator_none: '今、新しいステーキングを受け付けているバリデーターはありません。',
  staking_add_amount: '数量',
  staking_add_whole:
    '残高のすべてがステーキングの対象になります。コインはこのアドレスに残り、いつでも使えます。',
  staking_add_deposit: 'ステーキングの間、%{amount} %{symbol}がデポジットとして確保されます。',
  staking_add_reward: '1か月の報酬',
  staking_add_rewardNote: '今日の利率での計算です。変わることがあります。',
  staking_add_already: 'このアドレスは、すでにステーキング中です。',
  staking_add_topUp: '%{symbol}を入手',
  staking_error_balance: 'このアドレスの残高は%{amount} %{symbol}です。',
  staking_error_staked: 'ステーキング中なのは%{amount} %{symbol}です。',
  staking_error_whole: 'TRXは整数でだけステーキングできます。',
  staking_error_keep: '手数料として%{amount} %{symbol}を残してください。',
  staking_error_least: '最低数量は%{amount} %{symbol}です。',
  staking_tip_keep: '手数料として%{amount} %{symbol}を残すことをおすすめします。',

  staking_topUp_title: '%{symbol}を入手',
  staking_topUp_swap: '交換',
  staking_topUp_copy: 'アドレスをコピー',

  staking_help_title: 'ステーキングの仕組み',
  staking_help_eth:
    'ETHは、Ethereumの安全を支えるプールに加わり、報酬を得ます。\n\n**最低数量**は%{entryAmount} ETHです。\n\n**引き出すには**、まず解除します。ネットワークでの待機期間が数日あり、その後ここで引き出せます。どちらにも手数料がかかるため、ETHを少し残しておいてください。',
  staking_help_trx:
    'TRXをロックし、その投票権をバリデーターに託します。バリデーターは、得た報酬を分配します。\n\n**整数のTRXだけ**が対象です。新しく投票すると、以前の投票はすべて置き換わります。\n\n**引き出すには**、まず解除します。%{days}日後に、ここで引き出せます。',
  staking_help_ada:
    'アドレスにあるADAは、すべてプールでのステーキングの対象になります。手元に残り、いつでも使えます。\n\n**デポジット**の2 ADAは、解除するまで確保されます。\n\n**報酬**は5日ごとに届きます。解除する前に受け取ってください。',
  staking_help_sol:
    'SOLは、バリデーターとともにネットワークの安全を支え、2〜3日ごとに報酬を得ます。\n\n**引き出すには**、まず解除します。2〜3日後に、ここで引き出せます。',
  staking_help_dot:
    'コインをロックしてバリデーターを支え、バリデーターが得た報酬の分配を受けます。\n\n**手順は2つ**です。まずコインをロックし、次にバリデーターに託します。\n\n**引き出すには**、まず解除します。%{days}日後に、ここで引き出せます。',
  staking_help_xtz:
    'アドレスにあるXTZは、すべてベーカーを支えます。手元に残り、いつでも使えます。\n\n**報酬**は、アドレスに自動で届きます。\n\n**やめるには**、解除します。待機期間はありません。',
  staking_help_token:
    'トークンを他者に貸し出し、利息を受け取ります。\n\n**引き出すには**、好きな数量を指定します。いつでも引き出せます。',
  lending_title: '%{symbol}のレンディング',
  lending_total: '貸し出し中',
  lending_positions: '貸し出し一覧',
  lending_btn_lend: '貸し出す',
  lending_btn_takeOut: '引き出し',
  lending_empty_title: '貸し出しはまだありません',
  lending_empty_des: '%{symbol}を貸し出すと、年率約%{apy}%の利息が見込めます。いつでも引き出せます。',
  lending_empty_desUnknown: '%{symbol}を貸し出すと、利息が付きます。いつでも引き出せます。',
  lending_lend: '%{symbol}を貸し出す',
  lending_to: '貸出先',
  lending_to_none: '今は貸し出しを受け付けていません。',
  lending_error_lent: '貸し出し中なのは%{amount} %{symbol}です。',
  lending_help_title: 'レンディングの仕組み',
  lending_select_takeOut: 'どれを引き出しますか？',
  sk_2_des_otherValidator: 'その他のバリデーター',
  sk_2_des_otherValidatorDetail: '別のウォレットで選んだか、ここではもう選べないバリデーターです。',
};
