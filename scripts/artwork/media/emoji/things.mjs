import {
  blue,
  box,
  gloss,
  heart,
  line,
  move,
  oval,
  picture,
  shape,
  sparkle,
  star,
} from './parts.mjs';

const glass = (x, turn) =>
  move(
    x,
    70,
    `${shape('M-17-44H17L13 0Q10 12 0 12T-13 0Z', '#EAF1FF', 'stroke="#8FA9D8" stroke-width="3"')}${shape('M-14.5-26H14.5L11 0Q9 9 0 9T-11 0Z', 'url(#gold)')}${oval(-5, -14, 2, 2, '#fff')}${oval(4, -6, 2, 2, '#fff')}${oval(2, -20, 1.6, 1.6, '#fff')}${line('M0 13V36M-12 38H12', '#8FA9D8', 5)}`,
    { turn },
  );

const candle = (x, colour) =>
  box(x - 4, 24, 8, 24, 3, colour) +
  shape(`M${x} 6C${x + 7} 14 ${x + 6} 22 ${x} 22S${x - 7} 14 ${x} 6Z`, 'url(#orange)') +
  oval(x, 17, 2.4, 4, '#FFF3A3');

const framed = ([name, body, words]) => [name, picture(body), words];

export const love = [
  [
    'red',
    heart(64, 66, 56),
    'heart love red|cœur amour rouge|herz liebe rot|cuore amore rosso|corazón amor rojo',
  ],
  [
    'blue',
    heart(64, 66, 56, 'url(#blue)'),
    'blue heart|cœur bleu|blaues herz|cuore blu|corazón azul',
  ],
  [
    'gold',
    heart(64, 66, 56, 'url(#metal)') +
      sparkle(104, 24, 12, '#FFF3BF') +
      sparkle(24, 104, 9, '#FFE27A'),
    'golden heart|cœur doré|goldenes herz|cuore d’oro|corazón dorado',
  ],
  [
    'two',
    heart(48, 54, 42, 'url(#pink)', -12) + heart(92, 92, 28, 'url(#red)', 12),
    'two hearts together|deux cœurs ensemble|zwei herzen zusammen|due cuori insieme|dos corazones juntos',
  ],
  [
    'broken',
    heart(64, 66, 56, 'url(#red)') +
      shape('M60 20L74 46L56 66L76 90L62 122L70 90L44 68L64 46Z', '#5B0A18'),
    'broken heart sad|cœur brisé triste|gebrochenes herz|cuore spezzato|corazón roto',
  ],
  [
    'arrow',
    line('M6 112L24 96M92 38L116 16', '#A8731A', 7) +
      heart(62, 68, 48, 'url(#red)') +
      shape('M122 8L118 34L98 14Z', 'url(#metal)') +
      line('M4 100L18 102L16 116', blue, 6),
    'cupid arrow|cupidon flèche|amor pfeil|cupido freccia|cupido flecha',
  ],
  [
    'letter',
    box(8, 30, 112, 78, 10, 'url(#white)', 'stroke="#9FB2D6" stroke-width="3"') +
      line('M12 36L64 78L116 36M12 102L46 68M116 102L82 68', '#9FB2D6', 4) +
      heart(64, 72, 22),
    'love letter|lettre d’amour|liebesbrief|lettera d’amore|carta de amor',
  ],
  [
    'rose',
    line('M64 62Q60 94 66 124', '#1F8340', 7) +
      shape('M64 100C80 80 98 84 104 88C98 104 80 110 64 104Z', 'url(#green)') +
      shape('M62 110C48 92 32 96 26 100C32 114 48 118 62 114Z', 'url(#green)') +
      shape('M32 26Q38 8 64 6T96 26Q102 62 64 74Q26 62 32 26Z', 'url(#red)') +
      line('M50 26Q64 14 78 26T64 42Q54 40 56 32T70 30M36 34Q46 58 64 58T92 34', '#8E0B22', 4),
    'rose flower|rose fleur|rose blume|rosa fiore|rosa flor',
  ],
  [
    'ring',
    `<circle cx="64" cy="80" r="36" fill="none" stroke="url(#metal)" stroke-width="12"/>` +
      shape('M38 18H90L102 32L64 62L26 32Z', 'url(#blue)') +
      shape(
        'M50 32H78L64 60ZM38 18L50 32L64 18L78 32L90 18',
        'none',
        'stroke="#DCE9FF" stroke-width="3" stroke-linejoin="round"',
      ) +
      sparkle(104, 14, 10, '#FFE27A'),
    'ring engagement marry|bague fiançailles|ring verlobung|anello fidanzamento|anillo compromiso',
  ],
  [
    'lips',
    shape(
      'M6 60C22 40 40 28 50 30Q58 32 64 38Q70 32 78 30C88 28 106 40 122 60C106 92 84 100 64 100S22 92 6 60Z',
      'url(#red)',
    ) +
      shape('M20 60Q44 54 64 58Q84 54 108 60Q84 74 64 74T20 60Z', '#6B0F1E') +
      shape('M32 59Q64 54 96 59Q64 66 32 59Z', '#fff') +
      gloss(50, 86, 18, 5, 8),
    'lips kiss|lèvres bisou|lippen kuss|labbra bacio|labios beso',
  ],
].map(framed);

