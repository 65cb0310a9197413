/** Two values for the developers' test of a change of phones: one is kept in each of the phone's stores. */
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
