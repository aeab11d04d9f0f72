import { StyleSheet } from 'react-native'

/** Keeps what an empty screen says clear of the card that suggests the next step. */
export const useEmptyStateStyle = () => ({ style: styles.aboveCard })

const styles = StyleSheet.create({ aboveCard: { paddingBottom: 101 } })