export const food = [
  [
    'pizza',
    shape('M10 26Q64-4 118 26L66 124Q64 127 62 124Z', 'url(#gold)') +
      shape(
        'M6 30Q2 18 14 14Q64-10 114 14Q126 18 122 30Q116 36 108 31Q64 10 20 31Q12 36 6 30Z',
        'url(#brown)',
      ) +
      oval(48, 42, 11, 11, 'url(#red)') +
      oval(82, 46, 11, 11, 'url(#red)') +
      oval(64, 76, 11, 11, 'url(#red)') +
      oval(64, 54, 5, 3, '#1F8340') +
      oval(46, 62, 5, 3, '#1F8340') +
      oval(82, 68, 4, 3, '#1F8340'),
    'pizza|pizza|pizza|pizza|pizza',
  ],
  [
    'burger',
    shape('M10 54Q10 12 64 12T118 54Z', 'url(#orange)') +
      [
        [40, 30],
        [62, 24],
        [84, 32],
        [52, 42],
        [76, 44],
      ]
        .map(([x, y]) => oval(x, y, 4, 2.5, '#FFF0CF'))
        .join('') +
      shape(
        'M8 54H120Q122 68 112 66Q104 74 96 66Q86 76 78 66Q66 76 56 66Q46 76 38 66Q28 74 20 66Q6 68 8 54Z',
        'url(#green)',
      ) +
      shape('M12 68H116L92 86L80 72L60 74Z', 'url(#gold)') +
      box(10, 76, 108, 18, 9, 'url(#brown)') +
      shape('M12 96H116Q118 118 96 118H32Q10 118 12 96Z', 'url(#orange)'),
    'burger|burger hamburger|burger hamburger|hamburger|hamburguesa',
  ],
  [
    'coffee',
    line('M42 8Q34 18 42 26T42 40M64 4Q56 14 64 24T64 40M86 8Q78 18 86 26T86 40', '#B9C2D0', 5) +
      `<path d="M96 58H106Q120 60 118 76T94 96" fill="none" stroke="url(#blue)" stroke-width="9"/>` +
      shape('M14 50H102V82Q102 114 72 114H44Q14 114 14 82Z', 'url(#blue)') +
      oval(58, 50, 44, 9, '#DCE9FF') +
      oval(58, 51, 38, 6.5, '#6B3C1E') +
      heart(58, 82, 15, '#fff') +
      box(8, 116, 100, 8, 4, 'url(#metal)'),
    'coffee tea hot|café thé chaud|kaffee tee heiß|caffè tè caldo|café té caliente',
  ],
  [
    'ice-cream',
    shape('M34 66H94L66 124Q64 128 62 124Z', 'url(#tan)') +
      line('M44 70L70 110M60 70L77 96M84 70L58 110M68 70L51 96', '#9B6128', 3) +
      oval(40, 52, 25, 24, 'url(#pink)') +
      oval(88, 52, 25, 24, 'url(#blue)') +
      oval(64, 32, 28, 27, 'url(#white)') +
      box(30, 62, 68, 11, 5.5, 'url(#tan)') +
      oval(66, 7, 8, 8, 'url(#red)') +
      gloss(52, 22, 12, 7),
    'ice cream|glace|eis|gelato|helado',
  ],
  [
    'donut',
    `<circle cx="64" cy="66" r="38" fill="none" stroke="url(#tan)" stroke-width="38"/><circle cx="64" cy="62" r="37" fill="none" stroke="url(#pink)" stroke-width="30"/>` +
      [
        [34, 38, 20],
        [60, 20, 80],
        [90, 34, -30],
        [102, 62, 60],
        [86, 92, 10],
        [54, 100, 70],
        [28, 78, -40],
        [24, 56, 50],
        [76, 26, 30],
      ]
        .map(
          ([x, y, turn], i) =>
            `<rect x="${x - 6}" y="${y - 2}" width="12" height="4.5" rx="2" fill="${['#fff', '#2F6FE0', '#FFE27A'][i % 3]}" transform="rotate(${turn} ${x} ${y})"/>`,
        )
        .join(''),
    'donut|beignet|donut krapfen|ciambella|rosquilla',
  ],
  [
    'cake',
    shape('M8 66L90 34Q118 44 120 66Z', 'url(#pink)') +
      box(8, 64, 112, 52, 8, 'url(#tan)') +
      box(8, 64, 112, 12, 4, 'url(#pink)') +
      box(8, 88, 112, 9, 0, '#fff') +
      shape(
        'M20 74q6 14 12 0q6 10 12 0q6 16 12 0q6 10 12 0q6 14 12 0q6 10 12 0q6 14 12 0V70H20Z',
        '#FF83AB',
      ) +
      oval(84, 32, 13, 13, 'url(#red)') +
      line('M86 20Q90 10 98 8', '#1F8340', 4),
    'cake slice|part de gâteau|kuchen stück|fetta di torta|trozo de pastel',
  ],
  [
    'apple',
    line('M64 36Q62 18 70 8', '#6B3C1E', 6) +
      shape('M70 22C80 6 98 8 104 12C98 28 84 30 70 26Z', 'url(#green)') +
      shape(
        'M64 36C76 22 116 24 116 66C116 98 94 122 80 122Q72 122 64 118Q56 122 48 122C34 122 12 98 12 66C12 24 52 22 64 36Z',
        'url(#red)',
      ) +
      gloss(36, 54, 11, 18, 18),
    'apple|pomme|apfel|mela|manzana',
  ],
  [
    'strawberry',
    shape(
      'M64 126C34 112 12 74 18 48Q26 26 64 30Q102 26 110 48C116 74 94 112 64 126Z',
      'url(#red)',
    ) +
      [
        [40, 56],
        [64, 52],
        [88, 56],
        [50, 76],
        [78, 76],
        [64, 96],
        [34, 72],
        [94, 72],
      ]
        .map(([x, y]) => oval(x, y, 2.6, 4, '#FFE27A'))
        .join('') +
      shape('M64 40L40 48L46 32L24 26L48 20L64 4L80 20L104 26L82 32L88 48Z', 'url(#green)'),
    'strawberry|fraise|erdbeere|fragola|fresa',
  ],
  [
    'popcorn',
    [
      [34, 36],
      [54, 24],
      [76, 24],
      [96, 36],
      [44, 44],
      [64, 38],
      [86, 46],
    ]
      .map(([x, y]) => oval(x, y, 14, 13, 'url(#white)') + oval(x + 3, y + 2, 5, 4, '#FFDF7A'))
      .join('') +
      shape('M20 50H108L96 120Q95 125 90 125H38Q33 125 32 120Z', 'url(#white)') +
      shape(
        'M20 50H38L46 125H38Q33 125 32 120ZM55 50H73L70 125H58ZM90 50H108L96 120Q95 125 90 125H82Z',
        'url(#blue)',
      ),
    'popcorn film|pop-corn film|popcorn film|popcorn film|palomitas película',
  ],
  [
    'cheers',
    glass(42, 14) + glass(86, -14) + star(64, 12, 9) + line('M42 8L48 16M86 8L80 16', blue, 4.5),
    'cheers champagne toast|santé champagne|prost sekt|cin cin brindisi|salud brindis',
  ],
].map(framed);

