import type {
  CircleId,
  CircleType,
  ContactQrToken,
  ContactRecord,
  ContactRequest,
  FoundUser,
  InviteInfo,
  UnreadCounts,
} from '../contactRecords';
import { scriptClient } from './client';

/** Older servers write the mark of the assistant as a number or as text. */
type SentContact = Omit<ContactRecord, 'is_orvin'> & { is_orvin?: unknown };

/** Some operations put their answer into `data`, some don't. */
type MaybeInside<Answer> = { data?: Answer } & Answer;

const contacts = scriptClient('/contacts/ApiContacts.php');
const reals = scriptClient('/reals/ApiReals.php');

const inside = <Answer>(reply: MaybeInside<Answer>): Answer => reply.data ?? reply;

/** Friends, unless a person chooses another circle. */
const FRIENDS: CircleId = 1;

export const ContactsApi = {
  /** The person's assistant first, then everybody as the server orders them. */
  getContacts: async (circle?: CircleId | 0 | null): Promise<ContactRecord[]> => {
    const reply = await contacts.read<{ contacts?: SentContact[] }>('list', {
      type: circle || undefined,
    });
    const list = (reply.contacts ?? []).map((contact) => ({
      ...contact,
      is_orvin: [1, '1', true].includes(contact.is_orvin as number),
    }));
    return [...list.filter((one) => one.is_orvin), ...list.filter((one) => !one.is_orvin)];
  },

  /** Requests that wait for the person's answer. */
  getPendingRequests: async () =>
    (await contacts.read<{ pending?: ContactRequest[] }>('pending')).pending ?? [],

  /** Requests that wait for somebody else's answer. */
  getSentRequests: async () =>
    (await contacts.read<{ sent?: ContactRequest[] }>('sent')).sent ?? [],

  getUnreadCounts: async (): Promise<UnreadCounts> => {
    const { unread_by_contact = {}, total_unread = 0 } =
      await contacts.read<Partial<UnreadCounts>>('unread');
    return { unread_by_contact, total_unread };
  },

  getCircleTypes: async () => (await contacts.read<{ types?: CircleType[] }>('types')).types ?? [],

  searchContacts: async (text: string) =>
    (await contacts.read<{ users?: FoundUser[] }>('search', { q: text })).users ?? [],

  /** The text of a refusal tells an open request from an existing contact. */
  sendContactRequest: async (contact_id: number, circle_type: CircleId = FRIENDS) => {
    await contacts.write('add', { contact_id, circle_type });
  },

  acceptContactRequest: async (contact_id: number) => {
    await contacts.write('accept', { contact_id });
  },

  rejectContactRequest: async (contact_id: number) => {
    await contacts.write('reject', { contact_id });
  },

  removeContact: async (id: number) => {
    await contacts.remove({ id });
  },

  blockUser: async (user_id: number) => {
    await reals.write('block_creator', { user_id });
  },

  /** A link that makes whoever opens it a contact. */
  createInvite: async () =>
    inside(await contacts.read<MaybeInside<{ url: string }>>('invite_create')),

  inviteInfo: async (token: string) =>
    inside(await contacts.read<MaybeInside<InviteInfo>>('invite_info', { t: token })),

  redeemInvite: async (token: string, circle_type: CircleId = FRIENDS) =>
    inside(
      await contacts.write<MaybeInside<{ pseudo: string }>>('invite_redeem', {
        token,
        circle_type,
      }),
    ),

  createContactQr: () => contacts.write<ContactQrToken>('qr_create'),

  redeemContactQr: (token: string, circle_type: CircleId) =>
    contacts.write<{ contact_id: number; already_contact: boolean }>('qr_redeem', {
      token,
      circle_type,
    }),
};
