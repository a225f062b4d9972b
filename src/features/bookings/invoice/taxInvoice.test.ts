import type { Booking, BookedSlot } from '../../../services/bookings';
import { rupeesInWords } from './rupeesInWords';
import { buildInvoiceHtml, taxInvoice } from './taxInvoice';

const slot = (basePrice: number) => ({ basePrice }) as BookedSlot;
const booking = {
  id: '64a1f0c2b5e8d90012ab34cd',
  booking_date: '2024-03-05',
  start_time: '18:00',
  end_time: '19:30',
  facility: { name: 'Baseline <script>alert(1)</script>', address: 'Indiranagar', gst_no: '' },
  court: { name: 'Court 1', game: 'padel' },
  booked_slot: [slot(500), slot(500), slot(700)],
} as Booking;
const user = { firstname: 'Rohan', lastname: 'Mehta' };
const cost = { discount: 0, gst: 180.25, total: 2006.5000000000002 };

it('adds up what the slots cost and halves the tax', () => {
  const invoice = taxInvoice({ booking, user, cost });
  expect(invoice).toMatchObject({
    date: '05 / 03 / 2024',
    number: '0012AB34CD',
    to: ['Rohan Mehta'],
    line: { Sport: 'Padel', Slots: 3, Price: '500 / 700', 'Disc.': '0.00', Amount: 1700 },
    coupon: 'N/A',
    sums: { 'Gross Amount': '₹1700', SGST: '₹90.13', CGST: '₹90.13', Total: '₹2006.5' },
    words: 'Two Thousand Six Rupees Only',
  });
});

it('names the company only when asked, and lets no text become markup', () => {
  const company = {
    cname: 'Lobs & Co "<img src=x onerror=alert(1)>"',
    caddress: '1',
    caddress2: '2',
    ccity: 'Pune',
    cstate: 'MH',
    gst_no: '29AAQCB4821K1Z6',
  };
  const page = new Set(buildInvoiceHtml({ booking, user, company, cost }, '0').match(/<\w+/g));
  expect([...page]).toEqual([...new Set(buildInvoiceHtml({ booking, user, cost }, '0').match(/<\w+/g))]);
  expect(page).not.toContain('<script');
  expect(buildInvoiceHtml({ booking, user, company, cost }, '0')).toContain('Lobs &amp; Co &quot;&lt;img');
  expect(buildInvoiceHtml({ booking, user, cost }, '0')).not.toContain('GSTIN');
});

it.each([
  [0, 'Zero Rupees Only'],
  [1, 'One Rupee Only'],
  [1_770, 'One Thousand Seven Hundred Seventy Rupees Only'],
  [1_18_015.9, 'One Lakh Eighteen Thousand Fifteen Rupees Only'],
  [12_00_00_040, 'Twelve Crore Forty Rupees Only'],
])('%s: %s', (rupees, words) => expect(rupeesInWords(rupees)).toBe(words));
