import AsyncStorage from '@react-native-async-storage/async-storage';
import type { AsyncStore } from './asyncStore';

export const asyncStore: AsyncStore = AsyncStorage;
