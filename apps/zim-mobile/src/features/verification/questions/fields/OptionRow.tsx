import { useTranslation } from 'react-i18next'
import { SelectableRow } from '@veltra/onboarding/inputs/SelectableRow'
import type { Constant } from '@veltra/onboarding/kyc/fields'
import type { KycOptionModel } from '@veltra/onboarding/kyc/screen'
import { flowOptionTranslationKey } from '../model/translationKeys'
import { TextInputField } from './TextInputField'
import type { FieldPlace } from './useKycAnswer'

interface OptionRowProps extends FieldPlace {
  option: KycOptionModel
  selected: boolean
  /** Others may be chosen as well. */
  hasBox?: boolean
  /** Gets what the option stands for: nothing as long as the user has still to type it. */
  onSelect: (constant: Constant | undefined) => void
  onTextChange: (text: string) => void
}

/** An option, with an input once it is chosen and wants a text. */
export const OptionRow = ({ option, selected, hasBox, onSelect, onTextChange, ...place }: OptionRowProps) => {
  const { t } = useTranslation()
  const isFreeText = !('const' in option)
  return (
    <SelectableRow
      title={t(flowOptionTranslationKey(option.title))}
      value={isFreeText ? option.label : option.const}
      selected={selected}
      hasBox={hasBox}
      onSelect={onSelect}
    >
      {selected && isFreeText && (
        <TextInputField {...place} {...option} disableTitle onTextChange={onTextChange} />
      )}
    </SelectableRow>
  )
}
