import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Text } from '@veltra/design/text'

interface FeeSectionProps {
  name: 'spot' | 'spotFx' | 'futures'
  children: ReactNode
}

export const FeeSection = ({ name, children }: FeeSectionProps) => {
  const { t } = useTranslation()
  return (
    <View>
      <Text type="heading5" spacingStart={3} spacingBottom={2} accessibilityRole="header">
        {t(`Account.feeDetails.section.${name}`)}
      </Text>
      {children}
    </View>
  )
}
