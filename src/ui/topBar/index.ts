export { MenuNav } from './MenuNav';
export { ScreenWrapper } from './ScreenWrapper';
export { type UnreadSource, UnreadSourceContext } from './unreadCount';
