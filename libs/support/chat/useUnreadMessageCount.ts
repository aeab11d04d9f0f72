import { toCome } from '@veltra/framework/toCome'

/** How many answers of support the user has yet to read. */
export const useUnreadMessageCount: () => number = toCome('Unread answers of support', () => 0)
