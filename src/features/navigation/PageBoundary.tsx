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
      <PageContent isFirst={navigation.getState().routes[0]?.key === route.key}>{children}</PageContent>
    </ErrorBoundary>
  );
}

/**
 * Whoever opens a page sees its ground in the next frame. Its content is drawn in slices, between which the phone
 * answers other things. The first page of a navigator comes together with it: nobody has pressed anything.
 */
function PageContent({ isFirst, children }: Pick<Props, 'children'> & { isFirst: boolean }) {
  return useDeferredValue(true, isFirst) ? children : <BackgroundSafeAreaView />;
}
