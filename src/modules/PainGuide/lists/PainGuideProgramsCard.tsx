/*
 * Lists the programs of the guide under a heading, with a bar for progress and a chip for locked
 * ones. The card groups the programs and, until the user asks for them, leaves out what
 * `unfinishedOf` drops from each group. Tapping an available program reports the opening and
 * navigates to its screen by id, so that screen gets no program data from here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackPainGuideProgram } from '@/core/reporting/tracking';
import { Text, useThemeContext } from '@/shared/components';
import { isCompleted, type PainGuideProgram } from '../model';
import { PainGuide } from '../texts';
import { groupPrograms, unfinishedOf } from './groupPrograms';
import { Chevron, Chip, Heading, RowPicture, Tile } from './parts';

function ProgramProgress({ progress }: { readonly progress: number }) {
  const { colors } = useThemeContext();
  // Keeps the bar within its track when progress is above 100.
  const percent = Math.min(progress, 100);
  return (
    <View style={styles.progress}>
      <View style={[styles.track, { borderColor: colors.darkBlue }]}>
        <View style={[styles.filled, { width: `${percent}%`, backgroundColor: colors.darkBlue }]} />
      </View>
      <Text small>{`${Math.floor(percent)}%`}</Text>
    </View>
  );
}

function ProgramListItem({ program }: { readonly program: PainGuideProgram }) {
  // A program without progress counts as 0 and gets no bar. Without a true `available`, it is
  // dimmed and its tile gets no press handler.
  const { program_id, title, image, progress = 0, available } = program;
  const open = () => {
    trackPainGuideProgram('progress_open', program_id);
    rootNavigation.navigate('common', { screen: 'painGuideProgram', params: { program_id } });
  };
  return (
    <Tile
      onPress={available ? open : undefined}
      style={[styles.row, !available && styles.locked]}
      innerStyle={styles.rowContent}
    >
      <RowPicture address={image} />
      <View style={styles.texts}>
        <Text bold>{title}</Text>
        {progress > 0 && <ProgramProgress progress={progress} />}
        {!available && <Chip icon="lock-outline" text={PainGuide.text('pain_guide_program_locked_text')} />}
      </View>
      <Chevron />
    </Tile>
  );
}

export function PainGuideProgramsCard({ programs }: { readonly programs?: readonly PainGuideProgram[] }) {
  // Stands before the early return, because hooks must run in the same order on each render.
  const [showsCompleted, setShowsCompleted] = useState(false);
  if (!programs?.length) return null;

  // Filtered group by group, so that `unfinishedOf` sees a group whole before the rest is joined
  // into one list.
  const shown = groupPrograms(programs).flatMap((group) => (showsCompleted ? group : unfinishedOf(group)));
  // The label names what a press will do, not what is shown now. The heading gets this button only
  // if at least one program is completed.
  const toggle = {
    text: PainGuide.text(`pain_guide_card_${showsCompleted ? 'hide' : 'show'}_completed_button`),
    onPress: () => setShowsCompleted(!showsCompleted),
  };
  return (
    <View>
      <Heading
        title={PainGuide.text('pain_guide_card_programs_title')}
        button={programs.some(isCompleted) && toggle}
      />
      {shown.map((program) => (
        <ProgramListItem key={program.program_id} program={program} />
      ))}
    </View>
  );
}

/**
 * The track hides its overflow, so that the square ends of the filled part follow the rounded
 * border.
 */
const styles = StyleSheet.create({
  row: { minHeight: 100, marginTop: 10 },
  locked: { opacity: 0.5 },
  rowContent: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 9 },
  texts: { flex: 1, gap: 6 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  track: { width: 150, flexShrink: 1, height: 10, borderWidth: 1, borderRadius: 5, overflow: 'hidden' },
  filled: { height: '100%' },
});
