/*
 * Turns a notification from the state into the values shown for it in one language. A title or
 * message that is missing or empty in that language gives way to English, then to an empty string,
 * and is cut to length before the foreign-text helpers receive it.
 */
import type { FormattedNotification } from '@/state/notify';
import { DateUtils } from '@/utils/dates';
import { foreignMessage, foreignText } from '@/utils/foreignText';
import { ObjectUtils } from '@/utils/objects';
import type { ShownNotification } from './routes';

export interface UiNotification extends ShownNotification {
  id: string;
  isRead: boolean;
}

const MOST_LETTERS = 4000;

/** English is used if there is no translation. */
const pick = (texts: Record<string, string>, language: string): string =>
  (texts[language] || texts.en || '').slice(0, MOST_LETTERS);

const CALLER = 'NotificationCenter UiNotificationMapper.mapUiNotification notificaiton contents';

export const UiNotificationMapper = {
  mapUiNotification(
    language: string,
    { id, titles, contents, deliveredTime }: FormattedNotification,
    readIds: readonly string[],
  ): UiNotification {
    // The read mark isn't part of the notification but comes from the caller's list: id '7' with
    // readIds ['3', '7'] gives true.
    return {
      id,
      title: foreignText(
        pick(ObjectUtils.checkNotNull(titles, `${CALLER} titles is not defined`), language),
        MOST_LETTERS,
      ),
      message: foreignMessage(pick(ObjectUtils.checkNotNull(contents, `${CALLER} is not defined`), language)),
      timestamp: DateUtils.toFormatString(deliveredTime),
      isRead: readIds.includes(id),
    };
  },
};
