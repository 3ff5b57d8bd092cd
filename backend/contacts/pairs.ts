import type { CircleId } from '../../src/server/contracts/contacts.ts';
import type { Services } from '../core/services.ts';

export const areContacts = ({ store }: Services, one: number, other: number) =>
  !!store.get('SELECT 1 FROM contacts WHERE owner_id = :one AND contact_id = :other', {
    one,
    other,
  });

/** Takes back what either has asked the other. */
export function endRequests({ store }: Services, one: number, other: number) {
  store.run(
    `DELETE FROM contact_requests WHERE (sender_id = :one AND receiver_id = :other)
     OR (sender_id = :other AND receiver_id = :one)`,
    { one, other },
  );
}

/** Makes two people contacts. Whoever had filed the other already keeps that circle. */
export function connect(services: Services, one: number, other: number, circle: CircleId) {
  const { store } = services;
  store.transaction(() => {
    store.run(
      `INSERT INTO contacts (owner_id, contact_id, circle)
       VALUES (:one, :other, :circle), (:other, :one, :circle) ON CONFLICT DO NOTHING`,
      { one, other, circle },
    );
    endRequests(services, one, other);
  });
}

export function disconnect({ store }: Services, one: number, other: number) {
  store.run(
    `DELETE FROM contacts WHERE (owner_id = :one AND contact_id = :other)
     OR (owner_id = :other AND contact_id = :one)`,
    { one, other },
  );
}
