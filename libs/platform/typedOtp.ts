import { showDialog, type DialogButton } from './dialogs'

/** Keys use only letters that lie in the same place on most keyboards. */
const OTP = /[cbdefghijklnrtuv]{32,64}/

/** In small letters, as the key wrote it: phones begin what is typed with a large one. */
export const findOtp = (text: string) => OTP.exec(text.toLowerCase())?.[0]

/** Most keys end their password with Enter, and then do so within this time. */
const PAUSE_MS = 300

interface TypedOtpRequest {
  title: string
  buttons: readonly DialogButton[]
  /** Another way for the password to come, which may fail or end without one. */
  listen?: (until: Promise<unknown>) => Promise<string>
}

/** A key that is plugged in types its password like a keyboard. Without one, the answer is the button that was pressed. */
export const readTypedOtp = ({ title, buttons, listen }: TypedOtpRequest) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  let finish: (otp: string | Promise<string>) => void
  const found = new Promise<string>(resolve => (finish = resolve))
  const onType = (text: string, isDone: boolean) => {
    clearTimeout(timer)
    const otp = findOtp(text)
    if (otp) timer = setTimeout(() => finish(otp), isDone ? 0 : PAUSE_MS)
  }
  const answer = Promise.race([found, showDialog({ title, buttons, onType, until: found })])
  listen?.(answer).then(
    otp => otp && finish(otp),
    () => undefined,
  )
  return answer
}
