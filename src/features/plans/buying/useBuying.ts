/*
 * Runs a purchase from the press to the confirmation screen: it checks the choice, builds the
 * purchase, hands it to the payment flow and logs the steps. A missing plan or an unknown duration
 * ends it with a message before any payment starts.
 */
import { toRupees } from '../../../rules/money';
import { logSale, logStep } from '../../../shell/analytics';
import { tell } from '../../../shell/ask';
import { endWith } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { usePayment } from '../../payments';
import { planKinds, planView, type ListedPlan, type PlanKind } from '../planKinds';
import { planPurchase } from './planPurchase';

// From the press on "Buy" to the confirmation.
export function useBuying(kind: PlanKind, clubId: string) {
  const userId = useUser()?._id ?? '';
  const { pay, isPaying } = usePayment();
  const { events, confirmation } = planKinds[kind];

  async function buy(plan: ListedPlan | undefined, had: string[]) {
    logStep(events.pressed);
    if (!plan) return tell('Please select a valid membership.', 'Invalid');
    logStep('INITIATE_CHECKOUT');
    const purchase = planPurchase({ kind, plan, userId, clubId }, had);
    if (!purchase) return errorToast('This plan can not be bought: the club has not said how long it lasts.');

    const bought = await pay({
      ...purchase,
      onStep(step, amount) {
        // The step's amount is in paise; a pass logs the rupees of its card instead.
        const rupees = kind === 'pass' ? planView(kind, plan).toPay : toRupees(amount);
        // Logged at one step of the payment: "opened" for a pass, "paid" for memberships.
        if (step === events.checkout.once) logSale('Initiated_Checkout', rupees, events.checkout.of);
      },
    });
    // Without a result, or when the flow is no longer in front, the user stays where they are.
    if (!bought?.isInFront) return;
    endWith(confirmation, {
      provider: plan.facility_id,
      payment_details: {
        _id: (kind === 'pass' && bought.orderId) || bought.id,
        partner_amount: bought.amount,
      },
    });
  }

  return { buy, isPaying };
}
