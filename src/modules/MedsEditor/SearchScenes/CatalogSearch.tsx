/*
 * Draws a search screen whose texts, rows and actions all come from its host. Typed text goes
 * through useSearchText, which calls the host's search and tells whether the present text counts
 * as searched. Until then only the hint shows; afterwards a spinner, and then a verdict with the
 * results. The host passes rows, busy and failure back in as props, so nothing found is stored
 * here.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { nameLimit } from '@/modules/Fields/ownValues';
import type { SearchFailure } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import {
  Button,
  Container,
  Content,
  FloatingInput,
  type FloatingInputHandle,
  Header,
  HeaderIcon,
  LiveRegion,
  Spinner,
  Text,
  TextTooltip,
  TouchableNative,
  useThemeContext,
} from '@/shared/components';
import { useSearchText } from './useSearchText';

/**
 * Derived from Meds.text, so a key that it doesn't accept fails to compile.
 */
type TextKey = Parameters<typeof Meds.text>[0];

export interface SearchTexts extends Readonly<
  Record<
    | 'title'
    | 'intro'
    | 'label'
    | 'hint'
    | 'found'
    | 'notFound'
    | 'missingLine'
    | 'missingLink'
    | 'missingButton',
    TextKey
  >
> {
  /** Stands under the link and the button. */
  readonly missingNote?: TextKey;
  /**
   * Goes with the link, which appears beside results; buttonTag goes with the button that replaces
   * it when there are none.
   */
  readonly linkTag: string;
  readonly buttonTag?: string;
}

interface ResultRow {
  readonly name: string;
  readonly detail?: string;
  readonly onPress: () => void;
}

interface Props {
  readonly texts: SearchTexts;
  /** Stands above the field. */
  readonly subject?: ReactNode;
  /** Without one the field has the focus from the start. */
  readonly focusDelay?: number;
  readonly rows: readonly ResultRow[];
  readonly busy?: boolean;
  /**
   * Null and undefined both mean that the search did not fail.
   */
  readonly failure?: SearchFailure | null;
  readonly search: (text: string | null) => Promise<unknown>;
  readonly clearFailure: () => void;
  /** The user wants something that the catalog lacks. */
  readonly onMissing: (typed: string) => void;
  /**
   * Called by the header's arrow; the host decides where it leads.
   */
  readonly onBack: () => void;
}

/** A screen that searches one of the server's catalogs while the user types. */
export function CatalogSearch(props: Props) {
  const { texts, focusDelay, rows, busy, failure, search, clearFailure } = props;
  const hasFailed = failure != null;
  const { text, changeText, isSearched } = useSearchText({ search, clearFailure, hasFailed });
  const input = useRef<FloatingInputHandle>(null);
  useEffect(() => {
    // Without a delay autoFocus does the work, so no timer is needed.
    if (focusDelay === undefined) return;
    const timer = setTimeout(() => input.current?.focus(), focusDelay);
    // Stops the timer if the screen closes first or the delay changes, so a late focus can't
    // happen.
    return () => clearTimeout(timer);
  }, [focusDelay]);

  // A failure takes precedence over the rows, so an interrupted search isn't reported as "nothing
  // found". It is either the message itself or an object that carries it in result_msg.
  const verdict = () => {
    if (!hasFailed) return Meds.text(rows.length > 0 ? texts.found : texts.notFound);
    return typeof failure === 'string' ? failure : failure.result_msg;
  };
  // The live region stays mounted while its text comes and goes, which lets a screen reader
  // announce the verdict. After a failure the offer for missing items is left out, because a
  // failed search doesn't show that the catalog lacks anything. Rows are keyed by index, which
  // works because they hold no state.
  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={props.onBack} />
        <Text headerTitle>{Meds.text(texts.title)}</Text>
      </Header>
      <Content defaultPadding>
        <View style={styles.form}>
          <Text style={styles.paragraph}>{Meds.text(texts.intro)}</Text>
          {props.subject}
          <FloatingInput
            ref={input}
            grayBackground
            autoFocus={focusDelay === undefined}
            autoCorrect={false}
            maxLength={nameLimit()}
            label={Meds.text(texts.label)}
            helperText={isSearched ? null : Meds.text(texts.hint)}
            value={text}
            onChangeText={changeText}
          />
          {isSearched && busy && <Spinner style={styles.spinner} />}
          <LiveRegion>
            {isSearched && !busy && (
              <Text medium textSecondary style={styles.verdict}>
                {verdict()}
              </Text>
            )}
          </LiveRegion>
          {isSearched && !busy && (
            <>
              {rows.map((row, index) => (
                <Result key={index} {...row} />
              ))}
              {!hasFailed && (
                <Missing texts={texts} asLink={rows.length > 0} onPress={() => props.onMissing(text)} />
              )}
            </>
          )}
        </View>
      </Content>
    </Container>
  );
}

/**
 * Shows a second line for any detail but undefined; an empty string would still take up a line.
 */
function Result({ name, detail, onPress }: ResultRow) {
  const { colors } = useThemeContext();
  const look = { borderColor: colors.buttonBlue, backgroundColor: colors.defaultBackground };
  return (
    <TouchableNative onPress={onPress} style={[styles.result, look]}>
      <Text>{name}</Text>
      {detail !== undefined && (
        <Text small textSecondary>
          {detail}
        </Text>
      )}
    </TouchableNative>
  );
}

interface MissingProps {
  readonly texts: SearchTexts;
  /**
   * True when there are results: the offer then is a modest link below them. With none it becomes
   * the primary button, as the main way on.
   */
  readonly asLink: boolean;
  readonly onPress: () => void;
}

/**
 * The optional note follows either form, so its text has to suit both the link and the button.
 */
function Missing({ texts, asLink, onPress }: MissingProps) {
  return (
    <>
      {asLink ? (
        <TextTooltip
          onWindow
          secondaryText={Meds.text(texts.missingLine)}
          touchableText={Meds.text(texts.missingLink)}
          tag={texts.linkTag}
          onPress={onPress}
        />
      ) : (
        <Button
          primary
          text={Meds.text(texts.missingButton)}
          tag={texts.buttonTag}
          onPress={onPress}
          style={styles.button}
        />
      )}
      {texts.missingNote && (
        <Text medium center textSecondary style={styles.note}>
          {Meds.text(texts.missingNote)}
        </Text>
      )}
    </>
  );
}

const { paddings, heights, maxFormWidth } = designConstants;

/**
 * Rows and buttons have a minimum height rather than a fixed one, so a result can grow when it has
 * a detail or a long name.
 */
const styles = StyleSheet.create({
  form: { alignSelf: 'center', width: '100%', maxWidth: maxFormWidth },
  paragraph: { marginBottom: paddings.paddingBetweenElementsLarge },
  spinner: { marginTop: paddings.paddingBetweenElementsLarge },
  verdict: { marginBottom: paddings.paddingBetweenElementsMedium },
  result: {
    minHeight: heights.touchableMinHeight,
    justifyContent: 'center',
    marginBottom: paddings.paddingBetweenElementsMedium,
    paddingVertical: paddings.textFieldVerticalPadding,
    paddingHorizontal: paddings.textFieldHorizontalPadding,
    borderWidth: 1,
    borderRadius: 4,
  },
  button: { minHeight: heights.touchableMinHeight },
  note: { marginTop: paddings.paddingBetweenElementsMedium },
});
