import type { Section } from '../section';

export const editProfile = {
  title: [
    'Edit profile',
    'Modifier le profil',
    'Profil bearbeiten',
    'Modifica profilo',
    'Editar perfil',
  ],
  bio: ['Bio', 'Bio', 'Bio', 'Bio', 'Bio'],
  bioPlaceholder: [
    'Tell people about yourself...',
    'Parle un peu de toi...',
    'Erzähl etwas über dich...',
    'Racconta qualcosa di te...',
    'Cuenta algo sobre ti...',
  ],
  bioCounter: [
    '{{current}}/{{max}}',
    '{{current}}/{{max}}',
    '{{current}}/{{max}}',
    '{{current}}/{{max}}',
    '{{current}}/{{max}}',
  ],
  changePhoto: ['Change photo', 'Changer la photo', 'Foto ändern', 'Cambia foto', 'Cambiar foto'],
  save: ['Save', 'Enregistrer', 'Speichern', 'Salva', 'Guardar'],
  saved: ['Saved', 'Enregistré', 'Gespeichert', 'Salvato', 'Guardado'],
} satisfies Section;
