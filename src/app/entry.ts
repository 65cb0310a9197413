/*
 * Registers Hello with Expo as the root component of the app as soon as the module is loaded.
 */
import { registerRootComponent } from 'expo';
import { Hello } from '@/app/hello';

registerRootComponent(Hello);
