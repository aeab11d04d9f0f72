/*
 * Shows the platform's activity indicator in a grey that suits the theme, with a translated name
 * for screen readers.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator } from 'react-native'
import { isAndroid } from '@veltra/platform/os'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'

const COLORS = { light: color.grey[700], dark: color.grey[500] }
/**
 * Android gets a size in numbers, other platforms the named one; the large spinner makes no such
 * difference.
 */
const SMALL = isAndroid ? 32 : 'small'

/** A large one stands where there is nothing to do but wait. */
export const LoadingSpinner = memo(({ isLarge = false }: { isLarge?: boolean }) => {
  const { t } = useTranslation()
  return (
    <ActivityIndicator
      accessibilityLabel={t('Shared.loading')}
      color={COLORS[useTheme()]}
      size={isLarge ? 'large' : SMALL}
    />
  )
})
