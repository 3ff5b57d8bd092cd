// Items 1 to 5 are the ones the app carries with it for when this catalogue can't be read: same ids, same effects.
const texts = (line) => {
  // The order is fixed: English, French, German, Italian, Spanish. 'Duck|Canard|Ente|Papera|Pato'
  // puts Ente under de and Pato under es. Nothing checks the count, so a forgotten part moves
  // every later language one place to the left and leaves es undefined, while a sixth part is
  // ignored. The bar is the separator and can't appear in a text. Where two languages share a
  // word, as with Fantasma, it still has to be written twice.
  const [en, fr, de, it, es] = line.split('|');
  return { en, fr, de, it, es };
};

/**
 * sound and picture are bare names that become paths: item 15 gets /troll/sounds/ghost.mp3 and
 * /troll/pictures/ghost.webp. They must match keys of the noises and pictures tables, because
 * makeTrolls names its files after those keys and nothing here checks that they exist. When a name
 * is left out, spreading undefined adds nothing, so the entry has no audio or visual key at all
 * rather than an empty one. The default {} lets item 1 omit the options altogether; without it the
 * destructuring would throw.
 */
const item = (
  item_id,
  title,
  description,
  effect,
  effect_params,
  { sound, picture, seasonal = 0 } = {},
) => ({
  item_id,
  title: texts(title),
  description: texts(description),
  effect,
  effect_params,
  ...(sound && { audio: `/troll/sounds/${sound}.mp3` }),
  ...(picture && { visual: { path: `/troll/pictures/${picture}.webp` } }),
  is_seasonal: seasonal,
});

/**
 * Lets an item be marked with the shorthand { seasonal }, which sets is_seasonal to 1. The others
 * fall back to the default of 0, so the field is present on every item and is a number, not a
 * boolean.
 */
const seasonal = 1;

/**
 * makeTrolls writes this list into catalog.json. Ids are unique across all categories, not within
 * one, and run from 1 to 22, so a new item takes 23 wherever it is placed. The action_key groups
 * items but does not fix their effect: item 10 sits under confetti with the effect halloween.
 * effect_params is a string of key=value pairs joined by semicolons, and its keys vary with the
 * effect: item 18 has 420 + 1400 + 420 = 2240 ms in three parts, item 20 a single
 * visual_duration_ms. Items may share a sound, as 3 and 9 share harp, so renaming one touches
 * both.
 */
