import { useTranslation } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { Layout } from '@veltra/design/layout'
import type { KycFieldModelOf, KycScreen } from '@veltra/onboarding/kyc/screen'
import { OnboardingTermsText } from '@veltra/onboarding/signUp/OnboardingTermsText'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import type { SitePage } from '@veltra/support/sitePages'
import { CheckboxField } from '../../questions/fields/CheckboxField'
import { flowFieldTranslationKey } from '../../questions/model/translationKeys'
import { useReportOnce } from '../hooks/useReportOnce'

interface Terms {
  /** Of a text with numbered tags around its links. */
  key: string
  pages: readonly SitePage[]
}

const TERMS: Record<string, Terms | undefined> = {
  platform_risk_statement: {
    key: 'ONBOARDING.KYC_FLOW.PRS_AGREE_TEXT',
    pages: ['canadaOnboardingPRS'],
  },
  terms_of_service: {
    key: 'ONBOARDING.KYC_FLOW.TOS_AGREE_TEXT',
    pages: ['canadaOnboardingToS', 'privacy', 'canadaOnboardingDisclaimers'],
  },
}

const AgreementBox = ({ flowName, field }: { flowName: string; field: KycFieldModelOf<'checkbox'> }) => {
  const { t, i18n } = useTranslation()
  const terms = TERMS[field.key]
  const titleKey = flowFieldTranslationKey(field.title)
  const title = i18n.exists(titleKey) ? t(titleKey) : field.title
  return (
    <CheckboxField
      flowName={flowName}
      fieldKey={field.key}
      checked={field.checked}
      checkedValue={field.const}
      accessibilityLabel={terms && t(terms.key).replace(/<\/?\d+>/g, '')}
      testID="Checkbox"
    >
      {terms ? (
        <OnboardingTermsText
          translationKey={terms.key}
          linkHandlers={terms.pages.map(page => () => void openInAppBrowser(page).catch(recordError))}
        />
      ) : (
        title
      )}
    </CheckboxField>
  )
}

/** Terms to which the user agrees one by one. */
export const OnboardingCheckboxLegalView = ({ kycScreen }: { kycScreen: KycScreen }) => {
  const { flowName, fields } = kycScreen
  const unknown = fields.find(({ type }) => type !== 'checkbox')
  useReportOnce(unknown && `Unsupported KYC Flow field type: ${unknown.type}`, { field: unknown?.key })
  return (
    <Layout gap={6} spacingTop={6}>
      {fields.map(
        field =>
          field.type === 'checkbox' && <AgreementBox key={field.key} flowName={flowName} field={field} />,
      )}
    </Layout>
  )
}
