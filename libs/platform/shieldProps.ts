import type { ViewProps } from 'react-native'

/** On Android the gestures of what lies below reach through views without any colour. */
export const shieldProps: ViewProps = { style: { backgroundColor: 'rgba(0, 0, 0, 0.004)' } }
