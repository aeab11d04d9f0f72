import { useTranslation } from 'react-i18next'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { Switch } from '@veltra/design/switch'
import { OptionRow, type OptionRowProps } from './OptionRow'

interface SwitchOptionViewProps extends Omit<OptionRowProps, 'children'> {
  isActive: boolean
  disabled?: boolean
  testID?: string
  onChange: (isActive: boolean) => void
}

/** An option of an order that is on or off. */
export const SwitchOptionView = ({ isActive, disabled, testID, onChange, ...row }: SwitchOptionViewProps) => {
  const { t } = useTranslation()
  return (
    <OptionRow {...row}>
      <Switch
        selected={isActive}
        disabled={disabled}
        onChange={onChange}
        accessibilityLabel={t(row.label)}
        testID={addTestID(testID)}
      />
    </OptionRow>
  )
}
