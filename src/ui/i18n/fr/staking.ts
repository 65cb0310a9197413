/*
 * Supplies the French texts for earning on coins, covering both staking and lending. The staking
 * part runs from the empty state through choosing a validator and an amount, to position statuses,
 * warnings, unstaking, taking coins back and claiming rewards. The lending part has its own verbs
 * and titles, since lent tokens can be withdrawn at any moment whereas several staked coins have a
 * waiting period. General sentences take the coin through a %{symbol} slot, while the help texts
 * and some alerts are written for one network's rules. Nothing is computed here; amounts, rates
 * and day counts arrive from the caller.
 */
import type { staking as english } from '../en/staking';

/**
 * Slots expect bare numbers where the text adds the unit: apy 4 in staking_validator_facts gives
 * "4 % APY", so passing "4 %" would double the sign. A slot like %{days|# jour|# jours} carries
 * the singular then the plural, # marking the number: 1 gives "1 jour", 3 gives "3 jours". The
 * desUnknown variants omit the rate, for when none can be shown. Help texts use \n\n between
 * paragraphs and ** around key phrases, which must stay paired. The ETH minimum comes in through
 * entryAmount, but the 2 ADA deposit and the SOL delay are written out and need editing by hand.
 */
export const staking: Record<keyof typeof english, string> = {
  staking_title: 'Staking %{symbol}',
  staking_total: 'Total',
  staking_earned: '+ %{amount} %{symbol} gagnés',
  staking_positions: 'Vos positions',
  staking_btn_stake: 'Staker',
  staking_btn_unstake: 'Déstaker',
  staking_btn_takeBack: 'Récupérer',
  staking_btn_claim: 'Réclamer',
  staking_btn_vote: 'Voter',
  staking_empty_title: 'Rien en staking pour l’instant',
  staking_empty_des: 'Stakez des %{symbol}, et gagnez environ %{apy} % par an. Ils restent à vous.',
  staking_empty_desUnknown: 'Stakez des %{symbol}, et gagnez-en davantage. Ils restent à vous.',
  staking_empty_btn: 'Staker des %{symbol}',
  staking_noCoin_title: '%{symbol} n’est pas encore dans votre portefeuille',
  staking_noCoin_des: 'Ajoutez d’abord cette crypto. Elle pourra ensuite vous rapporter ici.',
  staking_noCoin_btn: 'Ajouter %{symbol}',
  staking_oldFirmware_title: 'Votre carte doit être mise à jour',
  staking_oldFirmware_des:
    'Son firmware est trop ancien pour faire rapporter des %{symbol}. Mettez-la à jour dans les réglages de la carte.',
  staking_error_prepare: 'Préparation impossible pour le moment. Rien n’a été envoyé.',

  staking_status_waits: 'En attente du réseau',
  staking_status_starts: 'Rapporte bientôt',
  staking_status_earned: '+ %{amount} %{symbol}',
  staking_status_earns: 'Rapporte',
  staking_status_addMore: 'Trop peu pour rapporter. Ajoutez-en.',
  staking_status_noVote: 'Récompenses retenues',
  staking_status_notFinished: 'Encore une étape',
  staking_status_leaving: 'Pas encore disponible',
  staking_status_leavingDays: 'Disponible dans %{days|# jour|# jours}',
  staking_status_free: 'À récupérer',
  staking_status_failed: 'Échec',

  staking_alert_nominators_title: 'Pas de place pour le moment',
  staking_alert_nominators_des:
    'Les validateurs ne peuvent accueillir personne d’autre pour le moment. Réessayez demain.',
  staking_alert_oldTrx_title: 'Déstakez d’abord vos anciens TRX',
  staking_alert_oldTrx_des:
    'Ils ont été stakés à l’ancienne manière, et le réseau ne permet plus d’y ajouter quoi que ce soit.',
  staking_alert_solFirst_title: 'Rien à retirer pour l’instant',
  staking_alert_solFirst_des:
    'Les SOL en staking sont libres deux ou trois jours après avoir été déstakés. Vous pourrez alors les récupérer ici.',
  staking_alert_adaReward_title: 'Réclamez d’abord votre récompense',
  staking_alert_adaReward_des: 'Si vous déstakez sans l’avoir réclamée, vous la perdez.',
  staking_alert_adaVote_title: 'Une étape avant votre récompense',
  staking_alert_adaVote_des:
    'Cardano verse les récompenses aux personnes qui prennent part à ses votes. S’abstenir suffit, une fois pour toutes.',
  staking_alert_adaVote_btn: 'S’abstenir',
  staking_alert_dotMore_title: 'Cette position est trop petite pour rapporter',
  staking_alert_dotMore_des:
    'Le réseau ne verse des récompenses qu’à partir de %{amount} %{symbol}. Ajoutez le reste.',
  staking_alert_dotMore_btn: 'En ajouter',
  staking_alert_dotLow_title: 'Il reste peu pour les frais',
  staking_alert_dotLow_des:
    'Gardez au moins %{amount} %{symbol} à cette adresse, sinon vous ne pourrez peut-être pas déstaker.',
  staking_alert_dotLow_btn: 'Staker quand même',

  staking_continue_title: 'Encore une étape',
  staking_continue_nominate: 'Choisir un validateur',
  staking_continue_nominate_des: 'Vos cryptos commencent à rapporter.',
  staking_continue_unstake: 'Déstaker',
  staking_continue_unstake_des: 'Après le délai d’attente, vous pouvez récupérer vos cryptos.',

  staking_select_unstake: 'Que voulez-vous déstaker ?',
  staking_select_takeBack: 'Que voulez-vous récupérer ?',
  staking_select_claim: 'Quelle récompense voulez-vous ?',
  staking_back_days:
    'Vous pourrez récupérer ce montant dans %{days|# jour|# jours} environ. Tant que vous ne l’avez pas récupéré, il ne rapporte rien.',
  staking_back_deposit: 'Votre dépôt de %{amount} %{symbol} vous est rendu en même temps.',

  staking_add_title: 'Staker des %{symbol}',
  staking_add_from: 'De',
  staking_add_validator: 'Validateur',
  staking_validator_facts: '%{apy} % APY',
  staking_validator_days: '%{apy} % APY · retrait en %{days|# jour|# jours}',
  staking_validator_title: 'Choisir un validateur',
  staking_validator_none: 'Aucun validateur n’accepte de nouvelles positions pour le moment.',
  staking_add_amount: 'Montant',
  staking_add_whole:
    'Tout votre solde compte pour le staking. Il reste à votre adresse, et vous pouvez le dépenser à tout moment.',
  staking_add_deposit: 'Le réseau garde %{amount} %{symbol} aussi longtemps que vous stakez.',
  staking_add_reward: 'Récompense par mois',
  staking_add_rewardNote: 'Au taux du jour. Il peut changer.',
  staking_add_already: 'Cette adresse est déjà en staking.',
  staking_add_topUp: 'Obtenir des %{symbol}',
  staking_error_balance: 'Cette adresse contient %{amount} %{symbol}.',
  staking_error_staked: 'Vous avez %{amount} %{symbol} en staking.',
  staking_error_whole: 'Seuls des TRX entiers peuvent être stakés.',
  staking_error_keep: 'Gardez %{amount} %{symbol} pour les frais.',
  staking_error_least: 'Le minimum est de %{amount} %{symbol}.',
  staking_tip_keep: 'Mieux vaut garder %{amount} %{symbol} pour les frais.',

  staking_topUp_title: 'Obtenir des %{symbol}',
  staking_topUp_swap: 'Échanger',
  staking_topUp_copy: 'Copier l’adresse',

  staking_help_title: 'Comment fonctionne le staking',
  staking_help_eth:
    'Vos ETH rejoignent un pool qui sécurise Ethereum, et rapportent avec lui.\n\n**Le minimum** est de %{entryAmount} ETH.\n\n**Pour les retrouver**, vous les déstakez, vous attendez quelques jours que le réseau les libère, puis vous les récupérez ici. Gardez un peu d’ETH pour les frais de ces deux étapes.',
  staking_help_trx:
    'Vos TRX sont mis de côté, et leurs votes vont à un validateur, qui partage ses récompenses.\n\n**Seuls les TRX entiers** comptent. Un nouveau vote remplace tous les précédents.\n\n**Pour les retrouver**, déstakez-les. Après %{days|# jour|# jours}, vous pouvez les récupérer ici.',
  staking_help_ada:
    'Tous les ADA de votre adresse sont stakés auprès d’un pool, et restent disponibles : vous pouvez les dépenser à tout moment.\n\n**Un dépôt** de 2 ADA est gardé jusqu’à ce que vous déstakiez.\n\n**Les récompenses** arrivent tous les cinq jours. Réclamez-les avant de déstaker.',
  staking_help_sol:
    'Vos SOL sécurisent le réseau avec un validateur, et rapportent tous les deux ou trois jours.\n\n**Pour les retrouver**, vous les déstakez. Deux ou trois jours plus tard, vous les récupérez ici.',
  staking_help_dot:
    'Vos cryptos sont mises de côté pour soutenir un validateur, qui partage ses récompenses.\n\n**Deux étapes** : d’abord elles sont mises de côté, puis elles sont confiées à un validateur.\n\n**Pour les retrouver**, déstakez-les. Après %{days|# jour|# jours}, vous pouvez les récupérer ici.',
  staking_help_xtz:
    'Tous les XTZ de votre adresse soutiennent un validateur (baker), et restent disponibles : vous pouvez les dépenser à tout moment.\n\n**Les récompenses** arrivent d’elles-mêmes à votre adresse.\n\n**Pour arrêter**, déstakez. Il n’y a aucun délai.',
  staking_help_token:
    'Vos jetons sont prêtés à d’autres, qui paient des intérêts.\n\n**Pour les retrouver**, vous en retirez autant que vous voulez, à tout moment.',
  lending_title: '%{symbol} prêtés',
  lending_total: 'Prêtés',
  lending_positions: 'Ce que vous prêtez',
  lending_btn_lend: 'Prêter',
  lending_btn_takeOut: 'Retirer',
  lending_empty_title: 'Rien de prêté pour l’instant',
  lending_empty_des:
    'Prêtez des %{symbol}, et gagnez environ %{apy} % par an. Vous pouvez les retirer à tout moment.',
  lending_empty_desUnknown:
    'Prêtez des %{symbol}, et gagnez des intérêts. Vous pouvez les retirer à tout moment.',
  lending_lend: 'Prêter des %{symbol}',
  lending_to: 'Prêter à',
  lending_to_none: 'Rien ne peut être prêté pour le moment.',
  lending_error_lent: 'Vous avez prêté %{amount} %{symbol}.',
  lending_help_title: 'Comment prêter vos cryptos',
  lending_select_takeOut: 'Que voulez-vous retirer ?',
  sk_2_des_otherValidator: 'Autres validateurs',
  sk_2_des_otherValidatorDetail: 'Choisis dans un autre portefeuille, ou qui ne sont plus proposés ici.',
};
