import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { FailedPage } from '@/ui/errors/FailedPage';

interface Props {
  route: RouteProp<ParamListBase>;
  navigation: Pick<NavigationProp<ParamListBase>, 'getState' | 'canGoBack' | 'goBack'>;
  children: ReactElement;
}

/** The `screenLayout` of every navigator: a page that can't be drawn says so, and takes no other page with it. */
export function withPageBoundary({ route, navigation, children }: Props): ReactElement {
  // A tab has its bar to leave by.
  const isTab = () => navigation.getState().type === 'tab';
  const renderFailed = (tryAgain: () => void) => (
    <FailedPage
      onTryAgain={tryAgain}
      onBack={isTab() || !navigation.canGoBack() ? undefined : () => navigation.goBack()}
    />
  );
  return (
    <ErrorBoundary name={route.name} renderFailed={renderFailed}>
      {children}
    </ErrorBoundary>
  );
}
