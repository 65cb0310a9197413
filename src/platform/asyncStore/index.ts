/*
 * The phones' store, whose failed writes reject with a `NotStoredError`.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { nameRefusals } from './asyncStore';

export const asyncStore = nameRefusals(AsyncStorage);
