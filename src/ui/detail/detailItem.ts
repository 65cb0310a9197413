import type { ReactNode } from 'react';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';

/** A labelled row of a card. */
export interface UiDetailItem {
  title: string;
  content: string;
  /** Shown in place of the content, which it says in another form. */
  element?: ReactNode;
  /** Where the whole of it can be seen. */
  url?: string;
  /** People compare its ends. */
  isAddress?: boolean;
  /** What the person calls the address. */
  label?: string;
}

export const detailItem = (
  titleKey: TextKey,
  content = '',
  more?: Omit<UiDetailItem, 'title' | 'content'>,
): UiDetailItem => ({ title: i18n.t(titleKey), content, ...more });
