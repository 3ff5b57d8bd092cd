// Draws and synthesises everything in backend/media: `node scripts/artwork/media/build.mjs [emoji …]`, all without a name.
// Needs ffmpeg, rsvg-convert (librsvg2-bin), cwebp (webp) and flite from Debian.
const makers = {
  emoji: async () => (await import('./emoji/index.mjs')).makeEmoji(),
  sounds: async () => (await import('./sounds/messages.mjs')).makeMessageSounds(),
  troll: async () => (await import('./troll/index.mjs')).makeTrolls(),
  people: async () => (await import('./people/index.mjs')).makePeople(),
  samples: async () => (await import('./samples/index.mjs')).makeSamples(),
};

// Fixes the date inside the PDF, so that drawing it again changes nothing.
process.env.SOURCE_DATE_EPOCH = '1767225600';

const asked = process.argv.slice(2);
for (const name of asked.length ? asked : Object.keys(makers)) {
  if (!makers[name])
    throw new Error(`Unknown set "${name}": choose from ${Object.keys(makers).join(', ')}`);
  await makers[name]();
}
