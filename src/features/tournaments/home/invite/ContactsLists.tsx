import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Contact } from '../../../../platform/contacts/records';
import { postInvitePlayer } from '../../../../services/tournaments';
import { useAction } from '../../../../shell/act';
import { tell } from '../../../../shell/ask';
import { Avatar } from '../../../../ui/Avatar';
import { BackButton } from '../../../../ui/BackButton';
import { Button } from '../../../../ui/Button';
import { EmptyList } from '../../../../ui/EmptyList';
import { IconButton } from '../../../../ui/IconButton';
import { Sheet } from '../../../../ui/layers/Sheet';
import { List } from '../../../../ui/List';
import { Row } from '../../../../ui/Row';
import { SearchField } from '../../../../ui/SearchField';
import { Text } from '../../../../ui/Text';
import { height, space } from '../../../../ui/theme';
import { usePicks } from '../../../players';
import { numbersOf } from './numbersOf';

interface Props {
  contacts: Contact[];
  isOpen: boolean;
  onClose: () => void;
}

const title = 'Contact List';

// Everyone who is ticked is invited in one request, also whom the search hides. Ticks stay until that is done.
export function ContactsLists({ contacts, isOpen, onClose }: Props) {
  const picks = usePicks<Contact>(Infinity);
  const [search, setSearch] = useState<string>(); // none while its field is closed
  const words = search?.trim().toLowerCase() ?? '';

  const { run, isRunning } = useAction(postInvitePlayer, {
    done() {
      picks.clear();
      setSearch(undefined);
      onClose();
      tell('Player invited successfully!', 'Success');
    },
    failed: ({ message }) => void tell(message, 'Error'),
  });

  function invite() {
    // As the phone has them now: a tick may be older than a corrected number.
    const ticked = picks.players.flatMap(pick => contacts.find(({ _id }) => _id === pick._id) ?? []);
    if (ticked.length === 0) return onClose();
    const numbers = numbersOf(ticked);
    return numbers.length > 0
      ? run(numbers)
      : tell('Please select at least one contact.', 'No contacts selected');
  }

  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title={title}
      height={1}
      scroll={false}
      header={<Header search={search} onSearch={setSearch} onBack={onClose} />}
      foot={<Button title="Invite player" busy={isRunning} onPress={invite} />}
    >
      <List
        key={words}
        bare
        gap={0}
        rows={contacts.filter(({ name }) => name.toLowerCase().includes(words))}
        idOf={({ _id }) => _id}
        draw={contact => (
          <Row
            title={contact.name}
            note={contact.numbers.map((number, at) => (
              <Text key={at} tone="third">
                {number}
              </Text>
            ))}
            left={<Avatar name={contact.name} />}
            isPicked={picks.has(contact)}
            onPress={isRunning ? () => {} : () => picks.toggle(contact)}
          />
        )}
        empty={<EmptyList />}
      />
    </Sheet>
  );
}

interface HeaderProps {
  search?: string;
  onSearch: (search?: string) => void;
  onBack: () => void;
}

const Header = ({ search, onSearch, onBack }: HeaderProps) => (
  <View style={styles.header}>
    <BackButton onPress={search === undefined ? onBack : () => onSearch(undefined)} />
    <View style={styles.fill}>
      {search === undefined ? (
        <Text role="heading" look="title">
          {title}
        </Text>
      ) : (
        <SearchField autoFocus clearLabel="Clear search" value={search} onChange={onSearch} />
      )}
    </View>
    {search === undefined && (
      <IconButton icon="magnifying-glass" label="Search contacts" onPress={() => onSearch('')} />
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space.m, height: height.touch },
  fill: { flex: 1 },
});
