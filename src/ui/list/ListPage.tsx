import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { TaskList, type TaskListProps } from './TaskList';

interface Props<T> extends TaskListProps<T> {
  titleKey: TextKey;
  /** In place of the text of the key. */
  title?: string;
  /** At the end of the header, such as a way to add something. */
  headerEnd?: ReactNode;
  /** Stays in place above the rows: a search field, tabs. */
  children?: ReactNode;
}

/** A screen that is one list. */
export function ListPage<T>({ titleKey, title, headerEnd, children, ...list }: Props<T>) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={title ?? t(titleKey)} onBackPressed={navigation.goBack} rightComponent={headerEnd} />
      {children}
      <TaskList {...list} />
    </BackgroundSafeAreaView>
  );
}
