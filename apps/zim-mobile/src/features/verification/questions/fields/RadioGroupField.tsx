import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import type { KycFieldModelOf } from '@veltra/onboarding/kyc/screen'
import { flowFieldTranslationKey } from '../model/translationKeys'
import { FieldTitle } from './FieldTitle'
import { RadioField } from './RadioField'
import type { FieldPlace } from './useKycAnswer'

interface RadioGroupFieldProps extends FieldPlace {
  title: string
  radios: KycFieldModelOf<'radio-group'>['radios']
  context?: KycFlow['context']
}

/** Asks whether the user belongs to a group that only the flow can name. */
const COUNTRY_SECTION = 'assert_country_section_valid'

const useTitle = ({ title, fieldKey, context }: RadioGroupFieldProps) => {
  const { t } = useTranslation()
  if (fieldKey !== COUNTRY_SECTION) return t(flowFieldTranslationKey(title))
  const sectionLocal = context?.section_local
  return sectionLocal
    ? t(flowFieldTranslationKey(fieldKey), { sectionLocal })
    : t(flowFieldTranslationKey(fieldKey, 'MISSING_CONTEXT_LABEL'))
}

/** One of several choices, which may open further questions. */
export const RadioGroupField = (props: RadioGroupFieldProps) => {
  const { title, radios, context: _context, ...place } = props
  return (
    <Layout gap={5}>
      <FieldTitle text={useTitle(props)} subtitleKey={flowFieldTranslationKey(title, 'SUBTITLE')} />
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
