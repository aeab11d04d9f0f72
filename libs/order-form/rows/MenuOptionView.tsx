import { useTranslation } from 'react-i18next'
import { ContextMenuButton, type ContextMenuButtonItem } from '@veltra/design/context-menu'
import { ChevronDownSmall } from '@veltra/design/icons/ChevronDownSmall'
import { Layout } from '@veltra/design/layout'
import { NumberWithCurrency } from '../NumberWithCurrency'
import { OptionRow, type OptionRowProps } from './OptionRow'

interface MenuOptionViewProps<Id extends string> extends Omit<OptionRowProps, 'children'> {
  items: readonly ContextMenuButtonItem<Id>[]
  value?: Id
  /** Stands in place of the chosen entry's label. */
  text?: string
  /** Follows it in a quieter colour. */
  unit?: string
  onChange: (id: Id) => void
}

/** An option of an order with one of several values. */
export const MenuOptionView = <Id extends string>({
  items,
  value,
  text,
  unit,
  onChange,
  ...row
}: MenuOptionViewProps<Id>) => {
  const { t } = useTranslation()
  const shown = text ?? items.find(({ id }) => id === value)?.label ?? ''
  return (
    <OptionRow {...row}>
      <ContextMenuButton
        items={items}
        value={value}
        onChange={onChange}
        accessibilityLabel={`${t(row.label)}: ${unit ? `${shown} ${unit}` : shown}`}
      >
        <Layout horizontal align="center" gap={1}>
          <NumberWithCurrency value={shown} asset={unit} />
          <ChevronDownSmall tone="neutral" />
        </Layout>
      </ContextMenuButton>
    </OptionRow>
  )
}
