import { useEffect, useState } from 'react';
import { GroupsApi } from '../../../messaging/GroupsApi';
import type { GroupMember, GroupRecord } from '../../../server/contracts/groups';

/** What the back end says of a group and who is in it. Neither holds up the messages. */
export function useGroup(groupId: number) {
  const [group, setGroup] = useState<GroupRecord>();
  const [members, setMembers] = useState<readonly GroupMember[]>([]);
  useEffect(() => {
    GroupsApi.getGroups().then(
      (groups) => setGroup(groups.find(({ id }) => id === groupId)),
      (error: unknown) => console.error('Error loading group theme:', error),
    );
    GroupsApi.getGroupMembers(groupId).then(setMembers, (error: unknown) =>
      console.error('Error loading members:', error),
    );
  }, [groupId]);
  return { group, members };
}
