import type { ReactNode } from 'react';
import { BackHeader } from '@/ui/header/BackHeader';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { TaskList, type TaskListProps } from './TaskList';

interface Props<T> extends TaskListProps<T> {
  titleKey: TextKey;
  /** Shown instead of the text of `titleKey`. */
  title?: string;
  /** Shown at the end of the header, for example a button to add something. */
  headerEnd?: ReactNode;
  /** Fixed above the rows, for example a search field or tabs. */
  children?: ReactNode;
}

export function ListPage<T>({ titleKey, title, headerEnd, children, ...list }: Props<T>) {
  const { t } = useTranslation();
  const navigation = usePageNavigation();
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={title ?? t(titleKey)} onBackPressed={navigation.goBack} rightComponent={headerEnd} />
      {children}
      <TaskList {...list} />
    </BackgroundSafeAreaView>
  );
}
