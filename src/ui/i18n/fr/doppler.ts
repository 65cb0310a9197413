/*
 * Explains in French how a partner holds a user's coins and pays interest on them, from the
 * introduction through deposit, withdrawal and collection to the questions and answers. The status
 * labels follow money through that path: sent but not yet counted, held by the partner, being
 * withdrawn, ready to collect. Coin symbol and waiting time are inserted, so the wording is not
 * tied to one coin except where a key says so.
 */
import type { doppler as english } from '../en/doppler';

/**
 * Two answers quote labels from this same table: answer 4 quotes `sk_doppler_btn_withdraw` and
 * answer 6 quotes `sk_doppler_label_sent`. Change a label and its quotation together, or the help
 * points to words that are not on screen. Questions and answers pair up by number, which runs from
 * 1 to 6 and then 8, so a loop that counts upwards would ask for a key that does not exist.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: 'Rendement %{symbol}',
  sk_1_title_addStake: 'Déposer',
  sk_btn_startToEarnXrp: 'Commencer',
  sk_doppler_empty_title: 'Pas encore de dépôt',
  sk_doppler_empty_des: 'Vos %{symbol} rapportent des intérêts tant que le partenaire les a.',

  cmm_unstaked: 'Pas encore disponible',
  cmm_claimable: 'Disponible',
  sk_doppler_label_sent: 'Envoyé',
  sk_doppler_subtitle_staked: 'Chez le partenaire',
  sk_doppler_subtitle_unstaked: 'Retrait',
  sk_doppler_subtitle_claimable: 'À récupérer',
  sk_doppler_subtitle_depositSent: 'Dépôt pas encore comptabilisé',
  sk_doppler_subtitle_withdrawalSent: 'Retrait pas encore comptabilisé',
  sk_doppler_label_address: 'Adresse',
  sk_doppler_label_daysLeft: 'Jours restants',
  sk_doppler_btn_withdraw: 'Retirer',
  sk_doppler_btn_claim: 'Récupérer',

  sk_doppler_Intro_des:
    'Le partenaire garde vos %{symbol} et les fait fructifier. Vous déposez et retirez sur la page du partenaire, et signez chaque étape ici.\n\n- [x] Vous pouvez les retirer à tout moment\n- [x] Cela prend environ %{days|# jour|# jours}\n\nTant que le partenaire garde vos %{symbol}, vous lui faites confiance.',
  sk_doppler_faq_q_1: 'Qu’est-ce que je gagne ?',
  sk_doppler_faq_a_1: 'Des intérêts en %{symbol}. Le taux change, et n’est pas garanti.',
  sk_doppler_faq_q_2: 'Qui a mes %{symbol} ?',
  sk_doppler_faq_a_2: 'Le partenaire. Ils quittent votre portefeuille quand vous les déposez.',
  sk_doppler_faq_q_3: 'Comment faire un dépôt ?',
  sk_doppler_faq_a_3:
    'Choisissez une adresse. La page du partenaire s’ouvre : connectez-y votre portefeuille, et indiquez le montant.',
  sk_doppler_faq_q_4: 'Comment les récupérer ?',
  sk_doppler_faq_a_4:
    'Touchez « Retirer », et faites la demande sur la page du partenaire. C’est prêt après environ %{days|# jour|# jours}, et vous les récupérez au même endroit.',
  sk_doppler_faq_q_5: 'Combien cela coûte-t-il ?',
  sk_doppler_faq_a_5: 'Les frais de réseau de chaque étape. La part du partenaire est déjà déduite du taux.',
  sk_doppler_faq_q_6: 'Quand mon dépôt s’affiche-t-il ?',
  sk_doppler_faq_a_6: 'Dès que le partenaire l’a comptabilisé. Jusque-là, il porte la mention « Envoyé ».',
  sk_doppler_faq_q_8: 'Quels sont les risques ?',
  sk_doppler_faq_a_8:
    'Le partenaire peut faire faillite, être piraté ou être interdit par la loi. Ne déposez que ce dont vous pouvez vous passer.',
};
