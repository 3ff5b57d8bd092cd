import type { Section } from '../section';

export const nav = {
  vayAi: ['Vay-AI Studio', 'Vay-AI Studio', 'Vay-AI Studio', 'Vay-AI Studio', 'Vay-AI Studio'],
  onsite: ['On site', 'Sur chantier', 'Baustelle', 'Cantiere', 'En obra'],
  settings: ['Settings', 'Paramètres', 'Einstellungen', 'Impostazioni', 'Ajustes'],
  vayLive: ['Vay Live', 'Vay Live', 'Vay Live', 'Vay Live', 'Vay Live'],
  events: ['Events', 'Événements', 'Events', 'Eventi', 'Eventos'],
  wallet: ['Wallet', 'Portefeuille', 'Wallet', 'Portafoglio', 'Cartera'],
  streaming: ['Streaming', 'Streaming', 'Streaming', 'Streaming', 'Streaming'],
  store: ['Store', 'Boutique', 'Shop', 'Negozio', 'Tienda'],
  notifications: [
    'Notifications',
    'Notifications',
    'Benachrichtigungen',
    'Notifiche',
    'Notificaciones',
  ],
  proDirectory: ['Professionals', 'Professionnels', 'Profis', 'Professionisti', 'Profesionales'],
  eshopMarketplace: ['Shops', 'Boutiques', 'Shops', 'Negozi', 'Tiendas'],
  ziruruViv: ['Ziruru Viv', 'Ziruru Viv', 'Ziruru Viv', 'Ziruru Viv', 'Ziruru Viv'],
} satisfies Section;
