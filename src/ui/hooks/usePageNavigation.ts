import {
  CommonActions,
  type NavigationAction,
  type NavigationProp,
  NavigationRouteContext,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { use, useMemo } from 'react';

type Navigation = NativeStackNavigationProp<ParamListBase>;

/**
 * The navigation of the calling page. `goBack` and `replace` concern this page alone: a second press does nothing, nor does
 * an answer that comes once the page has been left. By themselves, they take whatever page is on top.
 */
export function usePageNavigation<N extends object = NavigationProp<ParamListBase>>(): N {
  const navigation = useNavigation<Navigation>();
  const key = use(NavigationRouteContext)?.key;
  return useMemo(() => {
    function dispatch(action: NavigationAction) {
      if (!key || navigation.isFocused()) return navigation.dispatch(action);
      const { key: target, routes } = navigation.getState();
      // Another page lies above it, and stays.
      if (routes.some(route => route.key === key)) navigation.dispatch({ ...action, source: key, target });
    }
    const own: Pick<Navigation, 'goBack' | 'replace'> = {
      goBack: () => dispatch(CommonActions.goBack()),
      replace: (name: string, params?: object) => dispatch(StackActions.replace(name, params)),
    };
    return { ...navigation, ...own } as unknown as N;
  }, [navigation, key]);
}
