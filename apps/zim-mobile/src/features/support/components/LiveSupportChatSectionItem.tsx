import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Support } from '@veltra/design/icons/Support'
import { LoadingSpinner } from '@veltra/design/loading'
import { recordView } from '@veltra/navigation/recordView'
import { zendeskOpeningSelector } from '@veltra/support/chat/selectors'
import { ZendeskBadgeCounter } from '@veltra/support/chat/ZendeskBadgeCounter'
import {
  isChatAvailableSelector,
  useOpenSupportPressHandler,
} from '@veltra/support/useOpenSupportPressHandler'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

/** Leads to the chat, or to the article about requests where there is none. */
export const LiveSupportChatSectionItem = () => {
  const { t } = useTranslation()
  const { handlePress } = useOpenSupportPressHandler()
  const inAppChat = useSelector(isChatAvailableSelector)
  const isOpening = useSelector(zendeskOpeningSelector)

  const open = () => {
    trackEvent('Contact Support Clicked', { inAppChat })
    recordView(inAppChat ? 'InAppSupportMessaging' : 'SubmitRequest')
    void handlePress()
  }
  return (
    <AccountSectionItem
      left={<CircleIcon icon={Support} />}
      right={inAppChat && (isOpening ? <LoadingSpinner /> : <ZendeskBadgeCounter />)}
      title={t(inAppChat ? 'Account.help.liveSupportChat' : 'Account.help.contactSupport')}
      onPress={open}
    />
  )
}
