import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import type { InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { OnboardingSSNHeader } from '@veltra/onboarding/inputs/OnboardingSSNHeader'
import { SSNInput } from '@veltra/onboarding/inputs/SSNInput'
import { learnAboutSSN } from '@veltra/onboarding/signUp/learnAboutSSN'
import { nameSelector } from '@veltra/onboarding/state/answerSelectors'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

interface KycSSNTextInputProps extends FieldPlace {
  /** The number as it is sent: "123-45-6789". */
  label?: string
}

export const KycSSNTextInput = ({ label = '', ...place }: KycSSNTextInputProps) => {
  const { t } = useTranslation()
  const store = useKycAnswer(place)
  const { firstName, lastName } = useSelector(nameSelector)
  const input = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(input)

  const change = (text: string) => {
    const ssn = text.replace(/ [•-] /g, '-')
    store({ type: 'ssn', const: ssn, label: ssn })
  }
  return (
    <Layout gap={5}>
      <OnboardingSSNHeader onLearnMorePress={learnAboutSSN} />
      <SSNInput
        ref={input}
        label={t('ONBOARDING.SSN.SSN')}
        value={label.replaceAll('-', ' - ')}
        onChangeText={change}
      />
      <Text type="body2" tone="neutral">
        {[firstName, lastName].filter(Boolean).join(' ')}
      </Text>
    </Layout>
  )
}
