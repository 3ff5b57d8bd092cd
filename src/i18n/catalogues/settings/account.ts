import type { Section } from '../section';

export const account = {
  title: ['Account', 'Compte', 'Konto', 'Account', 'Cuenta'],
  changePassword: [
    'Change password',
    'Changer le mot de passe',
    'Passwort ändern',
    'Cambia password',
    'Cambiar contraseña',
  ],
  passwordUpdated: [
    'Your password has been changed.',
    'Ton mot de passe a été modifié.',
    'Dein Passwort wurde geändert.',
    'La tua password è stata cambiata.',
    'Se ha cambiado tu contraseña.',
  ],
  deleteAccount: [
    'Delete account',
    'Supprimer le compte',
    'Konto löschen',
    'Elimina account',
    'Eliminar cuenta',
  ],
  deleteTitle: [
    'Delete account?',
    'Supprimer le compte ?',
    'Konto löschen?',
    "Eliminare l'account?",
    '¿Eliminar la cuenta?',
  ],
  deleteConfirm: [
    'Are you sure you want to delete your account? This cannot be undone.',
    'Veux-tu vraiment supprimer ton compte ? Cette action est irréversible.',
    'Möchtest du dein Konto wirklich löschen? Das lässt sich nicht rückgängig machen.',
    "Vuoi davvero eliminare il tuo account? L'operazione non può essere annullata.",
    '¿Está seguro de que desea eliminar su cuenta? Esta acción no se puede deshacer.',
  ],
  deleteByMail: [
    'Support deletes accounts. “Delete” opens a mail that asks for it; send it from there.',
    "Le support supprime les comptes. « Supprimer » ouvre un e-mail qui le demande ; il te reste à l'envoyer.",
    'Konten löscht der Support. „Löschen“ öffnet eine E-Mail, die darum bittet; abschicken musst du sie selbst.',
    'Gli account li elimina l’assistenza. «Elimina» apre un’e-mail con la richiesta: devi solo inviarla.',
    'El soporte elimina las cuentas. «Eliminar» abre un correo que lo pide; solo tienes que enviarlo.',
  ],
  deleteAction: ['Delete', 'Supprimer', 'Löschen', 'Elimina', 'Eliminar'],
} satisfies Section;
