import { requestTable } from '@/core/services/requests';
import { type Operations, partyRequests } from '@/core/services/shared';

declare module '@/core/net/messages' {
  interface Messages {
    /** The gift of the day: `type` 0 asks, 1 claims; `tili` is 0 until it is taken. */
    12803: { request: { type: number }; answer: { tili: number } };
    /** The hub's first opening: `type` 0 asks, 1 marks it. */
    12855: { request: { type: number }; answer: object };
  }
}

// TODO(activities): the festival hub has more requests.
const requests = requestTable({ req_12803: [12803, 'type'], req_12855: [12855, 'type'] });

partyRequests(requests);
declare module '@/core/services/shared' {
  interface PartyRequests extends Operations<typeof requests> {}
}
