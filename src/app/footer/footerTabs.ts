import type { ImageSourcePropType } from 'react-native';
import type { TextKey } from '../../i18n';
import type { TabRoutes } from '../../ui/navigation/routes';

export type FooterTab = {
  /** The place in the row; for a tab also its index in the navigator's state. */
  index: number;
  route: keyof TabRoutes | 'Create';
  label: TextKey;
  image: ImageSourcePropType;
};

export const FOOTER_TABS: readonly FooterTab[] = [
  {
    index: 0,
    route: 'Shop',
    label: 'common.nav.store',
    image: require('../../../assets/icons/shop.png'),
  },
  {
    index: 1,
    route: 'Profile',
    label: 'common.labels.profile',
    image: require('../../../assets/icons/profile.png'),
  },
  {
    index: 2,
    route: 'Reals',
    label: 'screens.reals.title',
    image: require('../../../assets/themes/clair/icons/Vay-solo.png'),
  },
  {
    index: 3,
    route: 'Talk',
    label: 'screens.talk.title',
    image: require('../../../assets/icons/chat.png'),
  },
  {
    index: 4,
    route: 'Create',
    label: 'common.labels.create',
    image: require('../../../assets/icons/more.png'),
  },
];
