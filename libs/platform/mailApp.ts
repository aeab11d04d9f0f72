import { openInbox } from 'react-native-email-link'

/**
 * Opens the inbox of the user's mail app; who has several chooses, or cancels. Missing where the platform has no such way.
 */
export const openMailApp: ((cancel: string) => Promise<unknown>) | undefined = cancel =>
  // Its other texts are English, and the names of the apps say enough.
  openInbox({ cancelLabel: cancel, removeText: true })
