import { useEffect, useState } from 'react';
import { loadPage, type PageName } from '@/platform/loadPage';

/** The HTML text of one of the app's own pages, once it has loaded. A failure reaches the error boundary. */
export function usePage(name: PageName): string | undefined {
  const [result, setResult] = useState<{ html?: string; error?: unknown }>({});
  useEffect(() => {
    loadPage(name).then(
      (html) => setResult({ html }),
      (error: unknown) => setResult({ error }),
    );
  }, [name]);
  if (result.error) throw result.error;
  return result.html;
}
