import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import type { KycFieldModelOf } from '@veltra/onboarding/kyc/screen'
import { flowFieldTranslationKey } from '../model/translationKeys'
import { FieldTitle } from './FieldTitle'
import { RadioField } from './RadioField'
import { useFieldTexts } from './useFieldTexts'
import type { FieldPlace } from './useKycAnswer'

interface RadioGroupFieldProps extends FieldPlace {
  title: string
  radios: KycFieldModelOf<'radio-group'>['radios']
  context?: KycFlow['context']
}

/** Asks whether the user belongs to a group that only the flow can name. */
const COUNTRY_SECTION = 'assert_country_section_valid'

const useHeading = ({ title, fieldKey, context }: RadioGroupFieldProps) => {
  const { t } = useTranslation()
  const { heading } = useFieldTexts(fieldKey, title)
  if (fieldKey !== COUNTRY_SECTION) return heading
  const sectionLocal = context?.section_local
  const text = sectionLocal
    ? t(flowFieldTranslationKey(fieldKey), { sectionLocal })
    : t(flowFieldTranslationKey(fieldKey, 'MISSING_CONTEXT_LABEL'))
  return { ...heading, text }
}

/** One of several choices, which may open further questions. */
export const RadioGroupField = (props: RadioGroupFieldProps) => {
  const { title: _title, radios, context: _context, ...place } = props
  return (
    <Layout gap={5}>
      <FieldTitle {...useHeading(props)} />
      <Layout accessibilityRole="radiogroup">
        {radios.map((radio, index) => (
          <RadioField
            key={radio.key}
            {...place}
            title={radio.title}
            selected={radio.selected}
            index={index}
          />
        ))}
      </Layout>
    </Layout>
  )
}
