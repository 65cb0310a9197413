import { createContext } from 'react';

/** Whether the panel around a field shows an error about it. Screen readers then call the field invalid. */
export const InvalidContext = createContext(false);
