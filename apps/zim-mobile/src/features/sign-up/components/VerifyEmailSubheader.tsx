import { Illustration } from '@veltra/common-components/illustration'

/** Small enough to leave the code above the keyboard. */
export const VerifyEmailSubheader = () => <Illustration name="checkMark" context="bottom-sheet" />
