import { RequestLatch } from '../services/RequestLatch';

/** Longer than the order and the payment may take to be answered. */
const PATIENCE = 25_000;

/** One payment at a time, from the tap on a price until it has ended. Not every host tells when that is. */
export const paymentLatch = new RequestLatch(PATIENCE);

/** Closed after a payment for as long as a finger that taps its price on can't have seen yet that it is done. */
export const justPaid = new RequestLatch(1500);
