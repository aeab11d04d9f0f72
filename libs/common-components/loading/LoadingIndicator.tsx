/*
 * Wraps the platform's spinner to give it a translated name for screen readers and margins: none
 * above and three spacings below unless the caller sets them.
 */
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { layout, styledComponent } from '@veltra/design/palette'

type Margins = { marginTop?: number; marginBottom?: number }

const NamedIndicator = (props: ActivityIndicatorProps) => {
  const { t } = useTranslation()
  // Spread last, so a caller's own accessibilityLabel replaces this one.
  return <ActivityIndicator accessibilityLabel={t('Shared.loading')} {...props} />
}

/** A spinner among the components that take their colours from the palettes. */
export const LoadingIndicator = styledComponent<ActivityIndicatorProps, Margins>(
  NamedIndicator,
  ({ marginTop = 0, marginBottom = 3 * layout.SPACING }) => ({ marginTop, marginBottom }),
)
