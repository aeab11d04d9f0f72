import { StyleSheet, View } from 'react-native'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Computer } from '@veltra/design/icons/Computer'
import { LogoAndroid } from '@veltra/design/icons/LogoAndroid'
import { LogoApple } from '@veltra/design/icons/LogoApple'
import { Phone } from '@veltra/design/icons/Phone'
import { Veltra } from '@veltra/design/icons/Veltra'

const { purple, white } = Foundation.color

/** The exchange's own apps share a mark and differ in its colours. */
const APP_LOGOS: Readonly<Record<string, { mark: string; background: string }>> = {
  'mobile-retail-app': { mark: purple[500], background: white.pure },
  'mobile-zim-app': { mark: white.pure, background: purple[500] },
}

export const getDeviceIcon = (deviceType = '', userAgent = '') => {
  if (userAgent.includes('iOS')) return LogoApple
  if (userAgent.includes('Android')) return LogoAndroid
  return deviceType === 'desktop' ? Computer : Phone
}

interface UserAgentIconProps {
  /** The kind of client. */
  deviceType?: string
  userAgent?: string
}

/** The app with which a device signs in, or else what kind of device it is. */
export const UserAgentIcon = ({ deviceType = '', userAgent }: UserAgentIconProps) => {
  const logo = APP_LOGOS[deviceType]
  if (!logo) return <CircleIcon icon={getDeviceIcon(deviceType, userAgent)} />
  return (
    <View style={[styles.logo, { backgroundColor: logo.background }]}>
      <Veltra.foundational size={20} color={logo.mark} />
    </View>
  )
}

const styles = StyleSheet.create({
  logo: { width: 32, height: 32, borderRadius: 5.5, alignItems: 'center', justifyContent: 'center' },
})
