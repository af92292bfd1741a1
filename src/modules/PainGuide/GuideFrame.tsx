import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren, ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { Container, Header, HeaderIcon, Text, useThemeContext } from '@/shared/components';

interface Props extends PropsWithChildren {
  readonly title: string;
  readonly withoutBack?: boolean;
  readonly withoutHeader?: boolean;
  /** Stands at the header's right end. */
  readonly control?: ReactNode;
}

/** A screen of the guide. It has the colour of the pages in it, so that they show no edge. */
export function GuideFrame({ title, withoutBack, withoutHeader, control, children }: Props) {
  const navigation = useNavigation();
  const { colors } = useThemeContext();
  const statusBar = { height: useSafeAreaInsets().top, backgroundColor: colors.statusBarBackgroundAndroid };
  return (
    <Container style={{ backgroundColor: colors.defaultBackground }}>
      {withoutHeader ? (
        <View style={statusBar} />
      ) : (
        <Header>
          {!withoutBack && <HeaderIcon back onPress={() => rootNavigation.goBack({ navigation })} />}
          <Text headerTitle>{title}</Text>
          {control}
        </Header>
      )}
      {children}
    </Container>
  );
}
