import type { ImageSourcePropType } from 'react-native';

type Props = { source: ImageSourcePropType };

/** The toolkit's own image draws nothing at first and then itself three times. */
export const Picture = ({ source }: Props) => (
  <div
    style={{
      position: 'absolute',
      inset: 0,
      background: `url(${source}) center / cover`,
      borderRadius: 'inherit',
    }}
  />
);
