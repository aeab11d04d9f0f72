import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import type { KycFieldModel } from '@veltra/onboarding/kyc/screen'
import { flowFieldTranslationKey } from '../model/translationKeys'
import { AddressField } from './AddressField'
import { ButtonField } from './ButtonField'
import { CheckboxField } from './CheckboxField'
import { ImageField } from './ImageField'
import { KycSSNTextInput } from './KycSSNTextInput'
import { MultipleSelectionField } from './MultipleSelectionField'
import { NumberInputField } from './NumberInputField'
import { RadioGroupField } from './RadioGroupField'
import { SelectionField } from './SelectionField'
import { TextInputField } from './TextInputField'
import { TitledBlockField } from './TitledBlockField'

export interface FlowFieldProps {
  field: KycFieldModel
  flowName: string
  /** Hears of each choice: on a page without a next button it leads on. */
  onNext?: () => void
  /** What the flow knows of the user. */
  context?: KycFlow['context']
}

/** A question of a questionnaire, or something that it shows. Each answer is stored at once. */
export const FlowField = ({ field, flowName, onNext, context }: FlowFieldProps) => {
  const { t } = useTranslation()
  const place = { flowName, fieldKey: field.key, parentKeys: field.parentKeys }
  const titleKey = flowFieldTranslationKey(field.key)
  const inner = (components: readonly KycFieldModel[]) =>
    components.map(component => (
      <FlowField key={component.key} field={component} flowName={flowName} onNext={onNext} />
    ))

  switch (field.type) {
    case 'selection':
      return (
        <SelectionField
          {...place}
          anyOf={field.anyOf}
          selectedIndex={field.selectionIndex}
          onSelect={onNext}
        />
      )
    case 'multiple-selection':
      return <MultipleSelectionField {...place} anyOf={field.anyOf} answers={field.answers} />
    case 'checkbox':
      return (
        <CheckboxField {...place} checked={field.checked} checkedValue={field.const}>
          {t(titleKey)}
        </CheckboxField>
      )
    case 'ssn':
      return <KycSSNTextInput {...place} label={field.label} />
    case 'text-input': {
      const { key: _key, ...input } = field
      return <TextInputField {...input} {...place} />
    }
    case 'number-input': {
      const { key: _key, ...input } = field
      return <NumberInputField {...input} {...place} />
    }
    case 'radio-group':
      return <RadioGroupField {...place} title={field.title} radios={field.radios} context={context} />
    case 'button':
      return <ButtonField title={titleKey} link={field.link} type={field.style} />
    case 'image':
      return <ImageField url={field.url} />
    case 'titled-text':
      return (
        <TitledBlockField title={t(titleKey)} index={field.index}>
          {inner(field.components)}
        </TitledBlockField>
      )
    case 'multiple-component':
      return <Layout gap={7}>{inner(field.components)}</Layout>
    case 'address':
      return (
        <AddressField {...place} title={t(titleKey)} components={field.components} answers={field.answers} />
      )
    case 'hidden':
      return null
  }
}
