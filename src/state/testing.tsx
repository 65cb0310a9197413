import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from './store';

/** Wraps hooks and components that use the store. */
export const WithStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
