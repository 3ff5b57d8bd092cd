import { memo } from 'react';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { Sheet } from '../../ui/layers/Sheet';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { type DaySlot, formatDate, utcToLocalTime } from '../agendaTime';
import { LoadedList } from '../state/LoadedList';
import { SheetScroll } from '../state/SheetScroll';
import type { Loaded } from '../state/useLoader';

type Props = {
  visible: boolean;
  onClose: () => void;
  day: string;
  slots: Loaded<DaySlot[]>;
  onBook: (slot: DaySlot) => void;
};

export const slotText = ({ date, start, end }: DaySlot) =>
  `${utcToLocalTime(date, start)} - ${utcToLocalTime(date, end)}`;

/** The free times of the chosen day. */
export const SlotsSheet = memo(function SlotsSheet({
  visible,
  onClose,
  day,
  slots,
  onBook,
}: Props) {
  const { t } = useI18n();
  const title = t('screens.calendar.labels.slots');
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      icon="grid-outline"
      title={`${title} · ${formatDate(day)}`}
    >
      <SheetScroll>
        <LoadedList list={slots} empty={t('screens.calendar.labels.noSlots')}>
          {(list) => (
            <SectionCard>
              {list.map((slot) => (
                <ListRow
                  key={`${slot.date} ${slot.start}`}
                  title={slotText(slot)}
                  action={
                    <Button
                      title={t('screens.calendar.labels.book')}
                      label={`${t('screens.calendar.labels.book')} ${slotText(slot)}`}
                      onPress={() => onBook(slot)}
                      kind="quiet"
                      isSmall
                    />
                  }
                />
              ))}
            </SectionCard>
          )}
        </LoadedList>
      </SheetScroll>
    </Sheet>
  );
});
