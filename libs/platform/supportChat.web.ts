import { localChat } from './localChat'
import type { SupportChat } from './supportChatKit'

/** The support desk has no module for browsers. */
export const supportChat: SupportChat = localChat
