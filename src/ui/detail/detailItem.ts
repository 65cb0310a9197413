import type { ReactNode } from 'react';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';

/** A row with a label. */
export interface UiDetailItem {
  title: string;
  content: string;
  /** Shown instead of `content`, which must have the same meaning. */
  element?: ReactNode;
  /** A page with the full details. */
  url?: string;
  /** Highlights the beginning and end, which users compare. */
  isAddress?: boolean;
  /** The user's own name for the address. */
  label?: string;
}

export const detailItem = (
  titleKey: TextKey,
  content = '',
  more?: Omit<UiDetailItem, 'title' | 'content'>,
): UiDetailItem => ({ title: i18n.t(titleKey), content, ...more });
