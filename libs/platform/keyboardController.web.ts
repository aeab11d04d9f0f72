import { startWith } from 'rxjs'
import { keyboardHeight$, readKeyboardHeight } from './keyboard.web'
import { createLiveNumber } from './liveNumber.web'

const controller = {
  animatedKeyboardHeight: createLiveNumber(),
  animatedKeyboardProgress: createLiveNumber(),
}

keyboardHeight$.pipe(startWith(readKeyboardHeight())).subscribe(height => {
  controller.animatedKeyboardHeight.set(-height)
  controller.animatedKeyboardProgress.set(height ? 1 : 0)
})

/** Browsers tell where the keyboard is only once it has moved. */
export const useKeyboardController = () => controller

/** Browsers move the page for the keyboard by themselves. */
export const useDisableKeyboardController = () => undefined
