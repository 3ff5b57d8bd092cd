import type { Section } from '../section';

export const eshopStore = {
  soldOut: ['Sold out', 'Épuisé', 'Ausverkauft', 'Esaurito', 'Agotado'],
  products: ['Products', 'Produits', 'Produkte', 'Prodotti', 'Productos'],
  empty: [
    'This shop has no products yet.',
    "Cette boutique n'a pas encore de produits.",
    'Dieser Shop hat noch keine Produkte.',
    'Questo negozio non ha ancora prodotti.',
    'Esta tienda aún no tiene productos.',
  ],
  lowStock: [
    'Only {n} left!',
    'Plus que {n} en stock !',
    'Nur noch {n} auf Lager!',
    'Solo {n} in magazzino!',
    '¡Solo quedan {n}!',
  ],
  buy: ['Buy', 'Acheter', 'Kaufen', 'Acquista', 'Comprar'],
  secureCheckout: [
    'Secure payment on the web shop',
    'Paiement sécurisé sur la boutique en ligne',
    'Sichere Zahlung im Webshop',
    'Pagamento sicuro sul negozio online',
    'Pago seguro en la tienda web',
  ],
} satisfies Section;
