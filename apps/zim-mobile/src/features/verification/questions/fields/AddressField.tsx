import { useLayoutEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Group } from '@veltra/design/group'
import type { InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { KycAnswerOf } from '@veltra/onboarding/kyc/answers'
import type { KycField } from '@veltra/onboarding/kyc/fields'
import { flowFieldTranslationKey } from '../model/translationKeys'
import { AddressLineInput } from './AddressLineInput'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

interface AddressFieldProps extends FieldPlace {
  title: string
  components: readonly KycField[]
  answers?: KycAnswerOf<'address'>['answers']
}

const ALLOWED = [AddressLineInput]

export const AddressField = ({ title, components, answers = {}, ...place }: AddressFieldProps) => {
  const { t } = useTranslation()
  const store = useKycAnswer(place)
  const lines = components.filter(component => component.type === 'text-input')
  const texts: Readonly<Record<string, string | undefined>> = answers
  const inputs = useRef<(InputRef | null)[]>([])
  const last = lines.length - 1

  // Phones may fill in several lines at once, before any of them is drawn.
  const newest = useRef(answers)
  useLayoutEffect(() => {
    newest.current = answers
  }, [answers])
  const change = (key: string, text: string) => {
    newest.current = { ...newest.current, [key]: text }
    store({ type: 'address', answers: newest.current })
  }

  return (
    <Layout gap={5}>
      <Layout gap={3}>
        <Text type="heading3">{title}</Text>
        <Text type="body1" tone="neutral">
          {t(flowFieldTranslationKey(place.fieldKey, 'SUBHEADING'))}
        </Text>
      </Layout>
      <Group allowed={ALLOWED}>
        {lines.map((line, index) => (
          <AddressLineInput
            key={line.key}
            ref={input => void (inputs.current[index] = input)}
            line={line}
            value={texts[line.key] ?? ''}
            returnKeyType={index === last ? 'done' : 'next'}
            submitBehavior={index === last ? undefined : 'submit'}
            onSubmitEditing={() => inputs.current[index + 1]?.focus()}
            onChange={text => change(line.key, text)}
          />
        ))}
      </Group>
    </Layout>
  )
}
