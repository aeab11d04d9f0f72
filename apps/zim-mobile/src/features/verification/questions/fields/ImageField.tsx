import { Image, StyleSheet } from 'react-native'

export const ImageField = ({ url }: { url: string }) =>
  url ? <Image source={{ uri: url }} resizeMode="contain" style={styles.picture} /> : null

const styles = StyleSheet.create({ picture: { width: '100%', height: 200 } })
