import type { Texts } from '../../src/i18n/catalogues/section.ts';

export const NOT_FOR_SALE: Texts = [
  'This product is not for sale.',
  "Ce produit n'est pas en vente.",
  'Dieses Produkt ist nicht erhältlich.',
  'Questo prodotto non è in vendita.',
  'Este producto no está a la venta.',
];

export const SOLD_OUT: Texts = [
  'Somebody was faster: this product is sold out.',
  "Quelqu'un a été plus rapide : ce produit est épuisé.",
  'Jemand war schneller: Dieses Produkt ist ausverkauft.',
  'Qualcuno è stato più veloce: questo prodotto è esaurito.',
  'Alguien fue más rápido: este producto está agotado.',
];
