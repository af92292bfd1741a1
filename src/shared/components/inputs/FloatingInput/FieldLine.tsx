import { LiveRegion } from '../../status/LiveRegion';
import { Text } from '../../text/Text';
import { fieldStyles } from './fieldStyles';

interface Props {
  /** True marks an error without a message. */
  readonly error?: string | boolean | null;
  readonly hint?: string | null;
}

/** The line under the box: what is wrong, or else a hint. */
export function FieldLine({ error, hint }: Props) {
  return (
    <LiveRegion style={fieldStyles.line}>
      {typeof error === 'string' ? (
        <Text small red style={fieldStyles.lineText}>
          {error}
        </Text>
      ) : (
        !error &&
        Boolean(hint) && (
          <Text small textSecondary style={fieldStyles.lineText}>
            {hint}
          </Text>
        )
      )}
    </LiveRegion>
  );
}
