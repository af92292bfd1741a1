import type { PropsWithChildren } from 'react';
import { designConstants } from '@/core/designConstants';
import {
  BusyButton,
  Button,
  Container,
  FooterButton,
  Header,
  HeaderButtons,
  HeaderIcon,
  Spinner,
  Text,
  useThemeContext,
} from '@/shared/components';

interface Props extends PropsWithChildren {
  readonly title: string;
  readonly onBack: () => void;
  /** What a tablet's header offers to go back. */
  readonly onTablet: { readonly arrow?: boolean; readonly backText?: string };
  readonly applyText: string;
  readonly onApply: () => void;
  readonly disabled?: boolean;
  /** Stands on the button while a save is under way. */
  readonly busyText?: string;
}

/** A screen with one main button: at the bottom on phones, in the header on tablets. */
export function EditorFrame(props: Props) {
  const { title, onBack, onTablet, applyText, onApply, disabled, busyText, children } = props;
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  const apply = { text: applyText, onPress: onApply, disabled: disabled || Boolean(busyText) };
  return (
    <Container style={!isTablet && { backgroundColor: colors.defaultBackground }}>
      <Header>
        {(!isTablet || onTablet.arrow) && <HeaderIcon back onPress={onBack} />}
        <Text headerTitle>{title}</Text>
        {isTablet && (
          <HeaderButtons>
            {onTablet.backText && (
              <Button
                outlined
                reverse
                text={onTablet.backText}
                onPress={onBack}
                style={{ borderColor: colors.white }}
              />
            )}
            {busyText ? <BusyButton primary text={busyText} /> : <Button primary {...apply} />}
          </HeaderButtons>
        )}
      </Header>
      {children}
      {!isTablet && <FooterButton {...apply} loading={Boolean(busyText)} loadingText={busyText} />}
    </Container>
  );
}

/** Stands for an editor until its item is at hand. */
export function LoadingEditor({ onBack }: Pick<Props, 'onBack'>) {
  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={onBack} />
      </Header>
      <Spinner />
    </Container>
  );
}
