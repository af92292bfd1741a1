import { cloneElement, type ComponentProps, type ReactElement } from 'react';
import { formatString } from '@/core/catalogs/StringCatalog';
import { Text } from '@/shared/components';
import { formStyles } from './formStyles';

interface Props extends ComponentProps<typeof Text> {
  readonly text: string;
  /** For "{0}", "{1}" and so on. A plain text is shown in bold. */
  readonly values?: readonly (string | ReactElement)[];
}

/** A centred text of a step, medium unless it is told to be a small header. */
export function Sentence({ text, values = [], style, ...look }: Props) {
  const size = { medium: true, headerSmall: look.headerSmall };
  const parts = values.map((value, key) =>
    typeof value === 'string' ? (
      <Text key={key} bold {...size}>
        {value}
      </Text>
    ) : (
      cloneElement(value, { key })
    ),
  );
  return (
    <Text center {...size} {...look} style={[!look.headerSmall && formStyles.paragraph, style]}>
      {formatString(text, ...parts)}
    </Text>
  );
}
