import type { Section } from '../section';

export const eshopMarketplace = {
  title: ['Shops', 'Boutiques', 'Shops', 'Negozi', 'Tiendas'],
  subtitle: [
    'Discover the shops on VAYLO.',
    'Découvre les boutiques sur VAYLO.',
    'Entdecke die Shops auf VAYLO.',
    'Scopri i negozi su VAYLO.',
    'Descubre las tiendas en VAYLO.',
  ],
  myStore: [
    'Manage my shop',
    'Gérer ma boutique',
    'Shop verwalten',
    'Gestisci negozio',
    'Gestionar mi tienda',
  ],
  search: [
    'Search for a shop…',
    'Rechercher une boutique…',
    'Shop suchen…',
    'Cerca un negozio…',
    'Buscar una tienda…',
  ],
  products: ['products', 'produit(s)', 'Produkt(e)', 'prodotto/i', 'producto(s)'],
  visit: ['Visit', 'Visiter', 'Zum Shop', 'Visita', 'Visitar'],
  noResults: [
    'No shop found.',
    'Aucune boutique trouvée.',
    'Kein Shop gefunden.',
    'Nessun negozio trovato.',
    'No se encontró ninguna tienda.',
  ],
  none: [
    'No shops yet.',
    "Aucune boutique pour l'instant.",
    'Noch keine Shops.',
    'Ancora nessun negozio.',
    'Aún no hay tiendas.',
  ],
  storeNotFound: [
    'Shop not found.',
    'Boutique introuvable.',
    'Shop nicht gefunden.',
    'Negozio non trovato.',
    'Tienda no encontrada.',
  ],
} satisfies Section;
