import { useState } from 'react';
import { getPerson } from '../../profile/ProfileApi';
import { ApiError } from '../../server/client';
import { usePoller } from '../../ui/loading/usePoller';
import type { TalkRoutes } from '../../ui/navigation/routes';
import type { Contact } from './frameMessage';

const TRY_AGAIN_MS = 5000;

/** Who the conversation is with. Where only the id is known, the back end says whose it is. */
export function useContact(params: TalkRoutes['Conversation']): Contact {
  const id = Number(params.contactId);
  const [contact, setContact] = useState<Contact | null>(
    params.contactName ? { id, name: params.contactName, photo: params.contactPhoto ?? '' } : null,
  );
  usePoller(
    async (isCurrent) => {
      const person = await getPerson(id).catch((error: unknown) => {
        if (error instanceof ApiError && error.cause) throw error;
        // There is nobody of that id; the history says so.
        return { pseudo: '', profile_photo_url: '' };
      });
      if (isCurrent())
        setContact({ id, name: person.pseudo ?? '', photo: person.profile_photo_url });
    },
    TRY_AGAIN_MS,
    contact === null,
  );
  return contact ?? { id, name: '', photo: '' };
}