export const celebration = [
  [
    'gift',
    box(14, 54, 100, 68, 8, 'url(#blue)') +
      box(8, 36, 112, 26, 7, 'url(#blue)') +
      box(54, 36, 20, 86, 0, 'url(#metal)') +
      shape('M64 36C48 6 22 4 22 20S44 36 64 36Z', 'url(#gold)') +
      shape('M64 36C80 6 106 4 106 20S84 36 64 36Z', 'url(#gold)') +
      oval(64, 34, 9, 8, 'url(#metal)') +
      line('M12 62H116', '#16336F', 2.5),
    'gift present|cadeau|geschenk|regalo|regalo',
  ],
  [
    'balloons',
    line('M40 74Q48 100 62 124M90 70Q84 100 62 124', '#6C7C98', 3) +
      oval(90, 40, 27, 32, 'url(#red)') +
      shape('M84 72H96L90 66Z', '#B3122C') +
      oval(40, 42, 30, 35, 'url(#blue)') +
      shape('M33 80H47L40 73Z', '#1B49A6') +
      gloss(30, 26, 9, 13, 20) +
      gloss(82, 26, 8, 11, 20),
    'balloons party|ballons fête|luftballons party|palloncini festa|globos fiesta',
  ],
  [
    'party-popper',
    shape('M8 122L36 50Q62 62 78 94Z', 'url(#metal)') +
      line('M20 92Q32 96 40 108M28 70Q48 80 60 100', '#2F6FE0', 6) +
      line('M58 56Q50 34 62 18M72 74Q94 70 100 84T120 90M64 64Q84 54 80 38T96 18', '#F0323F', 5) +
      star(40, 22, 9, 'url(#blue)') +
      star(108, 54, 10) +
      oval(82, 12, 5, 5, blue) +
      oval(114, 32, 5, 5, '#FF83AB') +
      oval(92, 110, 5, 5, '#55BE4C') +
      sparkle(64, 38, 7, '#FFE27A'),
    'party popper congratulations|cotillon félicitations|konfetti glückwunsch|coriandoli congratulazioni|confeti felicidades',
  ],
  [
    'birthday-cake',
    candle(40, '#2F6FE0') +
      candle(64, '#F0323F') +
      candle(88, '#2F6FE0') +
      box(14, 46, 100, 66, 12, 'url(#tan)') +
      shape(
        'M14 62Q14 46 28 46H100Q114 46 114 62V70Q106 84 98 70Q90 86 81 70Q72 84 64 70Q56 86 47 70Q38 84 30 70Q22 84 14 70Z',
        'url(#pink)',
      ) +
      box(14, 92, 100, 8, 0, '#fff', 'opacity=".8"') +
      box(4, 110, 120, 12, 6, 'url(#blue)'),
    'birthday cake|gâteau anniversaire|geburtstagstorte|torta compleanno|tarta cumpleaños',
  ],
  [
    'trophy',
    `<path d="M34 26H12Q10 60 42 64M94 26H116Q118 60 86 64" fill="none" stroke="url(#metal)" stroke-width="8"/>` +
      shape('M30 10H98Q100 76 64 82Q28 76 30 10Z', 'url(#metal)') +
      shape('M56 78H72L76 102H52Z', '#A8731A') +
      box(36, 100, 56, 20, 5, 'url(#blue)') +
      star(64, 40, 17, '#FFF3BF') +
      gloss(44, 34, 6, 18, 0),
    'trophy winner|trophée gagnant|pokal sieger|trofeo vincitore|trofeo ganador',
  ],
  ['star', star(64, 68, 54) + gloss(50, 44, 14, 8, -30), 'star|étoile|stern|stella|estrella'],
  [
    'fireworks',
    [0, 45, 90, 135, 180, 225, 270, 315]
      .map(
        (turn, i) =>
          `<g transform="rotate(${turn} 64 64)">${line('M64 46V22', ['#2F6FE0', '#E9B23C'][i % 2], 6)}${oval(64, 10, 5, 5, ['#F0323F', '#4E8CFF'][i % 2])}</g><g transform="rotate(${turn + 22.5} 64 64)">${line('M64 42V34', '#FF83AB', 5)}</g>`,
      )
      .join('') + sparkle(64, 64, 18, '#FFCF40'),
    'fireworks new year|feu d’artifice nouvel an|feuerwerk neujahr|fuochi d’artificio capodanno|fuegos artificiales año nuevo',
  ],
  [
    'crown',
    shape(
      'M14 96L6 30L38 56L64 14L90 56L122 30L114 96Z',
      'url(#metal)',
      'stroke="#A8731A" stroke-width="3" stroke-linejoin="round"',
    ) +
      box(14, 92, 100, 20, 7, 'url(#blue)') +
      oval(64, 102, 6, 6, '#FFF3BF') +
      oval(38, 102, 4, 4, '#FFF3BF') +
      oval(90, 102, 4, 4, '#FFF3BF') +
      oval(6, 28, 7, 7, 'url(#red)') +
      oval(64, 13, 8, 8, 'url(#red)') +
      oval(122, 28, 6, 7, 'url(#red)'),
    'crown king queen|couronne roi reine|krone könig königin|corona re regina|corona rey reina',
  ],
  [
    'music',
    line('M44 96V26L108 12V82', '#1B49A6', 9) +
      shape('M40 24L112 8V28L40 44Z', 'url(#blue)') +
      oval(30, 98, 20, 15, 'url(#blue)', 'transform="rotate(-18 30 98)"') +
      oval(94, 84, 20, 15, 'url(#blue)', 'transform="rotate(-18 94 84)"') +
      sparkle(18, 26, 10, '#E9B23C'),
    'music note|musique note|musik note|musica nota|música nota',
  ],
  [
    'rocket',
    move(
      64,
      64,
      `${shape('M-14 42Q0 76 14 42Z', 'url(#orange)')}${shape('M-6 42Q0 60 6 42Z', '#FFF0A3')}${shape('M-22 8L-40 36L-18 34ZM22 8L40 36L18 34Z', 'url(#blue)')}${shape('M0-62C24-40 28 0 18 42H-18C-28 0-24-40 0-62Z', 'url(#white)')}${shape('M0-62C12-50 18-38 20.5-26H-20.5C-18-38-12-50 0-62Z', 'url(#red)')}${oval(0, -6, 12, 12, 'url(#metal)')}${oval(0, -6, 8, 8, 'url(#blue)')}`,
      { turn: 38, scale: 0.92 },
    ) +
      sparkle(22, 26, 9, '#FFE27A') +
      sparkle(108, 100, 8, '#4E8CFF'),
    'rocket launch fast|fusée lancement|rakete start|razzo lancio|cohete lanzamiento',
  ],
].map(framed);
