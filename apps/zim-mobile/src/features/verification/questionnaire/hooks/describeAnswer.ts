import type { i18n } from 'i18next'
import type { KycFieldModel, KycOptionModel } from '@veltra/onboarding/kyc/screen'
import { flowOptionTranslationKey, flowRadioTranslationKeys } from '../../questions/model/translationKeys'

type Texts = Pick<i18n, 't'> & {
  /** As the user's language does. */
  writeNumber: (value: string) => string
}

/** What was typed says more than the option that asked for it. */
const describeOption = ({ title, label }: KycOptionModel, { t }: Texts) =>
  label || t(flowOptionTranslationKey(title))

const ADDRESS_LINES = ['address1', 'address2', 'postal_code', 'city'] as const

/** Who stands beside the user needn't read all of the number. */
const hideDigits = (ssn: string) => ssn.replace(/\d(?=.*\d{4})/g, '•')

const describe = (field: KycFieldModel, texts: Texts): readonly (string | undefined)[] => {
  switch (field.type) {
    case 'selection': {
      const chosen = field.anyOf[field.selectionIndex ?? -1]
      return [chosen && describeOption(chosen, texts)]
    }
    case 'multiple-selection':
      return field.anyOf
        .filter((_option, index) => index in (field.answers ?? {}))
        .map(option => describeOption(option, texts))
    case 'radio-group':
      return field.radios
        .filter(({ selected }) => selected)
        .map(({ title }) => texts.t(flowRadioTranslationKeys(title)))
    case 'text-input':
      return [field.label]
    case 'number-input':
      return [field.label && texts.writeNumber(field.label)]
    case 'ssn':
      return [field.label && hideDigits(field.label)]
    case 'address':
      return ADDRESS_LINES.map(line => field.answers?.[line])
    case 'multiple-component':
    case 'titled-text':
      return field.components.flatMap(component => describe(component, texts))
    default:
      return []
  }
}

/** What the user has answered, in words; empty without an answer. */
export const describeAnswer = (field: KycFieldModel, texts: Texts) =>
  describe(field, texts).filter(Boolean).join(', ')
