import { type PropsWithChildren, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Tile, useTileLabel } from './Tile';
import { focusOf, type MeetingTile } from './tiles';

type Props = { tiles: readonly MeetingTile[]; audioOnly: boolean };

/** One large tile; the others stand in a strip below, and a tap makes one of them the large one. */
export function FocusStage({ tiles, audioOnly }: Props) {
  const [chosen, setChosen] = useState<string | null>(null);
  const large = focusOf(tiles, chosen);
  const others = tiles.filter((tile) => tile !== large);
  if (!large) return <View style={styles.stage} />;
  return (
    <View style={styles.stage}>
      <LargeFrame tile={large}>
        <Tile key={large.id} tile={large} audioOnly={audioOnly} isLarge style={styles.largeTile} />
      </LargeFrame>
      {others.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.stripContent}
        >
          {others.map((tile) => (
            <StripTile
              key={tile.id}
              tile={tile}
              audioOnly={audioOnly}
              onPress={() => setChosen(tile.id)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

function LargeFrame({ tile, children }: PropsWithChildren<{ tile: MeetingTile }>) {
  return (
    <View role="img" aria-label={useTileLabel(tile)} style={styles.large}>
      {children}
    </View>
  );
}

type StripProps = { tile: MeetingTile; audioOnly: boolean; onPress: () => void };

function StripTile({ tile, audioOnly, onPress }: StripProps) {
  return (
    <Pressable
      role="button"
      aria-label={useTileLabel(tile)}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Tile tile={tile} audioOnly={audioOnly} style={styles.stripTile} />
    </Pressable>
  );
}

const ROWS = [0, 3, 6];
const COLUMNS = [0, 1, 2];

/** Nine places of one size, taken or free. */
export function GridStage({ tiles, audioOnly }: Props) {
  return (
    <View style={styles.grid}>
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          {COLUMNS.map((column) => {
            const tile = tiles[row + column];
            return tile ? (
              <GridTile key={tile.id} tile={tile} audioOnly={audioOnly} />
            ) : (
              <View key={column} style={[styles.cell, styles.free]} />
            );
          })}
        </View>
      ))}
    </View>
  );
}

function GridTile({ tile, audioOnly }: { tile: MeetingTile; audioOnly: boolean }) {
  return (
    <View role="img" aria-label={useTileLabel(tile)} style={styles.cell}>
      <Tile tile={tile} audioOnly={audioOnly} style={styles.whole} />
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, gap: 16 },
  large: { flex: 1 },
  largeTile: { flex: 1, borderRadius: 0, borderBottomLeftRadius: 24, borderBottomRightRadius: 24 },
  strip: { flexGrow: 0 },
  stripContent: { gap: 8, paddingHorizontal: 12 },
  stripTile: { width: 110, height: 156 },
  grid: { flex: 1, gap: 6, paddingHorizontal: 8, paddingBottom: 4 },
  row: { flex: 1, flexDirection: 'row', gap: 6 },
  cell: { flex: 1 },
  free: { borderRadius: 16, backgroundColor: '#10141a' },
  whole: { flex: 1 },
  pressed: { opacity: 0.75 },
});
