/** Two test values for developers, to check what is copied to a new phone. Each is in a different store. */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

const createTestSlice = <Name extends string>(name: Name) =>
  createSlice({
    name,
    initialState: { value: '' },
    reducers: {
      setValue(state, { payload }: PayloadAction<string>) {
        state.value = payload;
      },
    },
  });

export const asyncStorageTestSlice = createTestSlice('asyncStorageTest');
export const asyncStorageTestActions = asyncStorageTestSlice.actions;

export const mmkvTestSlice = createTestSlice('mmkvTest');
export const mmkvTestActions = mmkvTestSlice.actions;
