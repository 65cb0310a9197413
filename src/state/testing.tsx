import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from './store';

/** Around hooks and components that read the application's state. */
export const WithStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
