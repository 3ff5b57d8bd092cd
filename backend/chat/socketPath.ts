export const SOCKET_PATH = '/chat/socket';
