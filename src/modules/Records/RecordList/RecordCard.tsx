/*
 * Puts a diary entry together as a card: header with menu, blocks of details, note, and a strip
 * that opens and closes it. The card itself only holds whether it is expanded and whether it is
 * being deleted; what it shows is worked out from the entry, the value lists and the user's
 * medications. That one expanded flag steers the details, the note and the strip alike.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTextMemo } from '@/core/catalogs/LanguageProvider';
import { designConstants } from '@/core/designConstants';
import { useAppSelector } from '@/core/store/hooks';
import { selectMedications } from '@/modules/Profile/selectors';
import { getSeverityColor, Icon, Text, TouchableNative, useThemeContext } from '@/shared/components';
import type { DiaryRecord } from '../model';
import { Records } from '../texts';
import { canExpand, cardBlocks } from './cardBlocks';
import { CardDetails } from './CardDetails';
import { PainRecordHeader, ReflectionHeader } from './CardHeader';
import { CardMenu } from './CardMenu';

/**
 * Thanks to memo, a new list leaves a card alone as long as its entry is the same object. Theme,
 * value lists and medications still reach it through the hooks.
 */
export const RecordCard = memo(function RecordCard({ data }: { readonly data: DiaryRecord }) {
  const { colors } = useThemeContext();
  const fields = useAppSelector((state) => state.fields);
  const medications = useAppSelector(selectMedications);
  // The blocks hold translated titles and are sorted by the rules of the language, so they depend
  // on it as well as on the three values listed.
  const blocks = useTextMemo(() => cardBlocks(data, fields, medications), [data, fields, medications]);
  const [expanded, setExpanded] = useState(false);
  const [deleting, setDeleting] = useState(false);
  const blocksInRow = designConstants.useTwoColumns() ? 2 : 1;
  // This has to stay below the hooks, since React needs the same hooks to run in each render. The
  // card vanishes here while its entry is still in the store.
  if (deleting) return null;

  const isReflection = data.type === 'DailyReflection';
  // In one column two blocks make a card expandable, in two columns they do not. The note is cut
  // to three lines only if this holds, so a cut note comes with the strip that opens it.
  const expandable = canExpand(blocks, blocksInRow, data.note);
  // A press on a card that is not expandable flips the flag too, but nothing changes to the eye,
  // because such a card has nothing cut.
  const onPress = () => setExpanded(!expanded);
  // A reflection's menu lies on a coloured header and is white; a pain record's lies on the plain
  // card and takes the severity colour.
  const menu = (
    <CardMenu
      data={data}
      color={isReflection ? colors.white : getSeverityColor(data.severity)}
      onDelete={() => setDeleting(true)}
    />
  );
  return (
    // For touches only: the strip at the bottom is the button for keyboards and screen readers.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      style={[styles.card, { backgroundColor: colors.cardContainer, borderColor: colors.cardLightBorder }]}
    >
      {isReflection ? (
        <ReflectionHeader data={data} menu={menu} />
      ) : (
        <PainRecordHeader data={data} menu={menu} />
      )}
      {blocks.length > 0 && <CardDetails blocks={blocks} collapsed={!expanded} blocksInRow={blocksInRow} />}
      {data.note !== '' && (
        <View style={[styles.note, { borderColor: colors.cardLightBorder }]}>
          <Text small textSecondary>
            {Records.text('record_card_notes_section_header')}
          </Text>
          <Text medium numberOfLines={expandable && !expanded ? 3 : undefined}>
            {data.note}
          </Text>
        </View>
      )}
      {expandable && (
        <TouchableNative
          aria-expanded={expanded}
          aria-label={Records.text('record_card_details')}
          onPress={onPress}
          style={[styles.strip, { borderColor: colors.cardLightBorder }]}
          innerStyle={styles.stripContent}
        >
          {expanded ? (
            <Icon name="chevron-double-up" color={colors.textSecondary} />
          ) : (
            <Text small textSecondary>
              {Records.text('record_card_details')}
            </Text>
          )}
        </TouchableNative>
      )}
    </Pressable>
  );
});

const { onePixel, paddings } = designConstants;

/**
 * The hidden overflow clips the coloured header to the rounded corners of the card.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 8, borderWidth: onePixel, borderRadius: 8, overflow: 'hidden' },
  note: { padding: paddings.textFieldHorizontalPadding, gap: 4, borderTopWidth: onePixel },
  strip: { borderTopWidth: onePixel },
  stripContent: { minHeight: 36, alignItems: 'center', justifyContent: 'center' },
});
