/*
 * Shows the widgets side by side on four pages that tabs switch between. Gallery holds the chosen
 * page and draws the screen around it; the pages below fill it with samples. Fields keeps its
 * values in state so that its controls respond, Layers opens what lies over a screen, and Small
 * and States are still pictures apart from what the widgets do themselves. Most handlers are the
 * empty one at the end, and nothing here loads or saves data.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '../Avatar';
import { Button } from '../Button';
import { Buttons } from '../Buttons';
import { Checkbox } from '../Checkbox';
import { Chip } from '../Chip';
import { Chips } from '../Chips';
import { DateStrip } from '../DateStrip';
import { Emphasis } from '../Emphasis';
import { EmptyList } from '../EmptyList';
import { FailedCard } from '../FailedCard';
import { Field } from '../Field';
import { FloatingButton } from '../FloatingButton';
import { FreePlace } from '../FreePlace';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { shapes } from '../icons/shapes';
import { Blocking } from '../layers/Blocking';
import { Dialog } from '../layers/Dialog';
import { LoadingOverlay } from '../layers/LoadingOverlay';
import { Menu } from '../layers/Menu';
import { navigation } from '../layers/navigation';
import { Overlay } from '../layers/Overlay';
import { Sheet } from '../layers/Sheet';
import { useLayer } from '../layers/useLayer';
import { NewBadge } from '../NewBadge';
import { NoMatches } from '../NoMatches';
import { Outlines } from '../Outlines';
import { Picture } from '../Picture';
import { RatingBadge } from '../RatingBadge';
import { Row } from '../Row';
import { Rows } from '../Rows';
import { Screen } from '../Screen';
import { SearchField } from '../SearchField';
import { Section } from '../Section';
import { SelectField } from '../SelectField';
import { StatusLabel } from '../StatusLabel';
import { Strip } from '../Strip';
import { Successfull } from '../Successfull';
import { Switch } from '../Switch';
import { Tabs } from '../Tabs';
import { Text } from '../Text';
import { Colors, space } from '../theme';
import { showToast } from '../toasts';
import { ViewAllButton } from '../ViewAllButton';

/**
 * The tuple gives both the tabs and the type of the chosen page, so a title added here also needs
 * its own line in the screen's content, or its tab shows an empty page. Being four, the titles are
 * too many for Tabs to make them equally wide, so they share the width that their words leave.
 */
const pages = ['Small', 'Fields', 'Layers', 'States'] as const;

// Every widget with its states. Shown while developing, at /Gallery.
export default function Gallery() {
  const [page, setPage] = useState<(typeof pages)[number]>('Small');
  // Back does nothing when there is no page to go back to, as when the gallery was opened by its
  // address. Only the chosen page is mounted, so leaving Fields or Layers drops its state: a
  // changed mobile number is the sample again on return. A refresh just waits a second, which
  // keeps its sign in view for that long.
  return (
    <Screen
      title="Gallery"
      onBack={() => navigation.canGoBack() && navigation.goBack()}
      actions={
        <>
          <IconButton icon="plus" label="Add" onPress={nothing} />
          <Menu label="Filter" choices={[{ title: 'Padel', icon: 'sport-padel', onPress: nothing }]}>
            <Icon name="sliders-horizontal" />
          </Menu>
        </>
      }
      top={<Tabs titles={pages} chosen={page} onChoose={setPage} />}
      foot={
        <Buttons>
          <Button title="Book Court" look="outline" onPress={nothing} />
          <Button title="Create Match" onPress={nothing} />
        </Buttons>
      }
      onRefresh={() => new Promise(resolve => setTimeout(resolve, 1000))}
    >
      {page === 'Small' && <Small />}
      {page === 'Fields' && <Fields />}
      {page === 'Layers' && <Layers />}
      {page === 'States' && <States />}
    </Screen>
  );
}

/**
 * Holds no state. The same button stands here as usual, busy and disabled, so that the three can
 * be compared. The icons come from the keys of shapes, so a new shape appears without a change
 * here; the cast is needed because Object.keys is typed to return plain strings. The list of art
 * is marked as const for a like reason: without it the names would widen to string.
 */
