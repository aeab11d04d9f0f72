import { useTranslation } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { Notification, type NotificationProps } from '@veltra/design/notification'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'

const TEXTS = 'ONBOARDING.KYC_FLOW.INVESTOR_QUESTIONNAIRE_NOTE'

interface InvestorNoticeProps extends NotificationProps {
  /** Keys of texts. */
  title: string
  text: string
}

const InvestorNotice = ({ title, text, ...props }: InvestorNoticeProps) => {
  const { t } = useTranslation()
  const learn = {
    text: t(`${TEXTS}.UKFINPROM_BUTTON`),
    onPress: () => void openInAppBrowser('ukInvestorEducation').catch(recordError),
  }
  return <Notification {...props} title={t(title)} text={t(text)} buttonPropsList={[learn]} />
}

/** Leads to what there is to know about the risks. */
export const GuideToRisks = (props: Omit<NotificationProps, 'title' | 'text'>) => (
  <InvestorNotice
    {...props}
    tone="neutral"
    title={`${TEXTS}.UKFINPROM_TITLE`}
    text={`${TEXTS}.UKFINPROM_TEXT`}
  />
)

/** Stands below the last try at a test. */
export const DoubleCheckNotification = () => (
  <InvestorNotice
    tone="negative"
    title={`${TEXTS}.PLEASE_DOUBLE_CHECK`}
    text={`${TEXTS}.THERE_IS_24_HOURS_DELAY`}
  />
)
