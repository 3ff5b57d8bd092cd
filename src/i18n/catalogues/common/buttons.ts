import type { Section } from '../section';

export const buttons = {
  save: ['Save', 'Enregistrer', 'Speichern', 'Salva', 'Guardar'],
  cancel: ['Cancel', 'Annuler', 'Abbrechen', 'Annulla', 'Cancelar'],
  confirm: ['Confirm', 'Confirmer', 'Bestätigen', 'Conferma', 'Confirmar'],
  delete: ['Delete', 'Supprimer', 'Löschen', 'Elimina', 'Eliminar'],
  close: ['Close', 'Fermer', 'Schließen', 'Chiudi', 'Cerrar'],
  loading: ['Loading...', 'Chargement...', 'Wird geladen...', 'Caricamento...', 'Cargando...'],
  approve: ['Approve', 'Accepter', 'Annehmen', 'Approva', 'Aprobar'],
  reject: ['Reject', 'Refuser', 'Ablehnen', 'Rifiuta', 'Rechazar'],
  unban: ['Unban', 'Débannir', 'Sperre aufheben', 'Rimuovi ban', 'Desbanear'],
  remove: ['Remove', 'Retirer', 'Entfernen', 'Rimuovi', 'Quitar'],
  enabled: ['Enabled', 'Activé', 'Aktiviert', 'Attivato', 'Activado'],
  disabled: ['Disabled', 'Désactivé', 'Deaktiviert', 'Disattivato', 'Desactivado'],
} satisfies Section;
