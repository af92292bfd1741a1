import type { ReactNode } from 'react';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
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

interface Props {
  readonly title: string;
  readonly saveText: string;
  readonly savingText: string;
  /** The save button's name in press reports. */
  readonly saveTag: string;
  readonly isSaving: boolean;
  readonly onSave: () => void;
  readonly onLeave: () => void;
  /** The entry's sections; without them a spinner turns. */
  readonly children?: ReactNode;
}

/** What both editors have around their sections: a title, a way out and a way to save. */
export function EntryEditor(props: Props) {
  const { title, saveText, savingText, saveTag, isSaving, onSave, onLeave, children } = props;
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  return (
    // On phones the sections fill the width: below the last one their colour goes on.
    <Container style={!isTablet && { backgroundColor: colors.defaultBackground }}>
      <Header>
        <HeaderIcon back onPress={onLeave} />
        <Text headerTitle>{title}</Text>
        {isTablet && (
          <HeaderButtons>
            <Button
              outlined
              reverse
              text={SharedStrings.text('go_back_button')}
              tag="record_back"
              onPress={onLeave}
              style={{ borderColor: colors.white }}
            />
            {isSaving ? (
              <BusyButton primary text={savingText} />
            ) : (
              <Button primary text={saveText} tag={saveTag} onPress={onSave} />
            )}
          </HeaderButtons>
        )}
      </Header>
      {children || <Spinner />}
      {!isTablet && children && (
        <FooterButton
          text={saveText}
          tag={saveTag}
          loading={isSaving}
          loadingText={savingText}
          onPress={onSave}
        />
      )}
    </Container>
  );
}
