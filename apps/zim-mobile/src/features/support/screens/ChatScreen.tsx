import { use, useEffect, useRef, useSyncExternalStore } from 'react'
import { useTranslation } from 'react-i18next'
import type { ScrollView } from 'react-native'
import { recordError } from '@veltra/app-shared/recordError'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { localChat, type Conversation } from '@veltra/platform/localChat'
import { ChatBubble } from '../components/ChatBubble'
import { MessageField } from '../components/MessageField'

/** The newest message stays in sight, also above the keyboard. */
const Messages = ({ messages, nextIn }: Conversation) => {
  const { t } = useTranslation()
  const { bottomInset, keyboardHeight } = use(Screen.ScreenContext) ?? {}
  const isWriting = nextIn !== undefined
  const scroller = useRef<ScrollView>(null)

  useEffect(() => {
    scroller.current?.scrollToEnd()
  }, [messages.length, isWriting, bottomInset, keyboardHeight])

  return (
    <Screen.ScrollView ref={scroller}>
      <Layout gap={3} spacingHorizontal={5} spacingVertical={5} accessibilityLiveRegion="polite">
        {messages.map(({ id, text, isOwn }) => (
          <ChatBubble key={id} text={text} isOwn={isOwn} />
        ))}
        {isWriting && (
          <Text type="body2" tone="neutral">
            {t('Support.chat.writing')}
          </Text>
        )}
      </Layout>
    </Screen.ScrollView>
  )
}

/** The chat where the support desk's own can't run, such as in browsers. */
export const ChatScreen = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const conversation = useSyncExternalStore(localChat.subscribe, localChat.getConversation)
  const { unread } = conversation

  useEffect(() => {
    if (unread > 0) localChat.markRead().catch(recordError)
  }, [unread])

  return (
    <KeyboardAwareScreen
      scrollable
      header={
        <Screen.NavBar
          title={t('Support.chat.title')}
          subtitle={t('Support.chat.standIn')}
          onClose={goBack}
        />
      }
      footer={
        <MessageField draft={localChat.getDraft()} keepDraft={localChat.keepDraft} send={localChat.send} />
      }
    >
      <Messages {...conversation} />
    </KeyboardAwareScreen>
  )
}
