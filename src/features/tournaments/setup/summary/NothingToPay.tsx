import { Card } from '../../../../ui/Card';
import { Facts } from '../../../../ui/Facts';
import { Line } from '../../../../ui/Line';
import { Section } from '../../../../ui/Section';
import { Text } from '../../../../ui/Text';
import { PaymentInfo } from '../../../payments';

const charges = [
  { label: 'Venue Charges', value: '₹NA' },
  { label: 'Platform Charges:', value: '₹0.00' },
  { label: 'GST (18%):', value: '₹0.00' },
];

// Setting up a tournament is free. The operator can have that shown as a bill.
export const NothingToPay = () => (
  <Section title="Amount Payable to">
    <Text tone="second">Tessaro Private Limited</Text>
    <Card>
      <Facts facts={charges} />
      <Line />
      <Facts facts={[{ label: 'Total:', value: '₹0.00' }]} />
    </Card>
    <PaymentInfo message="During payment, please DON'T close the screen until payment confirmation is received." />
  </Section>
);
