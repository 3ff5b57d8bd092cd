import type { Section } from '../section';

export const errors = {
  unknown: [
    'Something went wrong.',
    'Une erreur est survenue.',
    'Etwas ist schiefgelaufen.',
    'Si è verificato un errore.',
    'Ha ocurrido un error.',
  ],
  required: [
    'This field is required.',
    'Ce champ est obligatoire.',
    'Bitte fülle dieses Feld aus.',
    'Questo campo è obbligatorio.',
    'Este campo es obligatorio.',
  ],
  noConnection: [
    'Network error - please check your connection',
    'Erreur réseau : vérifie ta connexion',
    'Netzwerkfehler – prüfe deine Verbindung',
    'Errore di rete: controlla la connessione',
    'Error de red: comprueba tu conexión',
  ],
  server: [
    'API error',
    'Erreur du serveur',
    'Serverfehler',
    'Errore del server',
    'Error del servidor',
  ],
  blocked: [
    'This user has blocked you.',
    "Cet utilisateur t'a bloqué.",
    'Diese Person hat dich blockiert.',
    'Questo utente ti ha bloccato.',
    'Este usuario te ha bloqueado.',
  ],
  blockedMessage: [
    'You cannot send this message because this user has blocked you.',
    "Tu ne peux pas envoyer ce message, car cet utilisateur t'a bloqué.",
    'Du kannst diese Nachricht nicht senden, weil diese Person dich blockiert hat.',
    'Non puoi inviare questo messaggio perché questo utente ti ha bloccato.',
    'No puedes enviar este mensaje porque este usuario te ha bloqueado.',
  ],
  blockedImage: [
    'You cannot send this image because this user has blocked you.',
    "Tu ne peux pas envoyer cette image, car cet utilisateur t'a bloqué.",
    'Du kannst dieses Bild nicht senden, weil diese Person dich blockiert hat.',
    'Non puoi inviare questa immagine perché questo utente ti ha bloccato.',
    'No puedes enviar esta imagen porque este usuario te ha bloqueado.',
  ],
  blockedLike: [
    'You cannot like this content because the author has blocked you.',
    "Tu ne peux pas aimer ce contenu, car son auteur t'a bloqué.",
    'Du kannst diesen Inhalt nicht liken, weil der Autor dich blockiert hat.',
    "Non puoi mettere Mi piace a questo contenuto perché l'autore ti ha bloccato.",
    'No puedes dar like a este contenido porque el autor te ha bloqueado.',
  ],
  blockedComment: [
    'You cannot comment on this content because the author has blocked you.',
    "Tu ne peux pas commenter ce contenu, car son auteur t'a bloqué.",
    'Du kannst diesen Inhalt nicht kommentieren, weil der Autor dich blockiert hat.',
    "Non puoi commentare questo contenuto perché l'autore ti ha bloccato.",
    'No puedes comentar este contenido porque el autor te ha bloqueado.',
  ],
  blockedFollow: [
    'You cannot follow this user because they have blocked you.',
    "Tu ne peux pas suivre cet utilisateur, car il t'a bloqué.",
    'Du kannst dieser Person nicht folgen, weil sie dich blockiert hat.',
    'Non puoi seguire questo utente perché ti ha bloccato.',
    'No puedes seguir a este usuario porque te ha bloqueado.',
  ],
} satisfies Section;
