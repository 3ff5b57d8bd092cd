import { scriptClient } from '../server/client';

/** Everything about posts; each operation rejects with what the server says. */
export const RealsApi = scriptClient('/reals/ApiReals.php');
