import { useTranslation } from 'react-i18next'
import { openSupportService } from '@veltra/support/openSupportService'
import { getPageUrl } from '@veltra/support/sitePages'
import { Notification } from '@veltra/design/notification'
import { FoundationText } from '@veltra/design/text'

const openArticle = () => void openSupportService.openFullUrl(getPageUrl('futuresMargin'))

/** Says which money a position can lose. */
export const MarginNotification = ({ isIsolated }: { isIsolated: boolean }) => {
  const { t } = useTranslation()
  const say = (text: string) => t(`EditFuturesTrade.notification.${text}`)
  return (
    <Notification
      tone="primary"
      renderTextWithLink={type => (
        <>
          {say(isIsolated ? 'isolatedMargin' : 'crossMargin')}{' '}
          <FoundationText type={type} accessibilityRole="link" onPress={openArticle}>
            {say('learnMore')}
          </FoundationText>
        </>
      )}
    />
  )
}