const Small = () => (
  <>
    <Section title="Buttons">
      <Button title="Continue" onPress={nothing} />
      <Button title="Continue" busy onPress={nothing} />
      <Button title="Continue" disabled onPress={nothing} />
      <Button title="Bookings Closed" look="booked" />
      <Button title="Logout" look="quiet" onPress={nothing} />
      <Button title="Delete Account" look="danger" onPress={nothing} />
      <Buttons>
        <Button title="Cancel" look="outline" onPress={nothing} />
        <Button title="Add" onPress={nothing} />
      </Buttons>
    </Section>
    <Section title="Section" badge={<NewBadge />} action={<ViewAllButton onPress={nothing} />}>
      <Wrap>
        <ViewAllButton filled onPress={nothing} />
        <RatingBadge rating={4.5} />
        <Picture art="coin" width={24} height={24} />
        <IconButton icon="plus" label="Add" look="accent" onPress={nothing} />
        <IconButton icon="bell" label="Notifications" filled hasNews onPress={nothing} />
        <IconButton
          icon="heart"
          label="Like"
          look="overPicture"
          filled
          color={Colors.liked}
          onPress={nothing}
        />
      </Wrap>
      <Wrap>
        {['Success', 'Pending', 'Extended', 'Rescheduled', 'Refunded', 'Expired'].map(status => (
          <StatusLabel key={status} status={status} />
        ))}
      </Wrap>
    </Section>
    <Section title="Faces">
      <Wrap>
        <Avatar name="dev" />
        <Avatar name="Dev" ring="paid" />
        <Avatar name="Saturday Smashers" ring="none" fill={Colors.active} />
        <Avatar name="Lost" picture="/nowhere.png" size={40} />
        <FreePlace label="Join" onPress={nothing} />
        <Avatar name="Tara" size={20} />
      </Wrap>
    </Section>
    <Section title="Text">
      <Text look="title">Title 24</Text>
      <Text look="heading">Heading 18</Text>
      <Text look="strong">Strong 16, ₹ 2100.00</Text>
      <Text tone="second">
        Body 14 explains, with <Emphasis>words that stand out</Emphasis> and{' '}
        <Emphasis onPress={nothing}>a link</Emphasis>
      </Text>
      <Text look="note" tone="third">
        Note 12
      </Text>
    </Section>
    <Section title="Cards">
      <Rows>
        <Row
          title="Bookings"
          note="Courts you have booked"
          left={<Icon name="calendar-check" />}
          onPress={nothing}
        />
        <Row title="Coins" right={<Text look="strong">200</Text>} />
      </Rows>
      <Strip>
        {(['club', 'padel-court', 'pickleball-court', 'create-match'] as const).map(art => (
          <Picture key={art} art={art} width={240} height={160} round={12} />
        ))}
      </Strip>
    </Section>
    <Section title="Icons">
      <Wrap>
        {(Object.keys(shapes) as (keyof typeof shapes)[]).map(name => (
          <Icon key={name} name={name} />
        ))}
      </Wrap>
    </Section>
  </>
);

function Fields() {
  // Feeds both Name and About, so what is typed in one appears in the other, on a single line and
  // on several.
  const [name, setName] = useState('');
  // Ten digits, so the field starts without an error. Deleting one leaves nine and brings the
  // message up; typing it again takes it away.
  const [mobile, setMobile] = useState('9845012345');
  const [search, setSearch] = useState('Padel');
  // Undefined until a city is chosen, which shows the field with nothing selected first.
  const [city, setCity] = useState<string>();
  const [isAgreed, setAgreed] = useState(true);
  const [isOn, setOn] = useState(false);
  // The chips compare their titles with this one string, so exactly one of the three is chosen,
  // and pressing it again changes nothing. The chips after them take no part: one has no handler
  // at all, the other only one for its removal.
  const [level, setLevel] = useState('Beginner');
  // An index into the days below, not a day of the month: 0 is the first entry, the 12th.
  const [day, setDay] = useState(0);
  // Months count from zero in a Date, so 6 is July, and the fourteen entries run from the 12th to
  // the 25th. They are fixed, so the strip looks the same whenever the gallery is opened.
  const days = Array.from({ length: 14 }, (_, index) => ({ date: new Date(2025, 6, 12 + index) }));
  return (
    <>
      <Section title="Fields">
        <Field label="Name" placeholder="Your name" value={name} onChange={setName} />
        <Field
          label="Mobile number"
          digits
          value={mobile}
          onChange={setMobile}
          error={mobile.length === 10 ? undefined : 'Enter 10 digits'}
        />
        <Field label="About" multiline value={name} onChange={setName} />
        <SearchField value={search} onChange={setSearch} />
        <SelectField
          label="City"
          choices={['Bengaluru', 'Chennai', 'Mumbai'].map(title => ({ title, value: title }))}
          value={city}
          onChange={setCity}
        />
      </Section>
      <Section title="Choices">
        <Checkbox label="Agree" isTicked={isAgreed} onChange={setAgreed}>
          <Text tone="second">
            By signing up you agree with the <Emphasis onPress={nothing}>Terms of Use</Emphasis> and{' '}
            <Emphasis onPress={nothing}>Privacy Policy</Emphasis>
          </Text>
        </Checkbox>
        <Row
          title="Pay by Quillo Coins"
          note="Available Quillo Coins: 200"
          right={<Switch label="Pay by Quillo Coins" isOn={isOn} onChange={setOn} />}
        />
        <Chips>
          {['Beginner', 'Amateur', 'Advanced'].map(title => (
            <Chip key={title} title={title} isChosen={title === level} onPress={() => setLevel(title)} />
          ))}
          <Chip title="Parking" />
          <Chip title="Court 1" onRemove={nothing} />
        </Chips>
      </Section>
      <Section title="Days">
        <DateStrip dateList={days} selectedIndex={day} onDateSelection={(_entry, index) => setDay(index)} />
      </Section>
    </>
  );
}

