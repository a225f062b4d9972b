/*
 * Lets the user pick a country from a searchable list in a sheet. `CountrySheet` uses the layer's
 * props itself and hands the others to `Countries`, which filters by the typed text and reports a
 * press through `onChoose`. Closing the sheet after a choice is left to the caller.
 */
import { useState } from 'react';

import { EmptyList } from '../../../ui/EmptyList';
import type { LayerProps } from '../../../ui/layers/Layer';
import { Sheet } from '../../../ui/layers/Sheet';
import { List } from '../../../ui/List';
import { Row } from '../../../ui/Row';
import { SearchField } from '../../../ui/SearchField';
import { Text } from '../../../ui/Text';
import { findCountries, type Country } from './countries';
import { Flag } from './Flag';

interface Props extends LayerProps, ChoiceProps {}

export const CountrySheet = ({ isOpen, onClose, ...choice }: Props) => (
  <Sheet isOpen={isOpen} onClose={onClose} title="Country" height={0.8} scroll={false}>
    <Countries {...choice} />
  </Sheet>
);

interface ChoiceProps {
  /**
   * SVG markup by country code. A country without an entry gets a `Flag` without a source.
   */
  flags: Record<string, string>;
  /**
   * Must be the same object that `findCountries` returns, not a copy: the rows compare by identity
   * to set off its calling code.
   */
  chosen: Country;
  onChoose: (country: Country) => void;
}

function Countries({ flags, chosen, onChoose }: ChoiceProps) {
  // Kept within the sheet's content, so the search lasts only as long as that content stays
  // mounted.
  const [search, setSearch] = useState('');
  return (
    <>
      <SearchField value={search} onChange={setSearch} label="Search by name or code" />
      <List
        rows={findCountries(search)}
        idOf={({ code }) => code}
        draw={country => (
          <Row
            title={country.name}
            left={<Flag svg={flags[country.code]} />}
            right={<Text tone={country === chosen ? 'first' : 'third'}>{country.callingCode}</Text>}
            onPress={() => onChoose(country)}
          />
        )}
        empty={<EmptyList message="No country found" />}
        gap={0}
        bare
      />
    </>
  );
}
