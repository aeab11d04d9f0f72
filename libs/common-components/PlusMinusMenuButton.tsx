import { useTranslation } from 'react-i18next'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { IconButton } from '@veltra/design/icon-button'
import { Minus } from '@veltra/design/icons/Minus'
import { Plus } from '@veltra/design/icons/Plus'
import { Layout } from '@veltra/design/layout'

export type PlusMinusMenuButtonProps<Id extends string = string> = {
  options: readonly { id: Id; label: string }[]
  /** The id of the option that is shown. */
  selected: Id
  onChange: (id: Id) => void
  onDecreasePress: () => void
  onIncreasePress: () => void
}

/** One of several sizes, chosen step by step or from a menu. */
export const PlusMinusMenuButton = <Id extends string>({
  options,
  selected,
  onChange,
  onDecreasePress,
  onIncreasePress,
}: PlusMinusMenuButtonProps<Id>) => {
  const { t } = useTranslation()
  const buttonLook = { emphasis: 'low', tone: 'neutral', size: 'sm' } as const
  return (
    <Layout horizontal align="center" gap={1}>
      <IconButton
        {...buttonLook}
        icon={Minus}
        accessibilityLabel={t('Components.plusMinus.decrease')}
        onPress={onDecreasePress}
      />
      <DropdownButton emphasis="low" size="sm" items={options} value={selected} onChange={onChange} />
      <IconButton
        {...buttonLook}
        icon={Plus}
        accessibilityLabel={t('Components.plusMinus.increase')}
        onPress={onIncreasePress}
      />
    </Layout>
  )
}
