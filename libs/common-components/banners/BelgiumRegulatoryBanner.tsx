/*
 * Shows one regulatory text in one of two places, chosen by a flag in the synchronous storage. A
 * screen can hold two copies, one for each `bannerLocation`, and the flag lets just one of them
 * draw. Going to the background sets the flag, and each mounted copy hears of that by itself, so
 * they swap places without knowing of each other.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { isBelgiumRegulatoryBannerVisibleSelector } from '@veltra/app-shared/flags/featureSelectors'
import { openSupportService } from '@veltra/support/openSupportService'
import { trackEvent } from '@veltra/app-shared/tracking'
import { Notification } from '@veltra/design/notification'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text, type TextProps } from '@veltra/design/text'
import { syncStorageService } from '@veltra/framework/storage'
import { appState$ } from '@veltra/platform/appState'
import { SHOULD_BE_BANNER_RENDER_AT_BOTTOM } from '../hooks/useIsBelgiumBannerTopVisible'

/**
 * The tap is tracked only after the page has been reported as opened, so a failed attempt isn't
 * counted.
 */
const openDisclaimer = async () => {
  if (await openSupportService.openFullUrl(config.BE_REGULATORY_DISCLAIMER_URL))
    trackEvent('Belgium regulatory banner: tap')
}

const TextContent = (props: SpacingProps & Pick<TextProps, 'textAlign'>) => {
  const { t } = useTranslation()
  return (
    <Text type="caption1" tone="neutral" {...props}>
      {t('Shared.belgiumBanner.text')}{' '}
      <Text type="label3" tone="brand" accessibilityRole="link" onPress={() => void openDisclaimer()}>
        {t('Shared.belgiumBanner.buttonText')}
      </Text>
    </Text>
  )
}

export type BelgiumRegulatoryBannerProps = SpacingProps & { bannerLocation?: 'top' | 'bottom' }

const BannerContent = ({ bannerLocation = 'top', ...props }: BelgiumRegulatoryBannerProps) => {
  // Read once, on mount, and synchronously, so that the first drawing is already in the right
  // place. A flag that was never stored counts as false.
  const [isAtBottom, setIsAtBottom] = useState(
    () => syncStorageService.getBoolean(SHOULD_BE_BANNER_RENDER_AT_BOTTOM) === true,
  )

  // Storing the flag serves later mounts, and setting the state moves the copy that is on screen
  // now. Without the second, a mounted banner would stay where it is.
  useEffect(() => {
    const subscription = appState$.subscribe(appState => {
      if (appState !== 'background') return
      syncStorageService.set(SHOULD_BE_BANNER_RENDER_AT_BOTTOM, true)
      setIsAtBottom(true)
    })
    return () => subscription.unsubscribe()
  }, [])

  // Draws only where flag and place agree: with the flag unset, the bottom copy compares false
  // with true and returns null. It still stays subscribed, so it can appear later.
  if (isAtBottom !== (bannerLocation === 'bottom')) return null
  if (isAtBottom) return <TextContent spacingHorizontal={7} textAlign="center" {...props} />
  return (
    <Notification
      tone="neutral"
      spacingHorizontal={3}
      {...props}
      renderTextWithLink={() => <TextContent />}
    />
  )
}

/** Stands at the top until the user has seen it and left the app, and from then on below the lists. */
export const BelgiumRegulatoryBanner = (props: BelgiumRegulatoryBannerProps) =>
  useSelector(isBelgiumRegulatoryBannerVisibleSelector) && <BannerContent {...props} />
