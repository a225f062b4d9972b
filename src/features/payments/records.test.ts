import { placeOf } from '../../rules/slots';
import { getUserBooking, type BookedSlot, type Booking } from '../../services/bookings';
import { records, settledWithin } from './records';

jest.mock('../../services/bookings', () => ({ getUserBooking: jest.fn() }));

const on = (court_id: string, ...times: string[]) =>
  times.map(startTime => ({ court_id, date: '2026-07-12', startTime }) as BookedSlot);

const move = { userId: 'u1', bookingId: 'b1', place: placeOf(on('two', '18:00', '18:30')), moves: 1 };
const proof = { razorpay_payment_id: 'pay_1', razorpay_order_id: 'order_1', razorpay_signature: '' };

it.each([
  ['has moved', on('two', '18:00', '18:30'), 2, 'moved', 'moved'],
  ['has moved and grown', on('two', '18:00', '18:30', '19:00'), 2, 'moved', 'moved'],
  ['has moved, and once more', on('one', '07:00', '07:30'), 3, 'moved', 'moved'],
  ['stands on its old court at the same times', on('one', '18:00', '18:30'), 1, 'awaited', 'given up'],
  ['went elsewhere instead', on('one', '07:00', '07:30'), 2, 'awaited', 'given up'],
  ['is not found', undefined, 0, 'given up', 'given up'],
])('a paid move whose booking %s', async (_, booked_slot, reschedule, soon, later) => {
  const data = booked_slot ? ({ booked_slot, reschedule } as Booking) : null;
  jest.mocked(getUserBooking).mockResolvedValue({ ok: true, status: 200, data });
  const after = async (time: number) => {
    const answer = await records.move.record(move, proof, Date.now() - time);
    return answer.ok ? 'moved' : answer.status ? 'given up' : 'awaited';
  };
  expect([await after(0), await after(settledWithin + 1)]).toEqual([soon, later]);
});
