import type { ImageSourcePropType } from 'react-native';
import type { TextKey } from '../../i18n';
import type { IconName } from '../icons/Icon';
import { openRoute } from '../navigation/navigate';

export type BurgerShortcut = {
  id: string;
  label: TextKey;
  open: () => void;
  icon: IconName;
  image?: ImageSourcePropType;
};

export const BURGER_SHORTCUTS: readonly BurgerShortcut[] = [
  {
    id: 'notifications',
    label: 'common.nav.notifications',
    open: () => openRoute('Notifications'),
    icon: 'notifications-outline',
  },
  {
    id: 'vayai',
    label: 'common.nav.vayAi',
    open: () => openRoute('VayAiStudio'),
    icon: 'sparkles',
  },
  {
    id: 'onsite',
    label: 'common.nav.onsite',
    open: () => openRoute('OnsiteAssistant'),
    icon: 'construct-outline',
  },
  {
    id: 'ziruruviv',
    label: 'common.nav.ziruruViv',
    open: () => openRoute('ZiruruViv'),
    icon: 'film-outline',
  },
  {
    id: 'vaylive',
    label: 'common.nav.vayLive',
    open: () => openRoute('VayLive'),
    icon: 'videocam',
    image: require('../../../assets/icons/menu3d/vay-live.png'),
  },
  {
    id: 'wallet',
    label: 'common.nav.wallet',
    open: () => openRoute('Wallet'),
    icon: 'wallet',
    image: require('../../../assets/icons/menu3d/wallet.png'),
  },
  {
    id: 'streaming',
    label: 'common.nav.streaming',
    open: () => openRoute('GoLive'),
    icon: 'radio',
    image: require('../../../assets/icons/menu3d/live.png'),
  },
  {
    id: 'events',
    label: 'common.nav.events',
    open: () => openRoute('Events'),
    icon: 'ticket',
  },
  {
    id: 'prodirectory',
    label: 'common.nav.proDirectory',
    open: () => openRoute('ProDirectory'),
    icon: 'briefcase-outline',
  },
  {
    id: 'eshopmarketplace',
    label: 'common.nav.eshopMarketplace',
    open: () => openRoute('EshopMarketplace'),
    icon: 'storefront-outline',
  },
  {
    id: 'store',
    label: 'common.nav.store',
    open: () => openRoute('Shop'),
    icon: 'storefront-outline',
    image: require('../../../assets/icons/menu3d/shop.png'),
  },
  {
    id: 'settings',
    label: 'common.nav.settings',
    open: () => openRoute('Profile', { screen: 'Settings' }),
    icon: 'settings-outline',
    image: require('../../../assets/icons/menu3d/setting.png'),
  },
];
