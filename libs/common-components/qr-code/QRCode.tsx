import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useThemeContext } from '@veltra/design/palette'
import { QRModules } from '@veltra/design/qr-code'
import { Foundation } from '@veltra/design/Foundation'

const BORDER = 4

export type QRCodeProps = {
  value?: string
  /** In points. */
  size: number
  color?: string
  backgroundColor?: string
}

/** A code of any size, such as that of a deposit address. */
export const QRCode = ({
  value,
  size,
  color = Foundation.color.black.pure,
  backgroundColor = Foundation.color.white.pure,
}: QRCodeProps) => {
  const { t } = useTranslation()
  const { name, theme } = useThemeContext()
  if (!value) return null
  // Cameras need a light margin, which only a light screen gives by itself.
  const border = name === 'dark' ? BORDER : 0
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={t('Shared.qrCode')}
      style={{ width: size, height: size, borderWidth: border, borderColor: theme.white, backgroundColor }}
    >
      <QRModules value={value} size={size - 2 * border} color={color} />
    </View>
  )
}
