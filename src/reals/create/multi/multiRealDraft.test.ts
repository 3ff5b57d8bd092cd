import {
  EMPTY_DRAFT,
  formOf,
  type MultiRealSlideDraft,
  movedSlide,
  withoutSlide,
  withSlide,
} from './multiRealDraft';

const file = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg' });
const slides = ['a', 'b', 'c'].reduce<MultiRealSlideDraft[]>(
  (list, name) => withSlide(list, file(name)),
  [],
);
const order = (list: MultiRealSlideDraft[]) =>
  list.map(({ uri, position }) => `${uri.at(-1)}${position}`);

test('slides keep their numbers without gaps, however they are moved and deleted', () => {
  expect(order(slides)).toEqual(['a1', 'b2', 'c3']);
  expect(order(movedSlide(slides, 1, -1))).toEqual(['b1', 'a2', 'c3']);
  expect(movedSlide(slides, 0, -1)).toBe(slides);
  expect(movedSlide(slides, 2, 1)).toBe(slides);
  expect(order(withoutSlide(slides, 1))).toEqual(['a1', 'c2']);
});

test('a draft is sent zone by zone, each with its own slides in their order', () => {
  const [first, second, third] = EMPTY_DRAFT.zones;
  const zones = [first, { ...second, slides: withoutSlide(slides, 0) }, { ...third, title: 'End' }];
  const form = formOf({ ...EMPTY_DRAFT, title: ' T ', zones: zones as typeof EMPTY_DRAFT.zones });
  expect(form.order.slice(5)).toEqual([
    'zone_1_title',
    'zone_1_text',
    'zone_2_title',
    'zone_2_text',
    'slide_2_1',
    'slide_2_1_text',
    'slide_2_1_position',
    'slide_2_2',
    'slide_2_2_text',
    'slide_2_2_position',
    'zone_3_title',
    'zone_3_text',
  ]);
  expect(form.send).toMatchObject({ titre_real: ' T ', circle_type: '0', zone_3_title: 'End' });
  expect(form.files.slide_2_2?.name).toBe('c');
});
