/*
 * Gives the welcome and learn pages a common frame: their content in a centred column, waves below
 * it, and a dark foot holding the caller's element and the agreement notice. It only lays things
 * out; a press on the notice's link goes back to the caller.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { designConstants } from '@/core/designConstants';
import { Container, Content, TextTooltip, useThemeContext } from '@/shared/components';
import { Waves } from '../pictures/Waves';
import { Intro } from '../texts';

interface Props extends PropsWithChildren {
  /** Stands over the notice, at the foot of the page. */
  readonly foot: ReactNode;
  /**
   * Opens the agreement for reading and does not accept it.
   */
  readonly onOpenEula: () => void;
}

/** A page by the sea. Whoever goes on from here accepts the licence agreement, as the notice below says. */
export function IntroPage({ foot, onOpenEula, children }: Props) {
  const { colors } = useThemeContext();
  // The inset is padding on the page view, so the default background also fills the strip behind
  // the status bar while the content starts below it. With an inset of 24, the column begins 24
  // down.
  const { top } = useSafeAreaInsets();
  return (
    <Container style={{ backgroundColor: colors.darkBlue }}>
      <StatusBar barStyle="dark-content" />
      <View style={[styles.page, { paddingTop: top, backgroundColor: colors.defaultBackground }]}>
        <Content grow contentContainerStyle={styles.column}>
          {children}
        </Content>
        <Waves />
        <View style={[styles.foot, { backgroundColor: colors.darkBlue }]}>
          {foot}
          <TextTooltip
            small
            white
            secondaryText={Intro.text('greeting_accepting_eula_text')}
            touchableText={Intro.text('greeting_accepting_eula_link')}
            onPress={onOpenEula}
          />
        </View>
      </View>
    </Container>
  );
}

/**
 * Column and foot share this padding, which keeps their side edges in line.
 */
const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { justifyContent: 'center', alignItems: 'center', padding: edgePadding },
  foot: { alignItems: 'center', paddingHorizontal: edgePadding, paddingBottom: 8 },
});
