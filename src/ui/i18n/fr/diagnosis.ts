/*
 * Words a connection check in French, followed by a form for writing to support and the outcome of
 * sending it. The check and the message are described differently: the first sends nothing, while
 * the second carries logs and settings along.
 */
import type { diagnosis as english } from '../en/diagnosis';

/**
 * No entry takes a placeholder, so the strings can be shown as they stand. Some make promises that
 * the calling code has to keep: the attached package holds no recovery phrase, password or key,
 * and after a failed send the typed text is still there, so the draft must not be cleared before
 * success.
 */
export const diagnosis: Record<keyof typeof english, string> = {
  ana_0_title: 'Diagnostic',
  ana_0_des_testTasks: 'Vérifie ce que votre téléphone peut joindre. Cela prend quelques secondes.',
  ana_0_title_taskNodeAPI: 'Nos serveurs',
  ana_0_title_taskCard: 'Votre carte',
  ana_0_des_riskAnnounce: 'Rien n’est envoyé, et rien ne change dans votre portefeuille.',
  ana_0_button_start: 'Lancer le diagnostic',
  please_wait: 'Un instant',
  ana_1_title_inspectionCompleted: 'Diagnostic terminé',
  ana_1_title_anyElseFeedback: 'Quelque chose ne marche toujours pas ?',
  ana_1_des_anyElseFeedback: 'Dites-le-nous. L’app joint ce qu’il nous faut pour trouver le problème.',
  ana_1_button_title_sendFeedback: 'Nous écrire',
  ana_1_button_send: 'Envoyer',
  ana_1_label_email: 'Votre adresse e-mail',
  ana_1_label_name: 'Votre nom (facultatif)',
  ana_1_label_message: 'Que s’est-il passé ?',
  ana_1_label_cardId: 'Carte',
  ana_1_label_walletId: 'Portefeuille',
  ana_1_title_package: 'Journaux et réglages de l’app',
  ana_1_des_package:
    'Ils accompagnent votre message. Ils ne contiennent ni phrase de récupération, ni mot de passe, ni clé.',
  xsaving_loading_title: 'Envoi en cours',
  cmm_sending_loading: 'Gardez l’app ouverte.',
  ana_X_con_title_feedbackFailed: 'Message non envoyé',
  ana_X_con_des_feedbackFailed:
    'Votre message ne nous est pas parvenu. Vérifiez votre connexion, et réessayez. Votre texte est toujours là.',
  ana_2_title_feedbackSubmitted: 'Message envoyé. Merci',
  ana_2_des_feedbackSubmitted: 'Nous lisons chaque message, et répondons par e-mail.',
};
