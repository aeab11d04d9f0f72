/*
 * Shows a notice to a user whom the British rules keep from trading. The trading state picks a
 * component from BANNERS, and that component hands the name of its texts and its buttons to one
 * shared layout. States without a component render nothing.
 */
import type { ComponentType } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { Layout } from '@veltra/design/layout'
import { Notification, type NotificationProps } from '@veltra/design/notification'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { ukFinPromFlowSelector } from '../state/kycFlowSelectors'
import { useStartKycFlowNavigation } from '../useStartKycFlowNavigation'
import { verificationStatusSelector } from '../verification'
import { kycTradingStateSelector, type KycTradingState } from './tradingState'
import { useKycCoolOff } from './useKycCoolOff'

interface KycBannerBaseProps extends Pick<NotificationProps, 'buttonPropsList'> {
  /** Of the texts. */
  name: string
  remainingTime?: string
  /**
   * i18next appends it to the key: COOL_OFF_SUBTITLE becomes COOL_OFF_SUBTITLE_UNVERIFIED, and the
   * plain key serves when it is undefined.
   */
  context?: 'UNVERIFIED'
}

const KycBannerBase = ({ name, remainingTime, context, buttonPropsList }: KycBannerBaseProps) => {
  const { t } = useTranslation()
  const texts = `ONBOARDING.KYC_FLOW.UKFINPROM_BANNER.${name}`
  return (
    <Layout spacingTop={3} spacingHorizontal={3}>
      <Notification
        tone="neutral"
        title={t(`${texts}_TITLE`, { remainingTime })}
        text={t(`${texts}_SUBTITLE`, { context })}
        buttonPropsList={buttonPropsList}
      />
    </Layout>
  )
}

/**
 * Calls a hook, so it has to run on each render of a banner, not inside a condition or a press
 * handler.
 */
const useStudyHelpButton = () => ({
  text: useTranslation().t('ONBOARDING.KYC_FLOW.UKFINPROM_BANNER.GET_STUDY_HELP'),
  // The press handler returns nothing, so a failure to open the browser goes to recordError
  // instead of being an unhandled rejection.
  onPress: () => void openInAppBrowser('ukInvestorEducation').catch(recordError),
})

const UKFinPromLockedBanner = () => <KycBannerBase name="LOCKED" buttonPropsList={[useStudyHelpButton()]} />

/** The banner takes the place of the card that otherwise leads on with the verification. */
const UKFinPromCoolOffBanner = () => {
  const isUnverified = useSelector(verificationStatusSelector) === 'actionRequired'
  const context = isUnverified ? 'UNVERIFIED' : undefined
  return <KycBannerBase name="COOL_OFF" remainingTime={useKycCoolOff()} context={context} />
}

const UKFinPromActiveBanner = () => {
  const { t } = useTranslation()
  const { navigateToKycFlow } = useStartKycFlowNavigation({ kycFlow: useSelector(ukFinPromFlowSelector) })
  const start = {
    text: t('ONBOARDING.KYC_FLOW.UKFINPROM_BANNER.START'),
    emphasis: 'high',
    onPress: navigateToKycFlow,
  } as const
  return <KycBannerBase name="ACTIVE" buttonPropsList={[start, useStudyHelpButton()]} />
}

/**
 * Holds components rather than elements, so the hooks of a banner, such as the countdown, run only
 * while it is shown. The Record type demands an entry for each new state.
 */
const BANNERS: Record<KycTradingState, ComponentType | null> = {
  active: null,
  locked: UKFinPromLockedBanner,
  coolOff: UKFinPromCoolOffBanner,
  missingFlow: UKFinPromActiveBanner,
  unknown: null,
}

/** Leads to the questions that British rules demand, or tells how long there is to wait. */
export const UKFinPromKycBanner = () => {
  // The selector reads the clock, but useSelector asks it again only after the store's state has
  // changed; time alone swaps no banner.
  const Banner = BANNERS[useSelector(kycTradingStateSelector)]
  return Banner && <Banner />
}
