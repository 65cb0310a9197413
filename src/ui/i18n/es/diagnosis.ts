/*
 * Holds the Spanish text for a connection self-test and the feedback form that follows it. The
 * ana_0 keys cover the test, ana_1 the result and the form, ana_2 a message that was sent and
 * ana_X one that was not.
 */
import type { diagnosis as english } from '../en/diagnosis';

/**
 * These strings make promises the calling code has to keep: the test sends nothing, the attached
 * logs carry no recovery phrase, password or key, and a failed send leaves the typed message in
 * place.
 */
export const diagnosis: Record<keyof typeof english, string> = {
  ana_0_title: 'Autodiagnóstico',
  ana_0_des_testTasks: 'Comprueba con qué puede conectar tu teléfono. Tarda unos segundos.',
  ana_0_title_taskNodeAPI: 'Nuestros servidores',
  ana_0_title_taskCard: 'Tu tarjeta',
  ana_0_des_riskAnnounce: 'No se envía nada y nada cambia en tu billetera.',
  ana_0_button_start: 'Empezar',
  please_wait: 'Un momento',
  ana_1_title_inspectionCompleted: 'Diagnóstico terminado',
  ana_1_title_anyElseFeedback: '¿Hay algo que aún no funciona?',
  ana_1_des_anyElseFeedback: 'Cuéntanoslo. La app adjunta lo que necesitamos para encontrar el fallo.',
  ana_1_button_title_sendFeedback: 'Enviar comentarios',
  ana_1_button_send: 'Enviar',
  ana_1_label_email: 'Tu correo',
  ana_1_label_name: 'Tu nombre (opcional)',
  ana_1_label_message: '¿Qué ha pasado?',
  ana_1_label_cardId: 'Tarjeta',
  ana_1_label_walletId: 'Billetera',
  ana_1_title_package: 'Registros y ajustes de la app',
  ana_1_des_package:
    'Van junto con tu mensaje. No incluyen ninguna frase de recuperación, contraseña ni clave.',
  xsaving_loading_title: 'Enviando',
  cmm_sending_loading: 'Deja la app abierta.',
  ana_X_con_title_feedbackFailed: 'No se envió',
  ana_X_con_des_feedbackFailed:
    'Tu mensaje no nos llegó. Revisa tu conexión e inténtalo de nuevo. Lo que escribiste sigue aquí.',
  ana_2_title_feedbackSubmitted: 'Enviado. Gracias',
  ana_2_des_feedbackSubmitted: 'Leemos todos los mensajes y respondemos por correo.',
};
