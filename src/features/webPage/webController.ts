/*
 * Makes press handlers for a web view's controller. The ref is read at the press, so a controller
 * set after the render works, and without one nothing happens.
 */
import { type RefObject, useRef } from 'react';
import type { WebController } from '@/platform/webView/webView';

type ControllerRef = RefObject<WebController | null>;

export const useWebControllerRef = (): ControllerRef => useRef<WebController>(null);

export const useWebGoBack = (ref: ControllerRef) => () => ref.current?.goBack();
export const useWebGoForward = (ref: ControllerRef) => () => ref.current?.goForward();
export const useWebRefresh = (ref: ControllerRef) => () => ref.current?.refresh();
