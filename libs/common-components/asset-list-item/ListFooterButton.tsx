/*
 * Draws one of three things at the end of a list: nothing, a spinner or a button. The caller holds
 * the state and passes it in, and nothing is remembered here between renders.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { LoadingSpinner } from '@veltra/design/loading'

const { spacing } = Foundation

export type ListFooterButtonProps = {
  title?: string
  onPress?: () => void
  isLoading?: boolean
  hidden?: boolean
  style?: StyleProp<ViewStyle>
}

/** Lets the user load more of a list. */
export const ListFooterButton = ({
  title,
  onPress,
  isLoading = false,
  hidden = false,
  style,
}: ListFooterButtonProps) => {
  const { t } = useTranslation()
  // Wins over `isLoading`, so a hidden footer shows no spinner either.
  if (hidden) return null
  // The spinner takes the button's place, so the user can't ask again during a load. The caller's
  // `style` doesn't apply to it.
  if (isLoading) {
    return (
      <View style={styles.spinner}>
        <LoadingSpinner />
      </View>
    )
  }
  // An empty title falls back to the translated default just as a missing one does.
  return (
    <View style={[styles.footer, style]}>
      <Button emphasis="none" text={title || t('Shared.load-more')} onPress={onPress} />
    </View>
  )
}

const styles = StyleSheet.create({
  spinner: { marginTop: spacing[7], marginBottom: spacing[9] },
  footer: { marginTop: spacing[3], marginBottom: spacing[5], padding: spacing[5] },
})
