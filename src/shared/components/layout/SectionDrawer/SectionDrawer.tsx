import { Children, isValidElement, type PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Content, type ContentBody } from '../Content';
import { type DrawerChild, MasterDetail } from './MasterDetail';
import { useSelectedSection } from './useSelectedSection';

interface Props extends PropsWithChildren<Omit<ViewProps, 'style'>> {
  /** The phone's layout on tablets too. */
  readonly phoneMode?: boolean;
  /** In the phone's layout: doesn't scroll, for a drawer inside another scroller. */
  readonly plainView?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly scrollEnabled?: boolean;
  /** Receives the scrolling body, which the sections take as `scroll`. */
  readonly scrollRef?: (body: ContentBody) => void;
  /** Keeps the selection out of the screen's parameters. */
  readonly disableSectionParams?: boolean;
  /** On tablets: gives the sections a button that selects all their items. */
  readonly onSelectAllItems?: (tag?: string) => void;
  readonly hideNextSectionButton?: boolean;
}

/** A long form in sections: one column on phones, headers beside the selected body on tablets. */
export function SectionDrawer(props: Props) {
  const { phoneMode, plainView, style, scrollEnabled, scrollRef, disableSectionParams, ...rest } = props;
  const children = Children.toArray(props.children).filter((child) => isValidElement<DrawerChild>(child));
  const defaultTag = children.find((child) => child.props.tag)?.props.tag;
  const [section, selectSection] = useSelectedSection(defaultTag, disableSectionParams);

  if (designConstants.isTablet() && !phoneMode) {
    return (
      <MasterDetail {...rest} style={style} section={section} onSelect={selectSection}>
        {children}
      </MasterDetail>
    );
  }
  if (plainView) return <View>{children}</View>;
  return (
    <Content scrollEnabled={scrollEnabled} scrollRef={scrollRef} contentContainerStyle={style}>
      {children}
    </Content>
  );
}
