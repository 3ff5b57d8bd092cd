import { useEffect, useEffectEvent, useState } from 'react';
import { Dimensions, Image, StyleSheet, Text, Vibration, View } from 'react-native';
import { isBrowser } from '../../../platform/device';
import { getOwnMediaUrl } from '../../../platform/mediaAddress';
import { openSound } from '../../../platform/sound';
import { EMOJI_FONT } from '../../../ui/icons/emojiFont';
import { Overlay } from '../../../ui/layers/Overlay';
import { Moving } from '../../../ui/motion/Moving';
import { gently, type Moves, track } from '../../../ui/motion/track';
import { ConfettiParticle } from './ConfettiParticle';
import { parseEffectParams } from './effectParams';
import { NudgeRadiate } from './NudgeRadiate';
import { composeScene, type Scene } from './scene';

type Props = {
  effect: string;
  effectParams?: string;
  title?: string;
  senderName?: string;
  visual?: { path?: string } | null;
  audio?: string;
  /** The effect has faded out. */
  onComplete: () => void;
};

const FADE_MS = 300;

const playing = new Set<() => void>();

/** Ends every effect at once, for somebody who has just switched them off. */
export function stopTrollEffects() {
  for (const end of playing) end();
}

/**
 * Plays one effect over the whole app, from the moment it is mounted; touches go through. Another
 * effect needs a player of its own (a `key`). Removing the player ends sound and picture at once.
 */
export function TrollEffects({ visual, audio, effect, effectParams, onComplete, ...texts }: Props) {
  const [{ scene, picture, sound }] = useState(() => {
    const path = getOwnMediaUrl(visual?.path);
    const params = parseEffectParams(effectParams);
    const troll = { effect, params, audio, hasPicture: !!path };
    return {
      scene: composeScene(troll, Dimensions.get('window')),
      picture: path,
      sound: getOwnMediaUrl(audio),
    };
  });
  const [isShown, setShown] = useState(true);
  const complete = useEffectEvent(() => {
    setShown(false);
    onComplete();
  });

  useEffect(() => {
    const end = () => {
      clearTimeout(timer);
      if (playing.delete(end)) complete();
    };
    const timer = setTimeout(end, scene.ms + FADE_MS);
    playing.add(end);
    return () => {
      clearTimeout(timer);
      playing.delete(end);
    };
  }, [scene]);

  useEffect(() => {
    if (!scene.vibration || isBrowser) return;
    Vibration.vibrate(scene.vibration);
    return () => Vibration.cancel();
  }, [scene]);

  useEffect(() => {
    if (!sound) return;
    const player = openSound(sound, { volume: 0.9 });
    player.play();
    return player.release;
  }, [sound]);

  return (
    isShown && (
      <Overlay>
        <Stage scene={scene} picture={picture} {...texts} />
      </Overlay>
    )
  );
}

type StageProps = Pick<Props, 'title' | 'senderName'> & { scene: Scene; picture: string | null };

function Stage({ scene, picture, title, senderName }: StageProps) {
  const [fading] = useState<Moves>(() => ({
    opacity: track(1, [
      { to: 1, ms: scene.ms },
      { to: 0, ms: FADE_MS, curve: gently },
    ]),
  }));
  const { width, height } = Dimensions.get('window');
  // In a wide browser window half the width would be higher than the window.
  const side = 0.5 * Math.min(width, height);
  // In its usual place it would cover what the effect is about.
  const isTitleBelow = picture && scene.picture?.place === 'centre';
  return (
    <Moving moves={fading} style={styles.cover}>
      <Moving moves={scene.shaken ?? {}} style={styles.layer}>
        {scene.confetti?.map((particle, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the particles never change places
          <ConfettiParticle key={index} {...particle} />
        ))}
        {scene.greeting && (
          <Moving moves={scene.greeting} style={styles.greeting}>
            <Text style={[styles.greetingText, { fontSize: Math.min(40, width / 12) }]}>
              <Text style={EMOJI_FONT}>🎉</Text> Happy Birthday <Text style={EMOJI_FONT}>🎉</Text>
            </Text>
          </Moving>
        )}
        {scene.picture && picture && (
          <View style={[styles.place, styles[scene.picture.place]]}>
            <Moving moves={scene.picture.moves}>
              <Image
                source={{ uri: picture }}
                resizeMode="contain"
                style={{ width: side, height: side }}
              />
            </Moving>
          </View>
        )}
        {scene.nudge && <NudgeRadiate emoji={scene.nudge} durationMs={scene.ms} />}
        {scene.sign && <Text style={styles.sign}>{scene.sign}</Text>}
        {!!title && (
          <View style={[styles.texts, isTitleBelow && { top: 0.25 * height + side }]}>
            <View style={styles.box} role="status">
              <Text style={styles.title}>{title}</Text>
              {!!senderName && <Text style={styles.sender}>{senderName}</Text>}
            </View>
          </View>
        )}
      </Moving>
    </Moving>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 9999, overflow: 'hidden', pointerEvents: 'none' },
  layer: { ...StyleSheet.absoluteFill },
  // Stands on this line, above the title.
  greeting: { position: 'absolute', bottom: '64%', left: 0, right: 0 },
  greetingText: { color: '#ff69b4', fontWeight: '700', textAlign: 'center' },
  place: { position: 'absolute' },
  bottom: { left: 0, bottom: '2%' },
  right: { right: 0, top: '40%' },
  centre: { left: 0, right: 0, top: '25%', alignItems: 'center' },
  sign: {
    ...EMOJI_FONT,
    position: 'absolute',
    top: '44%',
    left: 0,
    right: 0,
    fontSize: 64,
    textAlign: 'center',
  },
  texts: { position: 'absolute', top: '38%', left: 40, right: 40, alignItems: 'center' },
  box: {
    width: '100%',
    maxWidth: 480,
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  title: { color: '#ffffff', fontSize: 20, fontWeight: '700', textAlign: 'center' },
  sender: { color: '#d4af37', fontSize: 14, textAlign: 'center' },
});