export const categories = [
  {
    action_key: 'shake',
    items: [
      item(
        1,
        'Shake!|Secousse !|Wackeln!|Scossa!|¡Sacudida!',
        'Shake their screen|Fais trembler son écran|Lass den Bildschirm wackeln|Fai tremare il suo schermo|Haz temblar su pantalla',
        'shake',
        'duration_ms=1000;intensity=medium',
      ),
      item(
        6,
        'Earthquake|Tremblement de terre|Erdbeben|Terremoto|Terremoto',
        'Hold on to your phone|Tiens bien ton téléphone|Halt dein Handy fest|Tieni stretto il telefono|Agarra bien el teléfono',
        'shake',
        'duration_ms=1900;intensity=high',
        { sound: 'earthquake' },
      ),
      item(
        7,
        'Tickle|Chatouilles|Kitzeln|Solletico|Cosquillas',
        'A gentle little wobble|Un petit frisson tout doux|Ein sanftes kleines Zittern|Un tremolio leggero|Un temblorcito suave',
        'shake',
        'duration_ms=1300;intensity=low',
        { sound: 'giggle' },
      ),
    ],
  },
  {
    action_key: 'confetti',
    items: [
      item(
        2,
        'Confetti|Confettis|Konfetti|Coriandoli|Confeti',
        'Celebrate with confetti|Fête ça avec des confettis|Feiere mit Konfetti|Festeggia con i coriandoli|Celebra con confeti',
        'confetti',
        'duration_ms=3000;count=100',
        { sound: 'popper' },
      ),
      item(
        3,
        'Hearts|Cœurs|Herzen|Cuori|Corazones',
        'Rain of hearts|Pluie de cœurs|Herzenregen|Pioggia di cuori|Lluvia de corazones',
        'confetti',
        'duration_ms=3000;emoji=heart;count=50',
        { sound: 'harp' },
      ),
      item(
        8,
        'Happy birthday|Joyeux anniversaire|Alles Gute zum Geburtstag|Buon compleanno|Feliz cumpleaños',
        'Cake, candles and balloons|Gâteau, bougies et ballons|Torte, Kerzen und Ballons|Torta, candeline e palloncini|Tarta, velas y globos',
        'confetti',
        'duration_ms=6000;shape=birthday;count=140',
        { sound: 'birthday' },
      ),
      item(
        9,
        'Valentine|Saint-Valentin|Valentinstag|San Valentino|San Valentín',
        'Roses for someone special|Des roses pour quelqu’un de spécial|Rosen für einen besonderen Menschen|Rose per una persona speciale|Rosas para alguien especial',
        'confetti',
        'duration_ms=5000;shape=valentine;count=120',
        { sound: 'harp', seasonal },
      ),
      item(
        10,
        'Halloween night|Nuit d’Halloween|Halloweennacht|Notte di Halloween|Noche de Halloween',
        'Bats, ghosts and spiders|Chauves-souris, fantômes et araignées|Fledermäuse, Geister und Spinnen|Pipistrelli, fantasmi e ragni|Murciélagos, fantasmas y arañas',
        'halloween',
        'duration_ms=5000;shape=halloween;count=120',
        { sound: 'haunted', seasonal },
      ),
      item(
        11,
        'Pumpkins|Citrouilles|Kürbisse|Zucche|Calabazas',
        'The whole patch, from above|Toute la récolte, d’en haut|Die ganze Ernte von oben|Tutto il raccolto, dall’alto|Toda la cosecha, desde arriba',
        'confetti',
        'duration_ms=4000;shape=pumpkin;count=100',
        { sound: 'ghost', seasonal },
      ),
    ],
  },
  {
    action_key: 'nudge_voice',
    items: [
      item(
        4,
        'Applause|Applaudissements|Applaus|Applausi|Aplausos',
        'Standing ovation|Une ovation debout|Stehende Ovationen|Standing ovation|Una ovación de pie',
        'nudge_voice',
        'nudge=applaudissements;duration_ms=2800',
        { sound: 'applause' },
      ),
      item(
        5,
        'Bell|Clochette|Glocke|Campanella|Campana',
        'Ding ding!|Ding ding !|Ding ding!|Din din!|¡Din, din!',
        'nudge_voice',
        'nudge=clochette;duration_ms=2600',
        { sound: 'bell' },
      ),
      item(
        12,
        'Bugle|Clairon|Signalhorn|Tromba|Corneta',
        'Time to get up|Debout là-dedans|Aufstehen, bitte|È ora di alzarsi|Hora de levantarse',
        'nudge_voice',
        'nudge=clairon;duration_ms=2800',
        { sound: 'bugle' },
      ),
      item(
        13,
        'Rooster|Coq|Hahn|Gallo|Gallo',
        'Cock-a-doodle-doo!|Cocorico !|Kikeriki!|Chicchirichì!|¡Quiquiriquí!',
        'nudge_voice',
        'nudge=coq;duration_ms=2800',
        { sound: 'rooster' },
      ),
      item(
        14,
        'Scream|Cri|Schrei|Urlo|Grito',
        'Aaaaah!|Aaaaah !|Aaaaah!|Aaaaah!|¡Aaaaah!',
        'nudge_voice',
        'nudge=cri;duration_ms=2600',
        { sound: 'scream' },
      ),
    ],
  },
  {
    action_key: 'sprite',
    items: [
      item(
        15,
        'Ghost|Fantôme|Gespenst|Fantasma|Fantasma',
        'Floats past, says boo|Il passe et fait bouh|Schwebt vorbei und macht buh|Passa e fa buh|Pasa flotando y dice bu',
        'sprite_walk_bottom',
        'duration_ms=5200;direction=rtl',
        { sound: 'ghost', picture: 'ghost' },
      ),
      item(
        16,
        'Duck|Canard|Ente|Papera|Pato',
        'Out for a walk|En promenade|Geht spazieren|A passeggio|De paseo',
        'sprite_walk_bottom',
        'duration_ms=5600;direction=ltr',
        { sound: 'quack', picture: 'duck' },
      ),
      item(
        17,
        'Snowman|Bonhomme de neige|Schneemann|Pupazzo di neve|Muñeco de nieve',
        'Brings the winter along|Il apporte l’hiver|Bringt den Winter mit|Porta con sé l’inverno|Trae el invierno',
        'sprite_walk_bottom',
        'duration_ms=6000;direction=rtl',
        { sound: 'sleigh', picture: 'snowman', seasonal },
      ),
      item(
        18,
        'Sly fox|Renard malin|Schlauer Fuchs|Volpe furba|Zorro astuto',
        'Peeks in and winks|Il pointe le nez et fait un clin d’œil|Schaut herein und zwinkert|Fa capolino e strizza l’occhio|Se asoma y guiña un ojo',
        'sprite_peek_wink',
        'enter_ms=420;hold_ms=1400;exit_ms=420',
        { sound: 'spring', picture: 'fox' },
      ),
      item(
        19,
        'Nova|Nova|Nova|Nova|Nova',
        'Just checking on you|Elle vient voir si tout va bien|Schaut kurz nach dir|Passa a vedere come stai|Pasa a ver cómo estás',
        'sprite_peek_wink',
        'enter_ms=500;hold_ms=1800;exit_ms=380',
        { sound: 'giggle', picture: 'nova' },
      ),
    ],
  },
  {
    action_key: 'visual',
    items: [
      item(
        20,
        'Trophy|Trophée|Pokal|Trofeo|Trofeo',
        'And the winner is…|Et le gagnant est…|Und gewonnen hat …|E il vincitore è…|Y el ganador es…',
        'visual_overlay',
        'visual_duration_ms=4200',
        { sound: 'fanfare', picture: 'trophy' },
      ),
      item(
        21,
        'Watching you|Je te vois|Ich seh dich|Ti tengo d’occhio|Te estoy viendo',
        'Eyes wide open|Les yeux grands ouverts|Mit großen Augen|Occhi spalancati|Con los ojos bien abiertos',
        'visual_overlay',
        'visual_duration_ms=3600',
        { sound: 'spring', picture: 'eyes' },
      ),
      item(
        22,
        'Big kiss|Gros bisou|Dicker Kuss|Bacione|Besazo',
        'Smack!|Smack !|Schmatz!|Smack!|¡Muac!',
        'visual_overlay',
        'visual_duration_ms=3600',
        { sound: 'smack', picture: 'kiss' },
      ),
    ],
  },
];
