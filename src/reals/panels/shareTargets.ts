import { MEDIA_BASE } from '../../platform/config';
import type { IconName } from '../../ui/icons/Icon';

export const linkOf = (id_real: number) => `${MEDIA_BASE}/pages/reals.php?id=${id_real}`;

type Target = {
  id: string;
  label: string;
  icon: IconName;
  color: string;
  /** The address that shares a link and its title, both encoded. */
  address: (link: string, title: string) => string;
};

export const SHARE_TARGETS: readonly Target[] = [
  {
    id: 'facebook',
    label: 'Facebook',
    icon: 'logo-facebook',
    color: '#1877f2',
    address: (link) => `https://www.facebook.com/sharer/sharer.php?u=${link}`,
  },
  {
    id: 'twitter',
    label: 'X / Twitter',
    icon: 'logo-twitter',
    color: '#111111',
    address: (link, title) => `https://twitter.com/intent/tweet?url=${link}&text=${title}`,
  },
  {
    id: 'linkedin',
    label: 'LinkedIn',
    icon: 'logo-linkedin',
    color: '#0a66c2',
    address: (link) => `https://www.linkedin.com/sharing/share-offsite/?url=${link}`,
  },
  {
    id: 'whatsapp',
    label: 'WhatsApp',
    icon: 'logo-whatsapp',
    color: '#25d366',
    address: (link, title) => `https://api.whatsapp.com/send?text=${title}%20${link}`,
  },
  {
    id: 'telegram',
    label: 'Telegram',
    icon: 'paper-plane',
    color: '#229ed9',
    address: (link, title) => `https://t.me/share/url?url=${link}&text=${title}`,
  },
  {
    id: 'email',
    label: 'Email',
    icon: 'mail',
    color: '#6b7280',
    address: (link, title) => `mailto:?subject=${title}&body=${link}`,
  },
];
