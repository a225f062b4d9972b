import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { canPrint, pageMargin, printPage, savePdf } from '../../../platform/print';
import { clubTime } from '../../../rules/clubTime';
import type { User } from '../../../services/accounts';
import type { Booking, BookingCalculation } from '../../../services/bookings';
import type { Loading } from '../../../shell/load';
import { errorToast, successToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { Card } from '../../../ui/Card';
import { Icon } from '../../../ui/Icon';
import { Sheet } from '../../../ui/layers/Sheet';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { saveTaxDetails, TaxFields, useTaxDetails } from '../../accounts';
import { buildInvoiceHtml } from './taxInvoice';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  booking: Booking;
  user: User;
  cost: Loading<BookingCalculation>;
}

// The way to a booking's invoice: with the player's company on it, or without.
export function GSTBottomSheet({ isOpen, onClose, booking, user, cost }: Props) {
  const [hasCompany, setHasCompany] = useState(Boolean(user.gst_no));
  const tax = useTaxDetails(user);
  const [busy, setBusy] = useState<'Download' | 'Print'>();

  // No invoice tells a company or amounts that are not known.
  function make(what: 'Download' | 'Print', work: (html: string) => Promise<unknown>) {
    if (hasCompany && tax.judge()) return;
    if (!cost.data) {
      cost.refresh();
      return errorToast('The amounts of this booking did not load. Please try again.');
    }
    const company = hasCompany ? tax.values : undefined;
    const html = buildInvoiceHtml({ booking, user, company, cost: cost.data }, pageMargin);
    setBusy(what);
    return work(html)
      .catch(error => {
        console.warn('There is no invoice', error);
        errorToast('The invoice could not be made. Please try again.');
      })
      .finally(() => setBusy(undefined));
  }

  // A company that was not edited here may have been on another phone.
  async function saveEdits() {
    if (Object.keys(tax.changes).length === 0) return;
    const saved = await saveTaxDetails(user._id, tax.values);
    if (saved.ok) tax.forget(tax.values);
    return saved;
  }

  async function download(html: string) {
    const [saved] = await Promise.all([
      hasCompany ? saveEdits() : undefined,
      savePdf(html, `Quillo_Invoice_${clubTime(booking.booking_date, 'DD_MM_YYYY')}`),
    ]);
    successToast('Invoice downloaded successfully');
    if (saved?.ok === false) errorToast(saved.message);
    else onClose();
  }

  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title="Do you have GST Number?"
      foot={
        <Buttons>
          <Button
            title="Download"
            busy={busy === 'Download'}
            disabled={busy === 'Print'}
            onPress={() => make('Download', download)}
          />
          {canPrint && (
            <Button
              title="Print"
              look="outline"
              busy={busy === 'Print'}
              disabled={busy === 'Download'}
              onPress={() => make('Print', printPage)}
            />
          )}
        </Buttons>
      }
    >
      <View role="radiogroup" style={styles.answers}>
        <Answer
          title="Yes"
          note="To download invoice with GST number"
          isChosen={hasCompany}
          onPress={() => setHasCompany(true)}
        />
        <Answer
          title="No"
          note="To download invoice without GST number"
          isChosen={!hasCompany}
          onPress={() => setHasCompany(false)}
        />
      </View>
      {hasCompany && <TaxFields {...tax} />}
    </Sheet>
  );
}

interface AnswerProps {
  title: string;
  note: string;
  isChosen: boolean;
  onPress: () => void;
}

const Answer = ({ title, note, isChosen, onPress }: AnswerProps) => (
  <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.answer}>
    <Card style={styles.card}>
      <View style={styles.title}>
        <Text look="strong" style={styles.words}>
          {title}
        </Text>
        <Icon
          name={isChosen ? 'check-circle' : 'circle'}
          filled={isChosen}
          size={20}
          color={isChosen ? Colors.active : Colors.blueGrey}
        />
      </View>
      <Text look="note" tone="second">
        {note}
      </Text>
    </Card>
  </Pressable>
);

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: space.m },
  answer: { flex: 1 },
  card: { flexGrow: 1, gap: space.xs },
  title: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
});
