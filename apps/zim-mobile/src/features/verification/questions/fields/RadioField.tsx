import { StyleSheet } from 'react-native'
import { useTranslation } from 'react-i18next'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'
import { RadioButton } from '@veltra/onboarding/inputs/RadioButton'
import { flowFieldTranslationKey, flowRadioTranslationKeys } from '../model/translationKeys'
import { RichText } from './RichText'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

/** The place is that of its group. */
interface RadioFieldProps extends FieldPlace {
  title: string
  selected: boolean
  index: number
}

export const RadioField = ({ title, selected, index, ...place }: RadioFieldProps) => {
  const { t, i18n } = useTranslation()
  const store = useKycAnswer(place)
  const subtitleKey = flowFieldTranslationKey(title, 'SUBTITLE')
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
      onPress={() => store({ type: 'radio', selectionIndex: index })}
      style={styles.row}
    >
      <RadioButton selected={selected} size="lg" />
      <Layout flex justify="center" gap={1}>
        <Text type="label1">{t(flowRadioTranslationKeys(title))}</Text>
        {i18n.exists(subtitleKey) && <RichText textKey={subtitleKey} />}
      </Layout>
    </Touchable>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing[4], paddingVertical: spacing[3] },
})
