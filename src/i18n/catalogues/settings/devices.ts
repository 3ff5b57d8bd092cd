import type { Section } from '../section';

export const devices = {
  title: [
    'Linked devices',
    'Appareils connectés',
    'Verbundene Geräte',
    'Dispositivi collegati',
    'Dispositivos vinculados',
  ],
  addDevice: [
    'Add a device',
    'Ajouter un appareil',
    'Gerät hinzufügen',
    'Aggiungi dispositivo',
    'Añadir dispositivo',
  ],
  addOrvin: ['Add Orvin', 'Ajouter Orvin', 'Orvin hinzufügen', 'Aggiungi Orvin', 'Añadir Orvin'],
  ringFallback: [
    'If I do not answer on my phone, also ring Orvin and the web',
    'Si je ne réponds pas sur mon téléphone, faire aussi sonner Orvin et la version web',
    'Wenn ich am Handy nicht rangehe, auch bei Orvin und im Web klingeln',
    'Se non rispondo al telefono, fai squillare anche Orvin e il web',
    'Si no respondo en el teléfono, haz sonar también Orvin y la web',
  ],
  none: [
    'No linked devices',
    'Aucun appareil connecté',
    'Keine verbundenen Geräte',
    'Nessun dispositivo collegato',
    'Ningún dispositivo vinculado',
  ],
  revoke: ['Disconnect', 'Déconnecter', 'Trennen', 'Scollega', 'Desconectar'],
  revokeTitle: [
    'Disconnect device',
    "Déconnecter l'appareil",
    'Gerät trennen',
    'Scollega dispositivo',
    'Desconectar dispositivo',
  ],
  revokeText: [
    '{name} will be disconnected right away. You can reconnect it with a new QR.',
    '{name} sera déconnecté immédiatement. Tu pourras le reconnecter avec un nouveau QR code.',
    '{name} wird sofort getrennt. Mit einem neuen QR-Code kannst du das Gerät wieder verbinden.',
    '{name} verrà scollegato subito. Potrai ricollegarlo con un nuovo codice QR.',
    '{name} se desconectará enseguida. Podrás volver a conectarlo con un nuevo QR.',
  ],
  unknownDevice: ['Device', 'Appareil', 'Gerät', 'Dispositivo', 'Dispositivo'],
} satisfies Section;
