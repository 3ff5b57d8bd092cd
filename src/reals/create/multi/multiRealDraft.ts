import type { LocalFile } from '../../../platform/facilities';
import type { Reals, SlideName } from '../../../server/contracts/reals';

export type MultiRealSlideDraft = {
  /** The picked picture. */
  uri: string;
  /** Its caption. */
  text: string;
  /** From 1, in the order in which they show. */
  position: number;
  isNew: boolean;
  file: LocalFile;
};

export type MultiRealZoneDraft = { title: string; text: string; slides: MultiRealSlideDraft[] };

export type MultiRealDraft = {
  title: string;
  description: string;
  category: string;
  /** 0 for everybody, else a circle's id. */
  circleType: number;
  zones: [MultiRealZoneDraft, MultiRealZoneDraft, MultiRealZoneDraft];
};

export const MAX_SLIDES = 3;
export const MAX_TOTAL_SLIDES = 9;

const EMPTY_ZONE: MultiRealZoneDraft = { title: '', text: '', slides: [] };

export const EMPTY_DRAFT: MultiRealDraft = {
  title: '',
  description: '',
  category: '',
  circleType: 0,
  zones: [EMPTY_ZONE, EMPTY_ZONE, EMPTY_ZONE],
};

const renumbered = (slides: MultiRealSlideDraft[]) =>
  slides.map((slide, index) => ({ ...slide, position: index + 1 }));

export const withSlide = (slides: MultiRealSlideDraft[], file: LocalFile) =>
  renumbered([...slides, { uri: file.uri, text: '', position: 0, isNew: true, file }]);

export const withoutSlide = (slides: MultiRealSlideDraft[], index: number) =>
  renumbered(slides.filter((_, place) => place !== index));

/** Changes places with the neighbour; at the end of the row nothing happens. */
export function movedSlide(slides: MultiRealSlideDraft[], index: number, by: -1 | 1) {
  const [slide, neighbour] = [slides[index], slides[index + by]];
  if (!slide || !neighbour) return slides;
  const next = [...slides];
  next[index] = neighbour;
  next[index + by] = slide;
  return renumbered(next);
}

export const countSlides = (zones: readonly MultiRealZoneDraft[]) =>
  zones.reduce((total, { slides }) => total + slides.length, 0);

const ZONES = [1, 2, 3] as const;
const SLIDES = [1, 2, 3] as const;

type Form = {
  send: Reals['create_multi']['send'];
  files: Partial<Record<SlideName, LocalFile>>;
  /** The parts' names: a zone's texts, then each of its slides with its own. */
  order: string[];
};

/** The whole draft as it is sent. */
export function formOf({ title, description, category, circleType, zones }: MultiRealDraft): Form {
  const send = {
    titre_real: title,
    description_real: description,
    categorie_real: category,
    private: '0',
    circle_type: String(circleType),
  } as Form['send'];
  const files: Form['files'] = {};
  const order: string[] = Object.keys(send);
  const add = (name: keyof Form['send'] & string, value: string) => {
    (send as Record<string, string>)[name] = value;
    order.push(name);
  };
  for (const zone of ZONES) {
    const { title: heading, text, slides } = zones[zone - 1] ?? EMPTY_ZONE;
    add(`zone_${zone}_title`, heading);
    add(`zone_${zone}_text`, text);
    for (const place of SLIDES) {
      const slide = slides[place - 1];
      if (!slide) break;
      const name = `slide_${zone}_${place}` as const;
      files[name] = slide.file;
      order.push(name);
      add(`${name}_text`, slide.text);
      add(`${name}_position`, String(place));
    }
  }
  return { send, files, order };
}
