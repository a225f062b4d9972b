import { useRef, useState } from 'react';

import { formatRupees } from '../../rules/money';
import { Dialog } from '../../ui/layers/Dialog';
import { shared } from '../../ui/shared';
import { servingHost } from '../host';
import type { CheckoutOptions, CheckoutResult, GatewayPayment } from '.';

interface Sheet extends Pick<CheckoutOptions, 'order_id' | 'amount'> {
  end: (result: CheckoutResult) => void;
}

const sheet = shared<Sheet | undefined>(undefined);

export const openTestPayment = ({ order_id, amount }: CheckoutOptions) =>
  new Promise<CheckoutResult>(resolve => {
    sheet.get()?.end('unpaid');
    const end = (result: CheckoutResult) => {
      sheet.set(undefined);
      resolve(result);
    };
    sheet.set({ order_id, amount, end });
  });

// Stands in for the gateway's own sheet and talks to the sandbox's gateway.
export function TestPayment() {
  const open = sheet.useValue();
  return open && <OpenSheet key={open.order_id} {...open} />;
}

function OpenSheet({ order_id, amount, end }: Sheet) {
  const isPaying = useRef(false);
  const [isUnanswered, setUnanswered] = useState(false);

  async function payNow() {
    if (isPaying.current) return;
    isPaying.current = true;
    const payment = await pay(order_id);
    isPaying.current = false;
    if (payment) end(payment);
    else setUnanswered(true);
  }

  const endWithout = () => !isPaying.current && end(isUnanswered ? 'unsure' : 'unpaid');
  const shown = formatRupees(amount);
  return (
    <Dialog
      title="Test payment"
      description={isUnanswered ? `${shown}\nNo answer. Paying again charges nothing twice.` : shown}
      buttons={[
        { title: 'Pay', onPress: payNow },
        { title: 'Payment fails', look: 'outline', onPress: endWithout },
        { title: 'Close', look: 'outline', onPress: endWithout },
      ]}
      onClose={endWithout}
    />
  );
}

async function pay(order: string): Promise<GatewayPayment | undefined> {
  try {
    const response = await fetch(`http://${servingHost()}:3002/gateway/orders/${order}/pay`, {
      method: 'POST',
    });
    return response.ok ? ((await response.json()) as GatewayPayment) : undefined;
  } catch {
    return undefined;
  }
}
