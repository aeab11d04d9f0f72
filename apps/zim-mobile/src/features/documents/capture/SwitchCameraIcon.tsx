import { Foundation } from '@veltra/design/Foundation'
import { Repeat } from '@veltra/design/icons/Repeat'

/** Stands for the other camera of the phone. */
export const SwitchCameraIcon = () => <Repeat.foundational size={32} color={Foundation.color.white.pure} />
