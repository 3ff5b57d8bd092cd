import { FlashList } from '@shopify/flash-list';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CalendarAppointment } from '../../server/contracts/calendar';
import { Sheet } from '../../ui/layers/Sheet';
import { Segments } from '../../ui/Segments';
import { LoadedList } from '../state/LoadedList';
import type { Agenda } from '../state/useAgenda';
import { AppointmentRow } from './AppointmentRow';
import { CancelDialog } from './CancelDialog';

type Props = Pick<Agenda, 'mine' | 'filter' | 'setFilter' | 'refresh'> & {
  visible: boolean;
  onClose: () => void;
};

/** All that is ahead, or over, to join or to cancel. */
export const AppointmentsSheet = memo(function AppointmentsSheet({
  visible,
  onClose,
  mine,
  filter,
  setFilter,
  refresh,
}: Props) {
  const { t } = useI18n();
  const [cancelled, setCancelled] = useState<CalendarAppointment | null>(null);
  return (
    <>
      <Sheet
        visible={visible}
        onClose={onClose}
        icon="people-outline"
        title={t('screens.calendar.appointments.title')}
        isTall
      >
        <Segments
          segments={[
            { value: 'upcoming', label: t('screens.calendar.appointments.upcoming') },
            { value: 'past', label: t('screens.calendar.appointments.past') },
          ]}
          selected={filter}
          onSelect={setFilter}
        />
        <View style={styles.list}>
          <LoadedList list={mine} empty={t('screens.calendar.appointments.empty')}>
            {(list) => (
              <FlashList
                data={list}
                keyExtractor={({ id_evenement }) => String(id_evenement)}
                renderItem={({ item }) => (
                  <AppointmentRow
                    appointment={item}
                    onCancel={filter === 'upcoming' ? setCancelled : undefined}
                    onLeave={onClose}
                  />
                )}
                showsVerticalScrollIndicator={false}
              />
            )}
          </LoadedList>
        </View>
      </Sheet>
      <CancelDialog
        appointment={cancelled}
        onClose={() => setCancelled(null)}
        onCancelled={refresh}
      />
    </>
  );
});

const styles = StyleSheet.create({ list: { flex: 1, marginTop: 8 } });
