import { SelectorGroup } from '@veltra/common-components/selector'
import { Layout } from '@veltra/design/layout'
import type { Constant } from '@veltra/onboarding/kyc/fields'
import type { KycOptionModel } from '@veltra/onboarding/kyc/screen'
import { FieldTitle } from './FieldTitle'
import { OptionRow } from './OptionRow'
import { useFieldTexts } from './useFieldTexts'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

interface SelectionFieldProps extends FieldPlace {
  anyOf: readonly KycOptionModel[]
  selectedIndex?: number
  /** Hears of each choice once it is stored. */
  onSelect?: () => void
}

/** One of several options. */
export const SelectionField = ({ anyOf, selectedIndex, onSelect, ...place }: SelectionFieldProps) => {
  const { heading } = useFieldTexts(place.fieldKey)
  const store = useKycAnswer(place)
  const choose = (index: number, constant: Constant | undefined) => {
    store({ type: 'selection', selectionIndex: index, const: constant })
    onSelect?.()
  }
  return (
    <Layout gap={5}>
      <FieldTitle {...heading} />
      <SelectorGroup>
        {anyOf.map((option, index) => (
          <OptionRow
            key={option.title}
            {...place}
            option={option}
            selected={index === selectedIndex}
            onSelect={constant => choose(index, constant)}
            onTextChange={text => choose(index, text)}
          />
        ))}
      </SelectorGroup>
    </Layout>
  )
}
