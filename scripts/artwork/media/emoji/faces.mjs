import { brows, extras, eyes, mouths } from './expressions.mjs';
import { gloss, oval, picture } from './parts.mjs';

const head = (fill = 'url(#gold)') =>
  `${oval(64, 66, 56, 56, fill)}${oval(64, 66, 54.5, 54.5, 'none', 'stroke="#9C5A05" stroke-opacity=".28" stroke-width="3"')}${gloss(50, 30, 30, 15)}`;

const face = (...parts) => picture(head() + parts.join(''));
const tinted = (fill, ...parts) => picture(head(fill) + parts.join(''));

// name, drawing, search words as en|fr|de|it|es
export const faces = [
  [
    'smile',
    face(eyes.dots(), mouths.smile(), extras.blush()),
    'smile happy|sourire content|lächeln froh|sorriso felice|sonrisa feliz',
  ],
  [
    'grin',
    face(eyes.dots(), mouths.grin()),
    'grin teeth|large sourire dents|grinsen zähne|ghigno denti|sonriente dientes',
  ],
  [
    'laugh',
    face(eyes.squeezed(), mouths.laugh()),
    'laugh haha|rire haha|lachen haha|ridere haha|reír jaja',
  ],
  [
    'joy',
    face(eyes.arches(), mouths.laugh(), extras.tearsOfJoy()),
    'joy tears laughing|larmes de joie mdr|freudentränen lachen|lacrime di gioia|lágrimas de risa',
  ],
  ['wink', face(eyes.wink(), mouths.smirk()), 'wink|clin d’œil|zwinkern|occhiolino|guiño'],
  [
    'shy',
    face(eyes.arches(), mouths.small(), extras.blush('#FF4D6D')),
    'shy blush|timide rougir|schüchtern rot|timido rossore|tímido sonrojo',
  ],
  [
    'heart-eyes',
    face(eyes.hearts(), mouths.laugh()),
    'love heart eyes|amoureux cœur yeux|verliebt herz augen|innamorato cuore occhi|enamorado corazón ojos',
  ],
  [
    'star-eyes',
    face(eyes.stars(), mouths.laugh()),
    'star wow excited|étoile épaté|stern begeistert|stella entusiasta|estrella emocionado',
  ],
  [
    'kiss',
    face(eyes.wink(), mouths.kiss(), extras.floatingHearts()),
    'kiss|bisou baiser|kuss|bacio|beso',
  ],
  [
    'tongue',
    face(eyes.wink(), mouths.tongue()),
    'tongue joke|langue blague|zunge scherz|lingua scherzo|lengua broma',
  ],
  [
    'cool',
    face(mouths.smirk(), extras.sunglasses()),
    'cool sunglasses|lunettes de soleil cool|sonnenbrille cool|occhiali da sole figo|gafas de sol guay',
  ],
  [
    'nerd',
    face(eyes.dots(), extras.glasses(), mouths.grin()),
    'nerd glasses study|intello lunettes|streber brille|secchione occhiali|empollón gafas',
  ],
  [
    'thinking',
    face(eyes.up(), brows.raised(), mouths.flat(), extras.thinkingHand()),
    'thinking hmm|réfléchir hum|nachdenken hm|pensare mah|pensar hum',
  ],
  [
    'hug',
    face(eyes.arches(), mouths.smile(), extras.blush(), extras.hug()),
    'hug|câlin|umarmung|abbraccio|abrazo',
  ],
  [
    'music',
    face(eyes.lids(), mouths.smile(), extras.headphones()),
    'music headphones|musique casque|musik kopfhörer|musica cuffie|música auriculares',
  ],
  [
    'angel',
    face(eyes.arches(), mouths.smile(), extras.halo()),
    'angel innocent|ange innocent|engel unschuldig|angelo innocente|ángel inocente',
  ],
  ['neutral', face(eyes.dots(), mouths.flat()), 'neutral|neutre|neutral|neutro|neutral'],
  [
    'bored',
    face(eyes.half(), mouths.flat()),
    'bored tired|ennui blasé|gelangweilt müde|annoiato stanco|aburrido cansado',
  ],
  [
    'sleepy',
    face(eyes.lids(), mouths.round(), extras.snore()),
    'sleep zzz night|dormir nuit|schlafen nacht|dormire notte|dormir noche',
  ],
  [
    'nervous',
    face(eyes.dots(), brows.worried(), mouths.teeth(), extras.sweat()),
    'nervous sweat oops|stressé sueur oups|nervös schweiß ups|nervoso sudore ops|nervioso sudor ups',
  ],
  [
    'surprised',
    face(eyes.wide(), brows.high(), mouths.round()),
    'surprised oh|surpris oh|überrascht oh|sorpreso oh|sorprendido oh',
  ],
  ['sad', face(eyes.dots(), brows.worried(), mouths.frown()), 'sad|triste|traurig|triste|triste'],
  [
    'cry',
    face(eyes.dots(), brows.worried(), mouths.frown(), extras.tear()),
    'cry tear|pleurer larme|weinen träne|piangere lacrima|llorar lágrima',
  ],
  [
    'sob',
    face(extras.streams(), eyes.lids(), brows.worried(), mouths.howl()),
    'sob crying loudly|sanglots pleurs|heulen schluchzen|singhiozzo pianto|sollozo llanto',
  ],
  [
    'angry',
    tinted('url(#rage)', eyes.dots(), brows.cross(), mouths.frown(), extras.steam()),
    'angry|colère fâché|wütend|arrabbiato|enfadado',
  ],
  [
    'sick',
    tinted('url(#fever)', eyes.half(), mouths.wavy(), extras.thermometer()),
    'sick fever|malade fièvre|krank fieber|malato febbre|enfermo fiebre',
  ],
];
