import { useI18n } from '../../i18n';
import type { MeetingType } from '../../server/contracts/calendar';
import { Segments } from '../../ui/Segments';

type Props = { label: string; selected: MeetingType; onSelect: (type: MeetingType) => void };

/** By video, by phone or in person. */
export function TypeChoice({ label, selected, onSelect }: Props) {
  const { t } = useI18n();
  return (
    <Segments
      label={label}
      segments={[
        { value: 'video_call', label: t('screens.calendar.types.video') },
        { value: 'phone', label: t('screens.calendar.types.phone') },
        { value: 'in_person', label: t('screens.calendar.types.inPerson') },
      ]}
      selected={selected}
      onSelect={onSelect}
    />
  );
}
