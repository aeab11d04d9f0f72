import { LogBox } from 'react-native'

/** Keeps the development notices from covering what an automatic test wants to press. */
export const hideLogNotices = () => LogBox.ignoreAllLogs(true)
