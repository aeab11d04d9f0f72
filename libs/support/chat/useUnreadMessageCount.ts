import { useSyncExternalStore } from 'react'
import { unreadMessages } from './unreadMessages'

/** How many answers of support the user has yet to read. */
export const useUnreadMessageCount = () => useSyncExternalStore(unreadMessages.subscribe, unreadMessages.get)
