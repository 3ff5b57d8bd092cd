import type { Section } from '../section';

export const general = {
  or: ['or', 'ou', 'oder', 'o', 'o'],
  cancel: ['Cancel', 'Annuler', 'Abbrechen', 'Annulla', 'Cancelar'],
  notSpecified: [
    'Not specified',
    'Non renseigné',
    'Nicht angegeben',
    'Non specificato',
    'Sin especificar',
  ],
  close: ['Close', 'Fermer', 'Schließen', 'Chiudi', 'Cerrar'],
  confirm: ['Confirm', 'Confirmer', 'Bestätigen', 'Conferma', 'Confirmar'],
  delete: ['Delete', 'Supprimer', 'Löschen', 'Elimina', 'Eliminar'],
  you: ['You', 'Toi', 'Du', 'Tu', 'Tú'],
  good: ['Good', 'Bonne', 'Gut', 'Buona', 'Buena'],
  medium: ['Fair', 'Moyenne', 'Mittel', 'Media', 'Media'],
  poor: ['Poor', 'Faible', 'Schwach', 'Scarsa', 'Débil'],
  success: ['Success', "C'est fait", 'Erledigt', 'Fatto', 'Éxito'],
} satisfies Section;