/**
 * Each layer has its own state, so several can be open at once. The sheet has a button for the
 * same dialog and one for a toast, which shows how these behave while a sheet is open. Both
 * buttons of the dialog only close the dialog, whatever its text says about the app.
 */
function Layers() {
  const dialog = useLayer();
  const sheet = useLayer();
  const overlay = useLayer();
  // Plain state instead of useLayer, since Blocking is given no way to close here: only the timer
  // below ends it.
  const [isWaiting, setWaiting] = useState(false);

  const wait = () => {
    setWaiting(true);
    // Three seconds are long enough to try whether anything beneath can still be pressed.
    setTimeout(() => setWaiting(false), 3000);
  };

  return (
    <Section title="Over the screen">
      <Button title="Dialog" look="quiet" onPress={dialog.open} />
      <Button title="Sheet" look="quiet" onPress={sheet.open} />
      <Button title="Overlay" look="quiet" onPress={overlay.open} />
      <Button title="Blocking" look="quiet" onPress={wait} />
      <Button title="Success toast" look="quiet" onPress={succeed} />
      <Button title="Error toast" look="quiet" onPress={fail} />

      <Sheet
        isOpen={sheet.isOpen}
        onClose={sheet.close}
        title="Share"
        subtitle="Share this link"
        height={0.7}
      >
        <Button title="Dialog" look="quiet" onPress={dialog.open} />
        <Button title="Error toast" look="quiet" onPress={fail} />
      </Sheet>
      <Dialog
        isOpen={dialog.isOpen}
        onClose={dialog.close}
        title="Close App"
        description={'You are about to close your app.\nAre you sure you want to continue?'}
        buttons={[
          { title: 'Close', onPress: dialog.close },
          { title: 'Cancel', look: 'outline', onPress: dialog.close },
        ]}
      />
      <Overlay isOpen={overlay.isOpen} onClose={overlay.close} label="News">
        <Picture art="padel-court" ratio={1} round={12} />
        <Button title="Book Now" onPress={overlay.close} />
      </Overlay>
      <Blocking isOpen={isWaiting} message="Wait for payment confirmation..." />
    </Section>
  );
}

/**
 * Shows what stands in for content: outlines and an overlay while loading, a card after a failure,
 * and messages for empty lists. The overlay and the floating button each get a box of fixed
 * height, so that they have a place of their own within the scrolling page. Successfull keeps its
 * default line, which parts it from the box below.
 */
const States = () => (
  <>
    <Section title="Loading">
      <Outlines count={2} />
      <View style={styles.covered}>
        <Text>Under the overlay</Text>
        <LoadingOverlay />
      </View>
    </Section>
    <Section title="Failed">
      <FailedCard
        title="The matches did not load"
        reason="Check your connection and try once more."
        onRetry={nothing}
      />
    </Section>
    <Section title="Empty">
      <EmptyList message="No Bookings Found" />
      <NoMatches />
    </Section>
    <Successfull title="Booking Confirmed." description="See you on court soon!" />
    <View style={styles.covered}>
      <FloatingButton title="Publish" onPress={succeed} />
    </View>
  </>
);

/**
 * Lays small samples in a row that breaks onto further lines, so a long list such as the icons
 * stays within the width.
 */
const Wrap = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

/**
 * Samples need a handler even if it does nothing: ViewAllButton hands its own to Touch, which
 * without one draws a plain View that can't be pressed.
 */
const nothing = () => {};
/**
 * Used by a button in Layers and by the floating one in States, so both bring up the same toast.
 */
const succeed = () =>
  showToast({ type: 'success', text1: 'Quillo', text2: 'Signed in successfully', time: 3500 });
/**
 * Differs from the one above only in type and text, which lets the two looks be compared.
 */
const fail = () =>
  showToast({ type: 'error', text1: 'Quillo', text2: 'Internet connection is unavailable.', time: 3500 });

/**
 * The centring keeps samples of unequal height, such as a badge beside a button, on one middle
 * line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  covered: { height: 160 },
});
