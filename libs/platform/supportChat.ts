import { NativeEventEmitter, NativeModules } from 'react-native'
import { localChat } from './localChat'
import type { SupportChat } from './supportChatKit'

const kit = NativeModules.ZendeskMessagingModule

/** The chat with the support desk. Builds without its native module have the stand-in. */
export const supportChat: SupportChat = kit
  ? {
      isThere: true,
      kit,
      onUnreadMessageCountChanged: listener => {
        const subscription = new NativeEventEmitter(kit).addListener('UnreadMessageCountChanged', listener)
        return () => subscription.remove()
      },
    }
  : localChat
