import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Transfer } from '@veltra/design/icons/Transfer'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'
import { ChoiceCard } from './ChoiceCard'

export interface SepaInfoProps {
  /** Arrives within seconds. */
  isInstant: boolean
  onPress?: () => void
}

const useSepaTexts = (isInstant: boolean) => {
  const { t } = useTranslation()
  return (text: string) => t(`SEPA_TYPES.${isInstant ? 'INSTANT' : 'REGULAR'}.${text}`)
}

/** The kind of SEPA transfer that has been chosen. */
export const SepaInfo = memo(({ isInstant, onPress }: SepaInfoProps) => {
  const write = useSepaTexts(isInstant)
  return (
    <ChoiceCard
      icon={<CircleIcon icon={Transfer} />}
      title={write('TITLE')}
      details={write('SHORT_DESCRIPTION')}
      wrap
      changeSize="xs"
      spacingBottom={6}
      onPress={onPress}
    />
  )
})

/** A kind of SEPA transfer to choose, explained. */
export const SepaBigInfo = memo(({ isInstant, onPress }: SepaInfoProps) => {
  const write = useSepaTexts(isInstant)
  return (
    <Touchable accessible accessibilityRole="button" onPress={onPress} style={styles.row}>
      <CircleIcon icon={Transfer} />
      <Layout flex>
        <Text type="heading5" accessibilityRole="text" aria-level={undefined} spacingBottom={1}>
          {write('TITLE')}
        </Text>
        <Text type="body2" tone="neutral">
          {write('DESCRIPTION')}
        </Text>
      </Layout>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Foundation.spacing[5],
    paddingVertical: Foundation.spacing[4],
  },
})
