import { clubTime } from '../../../rules/clubTime';
import { calculateTotal, formatRupees, toPaise, twoDecimals } from '../../../rules/money';
import { nameOf } from '../../../rules/nameOf';
import { rounded } from '../../../rules/rounded';
import { cellsOf } from '../../../rules/slots';
import type { GstBillingDetails, User } from '../../../services/accounts';
import type { Booking, BookingCalculation } from '../../../services/bookings';
import { bookingView } from '../bookingView';
import { arrow, bottomWave, logo, navy, orange, topWave } from './art';
import { markup, type Markup } from './markup';
import { rupeesInWords } from './rupeesInWords';

interface Invoiced {
  booking: Booking;
  user: Pick<User, 'firstname' | 'lastname'>;
  company?: GstBillingDetails; // when the invoice names one
  cost: BookingCalculation;
}

// What the page says. Amounts are rupees.
export function taxInvoice({ booking, user, company, cost }: Invoiced) {
  const { facility, court, booking_date, coupon_name } = booking;
  const cells = cellsOf(booking);
  const halfOfTax = formatRupees(Math.round(toPaise(cost.gst ?? 0) / 2));
  const gross = calculateTotal(cells, 'basePrice');
  return {
    date: clubTime(booking_date, 'DD / MM / YYYY'),
    number: bookingView(booking, new Date()).number,
    to: [
      nameOf(user),
      ...(company
        ? [
            company.cname,
            [company.caddress, company.caddress2, company.ccity, company.cstate].join(', '),
            company.cmail,
            `GSTIN: ${company.gst_no}`,
          ]
        : []),
    ],
    from: [
      facility?.name,
      facility?.address,
      facility?.pan_no && `PAN: ${facility.pan_no}`,
      facility?.gst_no && `GSTIN: ${facility.gst_no}`,
    ],
    line: {
      Facility: facility?.name,
      Sport: court?.game?.replace(/\b\w/g, letter => letter.toUpperCase()),
      Slots: cells.length,
      Price: [...new Set(cells.map(({ basePrice }) => Number(basePrice)))].join(' / '),
      'Disc.': twoDecimals(toPaise(cost.discount ?? 0)),
      Taxes: 'GST 18%',
      Amount: gross,
    },
    coupon: coupon_name || 'N/A',
    sums: {
      'Gross Amount': `₹${gross}`,
      'Coupon Amount': formatRupees(toPaise(cost.discount ?? 0)),
      SGST: halfOfTax,
      CGST: halfOfTax,
      Total: `₹${typeof cost.total === 'number' ? rounded(cost.total) : cost.total}`,
    },
    words: rupeesInWords(Number(cost.total)),
  };
}

const lines = (texts: (string | undefined)[]) =>
  texts.filter(Boolean).map(text => markup`<div>${text}</div>`);

const style = `
.invoice { position: relative; width: 794px; min-height: 1122px; overflow: hidden; background: #fff; color: #2b2f3a; font: 14px/21px Inter, sans-serif; font-kerning: none; -webkit-print-color-adjust: exact; print-color-adjust: exact; }
.invoice * { box-sizing: border-box; }
.invoice .wave { position: absolute; left: 0; width: 794px; height: 120px; }
.invoice .inside { position: relative; padding: 130px 44px 110px; }
.invoice .pair { display: flex; justify-content: space-between; align-items: flex-start; }
.invoice h1 { margin: 0; color: ${orange}; font-size: 34px; line-height: 44px; font-weight: 700; text-transform: uppercase; }
.invoice .band { display: flex; justify-content: flex-end; height: 64px; margin: 20px -44px 28px 0; }
.invoice .band div { margin-left: -1px; padding: 11px 44px 0 12px; background: ${navy}; color: #fff; }
.invoice .right { text-align: right; }
.invoice .pair > div { max-width: 47%; overflow-wrap: anywhere; }
.invoice b { font-weight: 700; }
.invoice .accent { color: ${orange}; }
.invoice table { width: 100%; margin: 12px 0 24px; border-collapse: collapse; }
.invoice tr:first-child { background: ${navy}; }
.invoice th { padding: 10px 8px; color: #fff; font-weight: 700; text-align: left; }
.invoice td { padding: 12px 8px; border-bottom: 1px solid #d5d9e2; vertical-align: top; }
.invoice .sums { width: 300px; }
.invoice .sums div { display: flex; justify-content: space-between; padding: 4px 0; }
.invoice .sums div:last-child { margin-top: 6px; padding: 8px 0; border: solid #2b2f3a; border-width: 1px 0; font-weight: 700; }
.invoice .words { margin-top: 24px; }
`;

export function buildInvoiceHtml(invoiced: Invoiced, margin: string): string {
  const { date, number, to, from, line, coupon, sums, words } = taxInvoice(invoiced);
  const cells = (tag: 'th' | 'td', values: (string | number | undefined)[]): Markup[] =>
    values.map(value => (tag === 'th' ? markup`<th>${value}</th>` : markup`<td>${value}</td>`));
  const page = markup`<div class="invoice">
  <img class="wave" style="top: 0" src="${topWave}" alt="">
  <img class="wave" style="bottom: 0" src="${bottomWave}" alt="">
  <div class="inside">
    <div class="pair"><img src="${logo}" width="170" height="50" alt="Logo"><h1>Tax Invoice</h1></div>
    <div class="band"><img src="${arrow}" width="60" height="64" alt=""><div>Invoice Date: ${date}<br>Invoice No: ${number}</div></div>
    <div class="pair">
      <div><b>Invoice To:</b>${lines(to)}</div>
      <div class="right"><b>Invoice From:</b>${lines(from)}</div>
    </div>
    <p><b class="accent">Booking ID:</b> #${number}</p>
    <table><tr>${cells('th', Object.keys(line))}</tr><tr>${cells('td', Object.values(line))}</tr></table>
    <div class="pair">
      <div>Applied Coupon Name:<br><b class="accent">${coupon}</b></div>
      <div class="sums">${Object.entries(sums).map(([name, sum]) => markup`<div><span>${name}</span><span>${sum}</span></div>`)}</div>
    </div>
    <div class="words right">Total amount in words:<br><b>${words}</b></div>
  </div>
</div>`;
  // On paper a right margin is left out where it reaches beyond the outermost element.
  return `<!doctype html><html lang="en" style="width: max-content"><head><meta charset="utf-8"><title>Quillo Invoice</title><style>body { margin: ${margin}; }${style}</style></head><body>${page.text}</body></html>`;
}
