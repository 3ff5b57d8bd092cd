import type { Section } from '../section';

export const media = {
  permissionRequired: [
    'Permission Required',
    'Autorisation requise',
    'Berechtigung erforderlich',
    'Autorizzazione richiesta',
    'Permiso Requerido',
  ],
  cameraPermissionMessage: [
    'Camera access is needed to take photos',
    "L'accès à la caméra est nécessaire pour prendre des photos",
    'Zum Fotografieren braucht die App Zugriff auf die Kamera',
    "Per scattare foto serve l'accesso alla fotocamera",
    'Se necesita acceso a la camara para tomar fotos',
  ],
  pickError: [
    'Failed to select image',
    "Impossible de sélectionner l'image",
    'Bild konnte nicht ausgewählt werden',
    "Impossibile selezionare l'immagine",
    'No se pudo seleccionar la imagen',
  ],
  cameraError: [
    'Failed to take photo',
    'Impossible de prendre la photo',
    'Foto konnte nicht aufgenommen werden',
    'Impossibile scattare la foto',
    'No se pudo tomar la foto',
  ],
} satisfies Section;
