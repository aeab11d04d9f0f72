import { openInbox } from 'react-native-email-link'

/** Opens the inbox of the user's mail app. Missing where the platform has no such way. */
export const openMailApp: (() => Promise<unknown>) | undefined = () => openInbox()
