import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import type { ViewStyle } from 'react-native'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { FloatingMenuItem } from '@veltra/common-components/filter-panel'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'

export interface MenuItem {
  text: string
  icon: IconComponent
  iconStyle?: ViewStyle
  tone?: 'negative'
  onPress: () => void
}

interface ItemMenuProps {
  items: readonly MenuItem[]
  isInsideModal?: boolean
  /** The row that the menu is about. */
  children: ReactNode
}

const press = (item: MenuItem) => item.onPress()

/** What can be done with an order or a position. */
export const ItemMenu = ({ items, isInsideModal, children }: ItemMenuProps) => {
  const { t } = useTranslation()
  return (
    <BottomSheet isInsideModal={isInsideModal} accessibilityLabel={t('Shared.options')}>
      <Layout spacingBottom={5}>{children}</Layout>
      {items.map(item => (
        <FloatingMenuItem
          key={item.text}
          action={item}
          text={item.text}
          iconLeft={item.icon}
          iconContainerStyle={item.iconStyle}
          tone={item.tone}
          onPress={press}
        />
      ))}
    </BottomSheet>
  )
}
