import { omit } from 'es-toolkit/object'
import { SelectorGroup } from '@veltra/common-components/selector'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { KycAnswerOf } from '@veltra/onboarding/kyc/answers'
import type { KycOptionModel } from '@veltra/onboarding/kyc/screen'
import { OptionRow } from './OptionRow'
import { useFieldTexts } from './useFieldTexts'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

interface MultipleSelectionFieldProps extends FieldPlace {
  anyOf: readonly KycOptionModel[]
  answers?: KycAnswerOf<'multiple-selection'>['answers']
}

/** Any number of options. */
export const MultipleSelectionField = ({ anyOf, answers = {}, ...place }: MultipleSelectionFieldProps) => {
  const { heading } = useFieldTexts(place.fieldKey)
  const store = useKycAnswer(place)
  const change = (changed: typeof answers) => store({ type: 'multiple-selection', answers: changed })

  return (
    <Layout gap={5}>
      <Text type="heading3">{heading.text}</Text>
      <SelectorGroup>
        {anyOf.map((option, index) => (
          <OptionRow
            key={option.title}
            {...place}
            hasBox
            option={option}
            selected={index in answers}
            onSelect={(constant = '') =>
              change(index in answers ? omit(answers, [index]) : { ...answers, [index]: constant })
            }
            onTextChange={text => change({ ...answers, [index]: text })}
          />
        ))}
      </SelectorGroup>
    </Layout>
  )
}
