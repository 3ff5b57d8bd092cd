import { useEffect, useState } from 'react';
import type { FoundUser } from '../../server/contracts/contacts';
import { failureText } from '../../ui/loading/failureText';
import { ContactsApi } from '../ContactsApi';

const WAIT_MS = 500;
export const SHORTEST_QUERY = 2;

type Search = {
  users: readonly FoundUser[];
  isSearching: boolean;
  /** Why the last search found nobody, when it failed. */
  failure?: string;
};

const NOTHING: Search = { users: [], isSearching: false };

/** Finds users while one types, after a pause. Answers for an older text are dropped. */
export function useUserSearch(query: string): Search {
  const [search, setSearch] = useState(NOTHING);
  useEffect(() => {
    if (query.length < SHORTEST_QUERY) return setSearch(NOTHING);
    setSearch(({ users }) => ({ users, isSearching: true }));
    let isCurrent = true;
    const timer = setTimeout(async () => {
      try {
        const users = await ContactsApi.searchContacts(query);
        if (isCurrent) setSearch({ users, isSearching: false });
      } catch (error) {
        console.error('Search failed:', error);
        if (isCurrent) setSearch({ ...NOTHING, failure: failureText(error, '') });
      }
    }, WAIT_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [query]);
  return search;
}
