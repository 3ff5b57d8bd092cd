import { scriptClient } from '../server/client';
import type { CircleId, ContactRecord, UnreadCounts } from '../server/contracts/contacts.ts';

/** Older servers write the mark of the assistant as a number or as text. */
type SentContact = Omit<ContactRecord, 'is_orvin'> & { is_orvin?: unknown };

const contacts = scriptClient('/contacts/ApiContacts.php');
const reals = scriptClient('/reals/ApiReals.php');

/** Older servers leave out `data` and answer its fields themselves. */
const inside = <Answer>(reply: { data: Answer }) => reply.data ?? (reply as Answer);

/** Friends, unless a person chooses another circle. */
const FRIENDS: CircleId = 1;

export const ContactsApi = {
  /** The person's assistant first, then everybody as the server orders them. */
  getContacts: async (circle?: CircleId | 0 | null): Promise<ContactRecord[]> => {
    const reply = await contacts.read('list', {
      type: circle || undefined,
    });
    const list = (reply.contacts ?? []).map((contact: SentContact) => ({
      ...contact,
      is_orvin: [1, '1', true].includes(contact.is_orvin as number),
    }));
    return [...list.filter((one) => one.is_orvin), ...list.filter((one) => !one.is_orvin)];
  },

  /** Requests that wait for the person's answer. */
  getPendingRequests: async () => (await contacts.read('pending')).pending ?? [],

  /** Requests that wait for somebody else's answer. */
  getSentRequests: async () => (await contacts.read('sent')).sent ?? [],

  getUnreadCounts: async (): Promise<UnreadCounts> => {
    const { unread_by_contact = {}, total_unread = 0 } = await contacts.read('unread');
    return { unread_by_contact, total_unread };
  },

  getCircleTypes: async () => (await contacts.read('types')).types ?? [],

  searchContacts: async (text: string) => (await contacts.read('search', { q: text })).users ?? [],

  /** The text of a refusal tells an open request from an existing contact. */
  sendContactRequest: async (contact_id: number, circle_type: CircleId = FRIENDS, key?: string) => {
    await contacts.write('add', { contact_id, circle_type }, { key });
  },

  acceptContactRequest: async (contact_id: number, key?: string) => {
    await contacts.write('accept', { contact_id }, { key });
  },

  rejectContactRequest: async (contact_id: number, key?: string) => {
    await contacts.write('reject', { contact_id }, { key });
  },

  removeContact: async (id: number) => {
    await contacts.remove('DELETE', { id });
  },

  blockUser: async (user_id: number) => {
    await reals.write('block_creator', { user_id });
  },

  /** A link that makes whoever opens it a contact. */
  createInvite: async () => inside(await contacts.read('invite_create')),

  inviteInfo: async (token: string) => inside(await contacts.read('invite_info', { t: token })),

  redeemInvite: async (token: string, circle_type: CircleId = FRIENDS) =>
    inside(
      await contacts.write('invite_redeem', {
        token,
        circle_type,
      }),
    ),

  createContactQr: () => contacts.write('qr_create'),

  redeemContactQr: (token: string, circle_type: CircleId) =>
    contacts.write('qr_redeem', {
      token,
      circle_type,
    }),
};
