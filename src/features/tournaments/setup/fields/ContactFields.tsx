import { upTo } from '../upTo';
import type { Setup } from '../useSetup';
import { Typed } from './Typed';

const asName = (text: string) =>
  text
    .replace(/[^A-Za-z\s]/g, '')
    .replace(/\s+/g, ' ')
    .trimStart();

// Whom players ask, and what they can win.
export function ContactFields({ form }: { form: Setup }) {
  const { highestPrize } = form.offer;
  return (
    <>
      <Typed
        form={form}
        name="contact_name"
        label="Contact Name*"
        placeholder="Enter contact name"
        tooltip="contactName"
        keep={asName}
      />
      <Typed
        form={form}
        name="contact_number"
        label="Contact Number*"
        placeholder="Enter contact number"
        digits="phone"
        maxLength={12}
      />
      <Typed
        form={form}
        name="contact_email"
        label="Contact Email*"
        placeholder="Enter contact email"
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
        keep={text => text.replace(/\s/g, '')}
      />
      <Typed
        form={form}
        name="cash"
        label="Prizes Worth INR"
        placeholder="Enter Prizes Worth INR"
        digits
        maxLength={10}
        keep={cash => upTo(highestPrize, cash, `Maximum prize amount should not more than ${highestPrize}`)}
      />
    </>
  );
}
