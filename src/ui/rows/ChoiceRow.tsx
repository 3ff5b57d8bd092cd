import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { IconName } from '../icons/Icon';
import { Sheet } from '../layers/Sheet';
import { ListRow } from './ListRow';
import { OptionRow } from './OptionRow';

type Props<Value> = {
  title: string;
  icon?: IconName;
  subtitle?: string;
  options: readonly { value: Value; label: string; note?: string }[];
  selected: Value;
  onSelect: (value: Value) => void;
  disabled?: boolean;
};

/** A setting with one of several values: the row shows it, a sheet changes it. */
export function ChoiceRow<Value extends string | number>({
  options,
  selected,
  onSelect,
  ...row
}: Props<Value>) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <ListRow
        {...row}
        fact={options.find(({ value }) => value === selected)?.label}
        onPress={() => setOpen(true)}
        opens
      />
      <Sheet visible={isOpen} onClose={close} title={row.title}>
        <ScrollView style={{ flexGrow: 0 }} role="radiogroup" aria-label={row.title}>
          {options.map(({ value, label, note }) => (
            <OptionRow
              key={value}
              title={label}
              subtitle={note}
              isChosen={value === selected}
              onChoose={() => {
                close();
                if (value !== selected) onSelect(value);
              }}
            />
          ))}
        </ScrollView>
      </Sheet>
    </>
  );
}
