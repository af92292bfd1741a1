import { useEffect, useImperativeHandle, useState } from 'react';
import type { HtmlViewProps } from '../HtmlViewProps';

export interface FakeHtmlView {
  /** A test plays the page through `onLoad`, `onMessage` and `onNavigate`. */
  props: HtmlViewProps;
  readonly scripts: string[];
}

/** The views that are shown, oldest first. */
export const htmlViews: FakeHtmlView[] = [];

export function HtmlView(props: HtmlViewProps) {
  const [view] = useState<FakeHtmlView>({ props, scripts: [] });
  view.props = props;
  useImperativeHandle(props.ref, () => ({ run: (script) => view.scripts.push(script) }));
  useEffect(() => {
    htmlViews.push(view);
    return () => void htmlViews.splice(htmlViews.indexOf(view), 1);
  }, [view]);
  return null;
}
