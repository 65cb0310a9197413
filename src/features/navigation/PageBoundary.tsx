import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { type ReactElement, useDeferredValue } from 'react';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { FailedPage } from '@/ui/errors/FailedPage';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';

interface Props {
  route: RouteProp<ParamListBase>;
  navigation: Pick<NavigationProp<ParamListBase>, 'getState' | 'canGoBack' | 'goBack'>;
  children: ReactElement;
}

/** The `screenLayout` of every navigator. If a page fails to render, the others keep working. */
export function withPageBoundary({ route, navigation, children }: Props): ReactElement {
  // A tab needs no back button, because the tab bar is visible.
  const isTab = () => navigation.getState().type === 'tab';
  const renderFailed = (tryAgain: () => void) => (
    <FailedPage
      onTryAgain={tryAgain}
      onBack={isTab() || !navigation.canGoBack() ? undefined : () => navigation.goBack()}
    />
  );
  return (
    <ErrorBoundary name={route.name} renderFailed={renderFailed}>
      <PageContent isFirst={navigation.getState().routes[0]?.key === route.key}>{children}</PageContent>
    </ErrorBoundary>
  );
}

/**
 * A new page shows its background at once. Its content follows as a transition, which keeps the app
 * responsive. The first page of a navigator is rendered immediately.
 */
function PageContent({ isFirst, children }: Pick<Props, 'children'> & { isFirst: boolean }) {
  return useDeferredValue(true, isFirst) ? children : <BackgroundSafeAreaView />;
}
