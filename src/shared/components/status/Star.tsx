import Svg, { Path } from 'react-native-svg';

/** The sign of a daily reflection, broad enough to carry a number. */
export function Star({ size, color }: { readonly size: number; readonly color: string }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path
        d="M12 2.1L15.8 7.4L22.1 9.4L18.2 14.7L18.2 21.3L12 19.2L5.8 21.3L5.8 14.7L1.9 9.4L8.2 7.4Z"
        fill={color}
        stroke={color}
        strokeWidth={2}
        strokeLinejoin="round"
      />
    </Svg>
  );
}
