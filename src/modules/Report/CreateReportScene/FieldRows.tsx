/*
 * Draws a block of check boxes for the fields of one report section, bound directly to the store.
 * What is ticked is read from the report under the section's name, and a press dispatches
 * checkField for that section and field, so no row keeps state of its own. Group supplies the
 * padding and optional heading, and also serves blocks that hold something other than check boxes.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ListSectionItem, Text } from '@/shared/components';
import { checkField } from '../actions';
import type { ReportField, SectionWithFields } from '../model';
import { Report, type ReportText } from '../texts';

/**
 * Labels may leave fields out, which lets two blocks share one section, as the record details do.
 */
interface Props<Section extends SectionWithFields> {
  readonly section: Section;
  readonly heading: ReportText;
  /** In the order of the rows. */
  readonly labels: { readonly [Field in ReportField<Section>]?: ReportText };
}

/** A line of text, and below it fields of a section to tick. */
export function FieldRows<Section extends SectionWithFields>({ section, heading, labels }: Props<Section>) {
  const dispatch = useAppDispatch();
  // Widened to unknown because the field names from Object.entries are plain strings, which
  // includes would refuse on a narrower element type.
  const chosen: readonly unknown[] = useAppSelector(({ report }) => report[section]);
  return (
    <Group heading={Report.text(heading)}>
      {(Object.entries(labels) as [string, ReportText][]).map(([field, label]) => (
        <ListSectionItem
          key={field}
          noIcon
          checkbox
          label={Report.text(label)}
          checked={chosen.includes(field)}
          onPress={() => dispatch(checkField(section, field))}
        />
      ))}
    </Group>
  );
}

/** One block of a section's body. */
export function Group({ heading, children }: PropsWithChildren<{ readonly heading?: string }>) {
  // Without a heading no text is drawn, so its bottom margin goes too; an empty string still
  // counts as a heading.
  return (
    <View style={styles.group}>
      {heading !== undefined && (
        <Text medium textSecondary style={styles.heading}>
          {heading}
        </Text>
      )}
      {children}
    </View>
  );
}

const { edgePadding, paddingBetweenElementsMedium } = designConstants.paddings;

const styles = StyleSheet.create({
  group: { paddingHorizontal: edgePadding, paddingBottom: edgePadding },
  heading: { marginBottom: paddingBetweenElementsMedium },
});
