/*
 * Shows a web address in a frame, followed by the `loading` element until the frame first reports
 * a load.
 */
import { useState } from 'react';
import type { WebPageProps } from './WebPageProps';

export function WebPage({ address, loading }: WebPageProps) {
  const [isLoading, setLoading] = useState(true);
  return (
    <>
      <iframe src={address} onLoad={() => setLoading(false)} style={{ flex: 1, border: 0 }} />
      {isLoading && loading}
    </>
  );
}
