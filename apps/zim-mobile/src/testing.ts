/** What tests of features need: as in libs/testing, with the state tree, the texts and the screens of the whole app. */
import './app/modules'
import './app/navigation/RootStack'

export { renderScreen, setUpApp } from '@veltra/testing/renderScreen'
export { createClock, runEffect } from '@veltra/testing/runEffect'
export { startStore, stateAfter } from '@veltra/testing/startStore'
