import { memo } from 'react'
import { ActivityIndicator } from 'react-native'
import { isAndroid } from '@veltra/platform/os'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'

const COLORS = { light: color.grey[700], dark: color.grey[500] }

export const LoadingSpinner = memo(() => (
  <ActivityIndicator color={COLORS[useTheme()]} size={isAndroid ? 32 : 'small'} />
))
