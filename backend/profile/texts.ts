import type { Texts } from '../../src/i18n/catalogues/section.ts';

export const WRONG_BIRTH_DATE: Texts = [
  'Invalid birth date or under 18.',
  'Date de naissance invalide ou moins de 18 ans.',
  'Geburtsdatum ungültig oder unter 18 Jahre.',
  'Data di nascita non valida o meno di 18 anni.',
  'Fecha de nacimiento no válida o menor de 18 años.',
];

export const WRONG_PHOTO: Texts = [
  'Please choose a JPEG, PNG or WebP picture of up to 10 MB.',
  'Choisis une photo JPEG, PNG ou WebP de 10 Mo au plus.',
  'Bitte wähle ein JPEG-, PNG- oder WebP-Bild mit höchstens 10 MB.',
  "Scegli un'immagine JPEG, PNG o WebP di massimo 10 MB.",
  'Elige una imagen JPEG, PNG o WebP de 10 MB como máximo.',
];

export const NOBODY_HERE: Texts = [
  'This profile is not available.',
  "Ce profil n'est pas disponible.",
  'Dieses Profil ist nicht verfügbar.',
  'Questo profilo non è disponibile.',
  'Este perfil no está disponible.',
];
