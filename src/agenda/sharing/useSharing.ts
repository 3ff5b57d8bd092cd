import { useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import { ChatApi } from '../../messaging/ChatApi';
import type { ShareLinkRequest } from '../../server/contracts/calendar';
import type { ContactRecord } from '../../server/contracts/contacts';
import { useAction } from '../../ui/loading/useAction';
import { CalendarApi } from '../CalendarApi';
import { checked } from '../state/answers';
import { useLoader } from '../state/useLoader';
import { loadContacts } from './contacts';
import { chatText, isSameMeeting, type Meeting, toRequest } from './invitation';

export type ShareMode = 'link' | 'email' | 'contact';

const NOBODY: ContactRecord[] = [];

/** An invitation to book, as a link, by e-mail or in chats. */
export function useSharing() {
  const { t, language } = useI18n();
  const failed = t('screens.calendar.share.error');
  const [mode, setMode] = useState<ShareMode>('link');
  const [meeting, setMeeting] = useState<Meeting>({
    title: t('screens.calendar.share.defaultTitle'),
    duration: '30',
    type: 'video_call',
    description: '',
  });
  const [made, setMade] = useState<{ url: string; request: ShareLinkRequest } | null>(null);
  const [emails, setEmails] = useState(['']);
  const [chosen, setChosen] = useState<readonly number[]>([]);
  const [wantsContacts, setWantsContacts] = useState(false);
  const contacts = useLoader(wantsContacts ? 'contacts' : '', loadContacts, NOBODY);

  const request = toRequest(meeting);
  const link = made && isSameMeeting(made.request, request) ? made.url : null;

  const needLink = async () => {
    if (link) return link;
    if (!request.title) throw new Error(t('screens.calendar.share.validation'));
    const { share_url } = checked(await CalendarApi.generateShareLink(request), t, failed);
    if (!share_url) throw new Error(failed);
    setMade({ url: share_url, request });
    return share_url;
  };

  const sayFailed = (names: readonly string[]) => {
    if (names.length) throw new Error(`${failed}: ${names.join(', ')}`);
    Alert.alert(t('common.status.success'), t('screens.calendar.share.sent'));
  };

  const sendEmails = async () => {
    const typed = emails.map((email) => email.trim()).filter(Boolean);
    if (!typed.length) throw new Error(t('screens.calendar.share.validationEmail'));
    const title = request.title || t('screens.calendar.share.defaultTitle');
    const answer = await CalendarApi.shareByEmail({
      ...request,
      title,
      emails: typed,
      lang: language,
    });
    if (!answer.failed?.length) checked(answer, t, failed);
    // Only those that it didn't reach stay for another try.
    else setEmails(answer.failed);
    sayFailed(answer.failed ?? []);
  };

  const sendChats = async () => {
    if (!chosen.length) throw new Error(t('screens.calendar.share.validationContact'));
    const text = chatText(t, request, await needLink());
    const missed: number[] = [];
    for (const id of chosen) await ChatApi.sendMessage(id, text).catch(() => missed.push(id));
    setChosen(missed);
    const nameOf = (id: number) =>
      contacts.value.find((one) => one.id_utilisateur === id)?.pseudo_utilisateur ?? '';
    sayFailed(missed.map(nameOf));
  };

  const send = useAction({ link: needLink, email: sendEmails, contact: sendChats }[mode], failed);

  const [toggle] = useState(
    () => (id: number) =>
      setChosen((before) =>
        before.includes(id) ? before.filter((one) => one !== id) : [...before, id],
      ),
  );

  return {
    mode,
    setMode: (next: ShareMode) => {
      send.clearError();
      setMode(next);
      if (next === 'contact') setWantsContacts(true);
    },
    meeting,
    setMeeting: (next: Meeting) => {
      send.clearError();
      setMeeting(next);
    },
    emails,
    setEmails: (next: string[]) => {
      send.clearError();
      setEmails(next);
    },
    contacts,
    chosen,
    toggle,
    link,
    send,
  };
}
