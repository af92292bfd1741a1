/*
 * Passes messages to the React Native app; outside its web view they are dropped.
 */
import type { ChartMessage } from '@/modules/Insights/Chart/contract';

export function post(message: ChartMessage): void {
  const { ReactNativeWebView } = window as { ReactNativeWebView?: { postMessage(text: string): void } };
  ReactNativeWebView?.postMessage(message);
}
