import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { Group } from '@veltra/design/group'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { KycAnswerOf } from '@veltra/onboarding/kyc/answers'
import type { KycField } from '@veltra/onboarding/kyc/fields'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { flowFieldTranslationKey } from '../model/translationKeys'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

interface AddressFieldProps extends FieldPlace {
  title: string
  components: readonly KycField[]
  answers?: KycAnswerOf<'address'>['answers']
}

const AUTO_FILL: Record<string, Partial<TextInputProps>> = {
  address1: { autoComplete: 'address-line1', textContentType: 'streetAddressLine1' },
  city: { textContentType: 'addressCity' },
  postal_code: {
    autoComplete: 'postal-code',
    textContentType: 'postalCode',
    autoCorrect: false,
    spellCheck: false,
  },
}

const POST_CODE = 'postcode'

export const AddressField = ({ title, components, answers = {}, ...place }: AddressFieldProps) => {
  const { t } = useTranslation()
  const store = useKycAnswer(place)
  const postCodeKey = useSelector(accountProfileCountrySelector) === 'US' ? 'ZIP' : 'POST_CODE'
  const lines = components.filter(({ type }) => type === 'text-input')
  const texts: Readonly<Record<string, string | undefined>> = answers

  return (
    <Layout gap={5}>
      <Layout gap={3}>
        <Text type="heading3">{title}</Text>
        <Text type="body1" tone="neutral">
          {t(flowFieldTranslationKey(place.fieldKey, 'SUBHEADING'))}
        </Text>
      </Layout>
      <Group>
        {lines.map((line, index) => (
          <TextInput
            key={line.key}
            label={t(
              line.title === POST_CODE
                ? `ONBOARDING.ADDRESS.${postCodeKey}`
                : flowFieldTranslationKey(line.title),
            )}
            helperText={line.key === 'address1' ? t(flowFieldTranslationKey(line.key, 'HELPER')) : undefined}
            value={texts[line.key] ?? ''}
            maxLength={'maxLength' in line ? line.maxLength : undefined}
            returnKeyType={index === lines.length - 1 ? 'done' : 'next'}
            onChange={text => store({ type: 'address', answers: { ...answers, [line.key]: text } })}
            {...AUTO_FILL[line.key]}
          />
        ))}
      </Group>
    </Layout>
  )
}
