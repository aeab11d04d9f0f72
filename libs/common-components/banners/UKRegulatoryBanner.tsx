/*
 * Shows a risk warning with a link while its flag is on, either fixed or closable for each route.
 * All paths end in the same Notice, which puts its own text into a Notification. Only the closable
 * path goes through DismissableBanner, and so only that one reads the route and the stored list.
 */
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { isUKRegulatoryBannerVisibleSelector } from '@veltra/app-shared/flags/featureSelectors'
import { openSupportService } from '@veltra/support/openSupportService'
import { trackEvent } from '@veltra/app-shared/tracking'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { Notification, type NotificationProps } from '@veltra/design/notification'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { DismissableBanner } from './DismissableBanner'

const { purple } = Foundation.color
const RawText = getFoundationalComponent(Text)

/**
 * Both colour tables are indexed with what `useTheme` returns, so each needs an entry for every
 * theme.
 */
const TEXT_COLOR = { light: purple[800], dark: purple[50] }
const LINK_COLOR = { light: purple[500], dark: purple[400] }

/**
 * Counts a click only when the page has been reported as opened.
 */
const openDisclaimer = async () => {
  if (await openSupportService.openFullUrl(config.UK_REGULATORY_DISCLAIMER_URL)) {
    trackEvent('Regulatory banner / UK FinProm - Link clicked')
  }
}

/**
 * The link is nested in the text so that it runs on within the sentence and wraps with it. Font
 * scaling is turned off on both, so that they keep the same size.
 */
const Warning = () => {
  const { t } = useTranslation()
  const theme = useTheme()
  return (
    <RawText type="plex/14/medium" color={TEXT_COLOR[theme]} allowFontScaling={false}>
      {t('Shared.ukBanner.text')}{' '}
      <RawText
        type="plex/14/medium"
        color={LINK_COLOR[theme]}
        allowFontScaling={false}
        accessibilityRole="link"
        onPress={() => void openDisclaimer()}
      >
        {t('Shared.ukBanner.buttonText')}
      </RawText>
    </RawText>
  )
}

/**
 * The text comes after the spread props, so a caller can change the frame but not the warning
 * itself.
 */
const Notice = (props: NotificationProps) => (
  <Notification allowFontScaling={false} {...props} renderTextWithLink={() => <Warning />} />
)

export const UKRegulatoryBanner = ({
  dismissable = false,
  ...props
}: NotificationProps & { dismissable?: boolean }) => {
  // Checked before `dismissable`, so with the flag off nothing is read from storage.
  if (!useSelector(isUKRegulatoryBannerVisibleSelector)) return null
  // A caller's own `onDismiss` passes through on this path, while the closable one below replaces
  // it.
  if (!dismissable) return <Notice {...props} />
  return (
    <DismissableBanner>{({ onDismiss }) => <Notice {...props} onDismiss={onDismiss} />}</DismissableBanner>
  )
}
