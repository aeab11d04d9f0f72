/*
 * Shows a text as a QR code on a white, rounded box with a shadow. The size picks the measures,
 * `QRModules` draws the modules, and the box around them carries the label for screen readers.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ShadowView, useContainerShadow } from '../container'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { QRModules } from './QRModules'

/**
 * `side` is the code alone, without the padding. `QRModules` draws no margin, so the white padding
 * is the quiet zone that a reader needs around the code.
 */
const SIZES = {
  lg: { side: 196, padding: spacing[4], borderRadius: borderRadius[5] },
  md: { side: 124, padding: spacing[3], borderRadius: borderRadius[4] },
  sm: { side: 84, padding: 6, borderRadius: borderRadius[3] },
  xs: { side: 56, padding: spacing[2], borderRadius: borderRadius[2] },
}

export type QRCodeSize = keyof typeof SIZES

/** Black on white in both themes: many cameras don't read it otherwise. */
export const useQRCodeStyle = (size: QRCodeSize) => {
  const { side, ...box } = SIZES[size]
  return { side, moduleColor: color.black.pure, box: { ...box, backgroundColor: color.white.pure } }
}

export type QRCodeProps = SpacingProps & { value?: string; size: QRCodeSize }

export const QRCode = ({ value, size, ...props }: QRCodeProps) => {
  const { t } = useTranslation()
  const { spacingStyle } = useSpacingStyle(props)
  const { side, moduleColor, box } = useQRCodeStyle(size)
  const shadow = useContainerShadow({ elevation: '4' })
  // An empty or absent value draws nothing. The check stands below the hooks because they have to
  // run in the same order on every render.
  if (!value) return null
  // The width holds the code and the padding on both sides: 84 + 2 * 6 = 96 for `sm`.
  return (
    <View style={[{ width: side + 2 * box.padding }, spacingStyle]}>
      <ShadowView shadow={shadow} borderRadius={box.borderRadius}>
        <View accessible accessibilityRole="image" accessibilityLabel={t('Shared.qrCode')} style={box}>
          <QRModules value={value} size={side} color={moduleColor} />
        </View>
      </ShadowView>
    </View>
  )
}
