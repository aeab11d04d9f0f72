import { StyleSheet } from 'react-native'
import { color } from '../tokens/colors'
import { ContainerBox, type ContainerProps } from './ContainerBox'
import { Bottom, Mid, Top } from './sections'

const PlainContainer = (props: ContainerProps) => <ContainerBox {...props} />

/** The surface on which a screen groups its content, whole or in slices. */
export const Container = Object.assign(PlainContainer, { Top, Mid, Bottom })

/** A container among others, one of which is chosen. */
export const ActiveContainer = ({ active = false, ...props }: ContainerProps & { active?: boolean }) => (
  <ContainerBox {...props} border={active ? styles.active : styles.inactive} />
)

const styles = StyleSheet.create({
  active: { borderWidth: 2, borderColor: color.purple[500] },
  // Keeps the size that the container has while it is active.
  inactive: { borderWidth: 2, borderColor: color.transparent },
})
