import { readCheckoutMessage } from './checkoutMessage';

test.each([
  [
    '{"type":"PAYMENT_APPROVED","orderID":"O-1"}',
    { type: 'approved', orderId: 'O-1', captureData: null },
  ],
  [
    '{"type":"PAYMENT_APPROVED","orderId":"O-2","orderID":"O-1","captureData":{"id":7}}',
    { type: 'approved', orderId: 'O-2', captureData: { id: 7 } },
  ],
  ['{"type":"PAYMENT_APPROVED"}', null],
  ['{"type":"PAYMENT_CANCELLED"}', { type: 'cancelled' }],
  ['{"type":"PAYMENT_ERROR","message":"No funds"}', { type: 'error', message: 'No funds' }],
  ['{"type":"OTHER"}', null],
  ['null', null],
  ['hello', null],
])('a checkout page that says %s means %j', (text, message) => {
  expect(readCheckoutMessage(text)).toEqual(message);
});
