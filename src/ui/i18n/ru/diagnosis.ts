/*
 * Supplies the Russian wording for a self-check of what the phone can reach and for the message a
 * user can send afterwards. The texts follow that path: a start prompt, a finished state, a
 * contact form, then a sent or failed result. The import is type-only, so the English table lends
 * its keys at compile time and adds nothing at run time.
 */
import type { diagnosis as english } from '../en/diagnosis';

/**
 * The Record type turns a missing key, or one English lacks, into a compile error, but it can't
 * check wording. Several values are promises: nothing is sent during the check, the attached logs
 * hold no recovery phrases, passwords or keys, and typed text survives a failed send. Change them
 * together with the behaviour they describe.
 */
export const diagnosis: Record<keyof typeof english, string> = {
  ana_0_title: 'Самопроверка',
  ana_0_des_testTasks: 'Проверяет, с чем может связаться телефон. Это займёт несколько секунд.',
  ana_0_title_taskNodeAPI: 'Наши серверы',
  ana_0_title_taskCard: 'Ваша карта',
  ana_0_des_riskAnnounce: 'Ничего не отправляется, и на карте ничего не меняется.',
  ana_0_button_start: 'Начать проверку',
  please_wait: 'Одну минуту',
  ana_1_title_inspectionCompleted: 'Проверка завершена',
  ana_1_title_anyElseFeedback: 'Что-то всё ещё не работает?',
  ana_1_des_anyElseFeedback: 'Напишите нам. Приложение соберёт всё, что нужно, чтобы найти ошибку.',
  ana_1_button_title_sendFeedback: 'Написать нам',
  ana_1_button_send: 'Отправить',
  ana_1_label_email: 'Ваша эл. почта',
  ana_1_label_name: 'Ваше имя (необязательно)',
  ana_1_label_message: 'Что случилось?',
  ana_1_label_cardId: 'Карта',
  ana_1_title_package: 'Журналы и настройки приложения',
  ana_1_des_package: 'Они уйдут вместе с сообщением. Фразы восстановления, паролей и ключей среди них нет.',
  xsaving_loading_title: 'Отправляем',
  cmm_sending_loading: 'Не закрывайте приложение.',
  ana_X_con_title_feedbackFailed: 'Не отправлено',
  ana_X_con_des_feedbackFailed:
    'Сообщение до нас не дошло. Проверьте подключение и попробуйте ещё раз. Ваш текст сохранился.',
  ana_2_title_feedbackSubmitted: 'Отправлено. Спасибо',
  ana_2_des_feedbackSubmitted: 'Мы читаем каждое сообщение и отвечаем по электронной почте.',
};
