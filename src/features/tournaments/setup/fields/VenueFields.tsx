import { getVenue } from '../../../../services/clubs';
import { useServiceQuery } from '../../../../shell/load';
import { useUser } from '../../../../store/store';
import { SelectField } from '../../../../ui/SelectField';
import { upTo } from '../upTo';
import type { Setup } from '../useSetup';
import { PlaceField } from './PlaceField';
import { Typed } from './Typed';

export function VenueFields({ form }: { form: Setup }) {
  const { mostCourts } = form.offer;
  if (form.values.venue_type === 'facility') return <ClubField form={form} />;
  return (
    <>
      <Typed
        form={form}
        name="popup_venue"
        label="Venue Name*"
        placeholder="Enter venue name"
        maxLength={60}
      />
      <Typed
        form={form}
        name="full_address"
        label="Full Address*"
        placeholder="Enter full address of popup venue"
        maxLength={150}
      />
      <PlaceField form={form} />
      <Typed
        form={form}
        name="court_count"
        label="No.of courts*"
        placeholder="Enter No.of courts"
        digits
        maxLength={2}
        keep={count => upTo(mostCourts, count, `Maximum ${mostCourts} courts allowed`)}
      />
    </>
  );
}

// The services may name the stored club without its id: it stays as it is until another one is chosen.
function ClubField({ form: { start, values, change } }: { form: Setup }) {
  const clubs = useServiceQuery(getVenue, [useUser()?._id ?? '']);
  const stored = start.popup_venue ? [{ title: start.popup_venue, value: start.venue_id }] : [];
  const others = (clubs.data ?? [])
    .filter(({ _id, name }) => (start.venue_id ? _id !== start.venue_id : name !== start.popup_venue))
    .map(({ _id, name }) => ({ title: name, value: _id }));
  return (
    <SelectField
      label="Facility Venue*"
      placeholder="Select the location"
      isSearchable
      choices={[...stored, ...others]}
      onOpen={() => clubs.failure && clubs.refresh()}
      value={values.venue_id}
      error={clubs.failure && !clubs.data ? 'The other clubs did not load' : undefined}
      onChange={venue_id => change({ venue_id })}
    />
  );
}
